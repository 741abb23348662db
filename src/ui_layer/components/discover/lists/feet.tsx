/*
 * Supplies what stands below or instead of a list's rows: a line of text, a picture with words,
 * and a chooser between these and a failure notice. `feedFoot` is called in two steps, first with
 * the wording and then with a paging state, so its result can serve directly as a list's `foot`.
 */
import { widgetPictures } from "@assets/widgets";
import { ImageTextFooter } from "@components/lists/ImageTextFooter";
import type { PagingState } from "@components/lists/PagedFoot";
import { NetFailure } from "@components/states/NetFailure";
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export const LOADING = "正在加载……";
export const RETRY = "网络错误，点击重试";

/** The line below a list's rows. */
export const FootLine = ({ text, onPress }: { text: string; onPress?: () => void }) =>
  onPress ? (
    <Touch style={look.line} onPress={onPress}>
      <ImageTextFooter footerText={text} />
    </Touch>
  ) : (
    <Box style={look.line}>
      <ImageTextFooter footerText={text} />
    </Box>
  );

/** Stands in for rows, below whatever heads the list. */
export const NoRows = ({ text, picture = widgetPictures.emptyList }: { text: string; picture?: string }) => (
  <Box style={look.none}>
    <Picture source={picture} fit="contain" style={look.picture} />
    <Text style={look.words}>{text}</Text>
  </Box>
);

/** The foot of a list of articles or authors. A failure takes no row away. */
export const feedFoot =
  ({ empty = "已没有更多内容", retry = RETRY } = {}) =>
  ({ bare, failed, ended, more }: PagingState) => {
    // Failure is asked about before `ended`, so it wins over the other feet. With no rows the
    // cause gets a box of its own, otherwise one line is enough; a tap on that line calls `more`
    // as well.
    if (failed && bare) {
      return (
        <Box style={look.failure}>
          <NetFailure cause={failed.reason} onReload={more} />
        </Box>
      );
    }
    if (failed) return <FootLine text={retry} onPress={more} />;
    // An empty list still shows the loading line here: `NoRows` has to wait until `ended` is true.
    if (!ended) return <FootLine text={LOADING} />;
    return bare ? <NoRows text={empty} /> : <FootLine text="没有更多内容" />;
  };

const look = styles({
  line: { minHeight: 44, justifyContent: "center" },
  none: { padding: `${space.edge}px 0`, alignItems: "center", gap: space.near },
  picture: { width: scale(720), height: scale(420) },
  words: { fontSize: scale(44), color: ink.note },
  failure: { flex: "1 0 auto", minHeight: 300, background: ground.card },
});
