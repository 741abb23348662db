import { addressIcons } from "@assets/address";
import { type Region, RegionPicker } from "@components/forms/RegionPicker";
import { InfoRow } from "@components/rows/InfoRow";
import { HelperUtils, ink } from "@globals";
import { useRef } from "react";
import { IconButton } from "../IconButton";
import { orStartRegion, type RegionChoice } from "./RegionChoice";
import type { RegionNames } from "./regionRequests";
import { StreetPicker } from "./StreetPicker";

interface RegionRowsProps {
  choice: RegionChoice;
  /** Where the wheels open, and whose streets are offered. */
  region: RegionNames;
  text: string;
  /** The region's text is drawn as a hint. */
  faint?: boolean;
  street: string;
  streetHint: string;
  /** No streets are offered for a city alone. */
  needsCounty?: boolean;
}

/** The rows "所在地区" and "街道" of a form, with their pickers. */
export function RegionRows({
  choice,
  region,
  text,
  faint,
  street,
  streetHint,
  needsCounty,
}: RegionRowsProps) {
  const wheels = useRef<RegionPicker>(null);
  const streets = useRef<StreetPicker>(null);

  const openWheels = () => {
    const { province, city, county } = orStartRegion(region);
    // The geocoder's province 上海市 is 上海 on the wheel.
    wheels.current?.open([province.replace(/市$/, ""), city, county]);
  };
  const takeRegion = ([province, city, county]: Region[]) =>
    choice.pickRegion({ province: province?.name ?? "", city: city?.name ?? "", county: county?.name ?? "" });

  const openStreets = () => {
    const { province, city, county } = region;
    if (!province || !city || (needsCounty && !county)) HelperUtils.alert("请选择所在地区");
    else streets.current?.showWithProvince(province, city, county);
  };

  const locate = (
    <IconButton icon={addressIcons.locate} text="定位" color={ink.red} onPress={choice.locate} />
  );
  return (
    <>
      <InfoRow title="所在地区" inForm hint={text || "请选择所在地区"} end={locate} onPress={openWheels}>
        {faint ? "" : text}
      </InfoRow>
      <InfoRow title="街道" inForm hint={streetHint} onPress={openStreets}>
        {street}
      </InfoRow>
      <RegionPicker ref={wheels} onDone={takeRegion} />
      <StreetPicker ref={streets} callback={choice.pickStreet} />
    </>
  );
}
