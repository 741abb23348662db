/*
 * Sets the channel's floors beside a drawer that holds the series of one brand. `brand` decides
 * whether the drawer has a menu at all, and the ref opens and closes it.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { SlideInDrawer } from "@components/dialogs/SlideInDrawer";
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { useRef, useState } from "react";
import type { HotBrandRecord } from "../brandTabs/SelectCarCenterTabs";
import { BrandSeriesMenu } from "./BrandSeriesMenu";
import { NewCarChannelHub } from "./NewCarChannelHub";

/** The floor-price channel by itself, with the series of a hot brand in a drawer. */
export default function FloorPriceChannelPage(_params: object) {
  const drawer = useRef<SlideInDrawer>(null);
  const [brand, setBrand] = useState<HotBrandRecord>();
  // Sets the brand along with opening, so that the drawer has content to show. Closing clears it
  // again, which unmounts the menu; the key by brand id gives each brand a menu and a request of
  // its own.
  const showBrand = (pressed: HotBrandRecord) => {
    setBrand(pressed);
    drawer.current?.open();
  };
  return (
    <TitledPage title="询底价频道" white>
      <Box style={look.area}>
        <NewCarChannelHub onPress={showBrand} />
        <SlideInDrawer ref={drawer} width={scale(972)} onClose={() => setBrand(undefined)}>
          {brand && (
            <BrandSeriesMenu key={brand[2]} carSumData={brand} close={() => drawer.current?.close()} />
          )}
        </SlideInDrawer>
      </Box>
    </TitledPage>
  );
}

const look = styles({ area: { flex: 1 } });
