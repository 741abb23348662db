import { getGroupOffer, withAttrs } from "@app/services/goods/groupOffer";
import { GoodsOffShelfView } from "@components/goods/page/GoodsOffShelfView";
import { Loaded } from "@components/states/Loaded";
import { givenId, ground, sameId } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import { givenSku } from "./groupPurchase";
import type { SettlementParams } from "./params";

/** What the service says of the goods, in the form in which they were handed over; null if it sells none. */
async function askFor(params: SettlementParams): Promise<SettlementParams | null> {
  const { id: goodsSkuId, merchantId } = givenSku(params);
  const offer = await getGroupOffer({ ...params, goodsSkuId, merchantId });
  const found = offer?.goods.goodsSku?.find(({ id }) => sameId(id, givenId(goodsSkuId)));
  if (!offer || !found) return null;
  const sku = withAttrs(found, offer.goods);
  const [specsColor = "", ...others] = Object.values(sku.attrs).map(({ displayName }) => displayName);
  const fromPage = { sku: found, specsColor, specsSpecifications: others.join(" ") };
  return { merchantType: offer.merchantType, carLiveGroupPurchaseSku: params.isFromH5 ? fromPage : sku };
}

interface CheckedGroupPurchaseProps {
  params: SettlementParams;
  children: (checked: SettlementParams) => ReactNode;
}

/** Any link can bring a group purchase. Only its ids are believed: name and price are the service's. */
export class CheckedGroupPurchase extends Screen<CheckedGroupPurchaseProps> {
  private readonly goods = this.opensWith(() => askFor(this.props.params));

  override render() {
    const { params, children } = this.props;
    return (
      <Box style={look.page}>
        <Loaded from={this.goods} title="填写订单">
          {(goods) => (goods ? children({ ...params, ...goods }) : <GoodsOffShelfView />)}
        </Loaded>
      </Box>
    );
  }
}

const look = styles({ page: { flex: 1, background: ground.page } });
