/*
 * Shows an activity's flow picture and rule text in a bottom sheet that the owner opens and closes
 * through a ref. Whether it is open is known to BottomSheet alone; show and hide only pass the
 * call on. The foot button can be left out with showMoreBtn.
 */
import { MainButton } from "@components/buttons/MainButton";
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { f44, f46, givenText, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef } from "react";
import type { HelpActivityInfo } from "./GoodsInfoView";

interface ActHelpRuleModalProps {
  data: HelpActivityInfo;
  showMoreBtn?: boolean;
  pressMoreAct: () => void;
}

/** The sheet "活动说明". It grows with the rule text until little of the page is left. */
export class ActHelpRuleModal extends Component<ActHelpRuleModalProps> {
  private readonly sheet = createRef<BottomSheet>();

  /**
   * Until the sheet is mounted the ref is null, and the call does nothing.
   */
  show = (): void => this.sheet.current?.open();
  hide = (): void => this.sheet.current?.close();

  /**
   * The sheet is told to close before the owner hears of the tap, so a callback that opens another
   * page does not leave it open here.
   */
  pressMoreAct = (): void => {
    this.hide();
    this.props.pressMoreAct();
  };

  override render() {
    const { data, showMoreBtn = true } = this.props;
    const flow = givenText(data.activityFlow);
    const foot = showMoreBtn && <MainButton text="更多活动" pinned onPress={this.pressMoreAct} />;
    return (
      <BottomSheet ref={this.sheet} title="活动说明" foot={foot} style={look.sheet}>
        <Box style={look.content}>
          <Text style={look.heading}>参与流程</Text>
          <Box style={look.flow}>{flow && <Picture source={{ uri: flow }} style={look.flow} />}</Box>
          <Text style={look.heading}>活动规则</Text>
          <Text style={look.rules}>{givenText(data.activityRuleDesc)}</Text>
        </Box>
      </BottomSheet>
    );
  }
}

/**
 * The box around the flow picture has the picture's own style, so its place stays as a grey field
 * when there is no picture. The pre-line setting keeps the line breaks that come with the rule
 * text.
 */
const look = styles({
  sheet: { maxHeight: `calc(100% - ${scale(300)}px)` },
  content: { padding: space.edge, gap: space.block },
  heading: { fontSize: f46, fontWeight: 600, color: ink.main },
  flow: { height: scale(280), borderRadius: 8, background: ground.page },
  rules: {
    fontSize: f44,
    lineHeight: "1.7",
    whiteSpace: "pre-line",
    textAlign: "justify",
    color: ink.second,
  },
});
