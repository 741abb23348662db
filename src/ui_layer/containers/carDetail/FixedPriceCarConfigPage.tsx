import type { ParamTabCar } from "@app/services/carDetail/carParams";
import { TitleBar } from "@components/bars/TitleBar";
import {
  FixedPriceCarConfig,
  type FixedPriceCarConfigProps,
} from "@components/carDetail/FixedPriceCarConfig";
import { isRecord } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";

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
    <Box style={look.page}>
      <TitleBar title="参数配置" />
      {isRecord(carInfo) ? <Scroll>{content}</Scroll> : content}
    </Box>
  );
}

const look = styles({ page: { flex: 1 } });
