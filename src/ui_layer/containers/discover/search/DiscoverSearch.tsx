/*
 * Moves between a start view with hot and earlier words and a list of found articles, with a panel
 * of suggestions that can open over either. Typing asks for suggestions; submitting, or picking a
 * word, goes through pressSearch, which records the word and starts a new list. Suggestions come
 * page by page, and all their requests share one "latest" key, so an answer to an older text
 * cannot replace a newer one.
 */
import { ARTICLE_KEY } from "@app/services/search/SearchHistoryKeys";
import { changeSearchHistory } from "@app/services/search/searchHistory";
import {
  articleTagsPage,
  hotKeywords,
  type Suggestion,
  TAGS_AT_ONCE,
} from "@app/services/search/searchWords";
import { KeywordField, SearchBar } from "@components/search/SearchBar";
import { SearchStart } from "@components/search/SearchStart";
import { SuggestionPanel } from "@components/search/SuggestionPanel";
import { givenText, ground, HelperUtils, stroke } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { TextField } from "@platform/view/TextField";
import { createRef } from "react";
import { FoundArticles } from "./FoundArticles";

interface DiscoverSearchParams {
  /** Its results are shown at once. */
  searchKeyword?: string;
}

interface State {
  text: string;
  /** Each search has a list of its own, also one for the same word. */
  search: { key: string; turn: number } | undefined;
  suggestions: readonly Suggestion[];
}

const HOT_TYPE = 1;

/** Searches the articles: offers words, suggests tags, and shows what was found. */
export default class DiscoverSearch extends Screen<DiscoverSearchParams, State> {
  /**
   * Must stand above the state, whose initial value reads it.
   */
  private readonly first = givenText(this.props.searchKeyword) ?? "";
  override state: State = {
    text: this.first,
    search: this.first ? { key: this.first, turn: 0 } : undefined,
    suggestions: [],
  };
  private readonly field = createRef<TextField>();
  private readonly hot = this.opensWith(() => hotKeywords(HOT_TYPE), { whenIdle: true });
  /** As it stood when the screen opened. */
  private readonly history = this.opensWith(() => changeSearchHistory(ARTICLE_KEY, (words) => words), {
    whenIdle: true,
  });
  /** The page of suggestions that may be asked for now. */
  private nextPage: number | undefined;

  private textChange = (text: string, isPinyin = false) => {
    this.setState({ text });
    // While pinyin is being composed the field must follow the text, but the unfinished letters
    // are not worth a request.
    if (isPinyin) return;
    if (text) this.suggest(text, 1);
    else this.hideSuggestions();
  };

  /**
   * Dropping the search brings back the start view; the empty text then closes the suggestions
   * too.
   */
  private clear = () => {
    this.setState({ search: undefined });
    this.textChange("");
  };

  private async suggest(text: string, page: number): Promise<void> {
    // Cleared before the request goes out, so reaching the end of the list again meanwhile does
    // not ask for the same page twice.
    this.nextPage = undefined;
    const found = await this.latest("suggestions", articleTagsPage(text, page));
    // A full page suggests that there is more: TAGS_AT_ONCE tags on page 1 allow page 2, one fewer
    // ends the paging.
    if (found && found.length >= TAGS_AT_ONCE) this.nextPage = page + 1;
    // Page 1 replaces the suggestions of the previous text, and later pages are added to those
    // shown.
    this.setState(({ suggestions }) => ({
      suggestions: found && page > 1 ? [...suggestions, ...found] : (found ?? []),
    }));
  }

  private suggestMore = () => {
    if (this.nextPage) this.suggest(this.state.text, this.nextPage);
  };

  private hideSuggestions(): void {
    // An answer that is still on its way would show them again.
    this.latest("suggestions", Promise.resolve());
    // Otherwise suggestMore could go on with the paging of a text that is gone.
    this.nextPage = undefined;
    this.setState({ suggestions: [] });
  }

  /**
   * The trimmed word decides whether to search and goes into the history, while the search itself
   * uses the text as typed. For " a&b " the history gets "a&b" and the list gets " a&b ".
   */
  private pressSearch = (text: string) => {
    this.field.current?.blur();
    const word = text.trim();
    if (!word) return showToast("请输入关键字");
    // Filtering before putting the word in front keeps it single: ["露营", "a&b"] becomes ["a&b",
    // "露营"].
    changeSearchHistory(ARTICLE_KEY, (words) => [word, ...words.filter((other) => other !== word)]);
    this.hideSuggestions();
    // The turn is the key of FoundArticles, so a higher one mounts a new list even for the same
    // word. The first search from the start view gets turn 1; a keyword from the parameters has
    // turn 0.
    this.setState(({ search }) => ({ text, search: { key: text, turn: (search?.turn ?? 0) + 1 } }));
  };

  /**
   * The stored words and the copy read at opening are separate, so both have to be emptied for the
   * start view to follow.
   */
  private clearHistory = () => {
    changeSearchHistory(ARTICLE_KEY, () => []);
    this.history.change(() => []);
  };

  override render() {
    const { text, search, suggestions } = this.state;
    return (
      <Box style={look.page}>
        <SearchBar onCancel={this.closeScene}>
          <KeywordField
            field={this.field}
            value={text}
            placeholder="搜索文章"
            clearable={text !== ""}
            onClear={this.clear}
            onChangeText={this.textChange}
            onSubmit={this.pressSearch}
          />
        </SearchBar>
        <Box style={look.body}>
          {search ? (
            <FoundArticles key={search.turn} searchKey={search.key} />
          ) : (
            <SearchStart
              hot={this.hot.data}
              searched={this.history.data ?? []}
              onPick={this.pressSearch}
              onDelete={() =>
                HelperUtils.confirmToLeave({ message: "是否清空搜索记录", sureAction: this.clearHistory })
              }
            />
          )}
          <SuggestionPanel
            arrows
            open={suggestions.length > 0}
            suggestions={suggestions}
            onPick={({ name }) => this.pressSearch(name)}
            onEndReached={this.suggestMore}
          />
        </Box>
      </Box>
    );
  }
}

/**
 * The zero minHeight lets the page and its body shrink to the screen, so that long content can
 * scroll inside.
 */
const look = styles({
  page: { flex: 1, minHeight: 0, background: ground.card },
  body: { flex: 1, minHeight: 0, borderTop: `1px solid ${stroke.divider}` },
});
