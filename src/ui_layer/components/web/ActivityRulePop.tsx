/*
 * Draws a card with the numbered rules of one campaign and a button that closes it. Whether the
 * card is up is not a prop: the two public methods pass the call on to the modal box, and the
 * close button takes the same path as a caller does. The activity type only picks which list is
 * drawn.
 */
import { webIcons } from "@assets/web";
import { f50, fc1, fc2, fc3, scale, themeColor } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";
import { activityRules } from "./activityRules";

interface ActivityRulePopProps {
  /** 0: year card; 1: coupons for shares; 2: a single minor service. */
  activityType?: number;
}

/** The rules of a campaign, over the screen. Opened through a reference. */
export class ActivityRulePop extends Component<ActivityRulePopProps> {
  /**
   * Null until the component is mounted; a call to show or dismiss before that does nothing.
   */
  private readonly box = createRef<ModalBox>();

  show = (): void => this.box.current?.open();
  /**
   * An arrow field, so that the close button can take it as a handler without binding.
   */
  dismissSharePop = (): void => this.box.current?.close();

  override render() {
    // Only a missing type becomes 0. A number that has no rules leaves the heading above an empty
    // list. The rule text is the key of its row, so a list must not hold the same text twice.
    const { activityType = 0 } = this.props;
    return (
      <ModalBox ref={this.box} style={look.card}>
        <Box style={look.heading}>
          <Box style={look.line} />
          <Text style={look.title}>活动规则</Text>
          <Box style={[look.line, look.mirrored]} />
        </Box>
        <Scroll style={look.rules}>
          {activityRules[activityType]?.map((rule, index) => (
            <Box key={rule} style={[look.rule, index > 0 && look.next]}>
              <Text style={look.text}>{index + 1}.</Text>
              <Text style={[look.text, look.words]}>{rule}</Text>
            </Box>
          ))}
        </Scroll>
        <Touch style={look.close} label="关闭" hitSlop={10} onPress={this.dismissSharePop}>
          <Icon source={webIcons.close} size={scale(66)} color={fc3} />
        </Touch>
      </ModalBox>
    );
  }
}

/**
 * The card stops at 80% of the height and the rules may shrink, so a long list scrolls below a
 * heading that stays. Mirroring the second line makes both fade away from the title.
 */
const look = styles({
  card: {
    width: scale(1142),
    maxHeight: "80%",
    padding: `${scale(70)}px ${scale(60)}px`,
    borderRadius: scale(30),
    backgroundColor: "#fff",
  },
  heading: { ...inRow, justifyContent: "center", gap: scale(36) },
  title: { fontSize: f50, fontWeight: "bold", color: fc1 },
  line: {
    width: scale(170),
    height: 2,
    borderRadius: 1,
    background: `linear-gradient(90deg, transparent, ${themeColor})`,
  },
  mirrored: { transform: "scaleX(-1)" },
  rules: { flex: "0 1 auto", marginTop: scale(60) },
  rule: { flexDirection: "row", gap: scale(14) },
  next: { marginTop: scale(40) },
  text: { fontSize: scale(44), lineHeight: scale(60), color: fc2 },
  words: { flex: 1 },
  close: { position: "absolute", top: scale(36), right: scale(36) },
});
