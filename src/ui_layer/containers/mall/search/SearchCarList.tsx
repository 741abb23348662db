/*
 * Shows a searchable list of new cars and keeps the query that fills it. The bars and menus report
 * choices to handlers, which merge them into the query through `search`; the raised `round` then
 * keys a fresh `ResultList`. The same screen serves the loan search, which has another loader for
 * its menus and hides the strip of ways to buy. The text in the box is held apart from the query
 * until the next search takes it over.
 */
import { icons } from "@assets/icons";
import { TitledPage } from "@components/bars/TitledPage";
import type { WayToBuy } from "@components/newCar/salesModels";
import { askForConditions, brandAndLevelIn } from "@components/newCar/searchConditions";
import { SearchEntry } from "@components/search/SearchBar";
import { HelperUtils, type Id, ink, openScene, prepareScenes, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import {
  type CarQuery,
  firstQuery,
  isLoanSearch,
  type PriceBand,
  type SearchCarListParams,
  stripIndexOf,
} from "./carQuery";
import { askForLoanMenus } from "./loanSearch";
import { ResultList } from "./ResultList";
import { ResultTabBar } from "./ResultTabBar";
import { SalesModelMenu } from "./SalesModelMenu";

interface State {
  /** What the list shows. */
  query: CarQuery;
  /** Counts the queries, each of which gets a list of its own. */
  round: number;
  /** What the box shows, and the next query takes. */
  text: string;
}

const CLICKS = { back: 101, box: 102, sort: [107, 108, 109], price: 110, filter: 111 };
const WAIT_MS = { sort: 200, price: 20 };

/** The new cars of one way to buy, by word, brand, level and price. */
export default class SearchCarList extends Screen<SearchCarListParams, State> {
  /**
   * Worked out once from the opening parameters. `state` and the preset price of the tab bar both
   * read it, so it must stay declared above `state`.
   */
  private readonly first = firstQuery(this.props);
  override state: State = { query: this.first, round: 0, text: this.first.text };
  private readonly onLoan = isLoanSearch(this.props);
  /**
   * `onLoan` picks the loader, so that field has to be initialised before this one.
   */
  private readonly menus = this.loads(this.onLoan ? askForLoanMenus : askForConditions);

  override componentDidMount() {
    // Loan menus are asked for at once. Otherwise the load is left to `onFound`, which the result
    // list receives.
    if (this.onLoan) this.menus.load();
    this.until(prepareScenes("SearchReact"));
  }

  private search(change: Partial<CarQuery>) {
    // The updater form reads the newest state, so a choice made while a delayed sort is waiting
    // isn't lost. `text` stands last and wins over the one in the old query. Round 3 becomes 4,
    // and the new key mounts a new list.
    this.setState(({ query, round, text }) => ({ query: { ...query, ...change, text }, round: round + 1 }));
  }

  private chooseWay = ({ code, statistic }: WayToBuy) => {
    HelperUtils.uploadAction(statistic);
    this.search({ salesModel: code });
  };

  private sort = (sortType: Id, sortPlace: number) => {
    // Places 0 to 2 have a click code, so place 1 reports 108. A place beyond them reports
    // nothing, yet still sorts.
    const click = CLICKS.sort[sortPlace];
    if (click) HelperUtils.uploadAction(click);
    this.later(WAIT_MS.sort, () => this.search({ sortType, sortPlace }));
  };

  private choosePrice = (price: PriceBand) => {
    HelperUtils.uploadAction(CLICKS.price);
    this.later(WAIT_MS.price, () => this.search({ price }));
  };

  private filter = (conditions: string, brandName = "") => {
    // A loan search takes the brand by name and ignores `conditions`; the other branch does the
    // reverse.
    if (this.onLoan) return this.search({ brandName });
    HelperUtils.uploadAction(CLICKS.filter);
    // The series is emptied because `searchCars` leaves the text out beside one. If the conditions
    // give no brand and level, the spread adds nothing and the earlier ones stay.
    this.search({ serailIds: "", ...brandAndLevelIn(conditions) });
  };

  private askForText = () => {
    HelperUtils.uploadAction(CLICKS.box);
    openScene("SearchReact", { searchType: 1, searchTitleStr: this.state.text, callBack: this.searchText });
  };

  private searchText = (text: string) => {
    // The text must be stored before the search: React applies queued updates in order, and
    // `search` copies `text` from the state it is handed.
    this.setState({ text });
    this.search({ serailIds: "" });
  };

  private leave = () => {
    HelperUtils.uploadAction(CLICKS.back);
    this.closeScene();
  };

  private searchBox() {
    // The clear button empties only `text`. The list keeps its query until the next choice starts
    // a search.
    const { text } = this.state;
    return (
      <Box style={look.search}>
        <SearchEntry keyword={text} placeholder="请输入品牌或车型" onPress={this.askForText} />
        {!!text && (
          <Touch style={look.clear} label="清空" onPress={() => this.setState({ text: "" })}>
            <Icon source={icons.clear} size={16} color={ink.note} />
          </Touch>
        )}
      </Box>
    );
  }

  override render() {
    const { query, round } = this.state;
    return (
      <TitledPage noLine pressLeft={this.leave} titleView={this.searchBox()} white>
        {!this.onLoan && (
          <SalesModelMenu selecrSeverItemIndex={stripIndexOf(this.props)} onPress={this.chooseWay} />
        )}
        <ResultTabBar
          menus={this.menus.data}
          firstPrice={this.first.price.id}
          onSort={this.sort}
          onPrice={this.choosePrice}
          onFilter={this.filter}
        >
          <ResultList key={round} query={query} onLoan={this.onLoan} onFound={this.menus.load} />
        </ResultTabBar>
      </TitledPage>
    );
  }
}

const look = styles({
  // It takes the room that the bar keeps free on both sides of a title.
  search: { flex: 1, margin: `0 ${space.edge - 80}px 0 -32px`, zIndex: 1, flexDirection: "row" },
  clear: { position: "absolute", inset: "0 0 0 auto", width: 44, ...centred },
});
