/*
 * Asks the service for replacement parts, lists them as radio lines in a box over the parent, and
 * hands the marked one to its holder. The request belongs to the screen's opening, and its busy
 * state also drives the spinner. A press on a line stores that part in the state, which moves the
 * mark, and the confirm button later reads the same state. Confirming doesn't close the picker:
 * the holder has to take it away.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import { PriceText } from "@components/prices/PriceText";
import { Tick } from "@components/shelf/Tick";
import { Loaded } from "@components/states/Loaded";
import { SpinnerOverlay } from "@components/states/SpinnerOverlay";
import {
  callGiven,
  f36,
  f40,
  f44,
  f50,
  givenId,
  givenText,
  ground,
  type Id,
  ink,
  scale,
  space,
  stroke,
} from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { MaintenancePart } from "./maintenancePart";

interface ChangePartsProps {
  merchantId?: Id | undefined;
  /** The item whose part is replaced. */
  itemDetail?: { id?: Id | undefined } | undefined;
  carModelId?: Id | undefined;
  /** The holder takes the picker away in both. */
  sureAction?: (part: MaintenancePart) => void;
  cancleAction?: () => void;
}

/**
 * The answer passes through dataOf and then listOf, so render gets a list that it can map over.
 * itemDetail may be left out, hence the optional read of its id.
 */
const takePartsData = ({ merchantId, itemDetail, carModelId }: ChangePartsProps) =>
  HttpClient.get<SentList<MaintenancePart>>(ApiEndpoints.CHANGE_PARTRS, {
    merchantId: givenId(merchantId),
    itemId: givenId(itemDetail?.id),
    carModelId: givenId(carModelId),
  })
    .then(dataOf)
    .then(listOf);

/** The parts that a store offers in place of an item's own. It covers its parent. */
export default class ChangeParts extends Screen<ChangePartsProps, { marked?: MaintenancePart }> {
  /**
   * Holds the part object itself, not its id. Render compares it by identity with the loaded
   * parts, so a copy with the same partsId wouldn't show as marked.
   */
  override state: { marked?: MaintenancePart } = {};
  private readonly parts = this.opensWith(() => takePartsData(this.props));

  private tapSureButton = () => {
    // Nothing is marked at first, so an early confirm ends in the alert and sureAction isn't
    // called. The picker stays open for a choice.
    const { marked } = this.state;
    if (marked) callGiven(this.props.sureAction, marked);
    else showAlert({ title: "提示", message: "请选择更换保养项" });
  };

  /** Opened by a link it has no holder. */
  private tapCancleButton = () => {
    const { cancleAction } = this.props;
    // Whatever isn't a function, undefined included, leads to closeScene, so the button still has
    // an effect when no holder passed an action.
    callGiven(typeof cancleAction === "function" ? cancleAction : this.closeScene);
  };

  /**
   * Waiting is shown by the overlay, which is why Loaded is told to draw nothing meanwhile. The
   * cancel and confirm buttons stand outside Loaded, so they are drawn whether or not the parts
   * have come.
   */
  override render() {
    return (
      <Box style={look.cover}>
        <Box style={look.box} role="dialog" label="更换配件">
          <Scroll contentStyle={look.content}>
            <Loaded from={this.parts} waiting={null}>
              {(parts) =>
                parts.map((part) => (
                  <PartLine
                    key={part.partsId}
                    part={part}
                    marked={part === this.state.marked}
                    onPress={() => this.setState({ marked: part })}
                  />
                ))
              }
            </Loaded>
          </Scroll>
          <Box style={look.buttons}>
            <Touch style={look.button} onPress={this.tapCancleButton}>
              <Text style={look.buttonText}>取消</Text>
            </Touch>
            <Touch style={look.button} onPress={this.tapSureButton}>
              <Text style={[look.buttonText, look.sure]}>确定</Text>
            </Touch>
          </Box>
        </Box>
        <SpinnerOverlay visible={this.parts.busy} titleHeight={0} />
      </Box>
    );
  }
}

interface PartLineProps {
  part: MaintenancePart;
  marked: boolean;
  onPress: () => void;
}

/**
 * Keeps no state of its own: the mark comes from the picker, so pressing one line unmarks the
 * other. A missing or blank imageUrl falls through to the placeholder picture.
 */
const PartLine = ({ part, marked, onPress }: PartLineProps) => (
  <Touch style={look.line} role="radio" checked={marked} feedback="underlay" onPress={onPress}>
    <Tick on={marked} />
    <Picture source={givenText(part.imageUrl) || placeholderPicture} style={look.picture} />
    <Box style={look.words}>
      <Box style={look.top}>
        <Text lines={1} style={look.name}>
          {givenText(part.partsName)}
        </Text>
        <PriceText yuan={part.partsPrice} sign="￥" asGiven />
      </Box>
      <Text style={look.note}>全合成机油(1L装)</Text>
      <Text style={look.tag}>矿物质</Text>
    </Box>
  </Touch>
);

/**
 * The cover is absolute with inset 0, so it fills its nearest positioned ancestor. In the button
 * row, the gap and top padding of 1 let the divider background show as hairlines between the
 * card-coloured buttons.
 */
const look = styles({
  cover: { position: "absolute", inset: 0, justifyContent: "center", background: "rgba(0,0,0,.1)" },
  box: {
    height: "50%",
    margin: `0 ${scale(40)}px`,
    borderRadius: 10,
    overflow: "hidden",
    background: ground.card,
  },
  content: { flexGrow: 1 },
  line: { padding: space.block, ...inRow, gap: space.near, borderBottom: `1px solid ${stroke.divider}` },
  picture: { width: scale(200), height: scale(200), borderRadius: 4 },
  words: { flex: 1, gap: space.tight },
  top: { flexDirection: "row", alignItems: "baseline", gap: space.near },
  name: { flex: 1, fontSize: f44, color: ink.main },
  note: { fontSize: f40, color: ink.note },
  tag: {
    alignSelf: "flex-start",
    padding: "1px 5px",
    borderRadius: 3,
    fontSize: f36,
    color: ink.onColour,
    background: ground.red,
  },
  buttons: { flexDirection: "row", gap: 1, paddingTop: 1, background: stroke.divider },
  button: { flex: 1, height: 48, ...centred, background: ground.card },
  buttonText: { fontSize: f50, color: ink.main },
  sure: { color: ink.red },
});
