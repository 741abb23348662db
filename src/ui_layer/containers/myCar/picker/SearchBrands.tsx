/*
 * Runs the brand search of the car picker. Each text change searches the brands through the store
 * and decides what is shown: the history while the text is empty, otherwise the hits or a note
 * that there are none. Picking a hit writes the brand into the selection shared with the caller
 * and opens a drawer with that brand's series. Submitted keywords and picked brands go into the
 * stored history.
 */
import { BRAND_HISTORY_KEY } from "@app/services/search/SearchHistoryKeys";
import { changeSearchHistory, readSearchHistory } from "@app/services/search/searchHistory";
import { widgetPictures } from "@assets/widgets";
import { SlideInDrawer } from "@components/dialogs/SlideInDrawer";
import { BRAND_ROW_HEIGHT, BrandRow } from "@components/myCar/BrandRow";
import type { CarPickerSelection } from "@components/myCar/carPicker";
import SelectCars from "@components/myCar/SelectCars";
import { EmptyListView } from "@components/states/EmptyListView";
import { HelperUtils } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import type { TextField } from "@platform/view/TextField";
import { searchMyCarBrand } from "@store/actions/BrandListActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { CarBrand } from "@store/slices/selectbrand";
import { createRef } from "react";
import { BrandHistory } from "./BrandHistory";
import { BrandSearchBar } from "./BrandSearchBar";

interface SearchBrandsParams {
  /** What the brand list has picked so far; the search goes on with it. */
  selectedInfo?: CarPickerSelection;
  /**
   * Passed on unchanged to the series list.
   */
  from?: string;
}

interface State {
  text: string;
  history: readonly string[];
}

const bind = bindStore(["selectbrand"], { searchMyCarBrand });

/** Finds a brand of the list that the car picker holds, by its name or initial. */
class SearchBrands extends Screen<SearchBrandsParams & BoundTo<typeof bind>, State> {
  override state: State = { text: "", history: [] };
  /**
   * The caller's own object, not a copy, so what is written here reaches the caller. Without one
   * the screen works on a selection of its own.
   */
  private readonly selection: CarPickerSelection = this.props.selectedInfo ?? {};
  private readonly field = createRef<TextField>();
  private readonly drawer = createRef<SlideInDrawer>();
  private readonly series = createRef<SelectCars>();

  override componentDidMount() {
    this.selection.fromSearch = true;
    // Takes the mark off again when the screen closes, as the selection outlives it.
    this.until(() => {
      this.selection.fromSearch = false;
    });
    this.showHistory(readSearchHistory(BRAND_HISTORY_KEY));
  }

  /**
   * Reading, saving and clearing all come through here under the one name "history", so the list
   * shown has a single source.
   */
  private async showHistory(stored: Promise<readonly string[]>) {
    this.setState({ history: await this.latest("history", stored) });
  }

  saveHistorySearchData = (keyword: string): void => {
    // Moves a repeated word to the front instead of listing it twice: "b" saved to ["a", "b", "c"]
    // gives ["b", "a", "c"].
    const change = (words: string[]) => [keyword, ...words.filter((word) => word !== keyword)];
    this.showHistory(changeSearchHistory(BRAND_HISTORY_KEY, change));
  };

  clearHistory = (): void => void this.showHistory(changeSearchHistory(BRAND_HISTORY_KEY, () => []));

  hide = (): void => this.field.current?.blur();

  /**
   * Serves the field and the history chips alike; a chip gives no `isPinyin`, so its word is
   * searched at once.
   */
  private change = (text: string, isPinyin = false) => {
    // Such a text neither starts a search nor reaches the state.
    if (isPinyin) return;
    HelperUtils.uploadAction(102);
    this.props.searchMyCarBrand(text);
    this.setState({ text });
    // The series of the former brand would cover the new hits.
    this.closeDrawer();
  };

  /**
   * Starts no search, since `change` has already searched for this text. A text of spaces alone is
   * not saved.
   */
  private submit = () => {
    const keyword = this.state.text.trim();
    if (keyword) this.saveHistorySearchData(keyword);
    this.hide();
  };

  private pick = (brand: CarBrand) => {
    // Set before `showCars`, which gets the whole selection and needs the new brand in it.
    this.selection.brand = brand;
    this.series.current?.showCars(this.selection);
    if (brand.name) this.saveHistorySearchData(brand.name);
    this.hide();
    this.drawer.current?.open();
  };

  /**
   * The drawer is drawn only along with hits, so the ref may be empty; then there is nothing to
   * close.
   */
  private closeDrawer = () => this.drawer.current?.close();

  override render() {
    const { text, history } = this.state;
    return (
      <Box style={look.page}>
        <BrandSearchBar
          field={this.field}
          text={text}
          onChange={this.change}
          onSearch={this.submit}
          onBack={this.closeScene}
        />
        {text ? (
          this.renderResults()
        ) : (
          <BrandHistory words={history} onPick={this.change} onClear={this.clearHistory} />
        )}
      </Box>
    );
  }

  private renderResults() {
    // No result in the store yet counts as no hits.
    const hits = this.props.selectbrand.searchBrands ?? [];
    if (hits.length === 0)
      return <EmptyListView picture={widgetPictures.emptySearch} contextText="找不到想要的结果" />;
    return (
      <Box style={look.page}>
        <List
          items={hits}
          rowKey={({ id }) => id}
          rowHeight={BRAND_ROW_HEIGHT}
          row={(brand, index) => (
            <BrandRow
              carName={brand.name}
              logoUrl={brand.logoUrl}
              index={index}
              onPress={() => this.pick(brand)}
            />
          )}
        />
        <SlideInDrawer ref={this.drawer}>
          <SelectCars ref={this.series} from={this.props.from} close={this.closeDrawer} />
        </SlideInDrawer>
      </Box>
    );
  }
}
export default bind(SearchBrands);

const look = styles({ page: { flex: 1, minHeight: 0 } });
