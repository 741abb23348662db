import type { ParamTabCar } from "@app/services/carDetail/carParams";
import { TitledPage } from "@components/bars/TitledPage";
import {
  FixedPriceCarConfig,
  type FixedPriceCarConfigProps,
} from "@components/carDetail/FixedPriceCarConfig";
import { isRecord } from "@globals";
import { Scroll } from "@platform/view/Scroll";

/** A car's parameters as a screen of their own. A link holds no record: it names its car by the ids alone. */
export default function FixedPriceCarConfigPage({
  productId,
  goodsId,
  merchantId,
  car = (productId ?? goodsId ?? merchantId) ? { productId, goodsId, merchantId } : undefined,
  carModelId,
  carInfo,
}: Omit<FixedPriceCarConfigProps, "refreshView"> & ParamTabCar) {
  const content = <FixedPriceCarConfig car={car} carModelId={carModelId} carInfo={carInfo} />;
  return (
    <TitledPage title="参数配置" white>
      {isRecord(carInfo) ? <Scroll>{content}</Scroll> : content}
    </TitledPage>
  );
}
