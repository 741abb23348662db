/*
 * Shows one text in a bottom sheet that the owner opens by calling show on a reference and that
 * the button closes.
 */
import { MainButton } from "@components/buttons/MainButton";
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { f46, ink, space } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef } from "react";

/** Tells of a store's promotion. Opened through a reference. */
export class StorePromotionPop extends Component<object, { text: string }> {
  override state = { text: "" };
  private readonly sheet = createRef<BottomSheet>();

  /**
   * The sheet opens in the callback of setState, once the new text is in place, so the previous
   * store's text does not flash up. Without a mounted sheet the text is merely stored.
   */
  show = (text: string): void => this.setState({ text }, this.sheet.current?.open);
  dismissSharePop = (): void => this.sheet.current?.close();

  override render() {
    const foot = <MainButton text="确定" pinned onPress={this.dismissSharePop} />;
    return (
      <BottomSheet ref={this.sheet} title="店铺优惠信息" foot={foot}>
        <Text style={look.text}>{this.state.text}</Text>
      </BottomSheet>
    );
  }
}

const look = styles({ text: { padding: space.edge, fontSize: f46, color: ink.main } });
