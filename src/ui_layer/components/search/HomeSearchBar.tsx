import { withoutBlanks } from "@app/services/search/searchWords";
import { NewCarProductDetailsMessage } from "@app/services/statistics/NewCarProductDetailsMessage";
import { icons } from "@assets/icons";
import { globalstyles } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { SearchField } from "./SearchField";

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
        <SearchField
          field={this.field}
          style={look.box}
          value={text}
          placeholder={this.props.placeholderKeyWord ?? "请输入搜索关键字"}
          onChangeText={this.change}
          onSubmit={this.submit}
        >
          {text !== "" && (
            <Touch label="清空" hitSlop={10} keepFocus onPress={() => this.change("")}>
              <Icon source={icons.clear} size={15} color="#bbb" />
            </Touch>
          )}
        </SearchField>
        <Touch style={look.cancel} onPress={this.closeScene}>
          <Text style={look.cancelText}>取消</Text>
        </Touch>
      </Box>
    );
  }
}

const { exchange, naviBarHeight, XPaddingTopHeight, f44, textNormal } = globalstyles;
const look = styles({
  bar: {
    height: naviBarHeight + XPaddingTopHeight,
    padding: `${XPaddingTopHeight}px 0 0 ${exchange(40)}px`,
    flexDirection: "row",
    alignItems: "center",
  },
  box: { flex: 1 },
  cancel: { height: "100%", padding: `0 ${exchange(40)}px`, justifyContent: "center" },
  cancelText: { fontSize: f44, color: textNormal },
});
