import { EmptyListView } from "@components/states/EmptyListView";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { failureOf, LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List, type ListProps } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { createRef, type ReactNode } from "react";
import { FooterRow } from "./FooterRow";
import { type Page, type PageSource, readPage } from "./readPage";

type Own = "items" | "sections" | "sectionHeader" | "stickyHeaders" | "footer" | "empty";
type Paging = "onRefresh" | "refreshing" | "onEndReached" | "horizontal";

export type PagedListProps<T, D> = PageSource<T, D> &
  Omit<ListProps<T>, Own | Paging> & {
    /** Shown when there are no rows: a text, or a view in place of the usual one. */
    empty?: ReactNode;
    /** Shown below the last row of the last page. */
    end?: ReactNode;
    /** The end is shown below every page, also while the next is on its way. */
    endStays?: boolean;
    /** The rows are the user's own: they are loaded anew, from empty, when another one signs in. */
    ofUser?: boolean;
    /** An empty or failed further page is not the end for good: the next scroll to the end asks for it again. */
    askAgain?: boolean;
    /** A further page that fails takes the rows with it: the list begins anew. */
    failsWhole?: boolean;
    /** Said in place of the cause when the first page can't be had. */
    failedText?: string;
    /** A copy on the device: shown until the first page is there, written after each page with rows. */
    stored?: StoredRows<T> | undefined;
    /** Rows that it refuses are held, but left out. */
    shows?: ((row: T) => boolean) | undefined;
    /** While `shows` leaves no row, it goes on loading: `empty` is said only of the whole list. */
    seeks?: boolean;
    /** Draws all that stands below the rows, or in their place, for a list with texts of its own. */
    foot?: (paging: PagingState) => ReactNode;
    /** It can't be pulled down. */
    noPull?: boolean;
    /** A refresh that fails says nothing. */
    quiet?: boolean;
  };

export interface StoredRows<T> {
  read: () => Promise<readonly T[]>;
  save: (rows: readonly T[], page: number) => void;
}

export interface PagingState {
  /** The first page has come. */
  answered: boolean;
  /** No row is shown. */
  bare: boolean;
  busy: boolean;
  failed: LoadFailure | undefined;
  ended: boolean;
  /** Asks for the page after those shown. */
  more: () => void;
}

interface State<T> {
  rows: readonly T[];
  /** The last page shown; 0 before the first. */
  page: number;
  /** The page that is on its way. */
  asked: number | undefined;
  /** The page asked for last could not be had. */
  failed: LoadFailure | undefined;
  /** Why no page follows: the service has said so, or the last one brought nothing. */
  last: "told" | "empty" | undefined;
  /** After a removal the service's rows have moved up: the page that now holds the first one not shown. */
  resumeAt: number | undefined;
}

const NOTHING = {
  rows: [],
  page: 0,
  asked: undefined,
  failed: undefined,
  last: undefined,
  resumeAt: undefined,
};

const NEAR_END = 200;

/**
 * A list that loads page after page: the first when it opens or is pulled down, the next near its
 * end. For other rows (another tab, another search) give it another `key`. A reference to it names
 * the row and the answer's data: `createRef<PagedList<Order, OrderPage>>()`.
 */
export class PagedList<T extends object, D extends object = object> extends Screen<
  PagedListProps<T, D>,
  State<T>
> {
  override state: State<T> = { ...NOTHING, asked: 1 };
  private readonly list = createRef<List<T>>();
  /** Stands from a question until its answer is drawn, as the state follows a little later. */
  private question: symbol | undefined;
  private wasAtEnd = false;
  private pageSize = 1;

  override componentDidMount() {
    if (this.props.ofUser) this.forUser({ restart: this.restart, drop: this.drop });
    else this.reload();
    if (this.props.stored) this.showStored(this.props.stored);
  }

  override componentDidUpdate() {
    if (this.isSeeking) this.reachEnd();
  }

  private get isSeeking(): boolean {
    const { seeks, shows } = this.props;
    return !!seeks && !!shows && !this.state.last && !this.state.rows.some(shows);
  }

  private async showStored(stored: StoredRows<T>): Promise<void> {
    const rows = await this.answer(stored.read().catch(() => []));
    this.setState(({ page }) => (page === 0 ? { rows } : null));
  }

  private restart = (): Promise<void> => {
    this.setState(NOTHING);
    return this.ask(1);
  };

  private drop = (why: string): void => {
    this.question = undefined;
    this.setState({ ...NOTHING, failed: new LoadFailure(why) });
  };

  get isBare(): boolean {
    return this.state.rows.length === 0;
  }

  get isAsking(): boolean {
    return this.question !== undefined;
  }

  /** Asks for the first page again. What is shown stays until the answer is there. */
  reload = (): void => void this.ask(1);

  /** Takes out a row that the service has deleted. An answer on its way may not know of that. */
  remove = (key: string | number): void => {
    const rows = this.state.rows.filter((row, index) => this.props.rowKey(row, index) !== key);
    const resumeAt = Math.floor(rows.length / this.pageSize) + 1;
    const goOn = this.state.asked === 1 ? this.reload : this.checkEnd;
    this.question = undefined;
    this.setState({ rows, resumeAt, asked: undefined }, goOn);
  };

  /** Shows a newer record in place of a row. */
  replace = (key: string | number, newer: T): void =>
    this.setState(({ rows }) => ({
      rows: rows.map((row, index) => (this.props.rowKey(row, index) === key ? newer : row)),
    }));

  scrollTo = (offset: number): void => this.list.current?.scrollTo(offset, true);
  scrollToTop = (): void => this.scrollTo(0);

  private more = (): void => {
    const { page, resumeAt } = this.state;
    if (!this.question) this.ask(page + 1, resumeAt);
  };

  private reachEnd = () => {
    const { page, last, failed } = this.state;
    if (page > 0 && !last && !failed) this.more();
  };

  /** `page` 1 begins the list anew; `source` is the service's page that is read for it. */
  private async ask(page: number, source = page): Promise<void> {
    const question = Symbol();
    this.question = question;
    this.setState({ asked: page, failed: undefined });
    const answer = await this.answer(readPage<T, D>(this.props, source).catch(failureOf));
    if (this.question !== question) return;
    const drawn = () => {
      if (this.question === question) this.question = undefined;
      this.checkEnd();
    };
    if (answer instanceof LoadFailure) this.refuse(page, answer, drawn);
    else this.show(page, source, answer, drawn);
  }

  private show(page: number, source: number, sent: Page<T>, drawn: () => void): void {
    const held = page === 1 ? [] : this.state.rows;
    const rows = joined(held, sent.rows, this.props.rowKey);
    const empty = rows.length === held.length ? "empty" : undefined;
    // An empty further page doesn't count: it may fill later.
    const shown = sent.rows.length === 0 && source > 1 ? source - 1 : source;
    if (page === 1) this.pageSize = sent.rows.length || 1;
    if (sent.rows.length > 0) this.props.stored?.save(rows, page);
    const last = sent.last ? "told" : empty;
    this.setState({ rows, page: shown, last, asked: undefined, resumeAt: undefined }, drawn);
  }

  private refuse(page: number, failure: LoadFailure, drawn: () => void): void {
    const kept = page === 1 && this.state.page > 0;
    if (kept && failure.message && !this.props.quiet) showToast(failure.message);
    if (page > 1 && this.props.failsWhole) this.setState({ ...NOTHING, failed: failure }, drawn);
    else this.setState({ asked: undefined, failed: kept ? undefined : failure }, drawn);
  }

  private get isAtEnd(): boolean {
    const place = this.list.current?.place;
    return !!place?.length && place.contentLength - place.offset - place.length <= NEAR_END;
  }

  /** The list tells of its end once for each length, which may have been while a refresh ran. */
  private checkEnd = () => {
    this.wasAtEnd = this.isAtEnd;
    if (this.wasAtEnd || this.isSeeking) this.reachEnd();
  };

  private askOnReturn: ListProps<T>["onScroll"] = (place) => {
    this.props.onScroll?.(place);
    const { isAtEnd, state } = this;
    const mayFill = state.last === "empty" || state.failed !== undefined;
    if (isAtEnd && !this.wasAtEnd && mayFill && state.rows.length > 0) this.more();
    this.wasAtEnd = isAtEnd;
  };

  private get standIn(): ReactNode {
    const { empty = "暂无内容", failedText } = this.props;
    const { page, failed } = this.state;
    if (page === 0 || this.isSeeking)
      return !failed ? (
        <LoadingPage />
      ) : (
        <NetFailure cause={failedText ?? failed.message} onReload={page === 0 ? this.reload : this.more} />
      );
    return typeof empty === "string" ? <EmptyListView contextText={empty} /> : empty;
  }

  private get footer(): ReactNode {
    const { end = "抱歉没有更多内容", endStays } = this.props;
    const { asked, failed, last } = this.state;
    if (asked && asked > 1 && !endStays) return <FooterRow style={look.footer} busy text="正在加载中..." />;
    if (failed) {
      return (
        <Touch onPress={this.more}>
          <FooterRow style={look.footer} text="加载出错，点击重试" />
        </Touch>
      );
    }
    if (!last && !endStays) return <FooterRow style={look.footer} />;
    return typeof end === "string" ? <FooterRow style={look.footer} text={end} /> : end;
  }

  override render() {
    const { page, asked, failed, last } = this.state;
    const { columns = 1, contentStyle, askAgain, onScroll, shows, foot, noPull } = this.props;
    const rows = shows ? this.state.rows.filter(shows) : this.state.rows;
    const bare = rows.length === 0;
    const own = foot?.({ answered: page > 0, bare, busy: !!asked, failed, ended: !!last, more: this.more });
    return (
      <List
        {...this.props}
        ref={this.list}
        items={rows}
        columns={bare ? 1 : columns}
        contentStyle={[contentStyle, bare && look.full]}
        empty={!foot && this.standIn}
        footer={foot ? own : !bare && <Box style={look.wide}>{this.footer}</Box>}
        onScroll={askAgain ? this.askOnReturn : onScroll}
        refreshing={asked === 1 && page > 0}
        onRefresh={noPull ? undefined : this.reload}
        onEndReached={this.reachEnd}
        endReachedWithin={NEAR_END}
      />
    );
  }
}

/** The service's pages shift when rows are added to it, so a row may come twice. */
function joined<T>(held: readonly T[], sent: readonly T[], keyOf: ListProps<T>["rowKey"]): T[] {
  const rows = new Map(held.map((row, index) => [keyOf(row, index), row]));
  for (const row of sent) {
    const key = keyOf(row, rows.size);
    if (!rows.has(key)) rows.set(key, row);
  }
  return [...rows.values()];
}

const look = styles({
  wide: { width: "100%" },
  full: { flexGrow: 1 },
  footer: { height: 44 },
});
