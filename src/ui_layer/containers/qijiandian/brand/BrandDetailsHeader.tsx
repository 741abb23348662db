/*
 * Draws the top of a brand's home, with the way back, the brand's mark and name, its number of
 * fans, and buttons to follow and to share. The brand comes from the page, but the fans and the
 * follow state are loaded here and belong to the current user. A press on follow is sent first,
 * and the loaded data is corrected in place only once the server has agreed.
 */
import type { ShareObject } from "@app/services/ShareService";
import { askForCustomer } from "@app/services/user/customer";
import { widgetPictures } from "@assets/widgets";
import { BarButton } from "@components/bars/BarButton";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { ShareButton } from "@components/share/ShareButton";
import { f36, f40, f50, ground, type Id, ink, phoneBars, scale, space, stroke } from "@globals";
import { isDone } from "@network/envelope";
import { dataOf } from "@network/read";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { askForFollowInfo, type BrandArea, sendFollow } from "./brandAreas";

interface BrandDetailsHeaderProps {
  /** Without one there are no fans, and nothing to follow. */
  area: BrandArea | undefined;
  shareObj: ShareObject;
}

/**
 * Without an area id nothing is asked and the result is undefined. The count may come as text or
 * not at all: "12" becomes 12, and a missing one goes through NaN to 0.
 */
async function askForFollowers(area: BrandArea | undefined) {
  if (area?.id === undefined) return undefined;
  // Must come first, as the customer's id is part of the next question. A customer without an id
  // is asked for as 0.
  const { customerId = 0 } = await askForCustomer();
  const info = dataOf(await askForFollowInfo(area.id, customerId));
  return { fansCount: Number(info?.folowCount) || 0, follows: Boolean(info?.userFollowStatus) };
}

/** The brand's mark, name and fans, in place of a title bar. It asks and follows by itself. */
export class BrandDetailsHeader extends Screen<BrandDetailsHeaderProps> {
  /**
   * Reads the area from the props when it runs, and a changed area does not start it again.
   * `BrandDetailsList` therefore gives the header the area's id as its key, so that another area
   * mounts a new header.
   */
  private readonly followers = this.opensWith(() => askForFollowers(this.props.area));

  override componentDidMount() {
    // Whether the brand is followed depends on the user, so the old answer is worthless after a
    // change.
    this.listen("userChanged", this.followers.restart);
  }

  private followClick = this.once(async (brandAreaId: Id) => {
    // The state wanted after the press, the opposite of the known one. While nothing is known it
    // is true, in line with the button, which then offers to follow.
    const follows = !this.followers.data?.follows;
    // A refusal ends here, before the toast and the change, so the button keeps showing the old
    // state.
    if (!isDone(await this.answer(sendFollow(brandAreaId, follows)))) return;
    showToast(follows ? "关注成功" : "关注已取消");
    // Saves asking again: 120 fans become 121 after a follow. The floor of 0 matters when the
    // count sent was 0 although the user followed. If nothing was loaded, it stays that way and
    // the count remains "--".
    this.followers.change(
      (known) => known && { follows, fansCount: Math.max(0, known.fansCount + (follows ? 1 : -1)) },
    );
  });

  override render() {
    const { area, shareObj } = this.props;
    const { fansCount, follows } = this.followers.data ?? {};
    // A constant of its own, so that the check for undefined still holds for the compiler inside
    // the press handler.
    const id = area?.id;
    return (
      <Box style={look.header}>
        <BarButton icon={widgetPictures.backIcon} label="返回" onPress={this.closeScene} />
        {area && <GoodsPicture uri={area.logoApp} style={look.logo} />}
        <Heading style={look.words}>
          <Text lines={1} style={look.name}>
            {area?.name ?? "品牌旗舰店"}
          </Text>
          {id !== undefined && (
            <Text style={look.fans}>
              粉丝数: <Text style={look.count}>{fansCount ?? "--"}</Text>
            </Text>
          )}
        </Heading>
        {id !== undefined && (
          <Touch style={[look.follow, follows && look.followed]} onPress={() => this.followClick(id)}>
            <Text style={look.followText}>{follows ? "已关注" : "关注"}</Text>
          </Touch>
        )}
        <ShareButton type="fixedPrice" shareObj={shareObj} />
      </Box>
    );
  }
}

/**
 * This header stands where a title bar would, so it must leave the room for the phone's own bar
 * itself. The follow button has a least width of 60, which keeps it from getting too narrow on
 * small screens.
 */
const look = styles({
  header: {
    minHeight: 60,
    marginTop: phoneBars.top,
    ...inRow,
    borderBottom: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  logo: { width: scale(130), height: scale(130), marginRight: space.block },
  words: { flex: 1, gap: 2 },
  name: { fontSize: f50, fontWeight: "bold", color: ink.main },
  fans: { fontSize: f36, color: ink.note },
  count: { color: ink.red },
  follow: {
    minWidth: Math.max(60, scale(200)),
    minHeight: 28,
    ...centred,
    borderRadius: 14,
    color: ink.onColour,
    background: ground.red,
  },
  followed: { color: ink.second, background: ground.page },
  followText: { fontSize: f40, fontWeight: 600 },
});
