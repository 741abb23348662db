/*
 * Frames the favourites with a title bar, an edit button and the tabs that choose which shelf is
 * shown. Two indices in the state, the main tab and the goods tab, are turned into one shelf name
 * in render, and FavoriteShelf does the loading and removing for it. Editing is kept here and
 * handed down, so it outlasts a change of shelf; the shelf reports its number of rows back, which
 * decides whether the edit button is there.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { EditButton } from "@components/shelf/EditButton";
import { HalfTabs } from "@components/tabs/HalfTabs";
import { TitleTypeTabBar } from "@components/tabs/TitleTypeTabBar";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { FavoriteShelf } from "./FavoriteShelf";
import type { Shelf } from "./favoritesApi";

interface CollectionListParams {
  /** "内容" opens the articles; anything else the goods. */
  initialIndex?: string;
}

interface State {
  tab: number;
  goods: number;
  editing: boolean;
  /** There is nothing to edit in an empty list. */
  canEdit: boolean;
}

const tabs = ["商品", "内容"];
const ARTICLES = 1;
const goods: readonly { title: string; shelf: Shelf }[] = [
  { title: "新车", shelf: "newCar" },
  { title: "车生活", shelf: "carLife" },
];

/** What the user has marked as a favourite. */
export default class CollectionList extends Screen<CollectionListParams, State> {
  /**
   * The parameter is read once, at the start; later changes of tab live in the state only. The
   * edit button is visible until a shelf reports 0 rows.
   */
  override state: State = {
    tab: this.props.initialIndex === "内容" ? ARTICLES : 0,
    goods: 0,
    editing: false,
    canEdit: true,
  };

  /**
   * The key on FavoriteShelf makes a new instance for each shelf. Without it the rows of one shelf
   * would stay under the tab of another, and a late answer could land in the wrong list.
   */
  override render() {
    const { tab, editing, canEdit } = this.state;
    // On the articles tab the first part is false, and "article" takes its place. Tab 0 with goods
    // 1 gives "carLife".
    const shelf = (tab !== ARTICLES && goods[this.state.goods]?.shelf) || "article";
    return (
      <TitledPage
        white
        titleView={
          <Box style={look.tabs}>
            <TitleTypeTabBar types={tabs} initIndex={tab} callback={(next) => this.setState({ tab: next })} />
          </Box>
        }
        rightButton={
          canEdit && (
            <EditButton
              text={editing ? "取消" : "编辑"}
              onPress={() => this.setState({ editing: !editing })}
            />
          )
        }
      >
        {shelf !== "article" && (
          <HalfTabs
            titles={goods.map(({ title }) => title)}
            chosen={this.state.goods}
            onChoose={(next) => this.setState({ goods: next })}
          />
        )}
        <FavoriteShelf
          key={shelf}
          shelf={shelf}
          editing={editing}
          onRows={(count) => this.setState({ canEdit: count > 0 })}
        />
      </TitledPage>
    );
  }
}

const look = styles({ tabs: { flex: 1, alignItems: "center" } });
