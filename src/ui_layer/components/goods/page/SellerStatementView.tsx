/*
 * Builds the page of after-sale rules: a sentence on who sells and who ships, the return rule,
 * then the goods it does not cover. Only the first sentence depends on the props;
 * `sellerStatement` makes it as plain text, apart from the view.
 */
import { f44, ground, type Id, ink, settings, space } from "@globals";
import { type RefreshControl, Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

const PLATFORM_ID = 1;

const RULE =
  "实际收到商品之日起7日内质量问题可退货。在返回运费由客户承担的情况下,可享受无理由退货。但不包括以下产品：";
/**
 * The numbers are part of the texts, so adding or removing an entry means renumbering those after
 * it. Each text also serves as a React key.
 */
const EXCLUSIONS = [
  "(1)产品包装不完整或影响二次销售的；",
  "(2)任何非vu或vu加盟商出售的商品（序列号不符）；",
  "(3)数码含授权或激活信息的，一旦产生授权或激活程序，将不能享受“7天无理由退货”政策；",
  "(4)未经授权的维修、误用、碰撞、疏忽、滥用、进液、事故、改动、不正确的安装所造成的商品质量问题；",
  "(5)撕毁、涂改标贴、机器序号、防伪标记的商品；",
  "(6)无法提供商品的发票、保修卡等三包凭证或者三包凭证信息与商品不符及被涂改的；",
  "(7)其他依法不应办理退换货或根据商品性质不适宜退货的。（比如定制类商品）",
  "(8)商品详情页没有特别标注“7天无理由退货”的商品。",
];

interface SellerStatementProps {
  /** Of the selling merchant. */
  name?: string | undefined;
  id?: Id | undefined;
  /** Who ships the goods and serves the buyer afterwards. */
  compliantMerchant?: string;
  refreshView?: RefreshControl | undefined;
}

export function sellerStatement({ name, id, compliantMerchant }: SellerStatementProps): string {
  // Either a matching name or the platform's id is enough: id 1 with any name reads "平台". Without
  // a name and id the brackets stay empty.
  const seller = name === settings.company.name || id === PLATFORM_ID ? "平台" : (name ?? "");
  // The comparison uses the replaced name. For a platform sale, a `compliantMerchant` of "平台"
  // gives the short sentence, and one of "甲" gives 由【平台】销售 and 由【甲】提供发货和售后服务.
  return !compliantMerchant || compliantMerchant === seller
    ? `该商品由【${seller}】销售 ，并提供发货和售后服务`
    : `该商品由【${seller}】销售 ，并由【${compliantMerchant}】提供发货和售后服务。`;
}

/** The tab "售后规则". */
export const SellerStatementView = (props: SellerStatementProps) => (
  <Scroll {...props.refreshView} contentStyle={look.page}>
    <Text style={look.seller}>{sellerStatement(props)}</Text>
    <Text style={look.rule}>{RULE}</Text>
    {EXCLUSIONS.map((text) => (
      <Text key={text} style={look.exclusion}>
        {text}
      </Text>
    ))}
  </Scroll>
);

const look = styles({
  page: { padding: space.edge, gap: space.block, fontSize: f44, lineHeight: "1.6" },
  seller: { padding: space.block, borderRadius: 6, color: ink.main, background: ground.orangeTint },
  rule: { fontWeight: 600, color: ink.main },
  exclusion: { color: ink.second },
});
