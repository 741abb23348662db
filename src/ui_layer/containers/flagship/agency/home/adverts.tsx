/*
 * Provides two blocks of picture adverts for a dealer's home, both made of the same tappable tile.
 * Each hands `DealerBlock` a `read` that fetches the rows and a `row` that draws one. The dealer's
 * own adverts open their link in a web view, while the year card's advert follows the jump that
 * came with it.
 */
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { LoadingImage } from "@components/pictures/LoadingImage";
import { givenText, HelperUtils, type Id, openScene, scale } from "@globals";
import { inTime } from "@platform/patience";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { AgencyController } from "../AgencyController";
import { DealerBlock } from "../DealerBlock";
import { pictureOfAdvert, pictureOr } from "../dealerRecord";

/**
 * The tile shows a picture and no text, so `label` is what names it. A missing `uri` is allowed,
 * as `pictureOr` takes care of it.
 */
interface AdPosProps {
  uri: string | undefined;
  label: string;
  onPress: () => void;
}

const AgencyDetailAdPosReact = ({ uri, label, onPress }: AdPosProps) => (
  <Touch style={look.advert} label={label} onPress={onPress}>
    <LoadingImage source={{ uri: pictureOr(uri) }} style={look.picture} />
  </Touch>
);

/** The dealer's own adverts, each with a web page. */
export const AgencyDetailAdPosList = ({ mid }: { mid: Id | undefined }) => (
  <DealerBlock
    read={() => inTime(AgencyController.getAgencyADs(mid))}
    row={(advert) => (
      <AgencyDetailAdPosReact
        uri={pictureOfAdvert(advert)}
        label={givenText(advert.title) || "店铺活动"}
        onPress={() =>
          openScene("CommonWebView2", { sourceUrl: advert.extLink, barTitle: advert.title, params: {} })
        }
      />
    )}
  />
);

/**
 * Makes a list of the single advert, because `DealerBlock` works on rows. With a jump there is one
 * row; without one, or with no answer at all, there is none, as the tile would lead nowhere.
 */
async function yearCardAdverts() {
  const { imgUrl, jump } = (await inTime(AgencyController.getYearCardAdPos())) ?? {};
  return jump ? [{ imgUrl, jump }] : [];
}

/**
 * The jump is made when `checkQuick` agrees to it under this block's own key; otherwise the tap
 * has no effect.
 */
export const AgencyYearCarReact = () => (
  <DealerBlock
    read={yearCardAdverts}
    row={({ imgUrl, jump }) => (
      <AgencyDetailAdPosReact
        uri={imgUrl}
        label="养车年卡"
        onPress={() => HelperUtils.checkQuick("dealerYearCard") && jumpTo(jump)}
      />
    )}
  />
);

const look = styles({ advert: { marginTop: scale(40) }, picture: { width: "100%", height: scale(400) } });
