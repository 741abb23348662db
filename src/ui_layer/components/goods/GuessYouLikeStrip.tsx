/*
 * Asks for the recommendations of one position and draws them as a horizontal row under a banner.
 * `typeCode` is an index into `POSITIONS`, which gives the code sent with the request and the kind
 * that decides how an item is drawn, which sign the banner bears and whether the page's own car is
 * left out. The request waits for an idle moment, and a placeholder stands in until the answer
 * comes. A tap on a cart button travels from the item through `onSend` to the owner's `onPress`.
 */
import { Coming } from "@components/states/Coming";
import { f48, givenId, ground, type Id, ink, scale, space } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getList } from "@network/getList";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import carSign from "@tabler/icons/outline/car.svg?raw";
import goodsSign from "@tabler/icons/outline/heart.svg?raw";
import {
  FixedPriceItem,
  FloorPriceItem,
  GoodsItem,
  type GuessYouLikeItem,
  type ItemProps,
} from "./GuessYouLikeItems";

interface ItemKind {
  Item: (props: ItemProps) => React.ReactNode;
  sign: string;
  /** The field of a jump that names the car, so that a page doesn't recommend itself. */
  idField?: "goodsId" | "productId";
}

const goods: ItemKind = { Item: GoodsItem, sign: goodsSign };

/** By `typeCode`. */
const POSITIONS: readonly [code: string, kind?: ItemKind][] = [
  ["MA-DDX-02", goods],
  ["MA-DDX-03", goods],
  ["MA-DDX-04", goods],
  ["MA-GWC-01", goods],
  ["MA-XCD-01", goods],
  ["MA-XQY-04", goods],
  ["MA-XQY-01", { Item: FixedPriceItem, sign: carSign, idField: "goodsId" }],
  ["MA-XQY-02", { Item: FloorPriceItem, sign: carSign, idField: "productId" }],
  ["MA-XQY-03"],
];
/**
 * An index into `POSITIONS`, taken when no `typeCode` is given; it also decides the banner's
 * title.
 */
const CART = 3;

export interface GuessYouLikeStripProps {
  /** Orders: 0 maintenance, 1 paint, 2 wash. 3 cart. Pages: 5 goods, 6 fixed price, 7 floor price. */
  typeCode?: number;
  /** The car that the page itself shows. */
  id?: Id | undefined;
  /** Goods are going into the cart from this button. */
  onPress?: (button: HTMLElement, index: number, item: GuessYouLikeItem) => void;
}

const askForItems = (typeCode: string | undefined) =>
  getList<GuessYouLikeItem>(addressOf(ApiEndpoints.GUSS_FAVOUR, { typeCode, cityName: "广州市" }));

/** Goods or cars that may please as well. Without any it draws nothing. */
export class GuessYouLikeStrip extends Screen<GuessYouLikeStripProps> {
  /**
   * An index outside the table leaves the code undefined instead of throwing.
   */
  private readonly gussData = this.opensWith(() => askForItems(POSITIONS[this.props.typeCode ?? CART]?.[0]), {
    whenIdle: true,
  });

  /**
   * Both ids are compared as numbers, since one may be text: "42" on the page matches 42 in the
   * jump. Without an `id` the right side is NaN, which equals nothing, so no car is dropped. Goods
   * have no `idField` and are never dropped.
   */
  private isOwn({ jump }: GuessYouLikeItem, { idField }: ItemKind): boolean {
    return !!idField && Number(givenId(jump?.[idField])) === Number.parseInt(String(this.props.id), 10);
  }

  override render() {
    const { typeCode = CART, onPress } = this.props;
    const kind = POSITIONS[typeCode]?.[1];
    const items = kind && this.gussData.data?.filter((item) => !this.isOwn(item, kind));
    // A position without a kind draws nothing, not even the placeholder. For the others the
    // placeholder goes once nothing is awaited, also when the page's own car was the sole item.
    if (!kind || !items?.length) return kind && this.gussData.awaited && <Coming />;
    return (
      <Box style={look.strip}>
        <Banner sign={kind.sign} title={typeCode === CART ? "为您推荐" : "猜您喜欢"} />
        <Scroll horizontal contentStyle={look.items}>
          {items.map((item, index) => (
            <kind.Item key={index} item={item} onSend={(button) => onPress?.(button, index, item)} />
          ))}
        </Scroll>
      </Box>
    );
  }
}

const Banner = ({ sign, title }: { sign: string; title: string }) => (
  <Box style={look.banner}>
    <Box style={look.ray} />
    <Icon source={sign} size={16} color={ink.red} />
    <Text style={look.title}>{title}</Text>
    <Box style={[look.ray, look.mirrored]} />
  </Box>
);

/**
 * `ray` grows red towards the right; `mirrored` turns the second one round, so that both fade away
 * from the title.
 */
const look = styles({
  strip: { background: ground.card },
  banner: { minHeight: 46, ...inRow, justifyContent: "center", gap: 6 },
  ray: { width: scale(150), height: 1, background: `linear-gradient(to right, transparent, ${ink.red})` },
  mirrored: { transform: "scaleX(-1)" },
  title: { fontSize: f48, fontWeight: 600, color: ink.red },
  items: { padding: `0 ${space.edge}px ${space.near}px`, gap: scale(44) },
});
