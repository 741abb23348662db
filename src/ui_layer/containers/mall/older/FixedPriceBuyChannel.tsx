/*
 * Fills the fixed-price window from constants instead of an answer from the network. The featured
 * car, the tiles and the picks are all spread from CAR, so a change there shows in all three. A
 * choice in the strip only writes the channel's text to the log.
 */
import sampleBanner from "@assets/mall/banner-new-car.svg";
import sampleCar from "@assets/mall/sample-car.svg";
import { TitledPage } from "@components/bars/TitledPage";
import { ChannelColumn } from "@components/newCar/channel/ChannelPage";
import { LogInfo } from "@globals";
import { ChannelStrip } from "../channels/ChannelStrip";
import {
  FixedPriceWindow,
  type WindowDisplay,
  type WindowManner,
} from "../channels/fixedPrice/FixedPriceWindow";
import type { WindowCar } from "../channels/fixedPrice/FixPriceCards";
import { FIRST_CHANNELS } from "../channels/NewCarChannelBar";
import { SearchIcon } from "./SearchIcon";

const CAR: WindowCar = { name: "安澜L7", image: sampleCar, price: "14.68", guide: "15.98", left: 20 };
/**
 * The six places hold one and the same object, so changing one car would change them all.
 */
const six = (car: WindowCar) => Array.from({ length: 6 }, () => car);

/**
 * The tiles take the price as their guide, so both are 14.68; the featured car and the picks keep
 * the guide 15.98.
 */
const SAMPLES: WindowDisplay = {
  banner: { image: sampleBanner },
  featured: { ...CAR, note: "2025款 1.5T 舒适型" },
  tiles: six({ ...CAR, guide: CAR.price }),
  secondBanner: sampleBanner,
  picks: six(CAR),
};

const MANNER: WindowManner = {
  featuredLeft: "剩余: ",
  tileLeft: "剩余",
  picksTitle: "精选品牌",
  more: { text: "+更多一口价" },
};

/** A mock-up of the fixed-price channel: made-up cars, and nothing leads anywhere. */
export default function FixedPriceBuyChannel() {
  return (
    <TitledPage title="一口价买车频道" rightButton={<SearchIcon />} white>
      <ChannelColumn>
        <ChannelStrip
          items={FIRST_CHANNELS}
          order="fixed"
          selectId={1}
          onChoose={({ text }) => LogInfo(text)}
        />
        <FixedPriceWindow display={SAMPLES} manner={MANNER} />
      </ChannelColumn>
    </TitledPage>
  );
}
