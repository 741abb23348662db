import { withoutBlanks } from "@app/services/search/searchWords";
import { NewCarProductDetailsMessage } from "@app/services/statistics/NewCarProductDetailsMessage";
import { searchIcons } from "@assets/search";
import { globalstyles } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";

export interface HomeSearchBarProps {
  placeholderKeyWord?: string;
  defaultValue?: string;
  /** Hears a submitted text, without its blanks. */
  pressSearch: (text: string) => void;
  changeSearchText: (text: string) => void;
}

/** The search box at the top of a screen, and the way out of it. */
export class HomeSearchBar extends Screen<HomeSearchBarProps, { text: string }> {
  override state = { text: this.props.defaultValue ?? "" };
  private readonly field = createRef<TextField>();

  focus = (): void => this.field.current?.focus();
  /** Leaves the field, which closes the keyboard. */
  hide = (): void => this.field.current?.blur();

  private change = (text: string) => {
    this.setState({ text });
    this.props.changeSearchText(text);
  };

  private submit = (typed: string) => {
    this.hide();
    const keyword = withoutBlanks(typed);
    if (!keyword) {
      showToast("请输入关键字");
      return;
    }
    this.props.pressSearch(keyword);
    NewCarProductDetailsMessage.action({ keyword, clickUrl: " ", keyFlowId: " " });
  };

  override render() {
    const { text } = this.state;
    return (
      <Box style={look.bar}>
        <Box style={look.box}>
          <Icon source={searchIcons.magnifier} size={15} color={fc3} />
          <TextField
            ref={this.field}
            style={look.field}
            value={text}
            placeholder={this.props.placeholderKeyWord ?? "请输入搜索关键字"}
            placeholderColor="#ccc"
            submitKey="search"
            onChangeText={this.change}
            onSubmit={this.submit}
          />
          {text !== "" && (
            <Touch label="清空" hitSlop={10} keepFocus onPress={() => this.change("")}>
              <Icon source={searchIcons.clear} size={15} color="#bbb" />
            </Touch>
          )}
        </Box>
        <Touch style={look.cancel} onPress={this.closeScene}>
          <Text style={look.cancelText}>取消</Text>
        </Touch>
      </Box>
    );
  }
}

const { exchange, naviBarHeight, XPaddingTopHeight, f44, fc3, sc9, textNormal } = globalstyles;
const look = styles({
  bar: {
    height: naviBarHeight + XPaddingTopHeight,
    padding: `${XPaddingTopHeight}px 0 0 ${exchange(40)}px`,
    flexDirection: "row",
    alignItems: "center",
  },
  box: {
    flex: 1,
    height: 27,
    padding: "0 8px",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    borderRadius: 14,
    background: sc9,
  },
  field: { flex: 1, height: "100%", fontSize: f44, color: textNormal },
  cancel: { height: "100%", padding: `0 ${exchange(40)}px`, justifyContent: "center" },
  cancelText: { fontSize: f44, color: textNormal },
});
