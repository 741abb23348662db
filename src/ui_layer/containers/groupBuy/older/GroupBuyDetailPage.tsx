/*
 * Draws a group-buy page from the constants in `SAMPLE`, without loading anything. The shared page
 * frame gets the car's name, its tabs, a foot bar and, as its content, the head with pictures and
 * prices. Of the controls set up here only the chat does something: it takes the sample's sku and
 * the shop from `mid`.
 */
import { ChatService } from "@app/services/ChatService";
import { earlyPictures } from "@assets/fixedpricecar";
import { icons } from "@assets/icons";
import { CarHead, ChoiceButton } from "@components/carDetail/page/blocks";
import { CarPageFrame } from "@components/carDetail/page/CarPageFrame";
import { DetailFootBar, FootIcon } from "@components/detail/DetailFootBar";
import { withColours } from "@components/groupBuy/activity";
import { Carousel } from "@components/pictures/Carousel";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { deviceWidth, givenId, ground, type Id } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";

/**
 * The shop the chat turns to when the page was opened without a `mid`.
 */
const OWN_SHOP = "5430000";
const picture = earlyPictures.car;
/**
 * The two kinds of price differ in unit: `actPriceStr` and `suggestPriceStr` are in ten thousands
 * of yuan, while `depositPrice` is in yuan and gets its ".00" in the foot bar, as ¥ 499.00.
 */
const SAMPLE = {
  actPriceStr: 18,
  depositPrice: "499",
  activitySku: {
    goodsId: 123123,
    goodSkuId: "123",
    goodsName: "安澜L7",
    spec: [{ 外观: "白色" }, { 内饰: "黄色" }],
    suggestPriceStr: 33.29,
    goodsImg: [picture, picture, picture],
  },
};
const sku = SAMPLE.activitySku;
/**
 * Given to the order button and the choice button, which need a handler but lead nowhere.
 */
const nothing = () => {};

/** An early page of a group buy, with a made-up car that can't be ordered. */
export default function GroupBuyDetailPage({ mid }: { mid?: Id }) {
  // With `||` an empty id falls back to `OWN_SHOP` too, which `??` would let through.
  const chat = () => ChatService.openChatWithGoodId(sku.goodSkuId, givenId(mid) || OWN_SHOP, "group");
  const car = { goodsId: sku.goodsId };
  const foot = (
    <DetailFootBar main={{ text: `立即订车 ¥ ${SAMPLE.depositPrice}.00`, onPress: nothing }}>
      <FootIcon icon={icons.chat} caption="客服" onPress={chat} />
    </DetailFootBar>
  );
  return (
    <Box style={look.page}>
      <CarPageFrame title={sku.goodsName} tabs={{ info: {}, config: { car } }} foot={foot}>
        <GroupBuySampleHead />
      </CarPageFrame>
    </Box>
  );
}

/**
 * The same picture stands three times in `goodsImg`, so the carousel has three pages and its dots.
 * The suggested price comes second, smaller and struck through, for comparison with the group
 * price.
 */
const GroupBuySampleHead = () => (
  <>
    <Carousel
      items={sku.goodsImg}
      page={(source) => <Picture source={source} fit="contain" style={look.picture} />}
      dots
    />
    <CarHead name={withColours(sku.goodsName, sku.spec)}>
      <PriceText text="团购价" sign={SPACED} wan={SAMPLE.actPriceStr} asGiven p={64} w="b" />
      <PriceText wan={sku.suggestPriceStr} asGiven p={40} line />
    </CarHead>
    <ChoiceButton choice={undefined} prompt="提车地址/购车方式选择" onPress={nothing} />
  </>
);

const look = styles({
  page: { flex: 1, background: ground.page },
  picture: { width: "100%", height: deviceWidth * 0.9, background: ground.inset },
});
