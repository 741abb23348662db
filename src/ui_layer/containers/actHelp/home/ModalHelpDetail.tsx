/*
 * Opens a card that lists, page by page, the friends who helped with one task. open() stores the
 * task id, which load reads for its requests and which keys the PagedList, so another task gets a
 * fresh list instead of the former rows. load also notes which page was answered last, and the
 * foot chooses its wording by that.
 */
import { icons } from "@assets/icons";
import type { PagingState } from "@components/lists/PagedFoot";
import { PagedList } from "@components/lists/PagedList";
import { codeOf, f36, f46, givenText, ground, type Id, ink, LogInfo, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef } from "react";
import { ClosableCard } from "../ClosableCard";
import { CAMPAIGN_RED } from "../common";
import { type FriendPage, getFriends, type HelpFriendRecord } from "../requests";
import { EmptyLines, ListFoot } from "./listParts";

/**
 * Keyed by the numeric status of a friend's help.
 */
const PILL_COLOURS = new Map([
  [1, "#00A7B0"],
  [2, CAMPAIGN_RED],
  [3, "#4A4A4A"],
]);

const HelpFriendEmptyView = () => <EmptyLines lines={["还没有好友助力哦", "赶紧邀请吧"]} />;

function FriendRow({ nickname, imgUrl, helpTimeDes, playResultRemark, status, statusDes }: HelpFriendRecord) {
  // A status outside 1 to 3 has no colour, and then the pill is left out even if statusDes has
  // text.
  const background = PILL_COLOURS.get(codeOf(status));
  return (
    <Box style={look.row}>
      <Box style={look.head}>
        {imgUrl && <Picture source={{ uri: givenText(imgUrl) }} style={look.head} />}
      </Box>
      <Box style={look.words}>
        <Text lines={1} style={look.name}>
          {givenText(nickname)}
        </Text>
        <Box style={look.time}>
          <Icon source={icons.clock} size={12} color={ink.note} />
          <Text lines={1} style={look.note}>
            {givenText(helpTimeDes)} {givenText(playResultRemark)}
          </Text>
        </Box>
      </Box>
      {background && <Text style={[look.pill, { background }]}>{givenText(statusDes)}</Text>}
    </Box>
  );
}

/** The friends who have helped with one task. */
export class ModalHelpDetail extends Component<{ onClosed: () => void }, { taskId: Id }> {
  override state: { taskId: Id } = { taskId: "" };
  private readonly card = createRef<ClosableCard>();
  /**
   * The page number of the latest answer; 0 until one has come.
   */
  private answeredPage = 0;

  /**
   * The card opens in the setState callback, when the list for the new id has been rendered. Its
   * open is handed over as a bare function, so it must work without being called on the card.
   */
  open = (taskId: Id): void => this.setState({ taskId }, this.card.current?.open);
  close = (): void => this.card.current?.close();

  private load = async (page: number) => {
    LogInfo("TEST##ModalHelpDetail", this.state.taskId, page);
    const answer = await getFriends(this.state.taskId, page);
    // Set only after the await, so a request that throws leaves the former number in place.
    this.answeredPage = page;
    return answer;
  };

  /**
   * With no rows and no more pages the empty view replaces the whole foot. Otherwise the foot
   * reads "没有更多了..." once page 1 is answered, even if more can follow; after page 2 it reads
   * "正在加载..." until the list has ended.
   */
  private foot = (paging: PagingState) =>
    paging.bare && paging.ended ? (
      <HelpFriendEmptyView />
    ) : (
      <ListFoot {...paging} looksEnded={this.answeredPage === 1} />
    );

  override render() {
    return (
      <ClosableCard ref={this.card} title="好友助力详情" onClosed={this.props.onClosed}>
        <Box style={look.area}>
          <PagedList<HelpFriendRecord, FriendPage>
            key={this.state.taskId}
            load={this.load}
            rows={(page) => page.helpInfoList}
            rowKey={(_, place) => place}
            row={(friend) => <FriendRow {...friend} />}
            foot={this.foot}
            failsWhole
          />
        </Box>
      </ClosableCard>
    );
  }
}

const look = styles({
  area: { flexShrink: 1, height: scale(1040), boxShadow: "inset 0 -10px 10px -10px rgba(0,0,0,.2)" },
  row: {
    margin: `0 ${scale(40)}px`,
    padding: `${space.block}px 0`,
    ...inRow,
    gap: space.near,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  head: { width: scale(130), height: scale(130), borderRadius: "50%", background: ground.page },
  words: { flex: 1, gap: 2 },
  name: { fontSize: f46, color: ink.main },
  time: { ...inRow, gap: 3 },
  note: { flexShrink: 1, fontSize: f36, color: ink.note },
  pill: { padding: "3px 8px", borderRadius: 12, fontSize: f36, whiteSpace: "nowrap", color: ink.onColour },
});
