import { getShopList, type ServiceShopRecord } from "@app/services/city/shops";
import { callPhone } from "@app/services/openAddress";
import { checkoutIcons } from "@assets/checkout";
import { icons } from "@assets/icons";
import { globalstyles, ground, type Id, ink, openScene, scale, space, stroke } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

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
    if (shop === this.state.picked) return;
    this.setState({ picked: shop });
    this.props.callback(shop);
  }

  override render() {
    const { data, failure, load } = this.shops;
    if (failure) {
      return (
        <Touch onPress={load} style={look.status}>
          <Text style={look.note}>加载失败</Text>
          <Text style={[look.note, look.again]}>点击重试</Text>
        </Touch>
      );
    }
    if (!data?.length) {
      return (
        <Box style={look.status}>
          <Text style={look.note}>{data ? "暂无可选店铺" : "vu正在努力加载中.."}</Text>
        </Box>
      );
    }
    return (
      <Box style={look.list}>
        {data.map((shop) => (
          <Store
            key={shop.merchantId}
            shop={shop}
            picked={shop === this.state.picked}
            onPick={() => this.pick(shop)}
          />
        ))}
      </Box>
    );
  }
}

function Store({ shop, picked, onPick }: { shop: ServiceShopRecord; picked: boolean; onPick: () => void }) {
  const { merchantName = "", address = "", mobile } = shop;
  const showOnMap = () => openScene("BaiduMapNavigator", { shopName: merchantName, address });
  const call = () => callPhone(String(mobile).replace(/(?!^\+)\D/g, ""));
  return (
    <Box style={[look.store, picked && look.picked]}>
      <Touch style={look.strip} role="radio" checked={picked} feedback="none" onPress={onPick}>
        <Icon source={checkoutIcons.shop} size={scale(58)} color={ink.second} />
        <Text lines={2} style={look.name}>
          {merchantName}
        </Text>
        {picked && <Icon source={icons.done} size={scale(66)} color={ink.red} />}
      </Touch>
      <Box style={look.ways}>
        {address && <Way icon={checkoutIcons.place} text={address} onPress={showOnMap} />}
        {mobile && <Way icon={checkoutIcons.phone} text={mobile} onPress={call} />}
      </Box>
    </Box>
  );
}

const Way = ({ icon, text, onPress }: { icon: string; text: string; onPress: () => void }) => (
  <Touch style={look.way} onPress={onPress}>
    <Icon source={icon} size={scale(50)} color={ink.note} />
    <Text lines={2} style={look.note}>
      {text}
    </Text>
  </Touch>
);

const { f44, f46 } = globalstyles;
const look = styles({
  status: { padding: scale(160), alignItems: "center", gap: space.near },
  note: { flexShrink: 1, fontSize: f44, color: ink.second },
  again: { color: ink.link },
  list: { padding: `${scale(40)}px ${space.edge}px`, gap: scale(40) },
  store: { border: `1px solid ${stroke.divider}`, borderRadius: 6, overflow: "hidden" },
  picked: { borderColor: ink.red },
  strip: {
    minHeight: Math.max(44, scale(170)),
    padding: `0 ${space.block}px`,
    flexDirection: "row",
    alignItems: "center",
    gap: space.near,
    borderLeft: `3px solid ${ground.orange}`,
    background: ground.inset,
  },
  name: { flex: 1, fontSize: f46, fontWeight: 600, color: ink.main },
  ways: {
    padding: `0 ${scale(40)}px`,
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
  },
  way: { minHeight: 44, maxWidth: "100%", flexDirection: "row", alignItems: "center", gap: space.tight },
});
