import {
  ARTICLE_KEY,
  CARLIVEHISTORY_KEY,
  NEWCAR_HISTORY_KEY,
  type SearchHistoryKey,
} from "@app/services/search/SearchHistoryKeys";
import { articleTagsFor, carSeriesFor, type Suggestion } from "@app/services/search/searchWords";
import { openScene } from "@globals";

export type SearchType = 1 | 2 | 3;

interface SearchKind {
  /** On its tab. */
  label: string;
  /** In the empty search box. */
  hint: string;
  /** Whose hot keywords it shows. */
  hotType: 1 | 2;
  historyKey: SearchHistoryKey;
  /** What a text may mean, while it is typed. Undefined leaves what was found before. */
  suggest?: (text: string) => Promise<readonly Suggestion[] | undefined>;
  openSuggestion?: (suggestion: Suggestion) => void;
  /** Opens the results. A results screen may lead back into the search box. */
  search: (text: string, focusBar: () => void) => void;
}

export const searchKinds: Readonly<Record<SearchType, SearchKind>> = {
  1: {
    label: "新车商城",
    hint: "搜索车型",
    hotType: 1,
    historyKey: NEWCAR_HISTORY_KEY,
    suggest: carSeriesFor,
    openSuggestion: ({ id }) => openScene("CarSeriesMain", { carSerialId: id }),
    search: (text) => openScene("SearchCarBrandResult", { defaultValue: text }),
  },
  2: {
    label: "车生活",
    hint: "搜索商品",
    hotType: 2,
    historyKey: CARLIVEHISTORY_KEY,
    search: (text, focusBar) =>
      openScene("CommidityList", {
        searchTitleStr: text,
        carLiveBackFun: focusBar,
      }),
  },
  3: {
    label: "文章",
    hint: "搜索文章",
    hotType: 1,
    historyKey: ARTICLE_KEY,
    suggest: articleTagsFor,
    openSuggestion: ({ name }) => openScene("DiscoverSearch", { searchKeyword: name }),
    search: (text) => openScene("DiscoverSearch", { searchKeyword: text }),
  },
};

export const searchTypes: readonly SearchType[] = [1, 2, 3];
