/*
 * Shows an author's header above the feed of his articles. The outer function settles whose page
 * it is and passes on the account only if it belongs to that author; the inner class then asks for
 * a missing account, while the feed gets its own loader and stored copy. Scrolling feeds back one
 * flag, which gives the bar with the back button a background once the picture has gone halfway.
 */
import { ArticleApi } from "@app/services/discover/ArticleApi";
import { type Article, isAdvert, type MediaAccount } from "@app/services/discover/articles";
import { hiddenOfAccounts } from "@app/services/discover/HiddenArticles";
import { storedList } from "@app/services/discover/storedLists";
import { longTimeText } from "@app/services/discover/texts";
import { icons } from "@assets/icons";
import { FloatingButton } from "@components/discover/FloatingButton";
import { ArticleFeed } from "@components/discover/lists/ArticleFeed";
import { feedFoot } from "@components/discover/lists/feet";
import { ArticleLiveRow } from "@components/discover/rows/ArticleLiveRow";
import { articleRows } from "@components/discover/rows/articleRows";
import type { ArticleRowProps } from "@components/discover/rows/rowParts";
import { givenId, givenList, givenText, ground, type Id, sameId, stroke } from "@globals";
import { dataOf, listOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import type { ScrollPlace } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { AccountHeader, PICTURE_HEIGHT } from "./AccountHeader";

export interface YJHeadMainPageParams {
  id?: Id | undefined;
  /** Spares the question for the account. */
  rowData?: MediaAccount;
  /** Goes into the stored copy of the list. */
  code?: string;
  tabHeight?: number;
}

/**
 * Used when neither id is given. The account isn't asked for then, though the feed is still drawn.
 */
const NOBODY = -1;

/** An author and his articles. Another author is another page: nothing on its way for the last one reaches it. */
export default function YJHeadMainPage({ id, rowData, code, tabHeight }: YJHeadMainPageParams) {
  const [given] = givenList([rowData]);
  // The id goes before the one in rowData, and a falsy result falls through to the next.
  const mediaId = givenId(id) || givenId(given?.id) || NOBODY;
  // An account without an id counts as the right one. With id 1006 and the rowData of 1002 the
  // result is undefined, and the page asks for 1006 itself.
  const known = sameId(given?.id ?? mediaId, mediaId) ? given : undefined;
  return (
    <AccountPage
      key={mediaId}
      id={mediaId}
      rowData={known}
      code={givenText(code)}
      tabHeight={Number(tabHeight) || 0}
    />
  );
}

/**
 * The fields below are built once from the props, so a new id needs a new instance; the key given
 * above sees to that.
 */
class AccountPage extends Screen<YJHeadMainPageParams & { id: Id }, { pictureLeft: boolean }> {
  override state = { pictureLeft: false };
  private readonly stored = storedList<Article>(`YJHeadMainPageLISTDATA${this.props.id}`, this.props.code);
  /**
   * The answer holds a list, of which the first entry is the account. An empty one leaves the
   * header without a name.
   */
  private readonly account = this.loads(
    async () => listOf(dataOf(await ArticleApi.account(this.props.id))?.data)[0],
  );

  override componentDidMount() {
    const { id, rowData } = this.props;
    if (!rowData && id !== NOBODY) this.account.load();
  }

  /**
   * Scroll events come often, so the state is set just when the halfway mark is crossed: with a
   * picture 240 high, at an offset above 120.
   */
  private follow = ({ offset }: ScrollPlace) => {
    const pictureLeft = offset > PICTURE_HEIGHT / 2;
    if (pictureLeft !== this.state.pictureLeft) this.setState({ pictureLeft });
  };

  override render() {
    const { id, rowData = this.account.data, tabHeight } = this.props;
    return (
      <>
        <ArticleFeed
          kind="account"
          load={(page) => ArticleApi.ofAccount(id, page)}
          stored={this.stored}
          hidden={hiddenOfAccounts}
          tabHeight={tabHeight}
          header={<AccountHeader account={rowData} />}
          onScroll={this.follow}
          row={renderRow}
          foot={feedFoot({ empty: "没有更多内容", retry: "网络错误，请重新加载" })}
        />
        <Box style={[look.back, this.state.pictureLeft && look.overArticles]}>
          <FloatingButton label="返回" icon={icons.previous} onPress={this.closeScene} />
        </Box>
      </>
    );
  }
}

/**
 * An advert gets its own row; the other kinds are looked up by number, so presentation is
 * converted first. A kind the table lacks draws nothing.
 */
function renderRow(row: ArticleRowProps) {
  const { rowData } = row;
  const Row = isAdvert(rowData) ? ArticleLiveRow : articleRows.get(Number(rowData.presentation));
  return Row && <Row {...row} timeDes={longTimeText(rowData.publishTime, "")} />;
}

/**
 * Over the picture the bar lets touches through to what lies beneath; over the articles it has a
 * background and takes them.
 */
const look = styles({
  back: {
    position: "absolute",
    inset: "0 0 auto",
    padding: "calc(8px + env(safe-area-inset-top)) 8px 0",
    pointerEvents: "none",
  },
  overArticles: {
    pointerEvents: "auto",
    background: ground.card,
    borderBottom: `1px solid ${stroke.divider}`,
  },
});
