/*
 * Shows one advert picture, scrollable and possibly tappable, for the position named by `apCode`.
 * The first item of that position is loaded on opening; its `imgUrl` is drawn and its `jump`, if
 * there is one, is followed on a tap. If the picture itself fails to load, the advert is given up
 * again.
 */
import type { AdItem, AdPositionData } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { TitledPage } from "@components/bars/TitledPage";
import { Loaded } from "@components/states/Loaded";
import { currentCityName, givenText } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getRecord } from "@network/getRecord";
import { listOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

async function askForAdvert(apCode: string): Promise<AdItem> {
  // The advert depends on the city, and 广州市 stands in while no city name is known.
  const query = { cityName: currentCityName || "广州市", apCode, isCache: 1, channel: "LIFE_IOS" };
  const ads = await getRecord<AdPositionData>(addressOf(ApiEndpoints.GET_AD_DATA, query));
  // The answer is keyed by position. An absent position or an empty list gives `{}`, so nothing is
  // drawn and no error arises.
  return listOf(ads[apCode]?.items)[0] ?? {};
}

/** The stores that take a card: one tall picture of an advert position. */
export default class JoinYearCarStore extends Screen<{ apCode?: string }> {
  /**
   * `CardPurchase` passes its deal's `apCode`; without one, the year card's position is used.
   */
  private readonly advert = this.opensWith(() => askForAdvert(givenText(this.props.apCode) || "MA-ZCM-01"));

  /**
   * The advert's answer can arrive while its picture doesn't, so a failed load has to drop the
   * advert with a text of its own.
   */
  private pictureEnded = (loaded: boolean) => {
    if (!loaded) this.advert.drop("图片加载失败");
  };

  override render() {
    return (
      <TitledPage title="支持门店">
        <Loaded from={this.advert}>
          {({ imgUrl, jump }) =>
            imgUrl && (
              <Scroll>
                <Touch feedback="none" label="支持门店一览" disabled={!jump} onPress={() => jumpTo(jump)}>
                  <Picture source={imgUrl} style={look.picture} onLoadEnd={this.pictureEnded} />
                </Touch>
              </Scroll>
            )
          }
        </Loaded>
      </TitledPage>
    );
  }
}

/**
 * Just the width is fixed; a picture taller than the page is reached by scrolling.
 */
const look = styles({ picture: { width: "100%" } });
