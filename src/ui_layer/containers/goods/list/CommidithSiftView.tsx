/*
 * Lets the user narrow a goods list by a price range and a set of brands. The fields and chips
 * edit a draft in the state, which starts from the filter given in the props. Nothing reaches the
 * caller until the confirm button turns the draft into a condition, passes it to the condition
 * callback and closes the view. Pressing the shade closes without sending anything.
 */
import { MainButton } from "@components/buttons/MainButton";
import {
  amountOf,
  callGiven,
  f44,
  f46,
  f50,
  givenList,
  givenText,
  ground,
  type Id,
  ink,
  phoneBars,
  space,
  stroke,
} from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import type { GoodsFilter, SearchProperties } from "./goodsSearch";

/**
 * What confirming hands over. Null stands for no limit: no lower price, no upper price or no
 * choice of brands.
 */
export interface GoodsSiftCondition {
  priceOfStart: number | null;
  priceOfEnd: number | null;
  brandIds: readonly Id[] | null;
}

/**
 * All props are optional. Without searchProperties there are no brands to offer, and without
 * hideView closing falls back to closing the scene.
 */
interface SiftProps extends Partial<GoodsFilter> {
  searchProperties?: SearchProperties;
  condition?: (condition: GoodsSiftCondition) => void;
  hideView?: () => void;
}

/**
 * Prices are kept as the typed text, not as numbers, so that half-typed input such as "12."
 * survives until it is confirmed.
 */
interface State {
  brandIds: readonly Id[];
  lowest: string;
  highest: string;
}

/**
 * Used by the reset button. It clears the draft only: the view stays open, and the list keeps its
 * filter until the user confirms.
 */
const NOTHING: State = { brandIds: [], lowest: "", highest: "" };

/** Narrows a list of goods by price and brand. */
export default class CommidithSiftView extends Screen<SiftProps, State> {
  override state: State = {
    brandIds: Array.isArray(this.props.brandIds) ? this.props.brandIds : [],
    lowest: givenText(this.props.startOfPrice) ?? "",
    highest: givenText(this.props.endOfPrice) ?? "",
  };

  /**
   * Inside a box the owner must do the closing through hideView; standing alone as a scene, the
   * view closes that scene.
   */
  private close = () =>
    typeof this.props.hideView === "function" ? this.props.hideView() : this.closeScene();

  /**
   * Works from the state handed to the updater, so quick taps on several brands add up instead of
   * overwriting one another. Brands keep the order in which they were chosen.
   */
  private toggle = (id: Id) =>
    this.setState(({ brandIds }) => ({
      brandIds: brandIds.includes(id) ? brandIds.filter((other) => other !== id) : [...brandIds, id],
    }));

  private confirm = () => {
    const { brandIds, lowest, highest } = this.state;
    // The defaults turn an undefined amount into null. Limits entered the wrong way round are
    // exchanged: "280" as lowest and "100" as highest gives from 280 and to 100, so swapped is
    // true and the condition says 100 to 280. With one limit missing there is nothing to compare,
    // and the other stays where it was typed.
    const [from = null, to = null] = [amountOf(lowest), amountOf(highest)];
    const swapped = from !== null && to !== null && from > to;
    callGiven(this.props.condition, {
      priceOfStart: swapped ? to : from,
      priceOfEnd: swapped ? from : to,
      brandIds: brandIds.length > 0 ? brandIds : null,
    });
    // The condition is sent before the view closes, so the caller already has it when hideView
    // runs.
    this.close();
  };

  override render() {
    const { brandIds, lowest, highest } = this.state;
    const sent = this.props.searchProperties?.brands;
    // The heading and the chips both depend on this list, so without brands only the price range
    // is shown.
    const brands = givenList(sent);
    return (
      <Box style={look.over}>
        <Touch style={look.shade} feedback="none" label="关闭" onPress={this.close} />
        <Box style={look.panel}>
          <Scroll contentStyle={look.content}>
            <Text style={look.title}>价格区间（元）</Text>
            <Box style={look.range}>
              <PriceField name="最低价" value={lowest} onChange={(text) => this.setState({ lowest: text })} />
              <Box style={look.dash} />
              <PriceField
                name="最高价"
                value={highest}
                onChange={(text) => this.setState({ highest: text })}
              />
            </Box>
            {brands.length > 0 && <Text style={look.title}>品牌</Text>}
            <Box style={look.brands}>
              {brands.map(({ id, name }) => (
                <Brand key={id} name={name} chosen={brandIds.includes(id)} onPress={() => this.toggle(id)} />
              ))}
            </Box>
          </Scroll>
          <Box style={look.foot}>
            <Touch style={look.reset} onPress={() => this.setState(NOTHING)}>
              <Text style={look.resetText}>重置</Text>
            </Touch>
            <MainButton text="确定" pinned style={look.half} onPress={this.confirm} />
          </Box>
        </Box>
      </Box>
    );
  }
}

/**
 * The filter accepts up to seven digits and, after a point, up to two more: "1234567.89" passes,
 * while "12345678" and "1.234" yield false. Empty text passes too, so that the field can be
 * cleared.
 */
const PriceField = ({
  name,
  value,
  onChange,
}: {
  name: string;
  value: string;
  onChange: (text: string) => void;
}) => (
  <TextField
    style={look.field}
    placeholder={name}
    keyboard="decimal"
    value={value}
    filter={(text) => /^\d{0,7}(\.\d{0,2})?$/.test(text) && text}
    onChangeText={onChange}
  />
);

/**
 * A checkbox rather than a button, because several brands can be chosen together. Long names are
 * cut to one line to keep the chips equal in height.
 */
const Brand = ({ name, chosen, onPress }: { name: string; chosen: boolean; onPress: () => void }) => (
  <Touch role="checkbox" checked={chosen} style={[look.brand, chosen && look.chosen]} onPress={onPress}>
    <Text lines={1} style={[look.brandName, chosen && look.chosenName]}>
      {name}
    </Text>
  </Touch>
);

/**
 * Shared by price fields and brand chips; the radius is half the height, which makes the ends
 * round. Brands stand three in a row: two gaps of 8px take the 16px subtracted in their width, so
 * 316px leaves 100px for each chip.
 */
const CHIP = { height: 36, borderRadius: 18, background: ground.page };
const look = styles({
  over: { flex: 1, flexDirection: "row", background: "rgba(0,0,0,.4)" },
  shade: { flex: 1, cursor: "default" },
  panel: { width: "82%", paddingTop: phoneBars.top, background: ground.card },
  content: { padding: `0 ${space.edge}px ${space.edge}px` },
  title: { margin: "22px 0 12px", fontSize: f46, fontWeight: 600, color: ink.main },
  range: { ...inRow, gap: space.near },
  field: { ...CHIP, flex: 1, fontSize: f44, textAlign: "center", color: ink.main },
  dash: { width: 10, borderTop: `1px solid ${ink.note}` },
  brands: { flexDirection: "row", flexWrap: "wrap", gap: "10px 8px" },
  brand: { ...CHIP, width: "calc((100% - 16px) / 3)", ...centred },
  chosen: { border: `1px solid ${ink.red}`, background: ground.redTint },
  brandName: { fontSize: f44, color: ink.main },
  chosenName: { color: ink.red },
  foot: { flexDirection: "row" },
  reset: { width: "50%", ...centred, borderTop: `1px solid ${stroke.divider}` },
  resetText: { fontSize: Math.max(15, f50), color: ink.main },
  half: { width: "50%" },
});
