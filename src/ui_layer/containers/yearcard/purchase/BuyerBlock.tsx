/*
 * Draws who buys a card and the car it will be bound to. BuyerBlock frames the rows it gets as
 * children with the customer above and a notice below, while CarRow is one such row and can be
 * fixed or changeable. An empty picture, name or phone is replaced just like a missing one.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import { InfoRow } from "@components/rows/InfoRow";
import { ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import type { BoundCar, Buyer } from "./CardDeal";

/** Who buys; its children tell for which car and plate. */
export const BuyerBlock = ({ buyer, children }: { buyer: Buyer; children: ReactNode }) => (
  <>
    <Box style={[buyerLook.row, look.customer]}>
      <Picture source={buyer.imgUrl || placeholderPicture} style={[look.picture, look.round]} />
      <Text lines={2} style={[buyerLook.text, look.grow]}>
        {buyer.name || "vu来也"}
        <Text style={look.phone}>{`   (${buyer.phone || "***********"}登录)`}</Text>
      </Text>
    </Box>
    {children}
    <Text style={look.notice}>*购卡后自动绑定到当前登录账号所选车型和车牌号</Text>
  </>
);

/**
 * Without onChange the car is fixed: the row is disabled and shows no 更换. With it, the row asks
 * for a car until a model is known, then shows the car and offers to change it.
 */
export function CarRow({ car, onChange }: { car: BoundCar; onChange: (() => void) | undefined }) {
  const { brand, series, model } = car;
  // Only a changeable row can ask. A fixed one without any car goes on and shows "XXXX XXX" with
  // the placeholder picture.
  if (onChange && !model?.id) return <InfoRow title="请选择年卡绑定车型" onPress={onChange} />;
  return (
    <Touch
      style={[buyerLook.row, buyerLook.ruled]}
      feedback="underlay"
      disabled={!onChange}
      onPress={onChange}
    >
      <Picture source={brand?.logo || placeholderPicture} fit="contain" style={look.picture} />
      <Text lines={2} style={[buyerLook.text, look.grow]}>
        {brand ? brand.name : "XXXX"} {series ? series.name : "XXX"}
      </Text>
      {onChange && <Text style={look.change}>更换</Text>}
    </Touch>
  );
}

/** The rows of the block. */
export const buyerLook = styles({
  row: {
    minHeight: Math.max(45, scale(180)),
    padding: `0 ${space.edge}px`,
    ...inRow,
    gap: space.block,
    background: ground.card,
  },
  ruled: { borderTop: `1px solid ${stroke.divider}` },
  text: { fontSize: scale(48), color: ink.main },
});

/**
 * The phone's style keeps white space as written, or the three spaces before its bracket would
 * shrink to one.
 */
const look = styles({
  customer: { minHeight: scale(210) },
  picture: { width: scale(130), height: scale(130) },
  round: { borderRadius: "50%" },
  grow: { flex: 1 },
  phone: { fontSize: scale(40), whiteSpace: "pre", color: ink.note },
  change: {
    padding: `${space.tight}px ${scale(40)}px`,
    border: `1px solid ${ink.red}`,
    borderRadius: scale(50),
    fontSize: scale(40),
    color: ink.red,
  },
  notice: { padding: `${space.near}px ${space.edge}px`, fontSize: scale(36), color: ink.note },
});
