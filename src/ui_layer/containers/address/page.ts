/*
 * The shared page style; minHeight 0 lets the box shrink below its content.
 */
import { ground } from "@globals";
import { styles } from "@platform/view/styles";

export const { page } = styles({ page: { flex: 1, minHeight: 0, background: ground.page } });
