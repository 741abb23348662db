/*
 * Chooses the tabs of a car's model page and draws their bodies. tabsOf builds the list from the
 * car's key, and ModelPageTabBodies builds it again from the same car, so the index in `shown`
 * fits as long as the titles the user taps come from tabsOf too. Each body is a function of the
 * loaded car and hands parts of it to a component.
 */
import { DetailHeading } from "@components/carDetail/DetailHeading";
import { FixedPriceCarConfig } from "@components/carDetail/FixedPriceCarConfig";
import { AutoHeightWebView } from "@components/web/AutoHeightWebView";
import { deviceWidth, globalstyles, ground, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import CarModelNews from "../lists/CarModelNews";
import MerchantList from "../lists/MerchantList";
import AssemCarParams from "./AssemCarParams";
import type { ShownCar } from "./shownCar";

interface Tab {
  title: string;
  body: (car: ShownCar) => ReactNode;
}

const { imageURLPath } = globalstyles;

/**
 * Both kinds of parameter tab take this shape. A car without a model gives an undefined
 * carModelId.
 */
const overviewOf = ({ carInfos: { carModel, exteriorColor, appearanceSize } }: ShownCar) => ({
  carModelId: carModel?.id,
  carColorArray: exteriorColor,
  appearanceSize,
});

const summary: Tab = {
  title: "概要",
  // Without a description the heading stays and no web view is made.
  body: ({ carInfos: { productDescription: html } }) => (
    <Box style={look.summary}>
      <DetailHeading red title="购车流程" />
      <Picture
        source={`${imageURLPath}/source/static/uiImg/ui/yikoujia_02.png`}
        fit="contain"
        style={look.process}
      />
      <DetailHeading red title="车型特点" />
      {html && <AutoHeightWebView source={{ html }} width={deviceWidth} scalesPageToFit />}
    </Box>
  ),
};

const productParams: Tab = {
  title: "参数",
  body: (car) => (
    <AssemCarParams displayTitle={false} carInfo={overviewOf(car)} car={{ productId: car.key.spuId }} />
  ),
};

const modelParams: Tab = {
  title: "参数",
  // The key has a carModelId here, because tabsOf offers this tab only when there is no spuId.
  body: (car) => <FixedPriceCarConfig carInfo={overviewOf(car)} carModelId={car.key.carModelId} car={{}} />,
};

const news: Tab = {
  title: "资讯",
  // A car without a series asks with id 0.
  body: ({ carInfos }) => <CarModelNews displayTitle={false} carSerialId={carInfos.carSerial?.id ?? 0} />,
};

const dealers: Tab = {
  title: "经销商",
  body: ({ carInfos: { carBrand = {}, carSerial, carModel } }) => (
    <MerchantList displayTitle={false} carBrand={carBrand} carSerial={carSerial} carModel={carModel} />
  ),
};

/**
 * A key of { carModelId: 30101 } gives three tabs that begin with 参数; one with a spuId gives four
 * that begin with 概要. Titles serve as React keys, so they must differ within a list: the two tabs
 * called 参数 never stand in the same one.
 */
export const tabsOf = ({ key }: ShownCar): readonly Tab[] =>
  key.spuId === undefined ? [modelParams, news, dealers] : [summary, productParams, news, dealers];

/** All bodies load at once, and keep what they have while another one is shown. */
export const ModelPageTabBodies = ({ car, shown }: { car: ShownCar; shown: number }) =>
  tabsOf(car).map(({ title, body }, index) => (
    <Box key={title} style={index !== shown && look.away}>
      {body(car)}
    </Box>
  ));

const look = styles({
  summary: { borderTop: `${scale(40)}px solid ${ground.page}` },
  process: { width: deviceWidth, height: scale(580) },
  // Unlike a body that isn't drawn, this one can measure its web page.
  away: { height: 0, overflow: "hidden", visibility: "hidden" },
});
