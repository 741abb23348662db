// Which cards can be bought for which series.
import { SUB_CARD, type YearCardSku } from "@components/yearcard/records";
import { type CarModel, carModels } from "../carSales/cars";

export interface CardKind {
  type: number;
  name: string;
  services: number;
  days: number;
  oil: string;
  /** Yuan, for a car under 150,000. */
  price: number;
  /** Yuan more for each 150,000 that the car costs. */
  step: number;
  /** Yuan: one such service without a card. */
  worth: number;
}

const YEAR = { type: 1, services: 3, days: 365, step: 200 };
const SUB = { type: SUB_CARD, services: 1, days: 180, step: 60 };
export const cardKinds = {
  year: { ...YEAR, name: "davo养车年卡", oil: "原厂半合成机油", price: 499, worth: 328 },
  finerYear: { ...YEAR, name: "davo尊享年卡", oil: "原厂全合成机油", price: 899, worth: 528 },
  sub: { ...SUB, name: "超值小保养", oil: "5W-30原厂半合成机油", price: 199, worth: 328 },
} as const satisfies Record<string, CardKind>;

export interface CardOffer {
  skuId: number;
  kind: CardKind;
  /** Yuan. */
  price: number;
  faceValue: number;
}

/** Cars without an engine need no oil, and imported ones have no parts at the stores. */
const isCovered = (model: CarModel, kind: CardKind): boolean =>
  model.engine !== "纯电动" &&
  !model.maker.startsWith("进口") &&
  (kind.type !== SUB_CARD || model.price < 250_000);

/** Each series by its plainest model. */
export const allSeries: readonly CarModel[] = carModels.filter(
  (model, place) => model.carSerialId !== carModels[place - 1]?.carSerialId,
);

export function cardOffersFor(seriesId: unknown): CardOffer[] {
  const model = allSeries.find(({ carSerialId }) => carSerialId === Number(seriesId));
  if (!model) return [];
  const steps = Math.floor(model.price / 150_000);
  return Object.values(cardKinds)
    .map((kind, place) => ({
      skuId: 7_000_000 + model.carSerialId * 10 + place,
      kind,
      price: kind.price + steps * kind.step,
      faceValue: (kind.worth + steps * 100) * kind.services,
    }))
    .filter(({ kind }) => isCovered(model, kind));
}

export const skuOf = ({ skuId, kind, price, faceValue }: CardOffer): YearCardSku => ({
  id: skuId,
  skuName: kind.name,
  price,
  nominalValue: faceValue,
  goodsSkuId: skuId,
  spuId: 7000 + kind.type,
  discription: `${kind.days}天内${kind.services}次小保养，含${kind.oil}、原厂机油滤芯及工时，每次附赠全车安全检测。`,
});
