/*
 * Lets the user edit a name, checks it when the button is pressed or the field is submitted, and
 * hands an accepted name to the opener through a callback. It saves nothing itself. While typing,
 * only the length is limited; the full check runs on the trimmed text at the end.
 */
import { userIcons } from "@assets/user";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { borderColor, callGiven, f44, fc1, givenText, scale, themeColor } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { TextField } from "@platform/view/TextField";

interface ChangeNameParams {
  username?: string | undefined;
  /** Gets the accepted name just before the screen closes. */
  changeNameFun?: (name: string) => void;
}

const RULE = '2-40个字符,可由中英文、数字、"-"、"_"组成';
const LEAST = 2;
const MOST = 40;
/**
 * Takes word characters, the Chinese characters from 4e00 to 9fa5, white space and the hyphen,
 * from the first character to the last. "a b" passes, "a.b" does not. The hyphen stands last in
 * the class so that it means itself and not a range.
 */
const NAME = /^[\w\u4e00-\u9fa5\s-]+$/;

/** What is wrong with a name; nothing when it can be taken. */
function complaintAbout(name: string): string | undefined {
  // Has to come before the length check, which would answer an empty name with the general rule.
  if (name === "") return "昵称不能为空";
  return name.length < LEAST || name.length > MOST || !NAME.test(name) ? RULE : undefined;
}

export default class ChangeName extends Screen<ChangeNameParams, { name: string }> {
  /**
   * The given name is read once, as the screen is made; a later change of the param does not reach
   * the field.
   */
  override state = { name: givenText(this.props.username) ?? "" };

  private pressChangeName = () => {
    // Trimming comes first, so "  ab  " counts as 2 characters and passes, while three blanks
    // become empty.
    const name = this.state.name.trim();
    const complaint = complaintAbout(name);
    if (complaint) {
      showToast(complaint);
      return;
    }
    // The callback's result is not awaited, so the screen closes without knowing whether the name
    // could be saved.
    callGiven(this.props.changeNameFun, name);
    this.closeScene();
  };

  override render() {
    return (
      <TitledPage title="修改昵称" white>
        <Box style={look.row}>
          <Icon source={userIcons.nickName} size={scale(66)} color={themeColor} />
          <TextField
            style={look.field}
            value={this.state.name}
            onChangeText={(name) => this.setState({ name })}
            maxLength={MOST}
            placeholder={RULE}
            label="昵称"
            autoFocus
            onSubmit={this.pressChangeName}
          />
        </Box>
        <MainButton text="完 成" style={look.button} onPress={this.pressChangeName} />
      </TitledPage>
    );
  }
}

const look = styles({
  row: {
    height: scale(170),
    margin: `${scale(40)}px ${scale(50)}px 0`,
    ...inRow,
    gap: scale(30),
    borderBottom: `1px solid ${borderColor}`,
  },
  field: { flex: 1, height: "100%", fontSize: f44, color: fc1 },
  button: { marginTop: scale(120) },
});
