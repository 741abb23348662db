import { changeSearchHistory, readSearchHistory } from "@app/services/search/searchHistory";
import { hotKeywords, type Suggestion, withoutBlanks } from "@app/services/search/searchWords";
import { HomeSearchBar } from "@components/search/HomeSearchBar";
import { HotKeywords, SearchedWords } from "@components/search/SearchWords";
import { SuggestionPanel } from "@components/search/SuggestionPanel";
import { globalstyles, HelperUtils } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { SearchKindSelector } from "./SearchKindSelector";
import { type SearchType, searchKinds, searchTypes } from "./searchKinds";

export interface HomePageSearchParams {
  /** What the search box said that led here. */
  keySearchWord?: string | undefined;
}

type ByKind<T> = Partial<Record<SearchType, T>>;

interface State {
  searchType: SearchType;
  /** By whose hot keywords they are. */
  hot: Partial<Record<1 | 2, readonly string[]>>;
  history: ByKind<readonly string[]>;
  /** Kinds whose history was cleared here: it stays out of view, and later searches show next time. */
  cleared: ByKind<boolean>;
  searchDatas: readonly Suggestion[];
  panelOpen: boolean;
}

const LONGEST_WORD = 28;

/** Searches new cars, car-life goods or articles. The results are screens of their own. */
export default class HomePageSearch extends Screen<HomePageSearchParams, State> {
  override state: State = {
    searchType: 1,
    hot: {},
    history: {},
    cleared: {},
    searchDatas: [],
    panelOpen: false,
  };
  private readonly bar = createRef<HomeSearchBar>();

  private get kind() {
    return searchKinds[this.state.searchType];
  }

  override componentDidMount() {
    this.focusBar();
    this.getHositoryData();
    for (const type of [1, 2] as const) this.getHotData(type);
  }

  /** A scene that is still moving would be pushed aside by its focused field. */
  private focusBar = () => void this.whenIdle(() => this.bar.current?.focus());

  private async getHotData(type: 1 | 2) {
    const words = await this.latest(`hot ${type}`, hotKeywords(type));
    this.setState(({ hot }) => ({ hot: { ...hot, [type]: words } }));
  }

  private getHositoryData() {
    for (const type of searchTypes) {
      this.showHistory(type, readSearchHistory(searchKinds[type].historyKey));
    }
  }

  private async showHistory(type: SearchType, stored: Promise<readonly string[]>) {
    const words = await this.latest(`history ${type}`, stored);
    this.setState(({ history }) => ({ history: { ...history, [type]: words } }));
  }

  private saveHistory(word: string) {
    if (word.length > LONGEST_WORD || !withoutBlanks(word)) return;
    const change = (words: string[]) => (words.includes(word) ? words : [word, ...words]);
    this.showHistory(this.state.searchType, changeSearchHistory(this.kind.historyKey, change));
  }

  private onDeleteHistory = () =>
    HelperUtils.confirmToLeave({ message: "是否清空搜索记录", sureAction: this.clearHistory });

  private clearHistory = () => {
    const { searchType } = this.state;
    this.setState(({ cleared }) => ({ cleared: { ...cleared, [searchType]: true } }));
    this.showHistory(
      searchType,
      changeSearchHistory(this.kind.historyKey, () => []),
    );
  };

  /** Suggests while the user types. A late answer to an older text, or for another kind, is dropped. */
  private onChangeSearchText = async (typed: string) => {
    const text = withoutBlanks(typed);
    if (!text) {
      this.closePanel();
      return;
    }
    const found = await this.latest("suggestions", Promise.resolve(this.kind.suggest?.(text)));
    if (found) this.setState({ searchDatas: found, panelOpen: found.length > 0 });
  };

  private closePanel() {
    this.latest("suggestions", Promise.resolve());
    this.setState({ panelOpen: false });
  }

  private selectTitleCallBack = (searchType: SearchType) => {
    this.closePanel();
    this.setState({ searchType });
  };

  private shrinkListView = (suggestion: Suggestion) => {
    this.kind.openSuggestion?.(suggestion);
    this.closePanel();
  };

  private jumpSearchPage = (word: string) => {
    this.bar.current?.hide();
    this.saveHistory(word);
    this.kind.search(word, this.focusBar);
  };

  override render() {
    const { searchType, hot, history, cleared, searchDatas, panelOpen } = this.state;
    const hotWords = hot[this.kind.hotType] ?? [];
    const words = cleared[searchType] ? [] : (history[searchType] ?? []);
    const searched = words.filter((word) => word.length <= LONGEST_WORD);
    return (
      <Box style={look.page}>
        <HomeSearchBar
          ref={this.bar}
          placeholderKeyWord={this.kind.hint}
          pressSearch={this.jumpSearchPage}
          changeSearchText={this.onChangeSearchText}
        />
        <SearchKindSelector selected={searchType} callback={this.selectTitleCallBack} />
        <Box style={look.rest}>
          <Scroll>
            {hotWords.length > 0 && <HotKeywords words={hotWords} onPick={this.jumpSearchPage} />}
            {hotWords.length > 0 && searched.length > 0 && <Box style={look.band} />}
            {searched.length > 0 && (
              <SearchedWords words={searched} onPick={this.jumpSearchPage} onDelete={this.onDeleteHistory} />
            )}
          </Scroll>
          <SuggestionPanel open={panelOpen} suggestions={searchDatas} onPick={this.shrinkListView} />
        </Box>
      </Box>
    );
  }
}

const { exchange, sc9 } = globalstyles;
const look = styles({
  page: { flex: 1, minHeight: 0 },
  rest: { flex: 1, minHeight: 0 },
  band: { height: exchange(30), background: sc9 },
});
