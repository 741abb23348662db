import { EmptyListView } from "@components/states/EmptyListView";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import type { LoadFailure } from "@platform/Load";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { FooterRow } from "./FooterRow";

export interface PagingState {
  /** The first page has come. */
  answered: boolean;
  /** No row is shown. */
  bare: boolean;
  /** Rows are on their way, other than by a refresh. */
  busy: boolean;
  failed: LoadFailure | undefined;
  ended: boolean;
  /** Asks for the page after those shown. */
  more: () => void;
}

export interface FootTexts {
  /** Shown when there are no rows: a text, or a view in place of the usual one. */
  empty?: ReactNode;
  /** Shown below the last row of the last page. */
  end?: ReactNode;
  /** The end is shown below every page, also while the next is on its way. */
  endStays?: boolean;
}

/** What stands below the rows of a paged list, or in their place. */
export const PagedFoot = (props: PagingState & FootTexts) =>
  props.bare ? (
    <StandIn {...props} />
  ) : (
    <Box style={look.wide}>
      <Footer {...props} />
    </Box>
  );

function StandIn({ ended, failed, more, empty = "暂无内容" }: PagingState & FootTexts): ReactNode {
  if (failed && !ended) return <NetFailure cause={failed.reason} onReload={more} />;
  if (!ended) return <LoadingPage />;
  return typeof empty === "string" ? <EmptyListView contextText={empty} /> : empty;
}

function Footer({ busy, ended, failed, more, end = "抱歉没有更多内容", endStays }: PagingState & FootTexts) {
  if (busy && !endStays) return <FooterRow style={look.line} busy text="正在加载中..." />;
  if (failed) {
    return (
      <Touch onPress={more}>
        <FooterRow style={look.line} text="加载出错，点击重试" />
      </Touch>
    );
  }
  if (!ended && !endStays) return <FooterRow style={look.line} />;
  return typeof end === "string" ? <FooterRow style={look.line} text={end} /> : end;
}

const look = styles({ wide: { width: "100%" }, line: { height: 44 } });
