/*
 * Holds the text of a search box and passes it to the owner on two roads: as it changes, and when
 * it is submitted. The owner can also move the focus in and out through the public methods, which
 * act on the field by its ref and do nothing while no field is mounted.
 */
import { withoutBlanks } from "@app/services/search/searchWords";
import { NewCarProductDetailsMessage } from "@app/services/statistics/NewCarProductDetailsMessage";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import type { TextField } from "@platform/view/TextField";
import { createRef } from "react";
import { KeywordField, SearchBar } from "./SearchBar";

interface HomeSearchBarProps {
  placeholderKeyWord?: string;
  defaultValue?: string;
  /** Hears a submitted text, without its blanks. */
  pressSearch: (text: string) => void;
  changeSearchText: (text: string) => void;
}

/** The search box at the top of a screen, and the way out of it. */
export class HomeSearchBar extends Screen<HomeSearchBarProps, { text: string }> {
  /**
   * The default is taken once, at construction; a later change of the prop leaves the typed text
   * alone.
   */
  override state = { text: this.props.defaultValue ?? "" };
  private readonly field = createRef<TextField>();

  focus = (): void => this.field.current?.focus();
  /** Leaves the field, which closes the keyboard. */
  hide = (): void => this.field.current?.blur();

  /**
   * The state follows even unfinished pinyin, since the field shows what the state holds. The
   * owner hears only of text that is no longer being composed.
   */
  private change = (text: string, isPinyin: boolean) => {
    this.setState({ text });
    if (!isPinyin) this.props.changeSearchText(text);
  };

  /**
   * The field is left first, so the keyboard closes for an empty keyword too. Text that is empty
   * once its blanks are gone ends in the toast and reaches neither the owner nor the statistics.
   */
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
      <SearchBar onCancel={this.closeScene}>
        <KeywordField
          field={this.field}
          value={text}
          placeholder={this.props.placeholderKeyWord ?? "请输入搜索关键字"}
          clearable={text !== ""}
          onChangeText={this.change}
          onSubmit={this.submit}
        />
      </SearchBar>
    );
  }
}
