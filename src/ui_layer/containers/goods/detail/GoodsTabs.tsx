/*
 * Builds the tabs of the goods' details and leaves out those that have nothing to show. Each tab
 * carries its page as an element, and a falsy page marks the tab as absent.
 */
import { FixedPriceCarConfig } from "@components/carDetail/FixedPriceCarConfig";
import { GoodsDescriptionTab } from "@components/goods/page/GoodsDescriptionTab";
import { GoodsParamsTab } from "@components/goods/page/GoodsParamsTab";
import { SellerStatementView } from "@components/goods/page/SellerStatementView";
import { TabPages } from "@components/tabs/TabPages";
import type { ShownGoods } from "./shownGoods";

/** The second page. */
export function GoodsTabs({ view, goodsId, merchantId }: ShownGoods) {
  const { descMap, carModelId, compliantMerchant } = view.goodsDetailVo;
  // An empty descMap yields 0 and a missing one undefined; either way the filter below drops the
  // tab. Description and after-sales rules are elements, so they stay.
  const tabs = [
    { title: "图文详情", page: <GoodsDescriptionTab goodsId={goodsId} /> },
    { title: "产品参数", page: descMap?.length && <GoodsParamsTab goodParam={descMap} /> },
    { title: "参数配置", page: carModelId && <FixedPriceCarConfig car={{ goodsId, merchantId }} /> },
    {
      title: "售后规则",
      page: <SellerStatementView {...view.merchantVo} compliantMerchant={compliantMerchant} />,
    },
  ];
  return <TabPages tabs={tabs.filter(({ page }) => page)} page={({ page }) => page} />;
}
