/*
 * Shows the goods, the two prices and the number of friends to invite for one task, with a button
 * for each share channel. The parent owns the data: HelpLaunch stores the share information in its
 * state, passes it down as displayData and then calls open() through the ref. A tap on a channel
 * is reported by onClick, while the object to share goes straight to the button.
 */
import type { ShareObject } from "@app/services/ShareService";
import { PriceText } from "@components/prices/PriceText";
import { amountOf, f50, givenText, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { HelpShareInfo } from "@store/slices/actHelpDetail";
import { Component, createRef } from "react";
import { ClosableCard } from "../ClosableCard";
import { CAMPAIGN_RED } from "../common";
import { ShareChannelButton } from "./ShareChannelButton";

/**
 * The constant tuple gives both the order of the buttons and the type of the channel that onClick
 * receives, so a channel added here reaches both.
 */
const CHANNELS = ["weixin", "moments"] as const;

interface HelpInviteModalProps {
  /**
   * Undefined until the first share information has come. The closed card is rendered even then,
   * with 0 for each figure and no picture address.
   */
  displayData: HelpShareInfo | undefined;
  shareObject: ShareObject;
  onClick: (channel: (typeof CHANNELS)[number]) => void;
  onClosed: () => void;
}

/** Tells how many friends are still wanted, and offers to ask them. It stays open after a share. */
export class HelpInviteModal extends Component<HelpInviteModalProps> {
  private readonly card = createRef<ClosableCard>();

  /**
   * Takes no data: displayData must have been set before, or the card shows zeros or the task of
   * the former invitation.
   */
  open = (): void => this.card.current?.open();
  close = (): void => this.card.current?.close();

  override render() {
    const { displayData: task, shareObject, onClick, onClosed } = this.props;
    // Read once for the large price and for the sentence below it, so the two cannot differ. A
    // finalAmount of 0 gives "即可0元领".
    const finalAmount = amountOf(task?.finalAmount) ?? 0;
    return (
      <ClosableCard ref={this.card} style={look.card} onClosed={onClosed}>
        <Box style={look.frame}>
          <Picture source={{ uri: givenText(task?.goodsImgUrl) }} style={look.picture} />
        </Box>
        <Box style={look.prices}>
          <PriceText yuan={finalAmount} asGiven p={96} w="b" fcNum={1} />
          <PriceText
            yuan={amountOf(task?.amount) ?? 0}
            asGiven
            p={46}
            line
            fcNum={-1}
            containerStyle={look.former}
          />
        </Box>
        <Box style={look.band}>
          <Text>
            继续邀请<Text style={look.wanted}>{amountOf(task?.helpSuccessNum) ?? 0}</Text>位好友助力
          </Text>
          <Text>即可{finalAmount}元领</Text>
        </Box>
        <Box style={look.channels}>
          {CHANNELS.map((type) => (
            <ShareChannelButton key={type} type={type} shareObj={shareObject} onClick={() => onClick(type)} />
          ))}
        </Box>
      </ClosableCard>
    );
  }
}

/**
 * The picture frame stands half above the card. For a FRAME of 180px the card moves down by 90px
 * to make room and the frame is pulled up by the same 90px; the card's visible overflow keeps the
 * upper half from being cut off. All three must change together.
 */
const FRAME = scale(540);
const look = styles({
  card: { marginTop: FRAME / 2, overflow: "visible" },
  frame: {
    width: FRAME,
    height: FRAME,
    marginTop: -FRAME / 2,
    alignSelf: "center",
    ...centred,
    borderRadius: 18,
    background: `linear-gradient(135deg, ${ground.amber}, ${ground.red})`,
    boxShadow: "0 8px 20px rgba(208,2,27,.25)",
  },
  picture: { width: scale(444), height: scale(444), borderRadius: 10, background: ground.card },
  prices: {
    padding: `${scale(40)}px 0`,
    flexDirection: "row",
    alignItems: "baseline",
    justifyContent: "center",
    gap: space.near,
  },
  former: { color: "#C6C6CB" },
  band: {
    padding: `${scale(36)}px 0`,
    alignItems: "center",
    gap: space.tight,
    fontSize: f50,
    color: ink.main,
    background: ground.page,
  },
  wanted: { padding: "0 4px", fontSize: scale(72), fontWeight: "bold", color: CAMPAIGN_RED },
  channels: {
    padding: `${scale(56)}px 0 ${scale(48)}px`,
    flexDirection: "row",
    justifyContent: "space-evenly",
  },
});
