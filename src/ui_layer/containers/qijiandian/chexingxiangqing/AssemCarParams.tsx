import { TitleBar } from "@components/bars/TitleBar";
import {
  FixedPriceCarConfig,
  type FixedPriceCarConfigProps,
} from "@components/carDetail/FixedPriceCarConfig";
import { NoParams } from "@components/carDetail/ParamParts";
import { Scroll } from "@platform/view/Scroll";

interface AssemCarParamsParams extends Pick<FixedPriceCarConfigProps, "carInfo" | "car"> {
  /** False: within the model page. */
  displayTitle?: boolean;
}

/** The parameters of a product: at a glance with `carInfo`, else as a table. */
export default function AssemCarParams({ carInfo, car, displayTitle }: AssemCarParamsParams) {
  const parameters =
    car || carInfo ? <FixedPriceCarConfig carInfo={carInfo} car={car ?? {}} /> : <NoParams />;
  if (displayTitle === false) return parameters;
  return (
    <>
      <TitleBar title="参数配置" />
      {carInfo ? <Scroll>{parameters}</Scroll> : parameters}
    </>
  );
}
