/*
 * Draws the parts of an offer's page that lie around the price band, and the page for an offer
 * that does not exist. None of them keeps state: OfferPage passes the current SKU, so pictures,
 * specification and seller change together. Taps on the activity and the specification go out
 * through callbacks, while a tap on a picture jumps to its link from here.
 */
import { picturesOf } from "@app/services/goods/pictures";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { giftIcon } from "@assets/actHelp";
import { offShelfPicture } from "@assets/goodsPage";
import { TitleBar } from "@components/bars/TitleBar";
import { GoodsDescriptionTab } from "@components/goods/page/GoodsDescriptionTab";
import { GoodsImageSwiper } from "@components/goods/page/GoodsImageSwiper";
import { GuaranteeRow } from "@components/goods/page/GuaranteeRow";
import { SellerStatementView } from "@components/goods/page/SellerStatementView";
import { stripLook } from "@components/goods/page/stripLook";
import { RowArrow } from "@components/rows/RowArrow";
import { EmptyListView } from "@components/states/EmptyListView";
import { TabPages } from "@components/tabs/TabPages";
import { deviceWidth, f46, givenList, ground, ink, isRecord, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { GoodsDetail, GoodsSku } from "@store/GoodsDetail";

/**
 * The SKU brings its own images, specification and merchant, while the goods bring what its SKUs
 * share.
 */
interface OfSku {
  goods: GoodsDetail;
  sku: GoodsSku;
}

export function SliderView({ goods, sku }: OfSku) {
  // Images without a link keep their place as undefined, because the index of the tapped picture
  // is used to look up the link. With a link on the third image alone the list is undefined,
  // undefined, link, and index 2 finds it.
  const links = givenList(sku.imageList).map(({ entityId }) => (isRecord(entityId) ? entityId : undefined));
  // The key makes another SKU start with a new swiper, so the position reached in the former
  // pictures is not carried over. Without a single link the swiper gets no onPress.
  return (
    <GoodsImageSwiper
      key={sku.id}
      uri={picturesOf(sku, goods)}
      onPress={links.some(Boolean) ? (index) => jumpTo(links[index]) : undefined}
      resizeMode="contain"
      activeDotColor={ground.red}
      style={look.pictures}
    />
  );
}

interface ActivityViewProps {
  avtivityName: string;
  activityDesc: string;
  checkActRules: () => void;
}

/**
 * The whole strip opens the rules, not just its arrow.
 */
export const ActivityView = ({ avtivityName, activityDesc, checkActRules }: ActivityViewProps) => (
  <Touch style={[look.block, look.activity]} feedback="underlay" onPress={checkActRules}>
    <Box style={look.activityHead}>
      <Icon source={giftIcon} size={18} color={ink.red} />
      <Text style={look.activityName}>{avtivityName}</Text>
      <RowArrow />
    </Box>
    <Text lines={2} style={stripLook.label}>
      {activityDesc}
    </Text>
  </Touch>
);

interface GoodsTypeViewProps {
  goodsSku: GoodsSku;
  count: number;
  checkTypeAction: () => void;
}

export function GoodsTypeView({ goodsSku, count, checkTypeAction }: GoodsTypeViewProps) {
  // Values without a displayName are dropped by the empty array. With one value named "银黑", one
  // without a name and a count of 2, the row reads "已选 银黑 2件".
  const values = Object.values(goodsSku.specificationMap ?? {}).flatMap((value) => value?.displayName || []);
  // A SKU object without any fields means that nothing is chosen, and the row then asks for a
  // choice.
  const isChosen = Object.keys(goodsSku).length > 0;
  return (
    <Box style={look.block}>
      <Touch style={stripLook.row} onPress={checkTypeAction}>
        <Text lines={1} style={stripLook.text}>
          {isChosen ? ["已选", ...values, `${count}件`].join(" ") : "请选择 颜色 规格"}
        </Text>
        <RowArrow />
      </Touch>
      <GuaranteeRow texts={["原厂配件", "品质保证", "极速物流", "优质服务"]} />
    </Box>
  );
}

export function DownContentView({ goods, sku }: OfSku) {
  // The name and id follow the SKU, but compliantMerchant is held by the goods.
  const seller = { name: sku.merchantName, id: sku.merchantId, compliantMerchant: goods.compliantMerchant };
  const tabs = [
    { title: "图文详情", view: <GoodsDescriptionTab goodsId={goods.id} /> },
    { title: "售后规则", view: <SellerStatementView {...seller} /> },
  ];
  return <TabPages tabs={tabs} page={({ view }) => view} ruled />;
}

/**
 * Brings its own title bar, because the usual one belongs to OfferPage, which is not drawn in this
 * case.
 */
export const EmptyView = () => (
  <>
    <TitleBar title="商品详情" />
    <EmptyListView picture={offShelfPicture} contextText="商品不存在或已下架" />
  </>
);

/**
 * The picture field is as high as the device is wide, and its height does not wait for the
 * pictures, so the content below keeps its place.
 */
const look = styles({
  pictures: { height: deviceWidth, background: ground.card },
  block: { marginTop: space.block, background: ground.card },
  activity: { padding: `${space.block}px ${space.edge}px`, gap: space.tight },
  activityHead: { ...inRow, gap: space.tight },
  activityName: { flex: 1, fontSize: f46, fontWeight: 600, color: ink.red },
});
