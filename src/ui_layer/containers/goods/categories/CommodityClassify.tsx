/*
 * Shows the categories as a menu beside a grid of the chosen one's subcategories. A tile opens the
 * goods list by its code, and the search opens the same list by a keyword. The tree may be a
 * stored one that a fresh one replaces while the page is open, so the choice is kept as a row
 * number and checked against the tree at each drawing.
 */
import { TitleBar } from "@components/bars/TitleBar";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { GridView } from "@components/lists/GridView";
import { SearchEntry } from "@components/search/SearchBar";
import { Loaded } from "@components/states/Loaded";
import {
  f40,
  f46,
  ground,
  HelperUtils,
  ink,
  openScene,
  prepareScenes,
  scale,
  space,
  themeColor,
} from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type GoodsCategory, readCategoryTree, type SubCategory } from "./categoryTree";

/** Only the first rows have a code of their own. */
const ROW_CLICKS = { first: 169, rows: 9 };
/** The keyword page closes itself when it has handed over its keyword. */
const AFTER_CLOSING_MS = 10;

/** All goods, by their categories. */
export default class CommodityClassify extends Screen<object, { chosen: number }> {
  override state = { chosen: 0 };
  private readonly tree = this.opensWith(readCategoryTree, { whenIdle: true });

  override componentDidMount() {
    // Tiles and keywords both lead to this scene, so it is prepared as soon as the page is there.
    this.until(prepareScenes("CommidityList"));
  }

  private choose = (chosen: number) => {
    this.setState({ chosen });
    // Rows 0 to 8 report 169 to 177. Later rows report nothing, as their numbers would run past
    // that range.
    if (chosen < ROW_CLICKS.rows) HelperUtils.uploadAction(ROW_CLICKS.first + chosen);
  };

  private search = () => openScene("SearchReact", { needTips: false, callBack: this.showResults });

  /**
   * Waits until the keyword page has closed itself, so that its closing doesn't meet the newly
   * opened list.
   */
  private showResults = (searchTitleStr: string) =>
    this.later(AFTER_CLOSING_MS, () => openScene("CommidityList", { searchTitleStr }));

  private categories = (tree: GoodsCategory[]) => {
    // A fresh tree can be shorter than the stored one: with row 7 chosen and only 5 categories
    // left, the first is shown. The state itself stays at 7.
    const chosen = this.state.chosen < tree.length ? this.state.chosen : 0;
    // The menu rows are keyed by name, so names must differ within a tree. The grid is keyed by
    // the chosen row, so another choice builds it anew instead of keeping the former one's scroll
    // position.
    return (
      <>
        <TitleBar
          titleView={
            <Box style={look.search}>
              <SearchEntry placeholder="请输入商品名称" onPress={this.search} />
            </Box>
          }
        />
        <Box style={look.panes}>
          <Scroll style={look.menu}>
            {tree.map(({ name }, row) => (
              <CategoryMenuRow
                key={name}
                count={row}
                selected={row === chosen}
                text={name}
                press={this.choose}
              />
            ))}
          </Scroll>
          <GridView
            key={chosen}
            style={look.grid}
            items={tree[chosen]?.categorys}
            itemsPerRow={3}
            renderItem={(category) => <Tile {...category} />}
          />
        </Box>
      </>
    );
  };

  override render() {
    // Until there is a tree, `Loaded` has only this title to show; the bar with the search entry
    // is drawn by `categories`, together with the tree.
    return (
      <Box style={look.page}>
        <Loaded from={this.tree} title={this.tree.failure ? "全部商品" : "正在加载"}>
          {this.categories}
        </Loaded>
      </Box>
    );
  }
}

interface CategoryMenuRowProps {
  count: number;
  selected: boolean;
  text: string;
  press: (count: number) => void;
}

/**
 * Hands its own row number back to `press`, so one function serves the whole menu.
 */
const CategoryMenuRow = ({ count, selected, text, press }: CategoryMenuRowProps) => (
  <Touch
    role="tab"
    checked={selected}
    style={[look.row, selected && look.chosenRow]}
    onPress={() => press(count)}
  >
    <Text lines={1} style={[look.rowText, selected && look.chosenText]}>
      {text}
    </Text>
  </Touch>
);

const Tile = ({ code, name, imageUrl }: SubCategory) => (
  <Touch style={look.tile} onPress={() => openScene("CommidityList", { code })}>
    <GoodsPicture uri={imageUrl} style={look.picture} />
    <Text lines={1} style={look.tileText}>
      {name}
    </Text>
  </Touch>
);

/**
 * A menu row never gets lower than 44 pixels, however small the scale. The tile's width of a third
 * belongs to the grid's `itemsPerRow` of 3, so change them together.
 */
const look = styles({
  page: { flex: 1, background: ground.card },
  // It takes the room that the bar keeps free on both sides of a title.
  search: { flex: 1, margin: `0 ${space.edge - 80}px 0 -32px`, zIndex: 1, flexDirection: "row" },
  panes: { flex: 1, flexDirection: "row" },
  menu: { flex: "none", width: scale(370), background: ground.page },
  row: { height: Math.max(44, scale(170)), ...centred },
  chosenRow: { background: ground.card, boxShadow: `inset 3px 0 ${themeColor}` },
  rowText: { fontSize: f46, color: ink.main },
  chosenText: { fontWeight: 600, color: ink.red },
  grid: { flex: 1, padding: `0 ${space.tight}px` },
  tile: { width: "33.33%", paddingTop: space.edge, alignItems: "center", gap: space.near },
  picture: { width: scale(230), height: scale(230), borderRadius: 6 },
  tileText: { fontSize: f40, color: ink.main },
});
