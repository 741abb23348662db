/*
 * Holds the plate while it is edited: province and letter come from a picker, the rest is typed.
 * The `PlateRule` given by the deal tidies and judges the entry when the field loses focus. The
 * page doesn't follow the edits; it calls `hand` on submit and gets the plate as it stands.
 */
import { icons } from "@assets/icons";
import { PlatePicker } from "@components/myCar/PlatePicker";
import { ground, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { leaveField } from "@platform/view/tap";
import { Component, createRef } from "react";
import { buyerLook } from "./BuyerBlock";
import type { Plate, PlateRule } from "./plates";

/** The plate that a card is bound to. A wrong entry is cleared when the user leaves it. */
export class PlateRow extends Component<{ start: Plate; rule: PlateRule }, Plate> {
  /**
   * Read once, when the row is made. A later `start` has no effect on a row that is already shown.
   */
  override state = this.props.start;
  private readonly picker = createRef<PlatePicker>();
  /**
   * Tells `check` whether the field is being left by `hand` or by the user himself.
   */
  private handing = false;

  /** Leaves the entry without a word: whoever takes the plate tells what is wrong with it. */
  hand(): Plate {
    // The field's blur has to run `check` while the flag is up, and the flag must be down again
    // afterwards, or later wrong entries would pass in silence.
    this.handing = true;
    leaveField();
    this.handing = false;
    return this.state;
  }

  /**
   * The entry is judged together with the province and letter of the moment. With the year card's
   * rule, "123" is told as wrong and emptied. During `hand` it stays, so that the deal's checks
   * can find it and give their own message.
   */
  private check = (typed: string) => {
    const { rule } = this.props;
    const entry = rule.tidy(typed);
    const stays = this.handing || rule.isValid({ ...this.state, entry });
    if (!stays) rule.tellWrong();
    this.setState({ entry: stays ? entry : "" });
  };

  override render() {
    // An `undefined` letter means that the rule has it typed in the entry, and its button is left
    // out. An empty letter still gets a button, so that one can be picked.
    const { province, letter, entry } = this.state;
    return (
      <Box style={[buyerLook.row, buyerLook.ruled]}>
        <PlatePart
          label="车牌省份"
          text={province}
          onPress={() => this.picker.current?.pickProvince(province)}
        />
        {letter !== undefined && (
          <PlatePart label="车牌字母" text={letter} onPress={() => this.picker.current?.pickLetter(letter)} />
        )}
        <TextField
          value={entry}
          placeholder="填写车牌号"
          maxLength={this.props.rule.maxLength}
          onChangeText={(entry) => this.setState({ entry })}
          onBlur={this.check}
          style={[buyerLook.text, look.field]}
        />
        <PlatePicker
          ref={this.picker}
          onProvince={(province) => this.setState({ province })}
          onLetter={(letter) => this.setState({ letter })}
        />
      </Box>
    );
  }
}

/**
 * The spoken label joins the part's name and its value, as in "车牌省份 粤", since the visible text
 * alone doesn't say what it stands for.
 */
const PlatePart = ({ label, text, onPress }: { label: string; text: string; onPress: () => void }) => (
  <Touch style={look.part} label={`${label} ${text}`} onPress={onPress}>
    <Text style={buyerLook.text}>{text}</Text>
    <Icon source={icons.down} size={scale(40)} color={ink.note} />
  </Touch>
);

const look = styles({
  part: {
    minWidth: scale(130),
    minHeight: scale(96),
    ...inRow,
    justifyContent: "center",
    borderRadius: scale(14),
    background: ground.page,
  },
  field: { flex: 1, alignSelf: "stretch" },
});
