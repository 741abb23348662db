/*
 * Lists a few open groups that the user can join instead of opening his own. The groups are loaded
 * apart from the offer, and asked for again when the offer or SKU changes or when a row's
 * countdown ends. Pressing a row opens that group's page with the current SKU's name and price as
 * a fallback, and refresh is passed along to run when that page closes.
 */
import type { GroupOfferIds } from "@app/services/goods/groupLinks";
import type { GroupOffer } from "@app/services/goods/groupOffer";
import { icons } from "@assets/icons";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { Coming } from "@components/states/Coming";
import { CountdownTimer } from "@components/time/CountdownTimer";
import { f36, f40, f44, givenText, ground, ink, scale, settings, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { GoodsSku } from "@store/GoodsDetail";
import { useState } from "react";
import { clockText, saleLook } from "../../saleParts";
import { getOpenGroups, type OpenGroup, openGroup } from "./openGroups";

/**
 * Further groups in the answer are not drawn. When a shown group drops out of a later answer, the
 * next one moves up.
 */
const SHOWN = 2;

interface OpenGroupListProps {
  /** Each new answer, and each other SKU, asks for the groups again. */
  offer: GroupOffer;
  sku: GoodsSku;
  /** The groups are those of the SKU that the page was opened with. */
  ids: GroupOfferIds;
  refresh: () => void;
}

/** Groups that others have opened, and that wait for members. */
export class OpenGroupList extends Screen<OpenGroupListProps> {
  private readonly groups = this.opensWith(() => getOpenGroups(this.props.ids));

  override componentDidUpdate({ offer, sku }: OpenGroupListProps) {
    // Compared by reference, so a reload counts as a change even if it brings equal values. A new
    // offer usually brings a new SKU object too; the single condition makes one request of both.
    if (offer !== this.props.offer || sku !== this.props.sku) this.groups.load();
  }

  override render() {
    const { sku, refresh } = this.props;
    // Rows that are there stay while a reload runs. Without any, a pending request shows the
    // waiting sign, and an empty or failed one leaves no trace on the page, not even the heading.
    if (!this.groups.data?.length) return this.groups.awaited && <Coming />;
    return (
      <Box style={[saleLook.head, saleLook.below]}>
        <Text style={look.hint}>以下用户正在发起拼团，可以直接参与哦</Text>
        {this.groups.data.slice(0, SHOWN).map((group) => (
          <GroupRow
            key={group.groupBuyCode}
            group={group}
            onEnd={this.groups.load}
            onJoin={() => openGroup(group, { name: sku.name, price: sku.salePrice }, refresh)}
          />
        ))}
      </Box>
    );
  }
}

/**
 * Gives one of four stock pictures: a random 0.6 makes 1 + floor(2.4), which is number 3.
 */
const anyHead = () =>
  `${settings.pictureHost}/m_station/channel/groupV2/head/${1 + Math.floor(Math.random() * 4)}.png`;

function GroupRow({ group, onEnd, onJoin }: { group: OpenGroup; onEnd: () => void; onJoin: () => void }) {
  // A group without a leader still gets a row, with empty texts and 0 missing members.
  const { imgUrl, userName, userDetail, lackNumber } = group.groupLeader ?? {};
  // The function itself is passed, so React draws the picture once per mounted row. Rows are keyed
  // by group code, so a reload keeps the picture too; picking it while rendering would swap heads
  // at each redraw.
  const [head] = useState(anyHead);
  return (
    <Box style={look.row}>
      <Thumbnail source={givenText(imgUrl) || head} style={look.head} />
      <Box style={look.leader}>
        <Text lines={1} style={look.name}>
          {givenText(userName)}
        </Text>
        <Text lines={1} style={look.small}>
          {givenText(userDetail)}
        </Text>
      </Box>
      <Box style={look.wanted}>
        <Text style={look.lack}>还差{givenText(lackNumber) ?? 0}人成团</Text>
        <CountdownTimer
          seconds={Number(group.groupEndTime) / 1000}
          onInteral={(left) => <Text style={look.small}>仅剩{clockText(left)}</Text>}
          onTimeEnd={onEnd}
        />
      </Box>
      <Touch style={look.join} onPress={onJoin}>
        <Text style={look.joinText}>去拼团</Text>
        <Icon source={icons.next} size={14} color={ink.onColour} />
      </Touch>
    </Box>
  );
}

/**
 * The row clips its content, which gives the red button the row's round end. The button stretches
 * to the full height for the same reason.
 */
const look = styles({
  hint: { fontSize: f40, color: ink.note },
  row: {
    minHeight: Math.max(scale(170), 46),
    paddingLeft: 6,
    ...inRow,
    gap: space.near,
    overflow: "hidden",
    border: `1px solid ${ground.red}`,
    borderRadius: 99,
  },
  head: { width: scale(130), height: scale(130), borderRadius: "50%" },
  leader: { flex: 1 },
  name: { fontSize: f44, color: ink.main },
  small: { fontSize: f36, fontVariantNumeric: "tabular-nums", color: ink.note },
  wanted: { alignItems: "flex-end" },
  lack: { fontSize: f40, fontWeight: 600, color: ink.red },
  join: { alignSelf: "stretch", padding: "0 8px 0 12px", ...inRow, background: ground.red },
  joinText: { fontSize: f44, fontWeight: "bold", color: ink.onColour },
});
