/*
 * Draws the plate as two buttons for its region and a field for the rest, with the picker that
 * both buttons open. It keeps no plate of its own: a picked region goes out through onRegion, a
 * typed text that passes the check through onChange, and the new values come back as props.
 */
import { icons } from "@assets/icons";
import { EntryField } from "@components/forms/EntryField";
import { PlatePicker } from "@components/myCar/PlatePicker";
import type { PlateProvince } from "@components/myCar/Provinces";
import { InfoRow } from "@components/rows/InfoRow";
import { f46, fc3, HelperUtils, sc9, scale, textNormal } from "@globals";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { MyCar } from "@store/slices/mycar";
import { useRef } from "react";
import { isPlate } from "./carNumbers";

/**
 * For 粤A8K62Q the parts are 粤, A and 8K62Q. A callback may get just some of them: onRegion is
 * given one, onChange all three.
 */
type Plate = Partial<Pick<MyCar, "plateNumP" | "plateNumC" | "plateNum">>;

interface PlateRowProps {
  car: Plate;
  /** The region, as shown: a car without a plate has one too. */
  province: string;
  letter: string;
  onChange: (plate: Plate) => void;
  /**
   * Apart from onChange because another region can ask for other engine and frame numbers, so the
   * form has to fetch its rule again.
   */
  onRegion: (region: Plate) => void;
  onLoadProvinces: (provinces: readonly PlateProvince[]) => void;
}

/** The number plate: its region is picked, the rest is typed. */
export function PlateRow({ car, province, letter, onChange, onRegion, onLoadProvinces }: PlateRowProps) {
  const picker = useRef<PlatePicker>(null);
  const take = (text: string) => {
    // The patterns include the letter, so it is checked along with the text: A and 8K62Q pass as
    // A8K62Q. The returned words are the field's complaint; undefined means that the text was
    // taken.
    if (!isPlate(letter + text)) return "请输入正确的车牌号";
    // The region goes along although only the rest was typed. It may be a default that the car
    // itself doesn't have yet, and the plate would then be saved without it.
    onChange({ plateNumP: province, plateNumC: letter, plateNum: text });
    return undefined;
  };
  const pickProvince = () => {
    HelperUtils.uploadAction(142);
    picker.current?.pickProvince(province);
  };
  return (
    <InfoRow title="车牌号">
      <RegionButton text={province} label="车牌省份" onPress={pickProvince} />
      <RegionButton text={letter} label="车牌字母" onPress={() => picker.current?.pickLetter(letter)} />
      <EntryField
        value={car.plateNum}
        take={take}
        placeholder="请输车牌号码"
        maxLength={6}
        label="车牌号码"
        clickCode={143}
        style={look.plate}
      />
      <PlatePicker
        ref={picker}
        onProvince={(plateNumP) => onRegion({ plateNumP })}
        onLetter={(plateNumC) => onRegion({ plateNumC })}
        onLoadProvinces={onLoadProvinces}
      />
    </InfoRow>
  );
}

interface RegionButtonProps {
  text: string;
  label: string;
  onPress: () => void;
}

/**
 * The label tells the two buttons apart by their purpose, as the text is just the current value.
 */
const RegionButton = ({ text, label, onPress }: RegionButtonProps) => (
  <Touch style={look.region} label={label} onPress={onPress}>
    <Text style={look.text}>{text}</Text>
    <Icon source={icons.down} size={scale(40)} color={fc3} />
  </Touch>
);

const look = styles({
  region: {
    height: scale(100),
    marginRight: scale(20),
    padding: `0 ${scale(20)}px`,
    ...inRow,
    gap: scale(8),
    borderRadius: scale(12),
    background: sc9,
  },
  text: { fontSize: f46, color: textNormal },
  plate: {
    flex: "0 1 auto",
    alignSelf: "center",
    width: scale(330),
    height: scale(100),
    borderRadius: scale(12),
    background: sc9,
    textAlign: "center",
  },
});
