/*
 * Once the screen has mounted, asks for the gift advert, compares its picture with the stored one,
 * loads the picture and only then opens the popup. A picture already offered or not loaded ends
 * the offer quietly, and an error is only logged. The advert is kept in the state, from which both
 * the popup's picture and the target of a tap are taken.
 */
import { AdvertisementService, type UsableAdvert } from "@app/services/adverts/AdvertisementService";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { HelperUtils, LogInfo } from "@globals";
import { SettingStorage } from "@network/SettingStorage";
import { Screen } from "@platform/Screen";
import { prefetchPicture } from "@platform/view/Picture";
import { createRef } from "react";
import { GiftAdModal } from "./GiftAdModal";

const CLICK_CODE = 147;

/** Offers the gift advert over the main screen: each picture once. */
export class GiftAdController extends Screen<object, { advert?: UsableAdvert }> {
  override state: { advert?: UsableAdvert } = {};
  private readonly modal = createRef<GiftAdModal>();

  override componentDidMount() {
    this.offer().catch((error) => LogInfo("GiftAdController", error));
  }

  private async offer() {
    const advert = await this.latest("gift", AdvertisementService.getGiftAd());
    if (!(await isNew(advert.imgUrl))) return;
    if (!(await this.latest("picture", prefetchPicture(advert.imgUrl)))) return;
    // The popup opens in the callback, after the render that hands it the picture; opened sooner,
    // it would have no advert yet.
    this.setState({ advert }, this.modal.current?.show);
  }

  private open = () => {
    HelperUtils.uploadAction(CLICK_CODE);
    jumpTo(this.state.advert?.jump);
  };

  override render() {
    return (
      <GiftAdModal ref={this.modal} giftAdImage={this.state.advert?.imgUrl ?? ""} onGiftAdClick={this.open} />
    );
  }
}

/** A picture counts as offered from here on, even if it can't be loaded. */
async function isNew(picture: string): Promise<boolean> {
  // Only the last picture is stored: after A, another A gives false, while B gives true and
  // replaces A.
  const offered = await SettingStorage.get("KEYS_GIFT_ADVER_VIEW");
  if (offered?.flag_imgURL === picture) return false;
  await SettingStorage.update("KEYS_GIFT_ADVER_VIEW", { flag_imgURL: picture });
  return true;
}
