/*
 * Lets the user type, pick or confirm a keyword and hands it to the caller. History, hot words and
 * the hint load on their own when the page mounts, so a slow one does not hold up the others.
 * Typing asks for car series, and only the newest answer may fill the panel. Every confirmed
 * keyword passes through `confirm`, which records it, calls back and closes the page; a picked
 * series opens its own scene instead.
 */
import { getAds } from "@app/services/adverts/adverts";
import { CARLIVEHISTORY_KEY, NEWCAR_HISTORY_KEY } from "@app/services/search/SearchHistoryKeys";
import { changeSearchHistory, readSearchHistory } from "@app/services/search/searchHistory";
import { carSeriesFor, hotKeywords, type Suggestion, withoutBlanks } from "@app/services/search/searchWords";
import { NewCarProductDetailsMessage } from "@app/services/statistics/NewCarProductDetailsMessage";
import { KeywordField, SearchBar } from "@components/search/SearchBar";
import { SearchStart } from "@components/search/SearchStart";
import { SuggestionPanel } from "@components/search/SuggestionPanel";
import { callGiven, givenId, givenText, HelperUtils, openScene } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { TextField } from "@platform/view/TextField";
import { createRef } from "react";

export interface SearchReactParams {
  /** 1 new cars; any other car-life goods. */
  searchType?: number;
  /** Gets the keyword as it was typed, just before the page closes. */
  callBack?: (keyword: string) => void;
  /** False: no car series are suggested. */
  needTips?: boolean;
  /** The caller's keyword. It is not shown, but the search key confirms it until something is typed. */
  searchTitleStr?: string | undefined;
}

interface State {
  /**
   * Undefined until the user types. An emptied field is "" and no longer falls back on the
   * caller's keyword.
   */
  typed: string | undefined;
  suggestions: readonly Suggestion[];
  panelOpen: boolean;
}

const NEW_CARS = 1;
const GOODS = 2;
const HINT_ADVERT = "MA-SSX-01";

/**
 * Any missing link in the advert gives no hint, and the field then shows its fixed placeholder.
 */
const askForHint = async () => givenText((await getAds([HINT_ADVERT]))[HINT_ADVERT]?.items?.[0]?.text);

/** Gets a keyword from the user. Whoever opened it does the searching. */
export default class SearchReact extends Screen<SearchReactParams, State> {
  override state: State = { typed: undefined, suggestions: [], panelOpen: false };
  private readonly field = createRef<TextField>();
  /**
   * Must stay above `historyKey`, since fields are set in order and that one reads it.
   */
  private readonly searchType = givenId(this.props.searchType) ?? GOODS;
  /**
   * `Number` lets an id given as the text "1" count as new cars too. All other kinds share the
   * second history.
   */
  private readonly historyKey =
    Number(this.searchType) === NEW_CARS ? NEWCAR_HISTORY_KEY : CARLIVEHISTORY_KEY;

  private readonly history = this.loads(() => readSearchHistory(this.historyKey));
  private readonly hot = this.loads(() => hotKeywords(this.searchType));
  private readonly hint = this.loads(askForHint);

  override componentDidMount() {
    for (const part of [this.history, this.hot, this.hint]) part.load();
  }

  /**
   * With "机油" from the caller this is "机油" before typing, "安澜" once that is typed, and "" after
   * the field is emptied.
   */
  private get keyword(): string {
    return this.state.typed ?? givenText(this.props.searchTitleStr) ?? "";
  }

  /**
   * The text is stored first, so the field follows the user even when no suggestions are asked
   * for.
   */
  private type = async (typed: string, isPinyin: boolean) => {
    this.setState({ typed });
    if (isPinyin || this.props.needTips === false) return;
    // Empty text also goes through `latest`, so that it supersedes a request still under way. An
    // overtaken answer comes back without a value and changes nothing, whereas an empty list is a
    // real answer and closes the panel.
    const found = await this.latest("suggestions", typed ? carSeriesFor(typed) : Promise.resolve([]));
    if (found) this.setState({ suggestions: found, panelOpen: found.length > 0 });
  };

  private openSeries = ({ id }: Suggestion) => {
    this.setState({ panelOpen: false });
    openScene("CarSeriesMain", { carSerialId: id });
  };

  /**
   * Blanks are removed for the check and the history only; the caller and the statistics get the
   * keyword as it stands.
   */
  private confirm = (keyword: string) => {
    this.field.current?.blur();
    const entry = withoutBlanks(keyword);
    // Stops before anything is recorded, so the page stays open for another try.
    if (!entry) return showToast("请输入关键字");
    // Puts the entry first and drops its older copy: "家用 SUV" turns 甲, 家用SUV, 乙 into 家用SUV, 甲, 乙.
    changeSearchHistory(this.historyKey, (words) => [entry, ...words.filter((word) => word !== entry)]);
    NewCarProductDetailsMessage.action({ keyword });
    // The caller hears before the page closes, so it has the keyword by the time it is on show
    // again.
    callGiven(this.props.callBack, keyword);
    this.closeScene();
  };

  private askToClearHistory = () =>
    HelperUtils.confirmToLeave({
      message: "是否清空搜索记录",
      // Reads the history again once it is emptied, because the list on the page comes from the
      // loaded copy.
      sureAction: () => changeSearchHistory(this.historyKey, () => []).then(this.history.load),
    });

  override render() {
    const { typed = "", suggestions, panelOpen } = this.state;
    return (
      <Box style={look.fill}>
        <SearchBar onCancel={this.closeScene}>
          <KeywordField
            field={this.field}
            autoFocus
            value={typed}
            placeholder={this.hint.data || "请输入关键字搜索"}
            clearable={this.keyword !== ""}
            onChangeText={this.type}
            onSubmit={(text) => this.confirm(text || this.keyword)}
          />
        </SearchBar>
        <Box style={look.fill}>
          <SearchStart
            hot={this.hot.data}
            searched={this.history.data ?? []}
            onPick={this.confirm}
            onDelete={this.askToClearHistory}
          />
          <SuggestionPanel open={panelOpen} suggestions={suggestions} onPick={this.openSeries} />
        </Box>
      </Box>
    );
  }
}

/**
 * `minHeight` 0 lets the inner box shrink below its content, so long lists do not stretch the
 * page.
 */
const look = styles({ fill: { flex: 1, minHeight: 0 } });
