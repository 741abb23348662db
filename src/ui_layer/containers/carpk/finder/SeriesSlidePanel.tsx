/*
 * Slides in a drawer with the series of one brand, grouped by maker. The owner calls show through
 * a reference; that notes the brand, starts the request afresh and opens the drawer, which shows
 * the waiting, the failure or the rows as they come. A brand without makers gets a notice.
 */
import { SlideInDrawer } from "@components/dialogs/SlideInDrawer";
import type { SubBrand } from "@components/myCar/carPicker";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { deviceWidth, f50, ground, type Id, ink, scale, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { SeriesRow } from "../SeriesRow";
import { askForSeriesOf } from "./catalogue";

/** The series of a brand, over the catalogue's home. Opened through a reference. */
export class SeriesSlidePanel extends Screen {
  private readonly drawer = createRef<SlideInDrawer>();
  private brandId: Id | undefined;
  /**
   * The id is read when the request starts, not when this field is set up, so each restart asks
   * for the brand noted last.
   */
  private readonly makers = this.loads(() => askForSeriesOf(this.brandId ?? ""));

  show = (brandId: Id | undefined): void => {
    if (brandId === undefined) return;
    // Must come before the restart, which reads it. Restarting also drops the answer still due for
    // an earlier brand, which would otherwise appear under the new one.
    this.brandId = brandId;
    this.makers.restart();
    this.drawer.current?.open();
  };

  override render() {
    // Until a brand has been tapped the drawer has no content at all.
    return (
      <SlideInDrawer ref={this.drawer} width={deviceWidth - scale(265)} shade="rgba(0,0,0,.5)">
        {this.brandId !== undefined && (
          <Loaded from={this.makers}>
            {(makers) => (
              <Scroll>
                {makers.map((maker) => (
                  <Maker key={maker.id} {...maker} />
                ))}
                {makers.length === 0 && <EmptyListView contextText="暂无车系" />}
              </Scroll>
            )}
          </Loaded>
        )}
      </SlideInDrawer>
    );
  }
}

/**
 * A maker without a list of series still gets its heading.
 */
const Maker = ({ name, image, carSerials }: SubBrand) => (
  <>
    <Box style={look.maker}>
      <Picture source={image} fit="contain" style={look.mark} />
      <Text lines={1} style={look.name}>
        {name}
      </Text>
    </Box>
    {carSerials?.map((series) => (
      <SeriesRow key={series.id} series={series} picture={series.imageUrl} />
    ))}
  </>
);

const look = styles({
  maker: {
    height: scale(220),
    padding: `0 ${space.edge}px`,
    ...inRow,
    gap: space.block,
    borderBottom: `${scale(40)}px solid ${ground.page}`,
  },
  mark: { width: scale(120), height: scale(120) },
  name: { fontSize: f50, fontWeight: 600, color: ink.main },
});
