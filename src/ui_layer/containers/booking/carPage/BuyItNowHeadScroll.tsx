/*
 * Draws the head of the page from the loaded goods and the buyer's choices, and keeps no state of
 * its own. Pictures and choice text follow the choices, while name, facts and prices come from the
 * goods. Taps leave by two ways: this code opens the scenes for another model and for the dealer
 * itself, and hands the choice of colour and store to the caller through jumpToNewCar.
 */
import { priceStrOf } from "@components/buyOptions/BuyOptions";
import { colorsAt, picturesOfSku } from "@components/buyOptions/colors";
import type { NewCarProduct } from "@components/buyOptions/NewCarProduct";
import {
  CarBadges,
  CarHead,
  CarPictures,
  ChoiceButton,
  DealerRow,
  OtherCars,
} from "@components/carDetail/page/blocks";
import type { CarModel } from "@components/myCar/carPicker";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { f40, f44, HelperUtils, ink, openScene } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { Choices } from "./choices";
import type { FixedGoods } from "./fixedGoods";

/**
 * Numbers that uploadAction reports, one for each kind of tap.
 */
const CLICKS = { changeModel: 5, firstChoice: 6 };
const FIXED_PRICE_CARS = 6;
/**
 * Counted in characters of the name, without the two dots that follow a cut.
 */
const STORE_NAME_LENGTH = 6;

interface BuyItNowHeadScrollProps {
  goods: FixedGoods;
  selectData: Choices;
  jumpToNewCar: () => void;
  changeCarFun: (model: CarModel) => void;
}

/** The first page of a car at a fixed price. */
export function BuyItNowHeadScroll({
  goods,
  selectData,
  jumpToNewCar,
  changeCarFun,
}: BuyItNowHeadScrollProps) {
  const { carData, merchantId, merchantName } = goods;
  const { engine, gearbox, carLevelName, intakeType } = carData.carModel;
  // These are the pictures of the shown SKU, which can differ from the chosen pair. When it has
  // none, the goods' own images stand in below.
  const pictures = picturesOfSku(selectData.shownSku);
  const choice = choiceText(carData, selectData);

  // The function changeCarFun travels with the scene's parameters, so the model picked there comes
  // back to this page, which loads it in place.
  const changeModel = () => {
    HelperUtils.uploadAction(CLICKS.changeModel);
    const { productId, carSerial } = carData;
    const changeType = "BuyItNowPage";
    openScene("BuyItNowChangeCar", {
      productId,
      changeType,
      serialId: carSerial.id,
      merchantId,
      changeCarFun,
    });
  };
  const choose = () => {
    // Counted while no store is chosen yet; later visits to the sheet go unreported.
    if (!selectData.shop) HelperUtils.uploadAction(CLICKS.firstChoice);
    jumpToNewCar();
  };
  const jumpToAgencyDetail = () =>
    openScene("AgencyDetailContainer", {
      agencyInfo: { id: merchantId, brandId: carData.carBrand.id, name: merchantName },
    });

  // The choice button shows its prompt until a store is chosen, and the choice after that. With a
  // store but no valid pair of colours there is no text, and the button is left out.
  return (
    <>
      <CarPictures pictures={pictures.length > 0 ? pictures : goods.images} />
      <CarHead
        name={carData.name}
        facts={[engine, gearbox, carLevelName, intakeType]}
        onChangeModel={changeModel}
      >
        <Prices {...carData} />
      </CarHead>
      {(choice || !selectData.shop) && (
        <ChoiceButton choice={choice} prompt="提车地址/颜色" onPress={choose} />
      )}
      <DealerRow name={merchantName} onPress={jumpToAgencyDetail} />
      <CarBadges />
      <OtherCars typeCode={FIXED_PRICE_CARS} id={goods.goodsId} />
    </>
  );
}

/**
 * Gives a text for a complete choice alone: a store and both colours. A missing city leaves its
 * place empty.
 */
function choiceText(carData: NewCarProduct, choices: Choices): string | undefined {
  const { shop, currentCity = "" } = choices;
  const { exterior, interior } = colorsAt(carData, choices);
  if (!shop || !exterior || !interior) return undefined;
  const name = String(shop.name);
  // "深圳瑞丰安澜南山店" has nine characters and becomes "深圳瑞丰安澜..", while a name of exactly six stays
  // whole.
  const store = name.length > STORE_NAME_LENGTH ? `${name.slice(0, STORE_NAME_LENGTH)}..` : name;
  return `${currentCity}-${store}/${exterior.displayName} ${interior.displayName}`;
}

/**
 * With a fixed price of 146800 and a guide price of 159800 both show, as 14.68 and 15.98, the
 * latter struck through. The order of the checks matters: a missing price must be caught before
 * the comparison, where two missing ones would count as equal.
 */
function Prices({ fixedPrice, ecPrice }: NewCarProduct) {
  if (fixedPrice == null) return <LargePrice label="一口价: " figures="???" />;
  // Equal prices show as the guide price alone. When both are 0 this yields false, for which React
  // draws nothing.
  if (fixedPrice === ecPrice)
    return fixedPrice !== 0 && <LargePrice label="指导价: " figures={priceStrOf(ecPrice)} />;
  // A fixed price of 0 beside another guide price is shown as it is, and the guide price is left
  // out.
  return (
    <>
      <LargePrice label="一口价: " figures={priceStrOf(fixedPrice)} />
      {ecPrice != null && fixedPrice !== 0 && (
        <Text style={look.guide}>
          指导价：
          <PriceText inline wan={priceStrOf(ecPrice)} containerStyle={look.struck} />
        </Text>
      )}
    </>
  );
}

const LargePrice = ({ label, figures }: { label: string; figures: string }) => (
  <Text style={look.label}>
    {label}
    <PriceText inline wan={figures} sign={SPACED} containerStyle={look.price} figureStyle={look.figures} />
  </Text>
);

const look = styles({
  label: { fontSize: f44, color: ink.main },
  price: { color: ink.red },
  figures: { fontSize: 26, fontWeight: "bold" },
  guide: { fontSize: f40, color: ink.note },
  struck: { textDecoration: "line-through" },
});
