/*
 * Draws the car of a maintenance plan: its logo and name with a way to another car, then its
 * mileage and its first day on the road side by side. The block keeps nothing of the car but the
 * text being typed. A change leaves through `save` with one fact at a time, and the new value
 * shows once the parent hands down a changed `car`.
 */
import { maintenanceIcons } from "@assets/maintenance";
import { digitsIn } from "@components/forms/spellings";
import { isReading } from "@components/myCar/MileageField";
import { OnRoadDatePicker } from "@components/myCar/OnRoadDatePicker";
import { f40, f50, ground, ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { useRef, useState } from "react";
import { CarLines } from "../CarLines";
import type { Plan } from "./plan";

interface CarBlockProps {
  car: Plan["myCarDetail"];
  onChangeCar: () => void;
  save: (facts: { mileage: string } | { purchaseTime: string }) => void;
}

/** The car with its mileage and its first day on the road, both changed in place. */
export function CarBlock({ car, onChangeCar, save }: CarBlockProps) {
  const dates = useRef<OnRoadDatePicker>(null);
  // Undefined while the field is not being edited, and the field then shows the car's own mileage
  // with its unit, such as 12600KM. Focus puts the bare 12600 here. An emptied field holds "",
  // which `??` lets through, so the old mileage does not jump back during typing.
  const [typed, setTyped] = useState<string>();
  // Ends the editing first, whatever was typed: text that is no reading is dropped and the car's
  // mileage shows again.
  const changCarMileage = (mileage: string) => {
    setTyped(undefined);
    if (isReading(mileage)) save({ mileage });
  };
  // Each part passes through a number, which drops leading zeros: 2020-03-05 is saved as 2020-3-5.
  const timePack = (picked: string) => save({ purchaseTime: picked.split("-").map(Number).join("-") });
  return (
    <>
      <CarLines logo={car.logo} title={car.carName || "请选择您的爱车"}>
        <Touch label="更换车型" onPress={onChangeCar}>
          <Icon source={maintenanceIcons.change} size={22} color={ink.red} />
        </Touch>
      </CarLines>
      <Box style={look.halves}>
        <Box style={look.half}>
          <TextField
            style={look.fact}
            label="行驶里程"
            placeholder="填写"
            keyboard="number"
            maxLength={6}
            filter={digitsIn}
            value={typed ?? (car.mileage && `${car.mileage}KM`)}
            onFocus={() => setTyped(car.mileage)}
            onChangeText={setTyped}
            onBlur={changCarMileage}
          />
          <Text style={look.caption}>行驶里程</Text>
        </Box>
        <Touch style={look.half} onPress={() => dates.current?.open()}>
          <Text style={look.fact}>{car.purchaseTime || "--"}</Text>
          <Text style={look.caption}>上路时间</Text>
        </Touch>
      </Box>
      <OnRoadDatePicker ref={dates} alertTitle="提示" onPick={timePack} />
    </>
  );
}

const look = styles({
  halves: { paddingTop: 1, flexDirection: "row", gap: 1, background: stroke.divider },
  half: { flex: 1, padding: space.block, background: ground.card },
  fact: {
    height: 26,
    lineHeight: "26px",
    fontSize: f50,
    fontWeight: 600,
    color: ink.main,
    textAlign: "center",
  },
  caption: { fontSize: f40, color: ink.note, textAlign: "center" },
});
