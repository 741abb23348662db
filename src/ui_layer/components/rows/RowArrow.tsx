import { icons } from "@assets/icons";
import { ink } from "@globals";
import { Icon } from "@platform/view/Icon";

/** At the end of a row or link that leads on. */
export const RowArrow = ({ size = 16 }: { size?: number }) => (
  <Icon source={icons.next} size={size} color={ink.note} />
);
