/*
 * Shows a dialog with the goods that can't be had and one or two ways on. open puts the goods and
 * both callbacks into state and then opens the inner box, and render draws from that state; only
 * isBuyItNow comes as a prop. The button handlers don't call close here, so closing is up to the
 * callbacks or the owner.
 */
import { LinePicture } from "@components/checkout/OrderedGoods";
import { DialogButtons } from "@components/dialogs/DialogButtons";
import { backTo, globalstyles, ground, ink, space } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef } from "react";

interface InvalidGoods {
  img?: string | undefined;
  text?: string | undefined;
}

interface State {
  items: readonly InvalidGoods[];
  /** Missing when nothing would be left to buy. */
  onAbnormalGoods: (() => void) | null;
  onBackShopCar: () => void;
}

/** Tells a checkout's buyer which goods can't be had. The checkout opens and closes it through a reference. */
export class InvalidGoodsModal extends Component<{ isBuyItNow?: boolean | undefined }, State> {
  /**
   * The empty function and list let the dialog render before open has been called.
   */
  override state: State = { items: [], onAbnormalGoods: null, onBackShopCar: () => {} };
  private readonly box = createRef<ModalBox>();

  open = (
    items: State["items"],
    onAbnormalGoods: State["onAbnormalGoods"],
    onBackShopCar: () => void,
  ): void => {
    // Each call replaces the goods and both callbacks together, so nothing from an earlier opening
    // is left.
    this.setState({ items, onAbnormalGoods, onBackShopCar });
    this.box.current?.open();
  };

  close = (): void => this.box.current?.close();

  override render() {
    const { items, onAbnormalGoods, onBackShopCar } = this.state;
    // With isBuyItNow the left button leads to the main screen, and the onBackShopCar given to
    // open is not used.
    const leave = this.props.isBuyItNow
      ? { text: "返回首页", onPress: () => backTo("MainScreen") }
      : { text: "返回购物车", onPress: onBackShopCar };
    // The heading follows onAbnormalGoods and not the number of items: null means that all goods
    // are affected, and the right button is then left out.
    return (
      <ModalBox ref={this.box} closable={false} style={look.box}>
        <Text style={look.heading}>
          {onAbnormalGoods ? "以下商品库存不足或已失效" : "全部商品库存不足或已失效"}
        </Text>
        <Goods items={items} />
        <DialogButtons
          left={leave}
          right={
            !!onAbnormalGoods && { text: "移除异常商品", textStyle: look.remove, onPress: onAbnormalGoods }
          }
        />
      </ModalBox>
    );
  }
}

function Goods({ items }: Pick<State, "items">) {
  // Keyed by place, as img may be missing or the same for two goods.
  const pictures = items.map(({ img }, place) => <LinePicture key={place} uri={img} />);
  // Three or more pictures scroll sideways, two stand centred without names, and a single one has
  // its text beside it in at most two lines.
  if (items.length > 2) {
    return (
      <Scroll horizontal contentStyle={look.goods}>
        {pictures}
      </Scroll>
    );
  }
  return (
    <Box style={[look.goods, look.few]}>
      {pictures}
      {items.length === 1 && (
        <Text lines={2} style={look.name}>
          {items[0]?.text}
        </Text>
      )}
    </Box>
  );
}

const look = styles({
  box: { width: "80%", borderRadius: 10, overflow: "hidden", background: ground.card },
  heading: { marginTop: 20, fontSize: 16, fontWeight: "bold", textAlign: "center", color: ink.main },
  goods: { padding: 20, flexDirection: "row", alignItems: "center", gap: space.block },
  few: { justifyContent: "center" },
  name: { flex: 1, fontSize: globalstyles.f44, color: ink.main },
  remove: { color: ink.red },
});
