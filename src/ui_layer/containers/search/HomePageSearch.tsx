/*
 * Runs the search page: a search box, tabs for the kinds of search, and below them hot words and
 * history, or a panel of suggestions. What differs between kinds comes from `searchKinds`, looked
 * up by the `searchType` in the state. Submitted and picked words take the same path: hide the
 * box, save the word, open the kind's results. Typing asks for suggestions instead. Stored words
 * and suggestions both pass through `latest` under a name of their own, so that an overtaken
 * answer doesn't replace a newer one.
 */
import { changeSearchHistory, readSearchHistory } from "@app/services/search/searchHistory";
import { hotKeywords, type Suggestion, withoutBlanks } from "@app/services/search/searchWords";
import { HomeSearchBar } from "@components/search/HomeSearchBar";
import { SearchStart } from "@components/search/SearchStart";
import { SuggestionPanel } from "@components/search/SuggestionPanel";
import { TabStrip } from "@components/tabs/TabStrip";
import { HelperUtils } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { type SearchType, searchKinds, searchTypes } from "./searchKinds";

interface HomePageSearchParams {
  /** What the search box said that led here. */
  keySearchWord?: string | undefined;
}

/**
 * A kind is absent until its history has been read, or until it has been cleared, so readers need
 * a fallback.
 */
type ByKind<T> = Partial<Record<SearchType, T>>;

interface State {
  searchType: SearchType;
  history: ByKind<readonly string[]>;
  /** Kinds whose history was cleared here: it stays out of view, and later searches show next time. */
  cleared: ByKind<boolean>;
  searchDatas: readonly Suggestion[];
  panelOpen: boolean;
}

/**
 * Inclusive: a word of 28 characters is saved and shown, one of 29 is still searched but neither
 * saved nor shown.
 */
const LONGEST_WORD = 28;

/** Searches new cars, car-life goods or articles. The results are screens of their own. */
export default class HomePageSearch extends Screen<HomePageSearchParams, State> {
  override state: State = {
    searchType: 1,
    history: {},
    cleared: {},
    searchDatas: [],
    panelOpen: false,
  };
  private readonly bar = createRef<HomeSearchBar>();
  /**
   * Keyed by `hotType`, not by kind: new cars and articles both use entry 1.
   */
  private readonly hot = { 1: this.opensWith(() => hotKeywords(1)), 2: this.opensWith(() => hotKeywords(2)) };

  private get kind() {
    return searchKinds[this.state.searchType];
  }

  override componentDidMount() {
    this.focusBar();
    this.getHositoryData();
  }

  /** A scene that is still moving would be pushed aside by its focused field. */
  private focusBar = () => void this.whenIdle(() => this.bar.current?.focus());

  private getHositoryData() {
    for (const type of searchTypes) {
      this.showHistory(type, readSearchHistory(searchKinds[type].historyKey));
    }
  }

  /**
   * The name is per kind, so a save overtakes that kind's slower first read without touching the
   * others. The state is merged from its current value, because the reads for the kinds may finish
   * in any order.
   */
  private async showHistory(type: SearchType, stored: Promise<readonly string[]>) {
    const words = await this.latest(`history ${type}`, stored);
    this.setState(({ history }) => ({ history: { ...history, [type]: words } }));
  }

  private saveHistory(word: string) {
    if (word.length > LONGEST_WORD || !withoutBlanks(word)) return;
    // A word that is already stored keeps its place: searching 甲, 乙, 甲 leaves 乙, 甲.
    const change = (words: string[]) => (words.includes(word) ? words : [word, ...words]);
    this.showHistory(this.state.searchType, changeSearchHistory(this.kind.historyKey, change));
  }

  private onDeleteHistory = () =>
    HelperUtils.confirmToLeave({ message: "是否清空搜索记录", sureAction: this.clearHistory });

  private clearHistory = () => {
    const { searchType } = this.state;
    // Hides the words at once, without waiting for storage. Nothing here sets the mark back, so
    // later searches of this kind are stored but stay hidden until the page is opened anew.
    this.setState(({ cleared }) => ({ cleared: { ...cleared, [searchType]: true } }));
    this.showHistory(
      searchType,
      changeSearchHistory(this.kind.historyKey, () => []),
    );
  };

  /** Suggests while the user types. */
  private onChangeSearchText = async (typed: string) => {
    const text = withoutBlanks(typed);
    if (!text) {
      this.closePanel();
      return;
    }
    // A kind without `suggest` gives undefined, which leaves list and panel as they were. An empty
    // list is an answer and closes the panel.
    const found = await this.latest("suggestions", Promise.resolve(this.kind.suggest?.(text)));
    if (found) this.setState({ searchDatas: found, panelOpen: found.length > 0 });
  };

  private closePanel() {
    // An answer that is still on its way would open it again.
    this.latest("suggestions", Promise.resolve());
    this.setState({ panelOpen: false });
  }

  private selectTitleCallBack = (searchType: SearchType) => {
    // Closing also overtakes a pending request, whose suggestions would belong to the kind being
    // left.
    this.closePanel();
    this.setState({ searchType });
  };

  private shrinkListView = (suggestion: Suggestion) => {
    this.kind.openSuggestion?.(suggestion);
    this.closePanel();
  };

  private jumpSearchPage = (word: string) => {
    this.bar.current?.hide();
    // Not awaited, so the results open without waiting for storage.
    this.saveHistory(word);
    this.kind.search(word, this.focusBar);
  };

  private get searched(): readonly string[] {
    const { searchType, history, cleared } = this.state;
    const words = cleared[searchType] ? [] : (history[searchType] ?? []);
    // Other screens may store longer words under the same key, so the limit is applied again on
    // display.
    return words.filter((word) => word.length <= LONGEST_WORD);
  }

  override render() {
    const { searchType, searchDatas, panelOpen } = this.state;
    return (
      <Box style={look.page}>
        <HomeSearchBar
          ref={this.bar}
          placeholderKeyWord={this.kind.hint}
          pressSearch={this.jumpSearchPage}
          changeSearchText={this.onChangeSearchText}
        />
        <TabStrip
          titles={searchTypes.map((type) => searchKinds[type].label)}
          chosen={searchTypes.indexOf(searchType)}
          onChoose={(index) => this.selectTitleCallBack(searchTypes[index] ?? 1)}
        />
        <Box style={look.rest}>
          <SearchStart
            hot={this.hot[this.kind.hotType].data}
            searched={this.searched}
            onPick={this.jumpSearchPage}
            onDelete={this.onDeleteHistory}
          />
          <SuggestionPanel open={panelOpen} suggestions={searchDatas} onPick={this.shrinkListView} />
        </Box>
      </Box>
    );
  }
}

const look = styles({
  page: { flex: 1, minHeight: 0 },
  rest: { flex: 1, minHeight: 0 },
});
