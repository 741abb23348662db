import { onLook } from "@platform/askingAgain";
import { failureOf, LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { unchanged } from "@platform/unchanged";
import { List, type ListProps } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { createRef, type ReactNode } from "react";
import { type FootTexts, PagedFoot, type PagingState } from "./PagedFoot";
import { type Page, type PageSource, readPage } from "./readPage";

type Own = "items" | "sections" | "sectionHeader" | "stickyHeaders" | "footer" | "empty";
type Paging = "onRefresh" | "refreshing" | "onEndReached" | "horizontal";

export type PagedListProps<T, D> = PageSource<T, D> &
  Omit<ListProps<T>, Own | Paging> &
  FootTexts & {
    /** Draws what `PagedFoot` draws, for a list with texts of its own. */
    foot?: (paging: PagingState) => ReactNode;
    /** The rows are the user's own: they are loaded anew, from empty, when another one signs in. */
    ofUser?: boolean;
    /** An empty further page may fill later: the next scroll to the end asks for it again. */
    askAgain?: boolean;
    /** A further page that fails takes the rows with it: the list begins anew. */
    failsWhole?: boolean;
    /** A copy on the device: shown page by page until the first one is there, written after each page with rows. */
    stored?: StoredRows<T> | undefined;
    /** Rows that it refuses are held, but left out. */
    shows?: ((row: T) => boolean) | undefined;
    /** It can't be pulled down. */
    noPull?: boolean;
    /** A refresh that fails says nothing. */
    quiet?: boolean;
  };

export interface StoredRows<T> {
  read: () => Promise<readonly T[]>;
  save: (rows: readonly T[], page: number) => void;
}

interface State<T> {
  rows: readonly T[];
  /** The first page has come. */
  answered: boolean;
  /** What is on its way: the list anew, or the page after those shown. */
  asked: "anew" | "more" | undefined;
  /** The page asked for last could not be had. */
  failed: LoadFailure | undefined;
  /** Why no page follows: the service has said so, or the last one was empty. */
  ended: "told" | "empty" | undefined;
  /** The service's page that comes after those shown. */
  next: number;
}

const NOTHING = {
  rows: [],
  answered: false,
  asked: undefined,
  failed: undefined,
  ended: undefined,
  next: 1,
};

const NEAR_END = 200;
const COPY_PAGE = 20;

/**
 * A list that loads page after page: the first when it opens or is pulled down, the next near its
 * end. For other rows (another tab, another search) give it another `key`. A reference to it names
 * the row and the answer's data: `createRef<PagedList<Order, OrderPage>>()`.
 */
export class PagedList<T extends object, D extends object = object> extends Screen<
  PagedListProps<T, D>,
  State<T>
> {
  override state: State<T> = { ...NOTHING, asked: "anew" };
  private readonly list = createRef<List<T>>();
  /** Stands from a question until its answer is drawn, as the state follows a little later. */
  private question: symbol | undefined;
  private copy: readonly T[] = [];
  private pageSize = 1;
  /** What the last page held, if all of it was shown already. */
  private known = "";

  override componentDidMount() {
    if (this.props.ofUser) this.forUser({ load: this.reload, restart: this.restart, drop: this.drop });
    else {
      this.reload();
      this.awaitUser(() => this.state.failed?.needsUser === true, this.reload);
    }
    if (this.props.stored) this.readCopy(this.props.stored);
    this.until(onLook(this.checkEnd));
  }

  private async readCopy(stored: StoredRows<T>): Promise<void> {
    this.copy = await this.answer(stored.read().catch(() => []));
    this.showCopy();
  }

  /** One more page of the copy, as it was loaded: all of it at once would freeze the phone. */
  private showCopy(): void {
    const shown = (rows: readonly T[]) => this.copy.slice(0, rows.length + COPY_PAGE);
    this.setState(({ answered, rows }) => (answered ? null : { rows: shown(rows) }), this.checkEnd);
  }

  private restart = (): Promise<void> => {
    this.setState(NOTHING);
    return this.ask("anew");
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
  reload = (): void => void this.ask("anew");

  /**
   * Takes out a row that the service has deleted; if that is not sure, the row stays. Those after it
   * have moved up, into a page that was read before, of which an answer on its way may not know.
   */
  remove = (key: string | number, isSure = true): void => {
    const { rows, asked, next } = this.state;
    const left = rows.filter((row, index) => this.props.rowKey(row, index) !== key);
    const holdsFirstUnseen = Math.floor(left.length / this.pageSize) + 1;
    this.question = undefined;
    this.setState(
      { rows: isSure ? left : rows, next: Math.min(next, holdsFirstUnseen), asked: undefined },
      asked === "anew" ? this.reload : this.checkEnd,
    );
  };

  /** Shows a newer record in place of a row. */
  replace = (key: string | number, newer: T): void =>
    this.setState(({ rows }) => ({
      rows: rows.map((row, index) => (this.props.rowKey(row, index) === key ? newer : row)),
    }));

  scrollTo = (offset: number): void => this.list.current?.scrollTo(offset, true);
  scrollToTop = (): void => this.scrollTo(0);

  private more = (): void => {
    if (!this.question) this.ask(this.state.answered ? "more" : "anew");
  };

  /** What has failed, or may fill later, is asked for again by who comes back to the end. */
  private reachEnd = (cameBack = false): void => {
    const { rows, answered, ended, failed } = this.state;
    if (!answered && rows.length < this.copy.length) this.showCopy();
    const mayFill = ended === "empty" && this.props.askAgain && !this.isBare;
    if (answered && (failed || mayFill ? cameBack : !ended)) this.more();
  };

  /** A list that nobody sees may have no height to judge its end by. */
  private checkEnd = (): void => {
    const place = this.isSeen ? this.list.current?.place : undefined;
    if (place?.length && place.contentLength - place.offset - place.length <= NEAR_END) this.reachEnd();
  };

  private async ask(asked: "anew" | "more"): Promise<void> {
    const page = asked === "anew" ? 1 : this.state.next;
    this.question = Symbol();
    const isNewest = unchanged(() => this.question);
    this.setState({ asked, failed: undefined });
    const answer = await this.answer(readPage<T, D>(this.props, page).catch(failureOf));
    if (!isNewest()) return;
    const change = answer instanceof LoadFailure ? this.refuse(asked, answer) : this.add(asked, page, answer);
    const drawn = () => {
      if (isNewest()) this.question = undefined;
      this.checkEnd();
    };
    this.setState((state) => ({ ...state, ...change, asked: undefined }), drawn);
  }

  private add(asked: "anew" | "more", page: number, sent: Page<T>): Partial<State<T>> {
    const { rowKey, stored } = this.props;
    const held = asked === "anew" ? [] : this.state.rows;
    if (asked === "anew") this.pageSize = sent.rows.length || 1;
    if (sent.rows.length === 0) return { rows: held, answered: true, ended: "empty" };
    const rows = joined(held, [...sent.rows, ...this.copyBelow(sent.rows)], rowKey);
    stored?.save(rows, page);
    // Rows that others have added push known ones into the next page. A service that has no further
    // page, and sends its last one again, sends the same twice.
    const known = rows.length > held.length ? "" : sent.rows.map(rowKey).join();
    const repeats = known !== "" && known === this.known;
    this.known = known;
    return { rows, answered: true, ended: sent.last || repeats ? "told" : undefined, next: page + 1 };
  }

  /** What follows the first page in the copy that it replaces: a reader may have gone on to there. */
  private copyBelow(sent: readonly T[]): readonly T[] {
    const { answered, rows } = this.state;
    const keys = (of: readonly T[]) => of.map(this.props.rowKey);
    const place = answered ? -1 : keys(rows).lastIndexOf(keys(sent).at(-1) ?? "");
    return place < 0 ? [] : rows.slice(place + 1);
  }

  private refuse(asked: "anew" | "more", failed: LoadFailure): Partial<State<T>> {
    if (asked === "more") return this.props.failsWhole ? { ...NOTHING, failed } : { failed };
    if (!this.state.answered) return { failed };
    if (failed.message && !this.props.quiet) this.whenShown(() => showToast(failed.message));
    return {};
  }

  override render() {
    const { answered, asked, failed, ended } = this.state;
    const { columns = 1, contentStyle, shows, foot, noPull, empty, end, endStays } = this.props;
    const rows = shows ? this.state.rows.filter(shows) : this.state.rows;
    const bare = rows.length === 0;
    const refreshing = asked === "anew" && answered;
    const busy = asked !== undefined && !refreshing;
    const paging = { answered, bare, busy, failed, ended: !!ended, more: this.more };
    return (
      <List
        {...this.props}
        ref={this.list}
        items={rows}
        columns={bare ? 1 : columns}
        contentStyle={[contentStyle, bare && look.full]}
        empty={undefined}
        footer={foot ? foot(paging) : <PagedFoot {...paging} empty={empty} end={end} endStays={endStays} />}
        refreshing={refreshing}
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

const look = styles({ full: { flexGrow: 1 } });
