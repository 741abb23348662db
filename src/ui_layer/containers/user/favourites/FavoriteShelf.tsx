import { userPictures } from "@assets/user";
import { EditableList } from "@components/shelf/EditableList";
import { ShelfCard } from "@components/shelf/ShelfCard";
import { EmptyListView } from "@components/states/EmptyListView";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { globalstyles, scale } from "@globals";
import { isDone } from "@network/envelope";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { ageLabels } from "./ageLabels";
import { type Favorite, isAvailable, kindOf, readFavorite } from "./favoriteKinds";
import { findFavorites, removeFavorites, type Shelf } from "./favoritesApi";

interface FavoriteShelfProps {
  shelf: Shelf;
  editing: boolean;
  /** Hears how many rows there are, whenever that may have changed. */
  onRows: (count: number) => void;
}

interface State {
  /** Nothing: not loaded. */
  favorites: readonly Favorite[] | undefined;
  /** How many the service keeps. */
  count: number;
  failed: boolean;
}

/** One of the lists of favourites. */
export class FavoriteShelf extends Screen<FavoriteShelfProps, State> {
  override state: State = { favorites: undefined, count: 0, failed: false };

  override componentDidMount() {
    this.load();
    // Another user may sign in over this screen.
    this.listen("HAS_LOGIN_NOTIFY", () => this.setState({ favorites: undefined }, this.load));
  }

  private load = async () => {
    this.setState({ failed: false });
    const answer = await this.latest("list", findFavorites(this.props.shelf));
    if (!isDone(answer) || !answer.data) {
      this.setState({ failed: true });
      this.props.onRows(this.state.favorites?.length ?? 0);
      return;
    }
    const { count, favorites } = answer.data;
    this.show(favorites?.flatMap((item) => readFavorite(item) ?? []) ?? [], count ?? 0);
  };

  private show(favorites: readonly Favorite[], count: number) {
    this.setState({ favorites, count });
    this.props.onRows(favorites.length);
  }

  private remove = this.once(async (gone: readonly Favorite[]) => {
    if (!(await this.latest("removal", removeFavorites(gone)))) return;
    const { favorites = [], count } = this.state;
    this.show(
      favorites.filter((favorite) => !gone.includes(favorite)),
      count - gone.length,
    );
    this.load();
  });

  private askToRemove = (ticked: readonly Favorite[]) => {
    if (ticked.length === 0) {
      showAlert({ title: "提示", message: "请选择取消收藏项!" });
      return;
    }
    const sure = { text: "确定", onPress: () => this.remove(ticked) };
    showAlert({ message: "确定取消收藏？", buttons: [{ text: "取消" }, sure] });
  };

  private open = (favorite: Favorite) => {
    if (isAndroid || isAvailable(favorite)) kindOf(favorite)?.open(favorite);
  };

  private row = (favorite: Favorite) => {
    const { shown } = favorite;
    const kind = kindOf(favorite);
    return (
      <ShelfCard
        picture={shown.imgUrl}
        photo={this.props.shelf === "article"}
        gone={!isAvailable(favorite)}
        title={kind?.title(shown) ?? ""}
      >
        {kind?.details(shown)}
      </ShelfCard>
    );
  };

  override render() {
    const { favorites, count, failed } = this.state;
    if (!favorites) return failed ? <NetFailure onReload={this.load} /> : <LoadingPage />;
    const [thing, things] = this.props.shelf === "article" ? ["文章", "内容"] : ["商品", "商品"];
    const labels = ageLabels(favorites);
    return (
      <EditableList
        items={favorites}
        total={count}
        editing={this.props.editing}
        row={this.row}
        above={({ id }) => labels.has(id) && <Text style={look.age}>{labels.get(id)}</Text>}
        onOpen={this.open}
        words={{ bar: "取消收藏", swipe: "取消\n收藏", question: `确定取消收藏该${thing}` }}
        onRemove={(favorite) => this.remove([favorite])}
        onRemoveTicked={this.askToRemove}
        empty={
          <EmptyListView picture={userPictures.emptyFavourites} contextText={`您暂无${things}收藏记录`} />
        }
      />
    );
  }
}

const { isAndroid, f36, fc2 } = globalstyles;
const look = styles({
  age: {
    height: scale(90),
    paddingLeft: scale(50),
    fontSize: f36,
    lineHeight: scale(90),
    color: fc2,
    background: "#f6f6f6",
  },
});
