// An offer as the page of its car is told it, whatever the way to buy.
import type { NewCarProduct } from "@components/buyOptions/NewCarProduct";
import { carPicture, pictureOf } from "../../pictures";
import type { CarModel } from "./cars";
import { otherViewsOf } from "./cars";
import type { CarSku, Offer } from "./offers";
import { colorsOf, skuRecordOf } from "./offersRecords";

/** The car in its own paint, from outside and within. */
export function picturesOf({ body }: CarModel, { paint, image }: CarSku): string[] {
  const details = ["interior-dashboard", "interior-seats", "detail-lamp", "detail-wheel"];
  // The SKU's own picture comes first, then the other views of the body, then the four details,
  // all in the paint of that SKU.
  return [image, ...[...otherViewsOf(body), ...details].map((view) => carPicture(view, paint))];
}

/**
 * Builds one string of HTML: each chapter is a heading, a paragraph and a picture. A model with an
 * empty `intake` gets the charging scene in place of a picture of its engine bay.
 */
export function descriptionOf(model: CarModel): string {
  const { carSerialName, level, size, seats, engine, gearbox, extras, paint } = model;
  const chapters = [
    [
      "scenes/article-road-coast",
      "从容出行",
      `${carSerialName}是${model.maker}的${level}，车身尺寸${size}毫米。`,
    ],
    [
      model.intake ? `cars/${paint}/detail-engine` : "scenes/article-charging",
      "动力",
      `${engine}动力搭配${gearbox}，起步轻快，加速平顺，满载上高速也能从容超车。`,
    ],
    [
      `cars/${paint}/interior-dashboard`,
      "座舱",
      `${[...extras, "自动空调", "多功能方向盘"].join("、")}均为标配。`,
    ],
    [`cars/${paint}/detail-boot`, "空间", `${seats}座布局，后排可放倒，通勤和全家出游都装得下。`],
  ];
  // The chapters name their pictures without an extension; `.svg` is added here. Joining with
  // nothing matters, as an array turned into text by itself would put commas between the chapters.
  return chapters
    .map(
      ([picture, title, text]) =>
        `<h3 style="margin:16px 16px 4px">${title}</h3><p style="margin:0 16px 12px;color:#666;line-height:1.7">${text}</p><img src="${pictureOf(`${picture}.svg`)}" alt="" style="width:100%">`,
    )
    .join("");
}

/** The colours of `first` lead the lists, so that a page opens on it. */
export function productOf(offer: Offer, first: CarSku = offer.sku): NewCarProduct {
  // `displacement` below is read from the start of the engine's name: "1.5T" gives 1.5, while
  // "纯电动" gives NaN, which becomes 0.
  const { model, seller } = offer;
  // With SKUs a, b, c and `first` c the order is c, a, b. SKUs are compared as objects, so `first`
  // has to be one out of `offer.skus`; an equal copy would be listed twice. `colorsOf` keeps the
  // order of first appearance, which is how the colours of `first` come to lead.
  const skus = [first, ...offer.skus.filter((sku) => sku !== first)];
  return {
    productId: offer.id,
    name: model.name,
    images: picturesOf(model, first),
    carBrand: { id: model.brandId, name: model.brandName },
    carSerial: { id: model.carSerialId, name: model.carSerialName.replace(model.brandName, "") },
    carModel: {
      id: model.id,
      name: model.name,
      engine: model.engine,
      gearbox: model.gearbox,
      intakeType: model.intake,
      fuelType: model.intake ? "汽油" : "",
      carLevelName: model.level,
      displacement: Number.parseFloat(model.engine) || 0,
      seating: model.seats,
    },
    ecPrice: model.price,
    cities: seller.cities.map(({ id, name }) => ({ id, name })),
    specifications: colorsOf({ ...offer, skus }).specifications,
    skus: skus.map((sku) => ({
      ...skuRecordOf(sku),
      imageList: picturesOf(model, sku).map((url) => ({ url })),
    })),
    productDescription: descriptionOf(model),
  };
}
