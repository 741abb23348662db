import type { Id } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { type Wheel, WheelPicker } from "./WheelPicker";

/** A province, a city or a county. */
export interface Region {
  id: Id;
  name: string;
  children?: readonly Region[] | undefined;
}

interface RegionPickerProps {
  /** A list of the service; without it, all of China. */
  regions?: readonly Region[];
  /** 2: no counties. */
  levels?: 2 | 3;
  title?: string;
  /** Province, city and county; fewer where a region has none below it. */
  onDone: (chosen: Region[]) => void;
}

/** The regions of these names, each looked up in the one before. */
function pathOf(regions: readonly Region[] | undefined, [name, ...below]: readonly string[]): Region[] {
  const region = regions?.find((each) => each.name === name);
  return region ? [region, ...pathOf(region.children, below)] : [];
}

/** Linked wheels for province, city and county. Opened through a reference. */
export class RegionPicker extends Screen<RegionPickerProps> {
  private readonly sheet = createRef<WheelPicker>();
  private china: readonly Region[] = [];

  private get regions(): readonly Region[] {
    return this.props.regions ?? this.china;
  }

  /** Opens on these names, as far as it knows them. */
  open = async (names: readonly string[] = []): Promise<void> => {
    if (!this.props.regions) {
      const loaded = await this.latest(
        "china",
        import("./chinaRegions").catch(() => undefined),
      );
      if (!loaded) return showToast("网络异常");
      this.china = loaded.chinaRegions;
    }
    this.sheet.current?.open(names);
  };

  private wheel: Wheel = (before) => {
    const offered =
      before.length === 0 ? this.regions : pathOf(this.regions, before)[before.length - 1]?.children;
    return offered?.map(({ name }) => name) ?? [];
  };

  private done = (names: string[]) => {
    const chosen = pathOf(this.regions, names);
    if (chosen.length > 0) this.props.onDone(chosen);
  };

  override render() {
    const { levels = 3, title = "" } = this.props;
    const wheels = Array.from({ length: levels }, () => this.wheel);
    return <WheelPicker ref={this.sheet} linked title={title} wheels={wheels} onDone={this.done} />;
  }
}
