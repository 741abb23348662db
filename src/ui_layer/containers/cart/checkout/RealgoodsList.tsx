/*
 * Lists the goods of an order, one block for each merchant, or says that there are none.
 */
import { checkedGroups } from "@app/services/order/settlement";
import { TitledPage } from "@components/bars/TitledPage";
import { OrderedGoods } from "@components/checkout/OrderedGoods";
import { GOODS_RULES } from "@components/checkout/promotions";
import { EmptyListView } from "@components/states/EmptyListView";
import { givenList } from "@globals";
import { Scroll } from "@platform/view/Scroll";
import type { CartMerchantGroup } from "@store/slices/buycar";

/** All that an order holds, by merchant. */
export default function RealgoodsList({
  cartTmerchantList,
}: {
  /**
   * Comes as a scene parameter, so it may be missing; the page then shows its empty state.
   */
  cartTmerchantList?: CartMerchantGroup[] | undefined;
}) {
  // The groups may hold lines that aren't part of the order. They are filtered here again, so the
  // list shows the same goods as the checkout that opened it.
  const groups = checkedGroups({ cartTmerchantList: givenList(cartTmerchantList) });
  return (
    <TitledPage title="商品清单">
      <Scroll>
        {groups.length === 0 && <EmptyListView contextText="暂无商品" />}
        {groups.map((group) => (
          <OrderedGoods key={group.merchantId} group={group} rules={GOODS_RULES} />
        ))}
      </Scroll>
    </TitledPage>
  );
}
