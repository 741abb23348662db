/*
 * Draws the inside of a small dialog: a picture, then centred text, then buttons if there is
 * something to confirm. Callers fill the middle with plain `lines`, with children, or with both,
 * lines first. `SoldOutGoods` is one such filling: it heads a sideways strip of thumbnails with a
 * fixed question. Opening and closing are left to the caller, since nothing here holds state.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import type { BuyAgainItem } from "@app/services/order/OrderApi";
import { orderPictures } from "@assets/order";
import { type DialogButton, DialogButtons } from "@components/dialogs/DialogButtons";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

interface HintDialogProps {
  /**
   * Left out, the cart picture set in `HintDialog` is shown.
   */
  image?: string;
  /** Design pixels. */
  dialogWidth: number;
  /**
   * The texts must differ from one another, because each one is also its React key.
   */
  lines?: readonly string[];
  /** Left of the red button. */
  dismiss?: DialogButton;
  /**
   * Read only together with `onConfirm`, as is `dismiss`; neither brings up a button by itself.
   */
  confirmString?: string;
  /** Without it the dialog has no buttons. */
  onConfirm?: () => void;
  children?: ReactNode;
}

/** The white box of a small dialog with a picture. */
export function HintDialog(props: HintDialogProps) {
  const { image = orderPictures.od_hint_buycar, dialogWidth, lines = [], dismiss, children } = props;
  const { confirmString = "我知道了", onConfirm } = props;
  return (
    <Box style={[look.box, { width: scale(dialogWidth) }]}>
      <Picture source={image} fit="contain" style={look.picture} />
      <Box style={look.body} role="status">
        {lines.map((line) => (
          <Text key={line} style={look.line}>
            {line}
          </Text>
        ))}
        {children}
      </Box>
      {onConfirm && (
        <DialogButtons
          style={look.buttons}
          left={dismiss}
          right={{ text: confirmString, onPress: onConfirm, textStyle: look.red }}
        />
      )}
    </Box>
  );
}

/** Names the goods that are gone: one by picture and name, several by their pictures. */
export const SoldOutGoods = ({ goods }: { goods: readonly BuyAgainItem[] }) => (
  <>
    <Text style={[look.line, look.red]}>以下商品卖光啦！</Text>
    <Text style={look.question}>先将其他有货商品加入购物车？</Text>
    <Scroll horizontal style={look.strip} contentStyle={goods.length > 1 ? look.several : look.one}>
      {goods.map(({ skuId, name, imageList }) => (
        <Thumbnail
          key={skuId}
          source={{ uri: imageList?.[0]?.url || placeholderPicture }}
          label={goods.length > 1 ? name : ""}
          style={look.goods}
        />
      ))}
      {goods.length === 1 && (
        <Text lines={2} style={look.name}>
          {goods[0]?.name}
        </Text>
      )}
    </Scroll>
  </>
);

/**
 * `goods` has `flexShrink: 0`, so a long strip scrolls instead of squeezing its pictures. `one`
 * takes the full width so that `name`, with `flex: 1`, gets what the single picture leaves free.
 * The button height has a floor of 44 for screens where `scale(126)` comes out smaller.
 */
const look = styles({
  box: { borderRadius: 10, background: ground.card, overflow: "hidden" },
  picture: { width: scale(236), height: scale(236), margin: `${scale(60)}px auto` },
  body: { padding: `0 ${space.block}px ${scale(60)}px`, gap: space.tight },
  line: { fontSize: scale(50), color: ink.main, textAlign: "center" },
  question: { fontSize: scale(44), color: ink.second, textAlign: "center" },
  red: { color: ink.red },
  buttons: { height: Math.max(44, scale(126)) },
  strip: { marginTop: space.block },
  several: { justifyContent: "center", gap: scale(20) },
  one: { width: "100%", padding: `0 ${space.block}px`, alignItems: "center", gap: space.block },
  goods: { width: scale(198), height: scale(198), flexShrink: 0, borderRadius: 4 },
  name: { flex: 1, fontSize: scale(42), color: ink.main },
});
