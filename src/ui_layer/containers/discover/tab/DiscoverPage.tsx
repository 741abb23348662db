/*
 * Shows the discover page, either as a tab of the main screen or as a scene. Nothing is requested
 * before open runs: when the tab is first chosen, or at mount for a scene. It loads the columns,
 * with the stored ones as a preview; an answer that has columns then leads to the question whether
 * the accounts column is allowed. Columns draws the result, and jumps and refreshes are passed on
 * to it through view.
 */
import { getAds } from "@app/services/adverts/adverts";
import { ArticleApi, type ArticleColumn } from "@app/services/discover/ArticleApi";
import { MainTab, namedColumn } from "@app/services/jumps/MainTabs";
import { icons } from "@assets/icons";
import { TitledPage } from "@components/bars/TitledPage";
import { Loaded } from "@components/states/Loaded";
import { LoadingPage } from "@components/states/LoadingPage";
import { LogoLoadingView } from "@components/states/LogoLoadingView";
import { storedFirst } from "@components/states/storedFirst";
import { ink, openScene, prepareScenes, space } from "@globals";
import { listOf, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef } from "react";
import { ACCOUNTS_COLUMN, Columns } from "./Columns";
import { QuestionEntry } from "./QuestionEntry";

const ACCOUNTS_SWITCH = "MA-ZOD-TAB";

/**
 * The code is what a column's articles are asked for by, so a column without one is left out.
 */
const readColumns = (sent: SentList<ArticleColumn>) => listOf(sent).filter(({ code }) => code);

const storedColumns = storedFirst({ key: "DISCOVERYTABS", ask: ArticleApi.columns, read: readColumns });

const bind = bindStore(["mainScreenRedu"], {});

/** The main screen's third tab: columns of articles. It is a scene too. */
class DiscoverPage extends Screen<BoundTo<typeof bind>, { opened: boolean }> {
  /** The reader has come to the tab. */
  override state = { opened: false };
  private readonly view = createRef<Columns>();
  /** A jump may have named it before this page's code had come. */
  private firstColumn = namedColumn;

  /**
   * Stored columns go to preview and don't set off the request for the accounts switch; that waits
   * for the loaded answer. An empty stored list is not shown.
   */
  private readonly columns = this.loads<ArticleColumn[]>(
    (preview) => storedColumns((kept) => kept.length > 0 && preview(kept)),
    // A tab without columns has nothing to offer but another try.
    { onData: ({ length }) => void (length === 0 ? this.columns.drop("") : this.withAccounts.load()) },
  );
  /**
   * The column appears just for a show that is exactly true. A missing position, an empty
   * subTemplates or a text "true" leaves it out.
   */
  private readonly withAccounts = this.loads(async () => {
    const { [ACCOUNTS_SWITCH]: position } = await getAds([ACCOUNTS_SWITCH], { template: true });
    return position?.subTemplates?.[0]?.jump?.show === true;
  });

  /**
   * The same class serves both uses; the key of the surrounding context tells them apart.
   */
  private get isScene(): boolean {
    return this.context?.key === "DiscoverPage";
  }

  override componentDidMount() {
    this.listen("tabInitClick", (tab) => tab === MainTab.discover && this.open());
    this.listen("YJ_UPDATE_NEWS", () => this.view.current?.onRefresh());
    // Once Columns is mounted it turns its pager. Before that the index is kept, since Columns
    // reads first at mount.
    this.listen("discoveryColumnIndex", (index) => {
      if (this.view.current) this.view.current.goToColumn(index);
      else this.firstColumn = index;
    });
    if (this.isScene) this.open();
  }

  /**
   * May be called again whenever the tab is tapped; the flag lets the loading start just once.
   */
  private open(): void {
    if (this.state.opened) return;
    this.setState({ opened: true });
    this.columns.load();
    this.until(prepareScenes("NewsDetailPage", "VideoNewsDetailPage", "DiscoverSearch"));
  }

  private renderColumns = (sent: ArticleColumn[]) => {
    // The accounts stand last so that their late arrival doesn't shift the index of a column
    // already shown. The constant itself is added because Columns recognises it by identity.
    const columns = this.withAccounts.data ? [...sent, ACCOUNTS_COLUMN] : sent;
    return <Columns ref={this.view} columns={columns} first={this.firstColumn} />;
  };

  override render() {
    // As a tab the page also waits while the main screen marks this tab as loading. A scene has no
    // such mark to heed.
    const waits =
      !this.state.opened || (!this.isScene && this.props.mainScreenRedu.mainLoadBoo[MainTab.discover]);
    if (waits) return <LoadingPage />;
    return (
      <TitledPage title="dize" noLine needLeftButton={this.isScene} rightButton={<SearchButton />} white>
        <Loaded from={this.columns} waiting={<LogoLoadingView />}>
          {this.renderColumns}
        </Loaded>
        <QuestionEntry />
      </TitledPage>
    );
  }
}
export default bind<object>(DiscoverPage);

/**
 * Declared below the class that uses it, which works because render first runs after the whole
 * module has been evaluated.
 */
const SearchButton = () => (
  <Touch label="搜索文章" style={look.search} onPress={() => openScene("DiscoverSearch")}>
    <Icon source={icons.search} size={21} color={ink.main} />
  </Touch>
);

const look = styles({ search: { padding: `10px ${space.edge}px` } });
