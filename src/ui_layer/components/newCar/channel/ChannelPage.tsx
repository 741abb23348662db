import { Loaded } from "@components/states/Loaded";
import { ground, space } from "@globals";
import type { Load } from "@platform/Load";
import { Box } from "@platform/view/Box";
import { Scroll, type ScrollProps } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";

/** The scrolling column in which a channel's sections stand. */
export const ChannelColumn = (props: ScrollProps) => (
  <Scroll style={look.page} contentStyle={look.column} {...props} />
);

interface ChannelPageProps<T> extends Omit<ScrollProps, "children"> {
  from: Load<T>;
  children: (data: T) => ReactNode;
}

/** A channel's sections, or what stands in for them. */
export function ChannelPage<T>({ from, children, ...scrolling }: ChannelPageProps<T>) {
  const isWaiting = from.data === undefined && !from.failure;
  return (
    <Box style={[look.page, isWaiting && look.late]}>
      <Loaded from={from}>{(data) => <ChannelColumn {...scrolling}>{children(data)}</ChannelColumn>}</Loaded>
    </Box>
  );
}

const look = styles({
  page: { flex: 1, background: ground.page },
  // A quick answer comes before the spinner is seen.
  late: { animation: "appear .2s .3s backwards" },
  column: { paddingBottom: space.edge },
});
