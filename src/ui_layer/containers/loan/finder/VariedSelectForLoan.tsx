/*
 * Lists the car series that fit the chosen sort order, price, brand and budget. The choices live
 * in the state: filterOf turns them into a query, and loadPage asks for one page of it at a time.
 * A choice raises round, which is the key of the list, so the list is thrown away and starts again
 * at page 1. Three cells of the filter bar open a panel; the brand cell opens another scene that
 * calls back with a name.
 */
import { icons } from "@assets/icons";
import { TitledPage } from "@components/bars/TitledPage";
import { DropDownFilters, type Filter } from "@components/filters/DropDownFilters";
import { SortOptionList } from "@components/filters/SortOptionList";
import { PagedList } from "@components/lists/PagedList";
import { askForLoanCars, type LoanCarSeries } from "@components/loan/loanCars";
import { backTo, openScene, prepareScenes } from "@globals";
import { Screen } from "@platform/Screen";
import { BudgetPanel } from "./BudgetPanel";
import {
  brandText,
  type Cell,
  type Choices,
  filterOf,
  firstChoices,
  firstLitCell,
  type LoanFinderParams,
  listsOf,
  SORT_ORDERS,
} from "./choices";
import { FoundSeriesRow } from "./seriesRows";

const PAGE_SIZE = 15;
/**
 * Names both the first entry of the price panel and the price cell while no band is chosen.
 */
const ANY_PRICE = "不限车价";

interface State {
  choices: Choices;
  /** Counts the choices made: each begins the list anew. */
  round: number;
  lit: Cell;
  /** The cell whose panel a choice has closed. The next tap on it opens nothing. */
  spent: Cell | undefined;
  /** Of the last answer that had rows. */
  total: number;
}

/** The car series that fit a budget. */
export default class VariedSelectForLoan extends Screen<LoanFinderParams, State> {
  /**
   * The order of these fields matters: first looks its entries up in lists, and state is built
   * from first. The props are read once, so later ones change no choice.
   */
  private readonly lists = listsOf(this.props);
  private readonly first = firstChoices(this.props, this.lists);
  override state: State = {
    choices: this.first,
    round: 0,
    lit: firstLitCell(this.first),
    spent: undefined,
    total: 0,
  };

  override componentDidMount() {
    this.until(prepareScenes("CommonLoanPage"));
  }

  /**
   * The round is noted before the wait. If a choice is made meanwhile, say from round 0 to 1, the
   * late answer finds another number in the state and leaves the total alone.
   */
  private loadPage = async (page: number) => {
    const { choices, round } = this.state;
    const { rows, total } = await this.answer(askForLoanCars(filterOf(choices), page, PAGE_SIZE));
    if (rows.length > 0 && round === this.state.round) this.setState({ total });
    return rows;
  };

  /**
   * Merges into the newest state, so choices made in quick succession all count. A key with the
   * value undefined takes that limit away.
   */
  private choose = (change: Choices) =>
    this.setState(({ choices, round }) => ({ choices: { ...choices, ...change }, round: round + 1 }));

  /**
   * Clears spent as well, so the panel of a cell used before opens at its next tap.
   */
  private askForBrand = () => {
    this.setState({ lit: "brand", spent: undefined });
    openScene("BrandSelectForLoan", {
      isReturnBrandFun: ({ name }) => {
        backTo("VariedSelectForLoan");
        this.choose({ brand: name });
      },
    });
  };

  private sortPanel = (done: () => void) => (
    <SortOptionList
      recommendData={SORT_ORDERS}
      cickItem={this.sortPlace}
      commitFun={(_, sortOrder) => {
        this.choose({ sortOrder });
        done();
      }}
    />
  );

  private pricePanel = (done: () => void) => {
    // An entry without bounds would only repeat the first one.
    const bands = [undefined, ...this.lists.carPrice.filter((band) => band.priceStart || band.priceEnd)];
    // A band's id is its place in bands, with no limit at 0. indexOf gives -1 for a chosen band
    // that was left out for want of bounds, and Math.max then marks the first entry.
    return (
      <SortOptionList
        recommendData={bands.map((band, id) => ({ id, value: band?.name ?? ANY_PRICE }))}
        cickItem={Math.max(0, bands.indexOf(this.state.choices.carPrice))}
        commitFun={(place) => {
          this.choose({ carPrice: bands[place] });
          done();
        }}
      />
    );
  };

  /**
   * Hands on choose without done, unlike the sort and price panels, which close at a choice.
   */
  private morePanel = (done: () => void) => {
    const { choices, total } = this.state;
    return (
      <BudgetPanel lists={this.lists} choices={choices} total={total} onChoose={this.choose} onDone={done} />
    );
  };

  /**
   * A missing order counts as "", the id of the first entry, so the place is 0 at the start.
   */
  private get sortPlace(): number {
    const { sortOrder = "" } = this.state.choices;
    return SORT_ORDERS.findIndex(({ id }) => id === sortOrder);
  }

  /**
   * Builds a cell that opens a panel, or a plain one while it is spent. After a choice in the sort
   * panel spent is "sort"; the next tap on that cell runs onPress, which clears spent, and the tap
   * after it finds the panel again.
   */
  private dropDown(cell: Cell, label: string, panel: NonNullable<Filter["panel"]>): Filter {
    const { lit, spent } = this.state;
    const filter = {
      label,
      active: lit === cell,
      onPress: () => this.setState({ lit: cell, spent: undefined }),
    };
    if (spent === cell) return { ...filter, icon: icons.down };
    // The panel is closed in the callback of setState, when spent has already been stored.
    return { ...filter, panel: (close) => panel(() => this.setState({ spent: cell }, close)) };
  }

  override render() {
    const { choices, round, lit } = this.state;
    // An empty brand means all brands too, hence || and not ??.
    const brand = brandText(choices.brand || "全部品牌");
    const filters = [
      this.dropDown("sort", SORT_ORDERS[this.sortPlace]?.value ?? "", this.sortPanel),
      this.dropDown("price", choices.carPrice?.name ?? ANY_PRICE, this.pricePanel),
      { label: brand, active: lit === "brand", icon: icons.down, onPress: this.askForBrand },
      this.dropDown("more", "更多筛选", this.morePanel),
    ];
    return (
      <TitledPage title="按预算贷车" white>
        <DropDownFilters filters={filters}>
          <PagedList<LoanCarSeries>
            key={round}
            load={this.loadPage}
            rowKey={({ productId, carSerialId }) => `${carSerialId}/${productId}`}
            row={(series) => <FoundSeriesRow series={series} />}
            empty={null}
            end={null}
            noPull
          />
        </DropDownFilters>
      </TitledPage>
    );
  }
}
