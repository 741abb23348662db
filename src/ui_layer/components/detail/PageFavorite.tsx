import { demandSignIn } from "@app/services/account/demandSignIn";
import {
  addFavorite,
  checkFavorite,
  type NewFavorite,
  removeFavorite,
} from "@app/services/user/favoriteRequests";
import { icons } from "@assets/icons";
import { HelperUtils } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { addFavorCount, delFavorCount } from "@store/actions/FavoriteCountActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { ReactNode } from "react";
import { FootIcon } from "./DetailFootBar";

interface PageFavoriteProps {
  /** What the page shows, once it knows. Another type or id is asked for anew. */
  item: NewFavorite | undefined;
  /** Where the page's own answer says whether it is kept, that isn't asked for. */
  known?: boolean;
  /** What is told when adding or removing fails; nothing where there is no text. */
  failures?: { add?: string; remove?: string };
  /** Hears the taps, for the statistics; answers false for one that is to be ignored. */
  onPress?: () => unknown;
  /** Draws the mark in another form than the star of a `DetailFootBar`. */
  children?: (marked: boolean, toggle: () => void) => ReactNode;
}

const bind = bindStore(["getcount"], { addFavorCount, delFavorCount });
const keyOf = ({ item }: PageFavoriteProps) => item && `${item.itemType}:${item.itemId}`;

class Favorite extends Screen<PageFavoriteProps & BoundTo<typeof bind>> {
  private readonly marked = this.opensWith(async () => {
    const { item, known } = this.props;
    return item && HelperUtils.isLogin() ? (known ?? checkFavorite(item)) : false;
  });

  override componentDidMount() {
    this.listen("userChanged", this.marked.restart);
  }

  override componentDidUpdate(before: PageFavoriteProps) {
    if (keyOf(before) !== keyOf(this.props) || before.known !== this.props.known) this.marked.restart();
  }

  private shown = () => [keyOf(this.props)];

  private toggle = this.onceFor(this.shown, async () => {
    const { item, failures = { add: "收藏失败" }, onPress } = this.props;
    if (onPress?.() === false || !item) return;
    if (!demandSignIn()) return;
    const key = keyOf(this.props);
    const adds = !this.marked.data;
    const done = await this.answer(adds ? addFavorite(item) : removeFavorite(item));
    const failure = adds ? failures.add : failures.remove;
    if (done === false && failure) showToast(failure);
    if (!done) return;
    if (adds) showToast("收藏成功");
    this.count(adds);
    if (key === keyOf(this.props)) this.marked.change(() => adds);
  });

  private count(added: boolean) {
    const { favoriteCount } = this.props.getcount;
    if (added) this.props.addFavorCount(favoriteCount);
    else if (favoriteCount > 0) this.props.delFavorCount(favoriteCount);
  }

  override render() {
    const { children = star } = this.props;
    return children(this.marked.data === true, this.toggle);
  }
}

const star = (marked: boolean, toggle: () => void) => (
  <FootIcon
    icon={marked ? icons.favorite : icons.noFavorite}
    caption={marked ? "已收藏" : "收藏"}
    lit={marked}
    onPress={toggle}
  />
);

/** The favourite of a page: it asks, adds, removes, counts and tells the user centre by itself. */
export const PageFavorite = bind<PageFavoriteProps>(Favorite);
