/*
 * Offers provinces and cities under two tabs in a panel at the bottom of the screen.
 * `LoanCityPopup` only opens and closes the box, while `Lists` inside it remembers the open tab
 * and the province being looked at. A picked province turns to its cities; a picked city goes to
 * `callbackCity` with the names and ids of both. Nothing here calls `hide` after a pick, so that
 * is up to the owner.
 */
import type { RegionCity, RegionProvince } from "@components/city/regions";
import { placeSheet } from "@components/dialogs/placeSheet";
import { ArrowLabel } from "@components/filters/ArrowLabel";
import { OptionList } from "@components/filters/OptionList";
import { ground, sameId, stroke } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { Component, createRef, useState } from "react";
import { type LoanPlace, placeIn } from "./place";

interface LoanCityPopupProps extends LoanPlace {
  provinceAndCityData: readonly RegionProvince[];
  /** The tab that it opens on: the cities, unless told otherwise. */
  cityClick?: boolean;
  /**
   * Decides alone when it is given; otherwise it is the opposite of `cityClick`.
   */
  provinceClick?: boolean;
  callbackCity: (place: LoanPlace) => void;
}

/** Picks a province, then a city. Only the city is reported. Opened through a reference. */
export class LoanCityPopup extends Component<LoanCityPopupProps> {
  private readonly box = createRef<ModalBox>();

  show = (): void => this.box.current?.open();
  hide = (): void => this.box.current?.close();

  override render() {
    return (
      <ModalBox ref={this.box} place="bottom" style={look.panel}>
        <Lists {...this.props} />
      </ModalBox>
    );
  }
}

const nameOf = ({ name }: { name: string }) => name;

/** Made anew at each opening, so that a province that was only looked at is forgotten. */
function Lists({
  provinceAndCityData: provinces,
  cityClick = true,
  provinceClick = !cityClick,
  callbackCity,
  ...given
}: LoanCityPopupProps) {
  const [onProvinces, showProvinces] = useState(provinceClick);
  const [lookedAt, lookAt] = useState<LoanPlace>();
  // The place from the props counts until a province is picked; from then on the one looked at
  // takes over, for the tabs' texts as well as the marks in the lists.
  const place = lookedAt ?? given;
  const isCurrent = ({ id }: RegionCity) => sameId(id, place.currentCityId);
  // The city's id is the surer key, so it is tried first. The province's name helps when no list
  // holds that id. If both fail, the city list is empty and no province is marked.
  const province =
    provinces.find(({ children }) => children.some(isCurrent)) ??
    provinces.find(({ name }) => name === place.currentProvince);
  const cities = province?.children ?? [];

  const pickProvince = (picked: RegionProvince) => {
    // A province without cities is ignored, because a `LoanPlace` needs a city to be complete.
    if (!picked.children[0]) return;
    // The first city is marked as current for the time being, but the owner hears nothing until a
    // city is tapped.
    lookAt(placeIn(picked, picked.children[0]));
    showProvinces(false);
  };
  const tab = (text: string, isProvince: boolean) => {
    const open = isProvince === onProvinces;
    return (
      <Touch style={look.tab} role="tab" checked={open} onPress={() => showProvinces(isProvince)}>
        <ArrowLabel text={text} open={open} lit={open} />
      </Touch>
    );
  };
  return (
    <>
      <Box style={look.tabs} role="tablist">
        {tab(place.currentProvince, true)}
        {tab(place.currentCity || "城市", false)}
      </Box>
      {onProvinces ? (
        <OptionList
          key="provinces"
          options={provinces}
          nameOf={nameOf}
          chosen={province ? provinces.indexOf(province) : -1}
          onPick={pickProvince}
        />
      ) : (
        <OptionList
          key="cities"
          options={cities}
          nameOf={nameOf}
          chosen={cities.findIndex(isCurrent)}
          onPick={(city) => province && callbackCity(placeIn(province, city))}
        />
      )}
    </>
  );
}

const look = styles({
  panel: { ...placeSheet, background: ground.card },
  tabs: { flexDirection: "row", borderBottom: `1px solid ${stroke.divider}` },
  tab: { flex: 1, height: 48, ...inRow, justifyContent: "center" },
});
