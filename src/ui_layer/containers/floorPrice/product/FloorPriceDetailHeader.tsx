/*
 * Draws the head of a floor-price product's page: pictures, counts, name, prices and the button
 * that opens the options. The car and the choice belong to the page; this part turns them into
 * text and reports back through `jumpToNewCar` and `changeCarFun`. The number of quoting shops is
 * the exception, as it comes from `useQuotingShops`.
 */
import { payWayName } from "@components/buyOptions/BuyOptions";
import { colorsAt } from "@components/buyOptions/colors";
import { CarBadges, CarHead, CarPictures, ChoiceButton, OtherCars } from "@components/carDetail/page/blocks";
import type { CarModel } from "@components/myCar/carPicker";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { ground, HelperUtils, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { InquiryChoice } from "../inquiryChoice";
import { common } from "../looks";
import { useQuotingShops } from "../quotingShops";
import type { FloorProduct } from "./floorProduct";

const CLICKS = { changeModel: 27, firstChoice: 28 };
const FLOOR_PRICE_CARS = 7;

interface HeaderProps {
  carData: FloorProduct;
  selectData: InquiryChoice;
  notSelect: boolean;
  jumpToNewCar: () => void;
  changeCarFun: (model: CarModel) => void;
}

/** The first page of a floor-price product. */
export function FloorPriceDetailHeader(props: HeaderProps) {
  const { carData, selectData, notSelect, jumpToNewCar, changeCarFun } = props;
  const { productId, carSerial, carModel } = carData;
  // Undefined has two outcomes. Before the options are first opened the button shows its prompt;
  // afterwards, a car without a named pair of colours gets no button at all.
  const choice = notSelect ? undefined : choiceText(carData, selectData);

  // The callback travels in the scene's parameters, so the picker can hand the new model straight
  // to the page below it.
  const changeCar = () => {
    HelperUtils.uploadAction(CLICKS.changeModel);
    const changeType = "FloorPriceDetailPage";
    openScene("BuyItNowChangeCar", { productId, changeType, serialId: carSerial.id, changeCarFun });
  };
  const choose = () => {
    // Counted only for the first opening: `jumpToNewCar` makes the page clear `notSelect`, and
    // later taps go uncounted.
    if (notSelect) HelperUtils.uploadAction(CLICKS.firstChoice);
    jumpToNewCar();
  };

  return (
    <>
      <CarPictures pictures={carData.pictures} />
      <Counts {...carData} />
      <CarHead
        name={carData.name}
        facts={[carModel.engine, carModel.gearbox, carModel.fuelType]}
        onChangeModel={changeCar}
      >
        <Prices {...carData} />
      </CarHead>
      {(notSelect || choice) && (
        <ChoiceButton choice={choice} prompt="提车城市/颜色/购车方式选择" onPress={choose} />
      )}
      <CarBadges />
      <OtherCars typeCode={FLOOR_PRICE_CARS} id={productId} />
    </>
  );
}

/**
 * Looks the stored indexes up in this car's own colours, so the same choice can read differently
 * after a change of model. The parts are joined as city, colour pair and way to pay, such as
 * "广州市/" and the exterior, then "米驼色/分期".
 */
function choiceText(car: FloorProduct, choice: InquiryChoice): string | undefined {
  const { exterior, interior } = colorsAt(car, choice);
  if (!exterior?.displayName || !interior?.displayName) return undefined;
  const colors = `${exterior.displayName} ${interior.displayName}`;
  return [choice.currentCity, colors, payWayName(choice.selectPayIndex)].join("/");
}

/**
 * `??` replaces only a missing count by 270; a real count of 0 is shown as 0.
 */
function Counts({ productId, inquriryCount }: FloorProduct) {
  const shops = useQuotingShops(productId);
  return (
    <Box style={look.band}>
      <Text style={[common.small, look.half]}>
        <Text style={look.count}>{inquriryCount ?? 270}</Text> 人正在询价
      </Text>
      <Text style={[common.small, look.half, look.second]}>
        <Text style={look.count}>{shops}</Text> 家4S店实时报价
      </Text>
    </Box>
  );
}

/**
 * A guest sees a deposit of 0 whatever the product says. The sign-in is read while drawing, so the
 * true amount needs another render. `ecPrice` is in yuan and shown in wan: 179,800 becomes 17.98.
 * The saving goes through `Number`, and since NaN is not above 0, a missing or unreadable one is
 * left out.
 */
function Prices({ firstInquiryPrice, ecPrice, calculateAvgDiscount }: FloorProduct) {
  // Without a deposit the whole block goes, the price and the saving included. A deposit of 0
  // still counts as one.
  if (firstInquiryPrice == null) return null;
  return (
    <>
      <Text style={common.text}>
        定金{" "}
        <PriceText
          inline
          yuan={HelperUtils.isLogin() ? firstInquiryPrice : 0}
          sign={SPACED}
          containerStyle={common.marked}
          figureStyle={look.deposit}
        />
      </Text>
      {ecPrice != null && (
        <Text style={common.small}>
          {" "}
          <PriceText inline wan={`${ecPrice / 10_000} `} sign={SPACED} />
        </Text>
      )}
      {Number(calculateAvgDiscount) > 0 && (
        <Text style={[common.small, look.saving]}>
          {" "}
          平均节省 <PriceText inline yuan={calculateAvgDiscount} sign={SPACED} />
        </Text>
      )}
    </>
  );
}

const look = styles({
  band: { minHeight: scale(150), ...inRow, background: "#5a616b" },
  half: { flex: 1, textAlign: "center", color: ink.onColour },
  second: { borderLeft: "1px solid rgba(255,255,255,.6)" },
  count: { fontSize: scale(66), fontWeight: 600 },
  deposit: { fontSize: 26, lineHeight: "1.2" },
  saving: {
    padding: `0 ${space.near}px`,
    border: `1px solid ${ground.red}`,
    borderRadius: 4,
    color: ink.red,
  },
});
