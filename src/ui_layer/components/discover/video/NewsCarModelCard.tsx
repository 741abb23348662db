/*
 * Shows the car tied to an article, with its picture, name, average price and saving, and buttons
 * for the details and for a price enquiry. The record is fetched through `opensWith`, and `render`
 * chooses from it between nothing, a waiting sign and the card. Taps lead to two functions that
 * count the tap first and then open a scene with ids from the same record.
 */
import { ArticleApi, type NewsCarModelInfo } from "@app/services/discover/ArticleApi";
import { PLACEHOLDER_IMAGE_URL } from "@app/services/discover/articles";
import { countTap } from "@app/services/discover/openArticle";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { PriceText } from "@components/prices/PriceText";
import { Coming } from "@components/states/Coming";
import { f40, f46, ground, type Id, ink, openScene, scale, space } from "@globals";
import { dataOf, recordOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Gap } from "../SectionTitle";

/**
 * Counted like `savePrice` in ten thousand yuan, so 0.2 is 2000 yuan.
 */
const LEAST_SAVING = 0.2;

/** Of a saving in ten thousand yuan. A small one is told in yuan, a very small one not at all. */
export function savingText(savePrice: number): string {
  // The negated comparison also catches NaN, which `Number(undefined)` yields for a car without a
  // saving. A plain `savePrice < LEAST_SAVING` would let NaN through to the text.
  if (!(savePrice >= LEAST_SAVING)) return "";
  // 0.5 becomes 5000 and is told in whole yuan, while 1.5 becomes "1.50" followed by 万.
  const amount =
    savePrice < 1 ? `${Math.trunc(savePrice * 10_000)}\u00a0` : `${savePrice.toFixed(2)}\u00a0万`;
  return `(节省¥\u00a0${amount})`;
}

/**
 * Serves both the card as a whole and its details button, so the two lead to the same scene.
 */
function openModel({ spuId }: NewsCarModelInfo): void {
  countTap("00088801");
  openScene("CarModelDetailPage", { spuId });
}

function askForPrice(car: NewsCarModelInfo): void {
  // The enquiry takes brand, serial and model as separate objects of id and name; `spuId` travels
  // as the model's `productId`.
  const carModel = {
    id: car.carModelId,
    name: car.carModelName,
    productId: car.spuId,
    imageUrl: car.imageUrl,
  };
  countTap("00088802");
  openScene("CarModelEnquiryContainer", {
    carBrand: { id: car.brandId, name: car.brandName },
    carSerial: { id: car.carSerialId, name: car.carSerialName },
    carModel,
  });
}

/** The car that an article is about. Without one it takes no room. */
export class NewsCarModelCard extends Screen<{ articleId: Id }> {
  private readonly car = this.opensWith(
    () => ArticleApi.car(this.props.articleId).then(dataOf).then(recordOf),
    { whenIdle: true },
  );

  override render() {
    const car = this.car.data;
    // Either a name or a `spuId` is enough for a card; a record with neither counts as no car.
    // Once nothing is awaited the expression is false, which React draws as nothing.
    if (!car?.carModelName && !car?.spuId) return this.car.awaited && <Coming />;
    return (
      <>
        <Gap />
        <Touch style={look.card} onPress={() => openModel(car)}>
          <Thumbnail source={car.imageUrl || PLACEHOLDER_IMAGE_URL} fit="contain" style={look.picture} />
          <Box style={look.words}>
            <Text lines={2} style={look.name}>
              {car.carModelName}
            </Text>
            <Box style={look.prices}>
              <Text>
                均价：
                <PriceText
                  inline
                  wan={`${car.carAvePrice ?? 0}\u00a0`}
                  sign={"¥\u00a0"}
                  containerStyle={look.price}
                />
              </Text>
              <Text>{savingText(Number(car.savePrice))}</Text>
            </Box>
            <Box style={look.buttons}>
              <Touch style={look.button} onPress={() => openModel(car)}>
                <Text>详情</Text>
              </Touch>
              <Touch style={[look.button, look.main]} onPress={() => askForPrice(car)}>
                <Text>询价</Text>
              </Touch>
            </Box>
          </Box>
        </Touch>
      </>
    );
  }
}

/**
 * `minWidth: 0` in `words` lets that column shrink beside the picture of fixed width; otherwise
 * long content could push it beyond the card.
 */
const look = styles({
  card: { padding: space.edge, ...inRow, gap: space.block },
  picture: { width: scale(370), height: scale(320) },
  words: { flex: 1, minWidth: 0, gap: 6 },
  name: { fontSize: f46, fontWeight: "bold", color: ink.main },
  prices: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    columnGap: 6,
    fontSize: 11,
    color: ink.note,
  },
  price: { fontSize: f46, fontWeight: "bold", color: ink.red },
  buttons: { flexDirection: "row", gap: space.block },
  button: {
    flex: 1,
    minHeight: 30,
    ...centred,
    border: `1px solid ${ground.red}`,
    borderRadius: 15,
    fontSize: f40,
    color: ink.red,
  },
  main: { color: ink.onColour, background: ground.red },
});
