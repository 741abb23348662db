/*
 * Draws a floating button that starts hidden and is switched by calls on its instance, not by
 * props. The owner holds a ref, calls `showIcon` and `hideIcon`, and does the scrolling itself
 * when `touchUpList` is called.
 */
import { widgetPictures } from "@assets/widgets";
import { scale } from "@globals";
import { Box, type BoxProps } from "@platform/view/Box";
import { Picture, type PictureSource } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { Component } from "react";

interface BackToTopButtonProps extends Omit<BoxProps, "children" | "ref"> {
  icon?: PictureSource;
  iconStyle?: Style;
  touchUpList?: (up: true) => void;
}

/** The round arrow over a long list. The list shows and hides it while it scrolls. */
export class BackToTopButton extends Component<BackToTopButtonProps, { shown: boolean }> {
  override state = { shown: false };

  /**
   * Sets the state even if the button is already shown, which draws it again; `getIconState` lets
   * the owner leave out such calls.
   */
  showIcon = (): void => this.setState({ shown: true });
  hideIcon = (): void => this.setState({ shown: false });
  getIconState = (): boolean => this.state.shown;

  override render() {
    if (!this.state.shown) return null;
    // A given `style` replaces the default place altogether, so it must bring its own position;
    // `iconStyle` is only added to the default one.
    const {
      icon = widgetPictures.backToTop,
      iconStyle,
      touchUpList,
      style = look.place,
      ...box
    } = this.props;
    return (
      <Box {...box} style={style}>
        <Touch label="回到顶部" onPress={() => touchUpList?.(true)}>
          <Picture source={icon} fit="contain" style={[look.icon, iconStyle]} />
        </Touch>
      </Box>
    );
  }
}

const look = styles({
  place: { position: "absolute", right: scale(50), bottom: scale(100) },
  icon: { width: scale(120), height: scale(120), margin: scale(25) },
});
