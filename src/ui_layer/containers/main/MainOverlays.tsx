import { NumericKeyboard } from "@components/forms/NumericKeyboard";
import { ApkUpgradeView } from "@components/shell/ApkUpgradeView";
import { GiftAdController } from "@components/shell/GiftAdController";
import { UpdateModal } from "@components/shell/UpdateModal";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";
import { createRef } from "react";

declare module "@platform/events" {
  interface EventPayloads {
    /** Opens the keypad over the main screen's tabs, with the text to start from. */
    showNumKeyboard: string | undefined;
    /** The keypad's whole text, after every key. */
    editKeyboardText: string;
    hideNumKeyboard: undefined;
  }
}

/** What lies over the tabs: offers of a new version, the keypad that pages borrow, and the gift advert. */
export default class MainOverlays extends Screen {
  private readonly upgrade = createRef<ApkUpgradeView>();
  private readonly keyboard = createRef<NumericKeyboard>();

  override componentDidMount() {
    this.upgrade.current?.checkUpdate();
    this.listen("showNumKeyboard", (text) => this.keyboard.current?.show(text));
  }

  override render() {
    return (
      <>
        <ApkUpgradeView ref={this.upgrade} />
        <UpdateModal />
        <NumericKeyboard
          ref={this.keyboard}
          maxLength={6}
          callbackFun={(text) => events.emit("editKeyboardText", text)}
          hideKeyboard={() => events.emit("hideNumKeyboard", undefined)}
        />
        <GiftAdController />
      </>
    );
  }
}
