import { ink } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/** A red piece of a running text. */
export const Accent = ({ children }: { children: ReactNode }) => <Text style={look.red}>{children}</Text>;

const look = styles({ red: { color: ink.red } });
