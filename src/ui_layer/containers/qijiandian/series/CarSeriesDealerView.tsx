/*
 * Lists a brand's dealers within the series page, under a heading in which the city can be
 * changed. The choice itself is not handed back to this class: an event tells of the change, and
 * the list is then loaded anew.
 */
import { carIcons } from "@assets/buyItNow";
import { SelectCityV2Drop } from "@components/city/SelectCityV2Drop";
import { DealerRow } from "@components/lead/DealerRow";
import { Section } from "@components/rows/Section";
import { type Id, ink, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { newCarCity } from "../catalogue";
import { askForDealers, openDealer } from "../dealers";

/** The brand's dealers in the new-car city; nothing while there are none. */
export class CarSeriesDealerView extends Screen<{ brandId: Id }> {
  /**
   * The city is read inside the function, at each load. Read once outside, a restart would ask for
   * the old city again.
   */
  private readonly dealers = this.opensWith(() =>
    askForDealers({ cityId: newCarCity().id, brandId: this.props.brandId }),
  );

  override componentDidMount() {
    // The heading names the app's city, wherever that is changed.
    this.listen("EVENT_REFRESH_NEWCAR_DROP", this.dealers.restart);
  }

  override render() {
    // Until dealers arrive the whole section is absent, and the city choice in its heading with
    // it.
    const { data = [] } = this.dealers;
    if (data.length === 0) return null;
    const city = (
      <>
        <Icon source={carIcons.place} size={15} color={ink.second} style={look.pin} />
        <SelectCityV2Drop cityType={1} />
      </>
    );
    return (
      <Section title="经销商" end={city}>
        {data.map((dealer) => (
          <DealerRow
            key={dealer.id}
            dealer={dealer}
            tone="grey"
            onPress={() => openDealer(dealer, this.props.brandId)}
          />
        ))}
      </Section>
    );
  }
}

/**
 * The negative margin draws the city's name closer to the pin.
 */
const look = styles({ pin: { marginRight: scale(-12) } });
