/*
 * Draws the feedback form: a choice between four kinds of problem, a description with photos, a
 * contact field and the ways to reach the company. Of all this only the chosen kind is state of
 * this screen. The text fields are given neither a value nor a change handler, and PhotoSlots gets
 * no props, so what they hold is not known here.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { f40, f46, f48, fc1, globalstyles, ink, scale, settings } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

import { Touch } from "@platform/view/Touch";
import { ClearableField } from "./ClearableField";
import { PhotoSlots } from "./PhotoSlots";

/**
 * The state refers to these by index, and the text serves as key, so each has to be different. The
 * first is chosen at the start.
 */
const kinds = ["功能建议", "购买遇到问题", "性能问题", "其他"];

/** The feedback form. There is no service yet that would take what is entered. */
export default class Feedback extends Screen<object, { kind: number }> {
  override state = { kind: 0 };

  /**
   * Handed straight to map, which supplies text and index; as an arrow property it still finds
   * this. The buttons act as radio buttons: a tap stores its index, and on the next render only
   * the one with that index counts as chosen. With kind 2, for example, 性能问题 is marked. Tapping
   * the chosen one again changes nothing, so there is no way to have none.
   */
  private kind = (text: string, index: number) => {
    const chosen = index === this.state.kind;
    return (
      <Touch
        key={text}
        role="radio"
        checked={chosen}
        style={[look.kind, chosen && look.chosen]}
        onPress={() => this.setState({ kind: index })}
      >
        <Text style={[look.kindText, chosen && look.chosenText]}>{text}</Text>
      </Touch>
    );
  };

  override render() {
    return (
      <TitledPage title="意见反馈">
        <Scroll contentStyle={look.content}>
          <Box style={look.block}>
            <Text style={look.heading}>请选择您的问题种类</Text>
            <Box style={look.kinds}>{kinds.map(this.kind)}</Box>
          </Box>
          <Box style={look.block}>
            <ClearableField multiline placeholder="请描述一下您的问题" style={look.text} />
            <PhotoSlots />
          </Box>
          <Box style={look.block}>
            <ClearableField placeholder="请输入手机号/邮箱" style={look.contact} />
          </Box>
          <Box style={look.ways}>
            <Text style={look.way}>微博: vu车服</Text>
            <Text style={look.way}>客服QQ群: {settings.company.qqGroup}</Text>
          </Box>
          <MainButton text="提 交" style={look.button} />
        </Scroll>
      </TitledPage>
    );
  }
}

const { sc2 } = globalstyles;
/**
 * Two kinds side by side take 520 + 40 + 520 = 1080 units, and 1180 with the padding of 50 at
 * either side; whatever does not fit wraps to the next line. The chosen styles hold only colours,
 * so marking a kind moves nothing.
 */
const look = styles({
  content: { gap: scale(40), paddingBottom: scale(100) },
  block: { background: "#fff" },
  heading: { padding: `${scale(50)}px ${scale(50)}px ${scale(36)}px`, fontSize: f48, color: fc1 },
  kinds: {
    padding: `0 ${scale(50)}px ${scale(50)}px`,
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    gap: scale(40),
  },
  kind: {
    width: scale(520),
    height: scale(100),
    ...centred,
    borderRadius: scale(12),
    background: "#f3f3f3",
  },
  chosen: { background: sc2 },
  kindText: { fontSize: f46, color: "#666666" },
  chosenText: { color: "#fff" },
  text: { height: scale(353), padding: scale(50), fontSize: f46, lineHeight: scale(70), color: fc1 },
  contact: { height: scale(170), padding: `0 ${scale(50)}px`, fontSize: f46, color: fc1 },
  ways: { padding: `0 ${scale(50)}px`, flexDirection: "row", justifyContent: "space-between" },
  way: { fontSize: f40, color: ink.note },
  button: { marginTop: scale(40) },
});
