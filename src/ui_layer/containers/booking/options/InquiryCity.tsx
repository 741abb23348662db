/*
 * Lets the buyer choose the city of an inquiry on two wheels, province and city. inquiryPlace
 * gives the place to start from, and the host keeps it and passes it back as shown. A confirmed
 * pair of names is looked up in the list to get the full place, which goes to onChange.
 */
import type { BuyOptionsParams } from "@components/buyOptions/BuyOptions";
import {
  defaultPlace,
  type Place,
  type ProvinceCityList,
  placesOf,
  provincesOf,
} from "@components/buyOptions/places";
import { type Region, RegionPicker } from "@components/forms/RegionPicker";
import { givenText } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { useRef } from "react";
import { CityRow } from "./PlaceRows";

/** Where an inquiry starts: what was chosen before wins over the list's default. */
export function inquiryPlace(list: ProvinceCityList, before: BuyOptionsParams): Partial<Place> {
  const currentProvince = givenText(before.currentProvince);
  const currentCity = givenText(before.currentCity);
  // Later spreads win, and an empty name spreads nothing. The id goes with the city's name, so a
  // named city without an id does not keep that of the default.
  return {
    ...defaultPlace(list, before.currentCityId),
    ...(currentProvince && { currentProvince }),
    ...(currentCity && { currentCity, currentCityId: before.currentCityId }),
  };
}

interface InquiryCityProps {
  list: ProvinceCityList;
  /** The city that the wheels first open on. */
  cityId: number | undefined;
  shown: Partial<Place>;
  onChange: (place: Place) => void;
}

/** The city of an inquiry, picked on wheels. */
export function InquiryCity({ list, cityId, shown, onChange }: InquiryCityProps) {
  const wheels = useRef<RegionPicker>(null);
  // Kept from the first drawing and then moved by confirm, so the wheels open on the last pick
  // made here.
  const opensOn = useRef(defaultPlace(list, cityId));
  const provinces = provincesOf(list);

  const open = () => {
    if (provinces.length === 0) return showToast("暂无城市数据");
    const { currentProvince = "", currentCity = "" } = opensOn.current ?? {};
    wheels.current?.open([currentProvince, currentCity]);
  };

  const confirm = ([province, city]: Region[]) => {
    // Both names must match, because two provinces may each have a city called 市辖区.
    const isPicked = (place: Partial<Place>) =>
      place.currentProvince === province?.name && place.currentCity === city?.name;
    const picked = placesOf(list).find(isPicked);
    // Confirming the city that is already shown reports nothing.
    if (!picked || isPicked(shown)) return;
    opensOn.current = picked;
    onChange(picked);
  };

  return (
    <>
      <CityRow names={[shown.currentProvince, shown.currentCity]} onPress={open} />
      <RegionPicker ref={wheels} regions={provinces} levels={2} onDone={confirm} />
    </>
  );
}
