/*
 * Loads the stores of one city for an item and draws them as cards, one of them picked. The first
 * store of an answer goes through the same `pick` as a press on a card, so the host hears of it in
 * the same way.
 */
import { getShopList, type ServiceShopRecord } from "@app/services/city/shops";
import { callPhone } from "@app/services/openAddress";
import { StoreCard, StoreCards } from "@components/rows/StoreCard";
import { type Id, openScene } from "@globals";
import { Screen } from "@platform/Screen";

interface ShopListProps {
  /** Of its whole life: another city gets a list of its own, which no late answer can reach. */
  cityId: Id;
  goodsGoodsId: Id | undefined;
  callback: (shop: ServiceShopRecord) => void;
}

const ANYWHERE = { id: "", name: "" };

/** The stores of one city. The first is picked as soon as they are there. */
export class AssemSelectCityShopList extends Screen<
  ShopListProps,
  { picked: ServiceShopRecord | undefined }
> {
  override state: { picked: ServiceShopRecord | undefined } = { picked: undefined };

  /**
   * An answer without stores leaves `first` undefined, so nothing is picked and the host isn't
   * called.
   */
  private readonly shops = this.loads(
    () => {
      const { goodsGoodsId = "", cityId } = this.props;
      const city = { id: cityId, name: "" };
      return getShopList(String(goodsGoodsId), { province: ANYWHERE, city, county: ANYWHERE });
    },
    { onData: ([first]) => first && this.pick(first) },
  );

  override componentDidMount() {
    this.whenIdle(this.shops.load);
  }

  private pick(shop: ServiceShopRecord) {
    // A press on the store that is already picked doesn't call the host again.
    if (shop === this.state.picked) return;
    this.setState({ picked: shop });
    this.props.callback(shop);
  }

  override render() {
    return <StoreCards from={this.shops}>{this.renderShop}</StoreCards>;
  }

  private renderShop = (shop: ServiceShopRecord) => {
    // An empty number becomes undefined for the card. For the call, everything but digits and a
    // leading plus is dropped: "0755-12 34" becomes "07551234", and "+86 12" becomes "+8612".
    const { merchantName = "", address = "", mobile } = shop;
    return (
      <StoreCard
        key={shop.merchantId}
        name={merchantName}
        address={address}
        phone={mobile || undefined}
        picked={shop === this.state.picked}
        onPick={() => this.pick(shop)}
        onAddress={() => openScene("BaiduMapNavigator", { shopName: merchantName, address })}
        onPhone={() => callPhone(String(mobile).replace(/(?!^\+)\D/g, ""))}
      />
    );
  };
}
