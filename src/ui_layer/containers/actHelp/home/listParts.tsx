// What the three lists of the campaign show alike.
import { widgetPictures } from "@assets/widgets";
import { FooterRow } from "@components/lists/FooterRow";
import type { PagingState } from "@components/lists/PagedFoot";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { f44, HelperUtils, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

/**
 * Each line is keyed by its own text, so the two must differ.
 */
export const EmptyLines = ({ lines }: { lines: readonly [string, string] }) => (
  <Box style={look.empty}>
    <Picture source={widgetPictures.emptyList} fit="contain" style={look.picture} />
    {lines.map((line) => (
      <Text key={line} style={look.line}>
        {line}
      </Text>
    ))}
  </Box>
);

interface ListFootProps extends PagingState {
  empty?: ReactNode;
  /** It says that this is all, though more may follow. */
  looksEnded?: boolean;
}

/**
 * Before the first answer this fills the page with a loading or failure view. Once something has
 * been answered, a later failure changes only the foot, and a tap on it calls more again.
 */
export function ListFoot({ answered, bare, failed, ended, more, empty, looksEnded }: ListFootProps) {
  if (!answered && !failed) return <LoadingPage />;
  if (!answered) {
    // The failure's own message goes first. Without one, a signed-out user is asked to sign in;
    // otherwise the cause stays undefined and NetFailure has to word it.
    const cause = failed?.message || (HelperUtils.isLogin() ? undefined : "请先登录");
    return <NetFailure cause={cause} onReload={more} />;
  }
  // Shown only when nothing has failed. The empty view, in contrast, needs a real end: looksEnded
  // changes this text but does not bring it up.
  const text = ended || looksEnded ? "没有更多了..." : "正在加载...";
  return (
    <>
      {bare && ended && empty}
      {failed ? (
        <Touch onPress={more}>
          <FooterRow text="网络错误，请重新加载" style={look.foot} textStyle={look.footText} />
        </Touch>
      ) : (
        <FooterRow text={text} style={look.foot} textStyle={look.footText} />
      )}
    </>
  );
}

const look = styles({
  empty: { flex: 1, padding: space.edge, ...centred, gap: space.tight },
  picture: { height: scale(360), marginBottom: space.block },
  line: { fontSize: f44, color: ink.second },
  foot: { height: 44 },
  footText: { color: ink.note },
});
