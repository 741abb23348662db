/*
 * Draws a search scene: one text field above a row of hot words and a panel of suggestions. Typing
 * stores the text and asks for matching series, and the answer reaches the panel through state.
 * Picking a suggestion opens that series directly, while submitting the text or picking a hot word
 * opens the result scene with that word. Lookups and closing share the key "suggestions" in
 * latest, so the newest of them decides what the panel does.
 */
import { carSeriesFor, hotKeywords, type Suggestion } from "@app/services/search/searchWords";
import { carpkIcons } from "@assets/carpk";
import { KeywordField, SearchBar } from "@components/search/SearchBar";
import { SuggestionPanel } from "@components/search/SuggestionPanel";
import { WordChips } from "@components/search/WordChips";
import { f46, ground, ink, openScene, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { TextField } from "@platform/view/TextField";
import { createRef } from "react";
import { openSeries } from "../SeriesRow";

interface State {
  defaultValue: string;
  /**
   * May outlive the panel: closing changes panelOpen alone and leaves the last list here.
   */
  searchDatas: readonly Suggestion[];
  panelOpen: boolean;
}

const NEW_CARS = 1;

/** Finds a series while its name is typed. */
export default class SelectCarSearchPage extends Screen<object, State> {
  override state: State = { defaultValue: "", searchDatas: [], panelOpen: false };
  /**
   * Asked for once the screen is idle; until the words are there, the chips get an empty list.
   */
  private readonly hot = this.opensWith(() => hotKeywords(NEW_CARS), { whenIdle: true });
  private readonly field = createRef<TextField>();

  private loadSearchListData = async (text: string, isPinyin: boolean) => {
    this.setState({ defaultValue: text });
    // While isPinyin is set the text is only kept for the field, not looked up, and the panel
    // stays as it was.
    if (isPinyin) return;
    const found = await this.latest("suggestions", carSeriesFor(text));
    // No answer empties the list but leaves the panel as it stands, an empty list closes it, and
    // one hit is enough to open it. The updater form reads panelOpen after the wait, when it may
    // have changed.
    this.setState(({ panelOpen }) => ({
      searchDatas: found ?? [],
      panelOpen: found ? found.length > 0 : panelOpen,
    }));
  };

  private closePanel() {
    // An answer that is still on its way would open it again.
    this.latest("suggestions", Promise.resolve());
    this.setState({ panelOpen: false });
  }

  private clear = () => {
    this.setState({ defaultValue: "" });
    this.closePanel();
  };

  private shrinkListView = ({ id }: Suggestion) => {
    this.closePanel();
    openSeries(id);
  };

  /**
   * Takes the word from the field or from a chip. An empty word goes nowhere, and a chip's word is
   * not written into the field.
   */
  private jumpSearchPage = (defaultValue: string) => {
    if (!defaultValue) return;
    this.field.current?.blur();
    openScene("SearchCarBrandResult", { defaultValue });
  };

  override render() {
    const { defaultValue, searchDatas, panelOpen } = this.state;
    return (
      <>
        <SearchBar onCancel={this.closeScene}>
          <KeywordField
            field={this.field}
            autoFocus
            value={defaultValue}
            placeholder="搜索车型"
            clearable={defaultValue !== ""}
            onChangeText={this.loadSearchListData}
            onClear={this.clear}
            onSubmit={this.jumpSearchPage}
          />
        </SearchBar>
        <Box style={look.rest}>
          <Box style={look.heading}>
            <Icon source={carpkIcons.hot} size={16} color={ground.red} />
            <Text style={look.title}>热门搜索</Text>
          </Box>
          <WordChips words={this.hot.data ?? []} onPick={this.jumpSearchPage} />
          <SuggestionPanel open={panelOpen} suggestions={searchDatas} onPick={this.shrinkListView} />
        </Box>
      </>
    );
  }
}

const look = styles({
  rest: { flex: 1 },
  heading: { padding: space.edge, ...inRow, gap: space.tight },
  title: { fontSize: f46, fontWeight: 600, color: ink.main },
});
