import { EmptyListView } from "@components/states/EmptyListView";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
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
  };

interface State<T> {
  rows: readonly T[];
  /** The last page shown; 0 before the first. */
  page: number;
  /** The page that is on its way. */
  asked: number | undefined;
  /** The page asked for last could not be had. */
  failed: boolean;
  last: boolean;
}

const NEAR_END = 200;

/**
 * A list that loads page after page: the first when it opens or is pulled down, the next near its
 * end. For other rows (another tab, another search) give it another `key`. A reference to it names
 * the row and the answer's data: `createRef<PagedList<Order, OrderPage>>()`.
 */
export class PagedList<T, D = unknown> extends Screen<PagedListProps<T, D>, State<T>> {
  override state: State<T> = { rows: [], page: 0, asked: 1, failed: false, last: false };
  private readonly list = createRef<List<T>>();
  /** Stands from a question until its answer is drawn, as the state follows a little later. */
  private question: symbol | undefined;

  override componentDidMount() {
    this.reload();
  }

  /** Asks for the first page again. What is shown stays until the answer is there. */
  reload = (): void => void this.ask(1);

  private more = (): void => {
    if (!this.question) this.ask(this.state.page + 1);
  };

  private reachEnd = () => {
    const { page, last, failed } = this.state;
    if (page > 0 && !last && !failed) this.more();
  };

  private async ask(page: number): Promise<void> {
    const question = Symbol();
    this.question = question;
    this.setState({ asked: page, failed: false });
    const answer = await this.latest("page", readPage<T, D>(this.props, page));
    const drawn = () => {
      if (this.question === question) this.question = undefined;
      this.checkEnd();
    };
    if ("refused" in answer) this.refuse(page, answer.refused, drawn);
    else this.show(page, answer, drawn);
  }

  private show(page: number, { rows, last }: Page<T>, drawn: () => void): void {
    this.setState(
      (now) => ({ rows: page === 1 ? rows : [...now.rows, ...rows], page, last, asked: undefined }),
      drawn,
    );
  }

  private refuse(page: number, message: string | undefined, drawn: () => void): void {
    const kept = page === 1 && this.state.page > 0;
    if (kept && message) showToast(message);
    this.setState({ asked: undefined, failed: !kept }, drawn);
  }

  /** The list tells of its end once for each length, which may have been while a refresh ran. */
  private checkEnd = () => {
    const place = this.list.current?.place;
    if (place?.length && place.contentLength - place.offset - place.length <= NEAR_END) this.reachEnd();
  };

  private get standIn(): ReactNode {
    const { empty = "暂无内容" } = this.props;
    const { page, asked } = this.state;
    if (page === 0) return asked ? <LoadingPage /> : <NetFailure onReload={this.reload} />;
    return typeof empty === "string" ? <EmptyListView contextText={empty} /> : empty;
  }

  private get footer(): ReactNode {
    const { end = "抱歉没有更多内容" } = this.props;
    const { asked, failed, last } = this.state;
    if (asked && asked > 1) return <FooterRow style={look.footer} busy text="正在加载中..." />;
    if (failed) {
      return (
        <Touch onPress={this.more}>
          <FooterRow style={look.footer} text="加载出错，点击重试" />
        </Touch>
      );
    }
    if (!last) return <FooterRow style={look.footer} />;
    return typeof end === "string" ? <FooterRow style={look.footer} text={end} /> : end;
  }

  override render() {
    const { rows, page, asked } = this.state;
    const { columns = 1, contentStyle } = this.props;
    const bare = rows.length === 0;
    return (
      <List
        {...this.props}
        ref={this.list}
        items={rows}
        columns={bare ? 1 : columns}
        contentStyle={[contentStyle, bare && look.full]}
        empty={this.standIn}
        footer={!bare && this.footer}
        refreshing={asked === 1 && page > 0}
        onRefresh={this.reload}
        onEndReached={this.reachEnd}
        endReachedWithin={NEAR_END}
      />
    );
  }
}

const look = styles({
  full: { flexGrow: 1 },
  footer: { height: 44 },
});
