/*
 * Searches for car series by keyword, by level and price, or by both, and lists the results page
 * by page. Typing changes only the text in the field; submitting it sets the keyword and a counter
 * in one step. The counter is the key of the list, so each submit discards the old list and starts
 * a fresh one, whose loader reads the new keyword from the state. The filter comes from the
 * scene's parameters and stays the same across searches.
 */
import { NEWCAR_HISTORY_KEY } from "@app/services/search/SearchHistoryKeys";
import { changeSearchHistory } from "@app/services/search/searchHistory";
import { withoutBlanks } from "@app/services/search/searchWords";
import { widgetPictures } from "@assets/widgets";
import { TitleBar } from "@components/bars/TitleBar";
import { PagedList } from "@components/lists/PagedList";
import type { CarSerial } from "@components/myCar/carPicker";
import { KeywordField, SearchBar } from "@components/search/SearchBar";
import { EmptyListView } from "@components/states/EmptyListView";
import { givenId, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import type { TextField } from "@platform/view/TextField";
import { createRef } from "react";
import { SERIES_ROW_HEIGHT, SeriesRow } from "../SeriesRow";

interface SearchCarBrandResultParams {
  /** The keyword of the first search. */
  defaultValue?: string | undefined;
  levelIds?: Id;
  /** Yuan; 0 and "" are open ends. */
  minPrice?: number;
  maxPrice?: number | "";
  /** A plain title bar in place of the search bar. */
  unShowSearchInput?: boolean;
}

type FoundSeries = CarSerial & { image?: string };

interface State {
  /**
   * What stands in the field at the moment, submitted or not.
   */
  searchText: string;
  /** What was submitted. Each search has a list of its own. */
  keyword: string;
  /**
   * Counts submits. It rises even when the keyword is unchanged, so searching for the same word
   * again loads anew.
   */
  searches: number;
}

function filterOf({ levelIds, minPrice, maxPrice }: SearchCarBrandResultParams): object {
  const [level, from, to] = [levelIds, minPrice, maxPrice].map(givenId);
  // With no limit given, the request carries no filter fields. One limit is enough to send all
  // three, with the open ones filled in: a maxPrice of 200000 alone gives carLevelId 0, minPrice
  // "" and maxPrice 200000.
  return level || from || to ? { carLevelId: level || 0, minPrice: from || "", maxPrice: to || "" } : {};
}

/** The series that fit a keyword, a price and level, or both. */
export default class SearchCarBrandResult extends Screen<SearchCarBrandResultParams, State> {
  /**
   * Has to stand above state, whose initial value reads it; fields are set in the order they are
   * written.
   */
  private readonly first = givenText(this.props.defaultValue) ?? "";
  override state: State = { searchText: this.first, keyword: this.first, searches: 0 };
  private readonly field = createRef<TextField>();

  /**
   * The keyword is read from the state at each call, so further pages belong to the submitted
   * search and not to what is being typed meanwhile.
   */
  private loadSearchResultData = (pageNumber: number) =>
    HttpClient.get<SentList<FoundSeries>>(ApiEndpoints.SELECTCAR_SEARCHRESULT, {
      keyword: this.state.keyword,
      pageNumber,
      ...filterOf(this.props),
    });

  private pressSearch = (typed: string) => {
    const keyword = withoutBlanks(typed);
    // Nothing but blanks counts as no keyword. Leaving here keeps the history and the results on
    // the screen as they were.
    if (!keyword) {
      showToast("请输入关键字");
      return;
    }
    // Puts the word in front and takes out its earlier copy: searching "b" with the history "a",
    // "b" gives "b", "a". The keyword that the scene is opened with doesn't pass through here.
    changeSearchHistory(NEWCAR_HISTORY_KEY, (words) => [
      keyword,
      ...words.filter((word) => word !== keyword),
    ]);
    this.field.current?.blur();
    // Keyword and counter must change together. If the counter came first, the new list could
    // start loading with the old keyword.
    this.setState(({ searches }) => ({ keyword, searches: searches + 1 }));
  };

  override render() {
    return (
      <>
        {this.props.unShowSearchInput ? <TitleBar title="筛选结果" /> : this.renderSearchBar()}
        <PagedList<FoundSeries>
          key={this.state.searches}
          load={this.loadSearchResultData}
          rowKey={({ id }) => id}
          rowHeight={SERIES_ROW_HEIGHT}
          row={(series) => <SeriesRow series={series} picture={series.image} />}
          empty={<EmptyListView picture={widgetPictures.emptySearch} contextText="搜索不到您要的结果" />}
          end="已没有更多内容"
          dragClosesKeyboard
        />
      </>
    );
  }

  /**
   * Drawn unless the scene asks for the plain title bar, in which case there is no field and the
   * first keyword stays in force.
   */
  private renderSearchBar() {
    const { searchText } = this.state;
    return (
      <SearchBar onCancel={this.closeScene}>
        <KeywordField
          field={this.field}
          value={searchText}
          placeholder="搜索车型"
          clearable={searchText !== ""}
          onChangeText={(text) => this.setState({ searchText: text })}
          onSubmit={this.pressSearch}
        />
      </SearchBar>
    );
  }
}
