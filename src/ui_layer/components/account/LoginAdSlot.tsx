import { LoginController } from "@app/services/account/LoginController";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { phoneBars, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

/** The advert at the bottom of the account screens. Its room is kept, so that nothing above it moves. */
export class LoginAdSlot extends Screen<{ adCode?: string }> {
  private readonly advert = this.opensWith(() => LoginController.getAd(this.props.adCode));

  override render() {
    const { imgUrl, jump, text } = this.advert.data ?? {};
    return (
      <Box style={look.frame}>
        {imgUrl && (
          <Touch label={text || "广告"} onPress={() => jumpTo(jump)}>
            <Picture source={{ uri: imgUrl }} style={look.picture} />
          </Touch>
        )}
      </Box>
    );
  }
}

/** Gone where the keyboard leaves too little room for the form. */
const height = `clamp(0px, (100vh - 450px) * 99, ${scale(190)}px)`;
const look = styles({
  frame: { height: `calc(${height} + ${phoneBars.bottom})` },
  picture: { width: "100%", height },
});
