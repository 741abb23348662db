/*
 * Draws a fixed page of waiting tips and two sample quotes; nothing is loaded or computed, and the
 * waiting time is plain text. Each entry of `SELLERS` is spread into a `Seller`, which lays its
 * prices out in columns and its taxes in a wrapping row.
 */
import { TitledPage } from "@components/bars/TitledPage";

import { PriceText } from "@components/prices/PriceText";
import { Section } from "@components/rows/Section";
import { ground, ink, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";
import { common } from "../looks";

const TIPS = ["1.商家只能在您支付订金的24小时内报价", "2.订金随时可退", "3.耐心等待，可能会出现更低报价"];

/**
 * Spread into both quotes. The totals are written out by hand, so a changed fee must be carried
 * into them: for the first seller 360 + 950 + 500 + 15,026 + 4,917 = 21,753, and 169,800 + 21,753
 * = 191,553.
 */
const FEES = { carTax: 360, insuranceTax: 950, license: 500, validity: "2026-12-31" };
/**
 * The name is the React key of a quote, so it must stay unique. Both savings are measured from the
 * same 184,800: 169,800 + 15,000 and 171,300 + 13,500.
 */
const SELLERS = [
  {
    sellerName: "商家A名称",
    carPrice: 169_800,
    totalPrice: 191_553,
    save: 15_000,
    stock: 3,
    ...FEES,
    buyTax: 15_026,
    business: 4917,
    totalTax: 21_753,
  },
  {
    sellerName: "商家B名称",
    carPrice: 171_300,
    totalPrice: 193_210,
    save: 13_500,
    stock: 5,
    ...FEES,
    buyTax: 15_159,
    business: 4941,
    totalTax: 21_910,
  },
];

/** A mock-up of the wait for the dealers, with made-up quotes. */
export default function WaitingFloorPage() {
  return (
    <TitledPage title="有标题吗?">
      <Scroll>
        <Box style={look.intro}>
          <Box style={look.notice}>
            <Text style={common.text}>定金￥500支付成功，已结通知4家4S店。</Text>
            <Text style={common.text}>即将收到报价，等待时间3：50</Text>
          </Box>
          <Text style={common.text}>等待提示：</Text>
          {TIPS.map((tip) => (
            <Text key={tip} style={common.small}>
              {tip}
            </Text>
          ))}
        </Box>
        {SELLERS.map((seller) => (
          <Seller key={seller.sellerName} {...seller} />
        ))}
      </Scroll>
    </TitledPage>
  );
}

const price = (yuan: number) => <PriceText inline yuan={yuan} />;

function Seller(seller: (typeof SELLERS)[number]) {
  // The label doubles as the React key. The third entry is a small line under the value, which
  // only the estimated total has.
  const columns: [label: string, value: ReactNode, note?: string][] = [
    ["裸车价", price(seller.carPrice)],
    ["库存", seller.stock],
    ["预估总价", price(seller.totalPrice), "价格计算器"],
    ["对比节省", price(seller.save)],
  ];
  // At a third of the width each, the seven texts wrap into rows of three, three and one. Each
  // text is its own key; the differing labels keep the keys unique even if two amounts agree.
  const taxes = [
    "预估税费:",
    `购置税:${seller.buyTax}`,
    `车船税:${seller.carTax}`,
    `交强险:${seller.insuranceTax}`,
    `上牌费:${seller.license}`,
    `商业保险:${seller.business}`,
    `合计:${seller.totalTax}`,
  ];
  return (
    <Section title={seller.sellerName} end={<Text style={[common.small, look.map]}>百度地图</Text>} padded>
      <Box style={look.row}>
        {columns.map(([label, value, note]) => (
          <Box key={label} style={look.column}>
            <Text style={common.small}>{label}</Text>
            <Text style={[common.text, common.marked]}>{value}</Text>
            {note && <Text style={common.small}>{note}</Text>}
          </Box>
        ))}
      </Box>
      <Text style={[common.text, look.validity]}>有效期限：{seller.validity}前到店购车有效</Text>
      <Box style={look.row}>
        {taxes.map((tax) => (
          <Text key={tax} style={[common.small, look.tax]}>
            {tax}
          </Text>
        ))}
      </Box>
    </Section>
  );
}

const look = styles({
  intro: { padding: space.edge, gap: space.block, background: ground.card },
  notice: { padding: space.edge, gap: space.block, borderRadius: 6, background: ground.page },
  map: { color: ink.link },
  row: { flexDirection: "row", flexWrap: "wrap" },
  column: { flex: 1, alignItems: "center" },
  validity: { margin: `${space.block}px 0` },
  tax: { width: "33.3%" },
});
