/*
 * Asks for the production years of one car and displacement, lists them through SpecStep, and ends
 * the pick by leaving the picker's scenes and answering the caller. The selection is one object,
 * written to in place: it arrives with what the earlier steps stored, and the year is added to it
 * here.
 */
import { BrandHeader } from "@components/myCar/BrandHeader";
import { answerCaller, type CarPickerSelection, type SeriesSpecOption } from "@components/myCar/carPicker";
import { backMany, f36, ink, scale } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { SpecStep } from "./SpecStep";

interface SelectDatesParams {
  selectedInfo?: CarPickerSelection;
}

/** The brand list, the displacements and this step; the brand search may lie between them. */
const STEPS = 3;

/** Last of the older steps of the car picker: the year. The caller gets all that was picked. */
export default function SelectDates({ selectedInfo = {} }: SelectDatesParams) {
  const { brand, childBrand, car, engine } = selectedInfo;
  const pick = (year: SeriesSpecOption) => {
    // Stored before the callback is looked at, so the selection holds the year even when there is
    // nobody to answer.
    selectedInfo.year = year;
    // Without a callback no scene is left; SpecStep has marked the row by then, as it does so
    // before it calls onPick.
    if (typeof selectedInfo.selectedCallBack !== "function") return;
    // Goes back 3 scenes, or 3 + 1 = 4 when the brand search lies between, which lands on the
    // caller's own scene.
    backMany(selectedInfo.fromSearch ? STEPS + 1 : STEPS);
    answerCaller(selectedInfo, selectedInfo);
  };
  // Without a car the id in the address is empty.
  const address = addressOf(ApiEndpoints.MYCAR_SELECT_YEAR, car?.id ?? "");
  return (
    <SpecStep
      title="请选择生产年份"
      load={() => HttpClient.get(address, { displacement: engine?.key })}
      header={<BrandHeader brand={brand} />}
      path={[childBrand?.name, car?.name, engine?.value]}
      caption={
        <Text style={look.tip}>
          温馨提示: 生产年份与年款、上路年份未必相同,选错生存年份往往导致配件错误无法安装
        </Text>
      }
      shown="value"
      onPick={pick}
    />
  );
}

const look = styles({
  tip: {
    minHeight: scale(130),
    padding: `${scale(20)}px ${scale(50)}px`,
    fontSize: f36,
    lineHeight: scale(54),
    color: ink.note,
  },
});
