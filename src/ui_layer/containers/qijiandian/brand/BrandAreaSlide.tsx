/*
 * A drawer that lists all brands and opens the home of the one that is pressed. Its owner calls
 * `toggle` through a reference; the list of brands is loaded for the screen itself and not by the
 * opening of the drawer.
 */
import { SlideInDrawer } from "@components/dialogs/SlideInDrawer";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { Loaded } from "@components/states/Loaded";
import { f46, ground, ink, openScene, scale, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { askForAllAreas, type BrandArea } from "./brandAreas";

/** The side menu of all brands. Opened through a reference. */
export class BrandAreaSlide extends Screen {
  private readonly areas = this.opensWith(askForAllAreas);
  private readonly drawer = createRef<SlideInDrawer>();

  /**
   * Asks the drawer for its state and keeps no copy, so the next toggle is right even if the
   * drawer was closed in another way. Before the drawer is mounted both branches do nothing.
   */
  toggle = (): void => {
    const drawer = this.drawer.current;
    if (drawer?.state.open) drawer.close();
    else drawer?.open();
  };

  /**
   * The drawer is told to close first and the new scene waits until things are idle, so that
   * opening it does not compete with the closing movement.
   */
  private onPressItem({ brandId }: BrandArea) {
    this.drawer.current?.close();
    this.whenIdle(() => openScene("BrandDetailsList", { brandId }));
  }

  /**
   * An arrow function, because it is handed to `map` bare and still needs `this`.
   */
  private renderArea = (area: BrandArea) => (
    <Touch key={area.brandId} style={look.card} onPress={() => this.onPressItem(area)}>
      <GoodsPicture uri={area.logoApp} style={look.logo} />
      <Text lines={1} style={look.name}>
        {area.name}
      </Text>
    </Touch>
  );

  /**
   * An empty list is a successful load, so it needs its own words here; `Loaded` only calls this
   * function with data.
   */
  override render() {
    return (
      <SlideInDrawer ref={this.drawer} width={scale(760)}>
        <Loaded from={this.areas}>
          {(areas) =>
            areas.length > 0 ? (
              <Scroll contentStyle={look.cards}>{areas.map(this.renderArea)}</Scroll>
            ) : (
              <Text style={look.none}>暂无相关车型</Text>
            )
          }
        </Loaded>
      </SlideInDrawer>
    );
  }
}

const look = styles({
  cards: { padding: scale(40), gap: space.near },
  card: {
    minHeight: 52,
    padding: `0 ${space.block}px`,
    ...inRow,
    gap: space.block,
    borderRadius: 6,
    background: ground.page,
  },
  logo: { width: 36, height: 36 },
  name: { flex: 1, fontSize: f46, color: ink.main },
  none: { margin: "auto", fontSize: f46, color: ink.note },
});
