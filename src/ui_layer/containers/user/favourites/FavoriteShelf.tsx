/*
 * Loads one shelf of favourites, lists it with headings by age, and opens or removes what the user
 * picks. The readable rows and the service's count are held together in kept, from which
 * everything is drawn. A removal first goes to the service, then takes the rows out of kept, and
 * then loads the list afresh. After an update the parent is told the number of rows if it has
 * changed.
 */
import { userPictures } from "@assets/user";
import { EditableList } from "@components/shelf/EditableList";
import { ShelfCard } from "@components/shelf/ShelfCard";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { f36, fc2, isAndroid, scale } from "@globals";
import { dataOf, listOf, recordOf } from "@network/read";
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
  /** Hears how many rows there are, whenever that has changed. */
  onRows: (count: number) => void;
}

/**
 * count can be greater than the number of favorites: it also covers those that were not sent or
 * could not be read.
 */
interface Kept {
  favorites: readonly Favorite[];
  /** How many the service keeps. */
  count: number;
}

async function fetchShelf(shelf: Shelf): Promise<Kept> {
  // readFavorite gives undefined for a record it can't read, and the empty array makes flatMap
  // drop it. Of 5 records with one unreadable, 4 rows remain while count stays 5. A count that is
  // missing or no number becomes 0.
  const { count, favorites } = recordOf(dataOf(await findFavorites(shelf)));
  return {
    favorites: listOf(favorites).flatMap((item) => readFavorite(item) ?? []),
    count: Number(count) || 0,
  };
}

/** One of the lists of favourites. */
export class FavoriteShelf extends Screen<FavoriteShelfProps> {
  private readonly kept = this.opensWith(() => fetchShelf(this.props.shelf), { ofUser: true });
  private toldRows: number | undefined;

  /**
   * A removal made here emits the same event and then loads by itself; without the check of isSeen
   * it would load twice.
   */
  override componentDidMount() {
    // A page that was opened from here. What is removed here goes at once.
    this.listen("YJ_UPDATE_USER_INFO_NOTIFY", () => this.isSeen || this.kept.load());
  }

  override componentDidUpdate() {
    const { data, failure } = this.kept;
    // Undefined as long as there is neither data nor a failure, so nothing is told too early. A
    // failure without data counts as 0 rows, which takes the edit button away.
    const rows = data?.favorites.length ?? (failure && 0);
    if (rows === undefined || rows === this.toldRows) return;
    // Noted before the parent is told: its new state renders this component again, and that update
    // must find the number already known, or the two would call each other without end.
    this.toldRows = rows;
    this.props.onRows(rows);
  }

  /**
   * Takes one favourite from a swipe or many from the ticks, and sends them as one request. Only
   * if the service agrees do the rows go at once, with count lowered by as many: 5 kept and 2 gone
   * leaves 3.
   */
  private remove = this.once(async (...gone: Favorite[]) => {
    if (await this.answer(removeFavorites(gone)))
      this.kept.change(({ favorites, count }) => ({
        favorites: favorites.filter(({ id }) => !gone.some((one) => one.id === id)),
        count: count - gone.length,
      }));
    // Runs after a refusal too, so the list ends up with what the service really keeps.
    this.kept.load();
  });

  /**
   * Nothing ticked ends in a hint without a request. Otherwise the removal waits for 确定; 取消
   * carries no action.
   */
  private askToRemove = (ticked: readonly Favorite[]) => {
    if (ticked.length === 0) {
      showAlert({ title: "提示", message: "请选择取消收藏项!" });
      return;
    }
    const sure = { text: "确定", onPress: () => this.remove(...ticked) };
    showAlert({ message: "确定取消收藏？", buttons: [{ text: "取消" }, sure] });
  };

  /**
   * Android opens a favourite that is no longer available as well; elsewhere a tap on it does
   * nothing.
   */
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
    return <Loaded from={this.kept}>{(kept) => this.renderList(kept)}</Loaded>;
  }

  private renderList({ favorites, count }: Kept) {
    // The first word goes into the question about a single favourite, the second into the text for
    // an empty list. For goods they are the same.
    const [thing, things] = this.props.shelf === "article" ? ["文章", "内容"] : ["商品", "商品"];
    // Holds only the ids that begin an age, so the other rows get no heading.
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
        onRemove={(favorite) => this.remove(favorite)}
        onRemoveTicked={this.askToRemove}
        empty={
          <EmptyListView picture={userPictures.emptyFavourites} contextText={`您暂无${things}收藏记录`} />
        }
      />
    );
  }
}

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
