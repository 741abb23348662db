import { GoodsDescriptionTab } from "@components/goods/page/GoodsDescriptionTab";
import { SellerStatementView } from "@components/goods/page/SellerStatementView";
import { TabPages } from "@components/tabs/TabPages";
import type { GoodsSku } from "@store/GoodsDetail";
import type { ReactNode } from "react";

interface SaleTabsProps {
  sku: Pick<GoodsSku, "goodsId" | "merchantId" | "merchantName" | "compliantMerchant">;
  /** The page of the goods' parameters, where the sale has one. */
  params?: ReactNode;
}

/** The second page of goods in a flash sale or a group buy. */
export function SaleTabs({ sku, params }: SaleTabsProps) {
  const { goodsId = "", merchantName: name, merchantId: id, compliantMerchant } = sku;
  const tabs = [
    { title: "图文详情", page: <GoodsDescriptionTab goodsId={goodsId} /> },
    { title: "产品参数", page: params },
    {
      title: "售后规则",
      page: <SellerStatementView name={name} id={id} compliantMerchant={compliantMerchant} />,
    },
  ];
  return <TabPages tabs={tabs.filter(({ page }) => page)} page={({ page }) => page} />;
}
