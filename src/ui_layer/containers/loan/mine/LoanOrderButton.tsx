import { globalstyles, ground, type Id, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface LoanOrderButtonProps {
  haveReserveCar?: boolean;
  applyId: Id;
  bottomPress: (haveReserveCar: boolean, applyId: Id) => void;
}

/** The bar below a loan, whose button leads to its order. */
export const LoanOrderButton = ({ haveReserveCar = false, applyId, bottomPress }: LoanOrderButtonProps) => (
  <Box style={look.bar}>
    <Touch style={look.button} onPress={() => bottomPress(haveReserveCar, applyId)}>
      <Text style={look.text}>{haveReserveCar ? "查看订单" : "订单结算"}</Text>
    </Touch>
  </Box>
);

const look = styles({
  bar: { padding: `${space.block}px ${space.edge}px`, alignItems: "flex-end", background: ground.card },
  button: {
    minHeight: 32,
    padding: `0 ${scale(50)}px`,
    justifyContent: "center",
    borderRadius: 4,
    background: ground.red,
  },
  text: { fontSize: globalstyles.f44, color: ink.onColour },
});
