/*
 * Loads other flash sales and shows them as a strip of cards, each leading to the page of its own
 * sale. askForOthers fetches and filters the list, SecKillMoreCars holds the result, and otherCar
 * builds a card with its tap. A failed load is only logged, with a refusal by the service told
 * apart from other errors.
 */
import { seckillPictures } from "@assets/seckill";
import { CarStrip, CarStripCard } from "@components/newCar/CarStrip";
import { askChannel } from "@components/newCar/channel/askChannel";
import { each } from "@components/newCar/channel/sections";
import { PriceText } from "@components/prices/PriceText";
import type { SecKillActivity } from "@components/seckill/flashSale";
import { HelperUtils, isRecord, LogInfo, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { dataOf, listOf, Refusal, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";

const OTHER_CAR_CLICK = 61;

async function askForOthers(): Promise<SecKillActivity[]> {
  const answer = await askChannel<SentList<SecKillActivity>>(ApiEndpoints.SEC_KILL_NEW_CAR_DETAIL_MORE_CARS);
  // Entries whose goodsSku is not a record are dropped before drawing. The default `{}` in
  // otherCar would not be enough, because it replaces undefined but not null, and reading a field
  // of null throws.
  return listOf(dataOf(answer)).filter(({ goodsSku }) => isRecord(goodsSku));
}

/** A strip of other sales; nothing without any. */
export class SecKillMoreCars extends Screen {
  private readonly others = this.opensWith(askForOthers, {
    onFailure: (failure) =>
      failure instanceof Refusal
        ? LogInfo("限时抢购猜你喜欢数据为空")
        : LogInfo("限时抢购猜你喜欢数据错误", failure),
  });

  override render() {
    return <CarStrip title="猜您喜欢">{each(this.others.data ?? [], otherCar)}</CarStrip>;
  }
}

function otherCar({ activityId, applyId, goodsSku = {} }: SecKillActivity) {
  const open = () => {
    HelperUtils.uploadAction(OTHER_CAR_CLICK);
    openScene("SecKillNewCarDetail", { activityId, applyId, goodsSkuId: goodsSku.goodsSkuId });
  };
  return (
    <CarStripCard
      picture={goodsSku.img || seckillPictures.logo}
      name={goodsSku.name}
      label="抢购价："
      price={<PriceText wan={goodsSku.seckillPriceStr} asGiven p={38} w="b" />}
      onPress={open}
    />
  );
}
