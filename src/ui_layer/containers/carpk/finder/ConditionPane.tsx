/*
 * Lets the user pick a price range and sections of choices, and hands both to the owner through
 * onSearch when he confirms. The slider reports each range to takePrices, which keeps it converted
 * to yuan; the confirmed choices are then joined with the range last kept. Sections are asked for
 * as the pane opens, and an empty answer shows a notice instead of the panel.
 */
import { OPEN_END, type SliderPrice } from "@components/newCar/priceTrack";
import { PRICES_AFTER_RESET, SearchFilterPanel } from "@components/newCar/SearchFilterPanel";
import { askForSections } from "@components/newCar/searchConditions";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { ground, phoneBars } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";

export interface Conditions {
  /** A pair for each section, as the filter panel writes them. */
  choices: string;
  /** Yuan; 0 and "" are open ends. */
  minPrice: number;
  maxPrice: number | "";
}

const WAN = 10_000;
const [LOWEST, HIGHEST] = PRICES_AFTER_RESET;

export function priceBounds(lowest: SliderPrice, highest: SliderPrice): Omit<Conditions, "choices"> {
  // A lower end at the open mark falls back to HIGHEST, so "100+" at both ends means from
  // 1,000,000 yuan with no upper limit.
  const from = lowest === OPEN_END ? HIGHEST : lowest;
  // A lower end under LOWEST counts as open: 4 gives 0, while 5 gives 50,000.
  return { minPrice: from < LOWEST ? 0 : from * WAN, maxPrice: highest === OPEN_END ? "" : highest * WAN };
}

/** Asks for a price range and a kind of car. */
export class ConditionPane extends Screen<{ onSearch: (conditions: Conditions) => void }> {
  private readonly sections = this.opensWith(askForSections);
  /**
   * Starts at the slider's reset range, so confirming without touching it still sends limits.
   */
  private bounds = priceBounds(LOWEST, HIGHEST);

  private takePrices = (lowest: SliderPrice, highest: SliderPrice) => {
    this.bounds = priceBounds(lowest, highest);
  };

  override render() {
    return (
      <Loaded from={this.sections}>
        {(sections) =>
          sections.length === 0 ? (
            <EmptyListView contextText="暂无筛选条件" />
          ) : (
            <Box style={look.page}>
              <SearchFilterPanel
                type="select"
                showType
                searchFiltrateData={sections}
                callBack={this.takePrices}
                commitSelectStr={(choices) => this.props.onSearch({ choices, ...this.bounds })}
              />
            </Box>
          )
        }
      </Loaded>
    );
  }
}

const look = styles({ page: { flex: 1, paddingBottom: phoneBars.bottom, background: ground.card } });
