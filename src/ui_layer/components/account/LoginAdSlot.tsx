import { LoginController } from "@app/services/account/LoginController";
import type { AdItem } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { LogInfo, phoneBars, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

/** The advert at the bottom of the account screens. It takes no room until there is one. */
export class LoginAdSlot extends Screen<{ adCode?: string }, { advert?: AdItem | undefined }> {
  override state: { advert?: AdItem | undefined } = {};

  override async componentDidMount() {
    try {
      const advert = await this.latest("advert", LoginController.getAd(this.props.adCode));
      this.setState({ advert });
    } catch (reason) {
      LogInfo("LoginAdSlot", reason);
    }
  }

  override render() {
    const { imgUrl, jump, text } = this.state.advert ?? {};
    if (!imgUrl) return null;
    return (
      <Touch style={look.frame} label={text || "广告"} onPress={() => jumpTo(jump)}>
        <Picture source={{ uri: imgUrl }} style={look.picture} />
      </Touch>
    );
  }
}

/** Gone where the keyboard leaves too little room for the form. */
const height = `clamp(0px, (100vh - 450px) * 99, ${scale(190)}px)`;
const look = styles({
  frame: { paddingBottom: phoneBars.bottom },
  picture: { width: "100%", height },
});
