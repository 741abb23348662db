/*
 * Lets the user type a keyword or pick an earlier one, remembers it and returns it through
 * `callBack`. Both ways end in `hide`, which saves the word, calls back and closes the scene, in
 * that order. Reading, adding and clearing all go through `changeHistory`, which keeps the stored
 * history and the one on screen the same.
 */
import { MESSAGE_HISTORY_KEY } from "@app/services/search/SearchHistoryKeys";
import { changeSearchHistory } from "@app/services/search/searchHistory";
import { icons } from "@assets/icons";
import { SearchField } from "@components/search/SearchField";
import { WordChips } from "@components/search/WordChips";
import { callGiven, ground, ink, phoneBars, scale, space, stroke } from "@globals";
import { hairline } from "@platform/device";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { layout, type } from "../parts";

interface State {
  typed: string;
  history: readonly string[];
}

/** Hands a keyword, typed or used before, back to its caller. */
export default class MsgSearchReact extends Screen<{ callBack?: (keyword: string) => void }, State> {
  override state: State = { typed: "", history: [] };

  /**
   * An unchanged copy of the words is a plain read: it brings the stored history to the screen.
   */
  override componentDidMount() {
    this.changeHistory((words) => words);
  }

  /**
   * Shows the list that the store returns, not one worked out here, so the screen follows what was
   * kept.
   */
  private async changeHistory(change: (words: string[]) => string[]): Promise<void> {
    this.setState({ history: await this.answer(changeSearchHistory(MESSAGE_HISTORY_KEY, change)) });
  }

  /**
   * Serves the search button with the typed text and the chips with their word. Spaces around the
   * keyword are dropped; a blank one ends here, with the scene still open and the history
   * untouched.
   */
  private hide = this.onceFor([], async (text: string) => {
    const keyword = text.trim();
    if (!keyword) return;
    // Puts the keyword first and drops its earlier entry: with k, j, c stored, a search for c
    // gives c, k, j. It is awaited so that the history is changed before the scene closes.
    await this.changeHistory((words) => [keyword, ...words.filter((word) => word !== keyword)]);
    // The caller gets the trimmed keyword, and gets it before the scene closes.
    callGiven(this.props.callBack, keyword);
    this.setState({ typed: "" });
    this.closeScene();
  });

  /**
   * An empty history also hides the whole section below the bar, the button for clearing included.
   */
  private clearHistory = () => this.changeHistory(() => []);

  override render() {
    const { typed, history } = this.state;
    return (
      <Box style={look.page}>
        <Box style={look.bar}>
          <Touch label="返回" style={look.button} onPress={this.closeScene}>
            <Icon source={icons.previous} size={scale(70)} color={ink.main} />
          </Touch>
          <Heading style={layout.wide}>
            <SearchField
              autoFocus
              label="搜索消息"
              value={typed}
              onChangeText={(text) => this.setState({ typed: text })}
            />
          </Heading>
          <Touch style={look.button} onPress={() => this.hide(typed)}>
            <Text style={look.search}>搜索</Text>
          </Touch>
        </Box>
        {history.length > 0 && (
          <Scroll contentStyle={look.history}>
            <Box style={look.head}>
              <Icon source={icons.clock} size={scale(52)} color={ink.note} />
              <Text style={[type.text, layout.wide]}>搜索历史:</Text>
              <Touch label="清空搜索历史" onPress={this.clearHistory}>
                <Icon source={icons.bin} size={scale(56)} color={ink.note} />
              </Touch>
            </Box>
            <WordChips words={history} onPick={this.hide} />
          </Scroll>
        )}
      </Box>
    );
  }
}

const look = styles({
  page: { flex: 1, paddingTop: phoneBars.top, background: ground.card },
  bar: { ...inRow, borderBottom: `${hairline}px solid ${stroke.outline}` },
  button: { height: 44, padding: `0 ${scale(40)}px`, justifyContent: "center" },
  search: { fontSize: scale(44), color: ink.main },
  history: { paddingBottom: space.edge, borderTop: `10px solid ${ground.page}` },
  head: { minHeight: 48, padding: `0 ${space.edge}px`, ...inRow, gap: space.tight },
});
