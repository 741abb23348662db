/*
 * Lists the displacements of the picked car through SpecStep, puts the chosen one into the
 * selection and opens SelectDates with it. That scene asks for the years by engine.key, so the
 * option has to be stored before the scene opens.
 */
import { BrandHeader } from "@components/myCar/BrandHeader";
import type { CarPickerSelection, SeriesSpecOption } from "@components/myCar/carPicker";
import { openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { Displacements, SpecStep } from "./SpecStep";

interface SelectEnginesParams {
  selectedInfo?: CarPickerSelection;
}

/** An older step of the car picker: the displacement. The year comes after it. */
export default function SelectEngines({ selectedInfo = {} }: SelectEnginesParams) {
  const { brand, childBrand, car } = selectedInfo;
  const pick = (engine: SeriesSpecOption) => {
    // The whole option is kept, since the next step sends its key and shows its value.
    selectedInfo.engine = engine;
    openScene("SelectDates", { selectedInfo });
  };
  return (
    <SpecStep
      title="请选择发动机"
      load={() => HttpClient.get(addressOf(ApiEndpoints.MYCAR_SELECT_ENGINE, car?.id ?? ""))}
      header={<BrandHeader brand={brand} />}
      path={[childBrand?.name, car?.name]}
      caption={<Displacements />}
      shown="value"
      onPick={pick}
    />
  );
}
