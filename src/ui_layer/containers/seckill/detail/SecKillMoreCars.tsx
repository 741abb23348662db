import { seckillPictures } from "@assets/seckill";
import { askChannel } from "@components/newCar/channel/askChannel";
import { cardText } from "@components/newCar/channel/cards";
import { each, TitleBand } from "@components/newCar/channel/sections";
import type { SecKillActivity } from "@components/seckill/flashSale";
import { ground, HelperUtils, ink, isRecord, LogInfo, openScene, scale, space } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { dataOf, listOf, Refusal, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

const OTHER_CAR_CLICK = 61;

async function askForOthers(): Promise<SecKillActivity[]> {
  const answer = await askChannel<SentList<SecKillActivity>>(ApiEndpoints.SEC_KILL_NEW_CAR_DETAIL_MORE_CARS);
  return listOf(dataOf(answer)).filter(({ goodsSku }) => isRecord(goodsSku));
}

/** A strip of other sales; nothing without any. */
export class SecKillMoreCars extends Screen {
  private readonly others = this.loads(askForOthers, {
    onFailure: (failure) =>
      failure instanceof Refusal
        ? LogInfo("限时抢购猜你喜欢数据为空")
        : LogInfo("限时抢购猜你喜欢数据错误", failure),
  });

  override componentDidMount() {
    this.others.load();
  }

  override render() {
    const { data = [] } = this.others;
    if (data.length === 0) return null;
    return (
      <>
        <TitleBand title="猜您喜欢" />
        <Scroll horizontal style={look.strip}>
          {each(data, otherCar)}
        </Scroll>
      </>
    );
  }
}

function otherCar({ activityId, applyId, goodsSku = {} }: SecKillActivity) {
  const open = () => {
    HelperUtils.uploadAction(OTHER_CAR_CLICK);
    openScene("SecKillNewCarDetail", { activityId, applyId, goodsSkuId: goodsSku.goodsSkuId });
  };
  return (
    <Touch style={look.car} onPress={open}>
      <Picture source={goodsSku.img || seckillPictures.logo} fit="contain" style={look.picture} />
      <Text lines={1} style={look.name}>
        {goodsSku.name}
      </Text>
      <Text lines={1} style={cardText.note}>
        抢购价：<Text style={cardText.figure}>{`¥${goodsSku.seckillPriceStr ?? "--"}万`}</Text>
      </Text>
    </Touch>
  );
}

const look = styles({
  strip: { flex: "none", background: ground.card },
  car: { width: scale(500), padding: `${space.near}px 0 ${scale(50)}px`, alignItems: "center", gap: 2 },
  picture: { width: scale(400), height: scale(300) },
  name: { maxWidth: scale(440), fontSize: scale(42), color: ink.main },
});
