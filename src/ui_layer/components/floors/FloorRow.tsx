import { LogErr, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { later } from "@platform/view/later";
import { PureComponent, Suspense } from "react";
import type { CmsFloor, FloorEntry, FloorProps } from "./CmsPage";
import { gapOf } from "./FloorFrame";
import { FloorRegistry } from "./FloorRegistry";

const MyCarFloor = later(() => import("./MyCarFloor"));

interface FloorRowProps extends Pick<FloorProps, "pageId" | "isCache"> {
  floor: CmsFloor;
  /** Else the row only holds the floor's place. */
  isDrawn: boolean;
  /** The user's car lies over the floor's top edge. */
  hasCar: boolean;
}

/** One floor of a page. A floor whose record breaks its view leaves the others standing. */
export class FloorRow extends PureComponent<FloorRowProps, { broken: boolean }> {
  static getDerivedStateFromError = () => ({ broken: true });
  override state = { broken: false };

  override componentDidCatch(error: unknown) {
    LogErr("FloorRow", this.props.floor.name, error);
  }

  override componentDidUpdate({ floor }: FloorRowProps) {
    if (this.state.broken && floor !== this.props.floor) this.setState({ broken: false });
  }

  override render() {
    const { floor, isDrawn, hasCar, ...place } = this.props;
    const entry = entryOf(floor);
    if (!entry || this.state.broken) return null;
    const height = heightOf(floor);
    const held = <Box style={{ height }} />;
    if (!isDrawn) return held;
    return (
      <Suspense fallback={held}>
        <Box style={{ contentVisibility: "auto", containIntrinsicHeight: `auto ${height}px` }}>
          <entry.view {...floor} {...place} />
          {hasCar && (
            <Suspense>
              <MyCarFloor />
            </Suspense>
          )}
        </Box>
      </Suspense>
    );
  }
}

const entryOf = ({ name = "" }: CmsFloor): FloorEntry | undefined =>
  Object.hasOwn(FloorRegistry, name) ? FloorRegistry[name] : undefined;

/** A floor's height with its gap, in layout units. */
export function heightOf(floor: CmsFloor): number {
  const entry = entryOf(floor);
  return entry ? scale(entry.height(floor) + (entry.gapless ? 0 : gapOf(floor))) : 0;
}
