import { f36, ground, ink, space } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** The tag that tells a 4S store from a community store. */
export const StoreKind = ({ isDealer }: { isDealer: boolean }) => (
  <Text style={[look.kind, isDealer && look.dealer]}>{isDealer ? "4S店" : "社区店"}</Text>
);

const look = styles({
  kind: {
    flexShrink: 0,
    marginRight: space.tight,
    padding: "1px 5px",
    borderRadius: 3,
    fontSize: f36,
    color: ink.onColour,
    background: ink.link,
  },
  dealer: { background: ground.orange },
});
