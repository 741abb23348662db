import { type ComponentType, lazy } from "react";
import { loadPatiently, openAfresh } from "../appCode";
import { centred, styles } from "./styles";
import { Text } from "./Text";
import { Touch } from "./Touch";

/** A part of a screen whose code comes when it is first drawn, below a `Suspense`. */
export const later = <P extends object>(load: () => Promise<{ default: ComponentType<P> }>) =>
  lazy<ComponentType<P>>(() =>
    loadPatiently(load).catch((error) => {
      console.warn("A part of the app has not come:", error);
      return { default: Gone };
    }),
  );

/** Stands in for a part that only a fresh page can bring. */
const Gone = () => (
  <Touch style={look.area} onPress={openAfresh}>
    <Text style={look.text}>重新加载</Text>
  </Touch>
);

const look = styles({
  area: { minHeight: 44, ...centred },
  text: { fontSize: 14, color: "#666" },
});
