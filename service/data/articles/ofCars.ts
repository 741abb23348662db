// What is written about each series and by each dealer, made from the books of cars and offers.

import { inTurn } from "../../lists";
import { priceText } from "../../money";
import { pictureOf } from "../../pictures";
import { type CarModel, carModels, paintsOf } from "../carSales/cars";
import { offerOfModel } from "../carSales/offers";
import { type Dealer, dealerById } from "../places/dealers";
import { costs, rivals, upkeep, type Words } from "./ofOwning";
import { type Story, scene } from "./record";
import { videoPage } from "./written";

/** Of each series the plainest trim of its newest year. */
const firstModels = [
  ...new Map(carModels.toReversed().map((one) => [one.carSerialId, one])).values(),
].reverse();

const isElectric = ({ body }: CarModel) => body.startsWith("electric");
/**
 * The fixed offer's price where the model has one, else its list price.
 */
const priceOf = (model: CarModel) => offerOfModel("fixed", model.id)?.price ?? model.price;
/**
 * Always holds at least the model itself, so a guide has one passage or more.
 */
const trimsOf = ({ carSerialId, year }: CarModel) =>
  carModels.filter((model) => model.carSerialId === carSerialId && model.year === year);

const DETAILS = [
  "interior-dashboard",
  "detail-wheel",
  "interior-seats",
  "detail-lamp",
  "detail-boot",
] as const;

/**
 * Called with the article's kind, 0 to 5, as the turn. Paints repeat after three kinds and cover
 * numbers after five, so kinds 0 and 3 share a paint but not a cover number, and kinds 0 and 5 the
 * reverse. The cover must come first; the next picture is the one set between the passages.
 */
function picturesOf(model: CarModel, turn: number): string[] {
  const paint = inTurn([model.paint, ...paintsOf(model).slice(1)], turn % 3);
  const details = [0, 1].map((step) => pictureOf(`cars/${paint}/${inTurn(DETAILS, turn + step)}.svg`));
  return [pictureOf(`covers/${(turn + model.carSerialId) % 5}/${paint}/${model.body}.svg`), ...details];
}

/**
 * A body that starts with "electric" and ends with "suv" gets four of these tags. The price tag
 * needs less than 15,000 between the price and 135,000: 149,900 has it, 150,000 and 120,000 do
 * not.
 */
function tagsOf(model: CarModel): string[] {
  const isSuv = model.body.endsWith("suv");
  return Object.entries({
    家用SUV: isSuv,
    家用七座: model.seats === 7,
    纯电动: isElectric(model),
    新能源: isElectric(model),
    新能源SUV: isSuv && isElectric(model),
    十五万落地: Math.abs(priceOf(model) - 135_000) < 15_000,
  }).flatMap(([tag, holds]) => (holds ? [tag] : []));
}

/**
 * The turn is the series's place among the first models, so neighbours in that list get different
 * titles. Prices here are list prices, whereas `guide` also quotes the offer.
 */
function review(model: CarModel, turn: number): Words {
  const { carSerialName: name, level, size, seats, engine, gearbox } = model;
  return {
    title: inTurn(
      [
        `开了一周${name}，说说它的好与不好`,
        `试驾${name}：这台${level}适合谁`,
        `${name}深度体验，比参数表更重要的三件事`,
        `从早高峰到绕城高速，${name}的一天`,
      ],
      turn,
    ),
    lead: `${model.maker}的${level}，${priceText(model.price)}起`,
    by: 1003,
    tags: ["新车测评", "油耗实测"],
    text: [
      `坐进去|${name}的车身尺寸是${size}毫米，${seats}个座位。常用的按键都在手边，坐姿很快就能调合适。`,
      `开起来|试驾车是${engine}配${gearbox}，起步轻快，跟车不累。时速过百以后风噪渐大，是一周里最想吐槽的地方。`,
      `值不值|指导价${priceText(model.price)}起。如果你正在看${level}，它值得排进试驾名单。`,
    ],
  };
}

/**
 * One passage for each trim of the same year, its heading made of engine and trim. The number in
 * the first title is the number of passages.
 */
function guide(model: CarModel, turn: number): Words {
  const { carSerialName: name, year } = model;
  const trims = trimsOf(model);
  return {
    title: inTurn(
      [
        `${name}买哪个配置？${trims.length}款车型逐个算`,
        `${year}款${name}购车手册：多花的钱买到了什么`,
        `${priceText(priceOf(model))}起的${name}，低配够用吗`,
      ],
      turn,
    ),
    lead: "把每一档的差价和配置摆在一起看",
    by: 1009,
    tags: ["选车指南"],
    text: trims.map(
      (one) =>
        `${one.engine} ${one.trim}|指导价${priceText(one.price)}，一口价${priceText(priceOf(one))}。配${one.gearbox}，` +
        (one.extras.length > 0 ? `带${one.extras.join("、")}。` : "只有基本配置，适合预算优先的人。"),
    ),
  };
}

/**
 * Its single passage has no "|", so it is shown without a heading.
 */
const film = ({ carSerialName: name, level, engine }: CarModel, turn: number): Words => ({
  title: inTurn([`三分钟看懂${name}`, `${name}上路实拍：山路和高速都跑了`, `第一视角试驾${name}`], turn),
  lead: `外观、内饰和路试，一次看完这台${level}`,
  by: 1006,
  tags: ["新车测评"],
  text: [`我们把${engine}的${name}开上了那条固定的测试路线：十公里市区，二十公里高速，再加一段山路。`],
});

/**
 * The place in these two lists, joined, is the article's kind, which goes into its id, its
 * pictures and its age. Moving an entry changes the ids of existing articles; a new kind fits at
 * the end of the older ones.
 */
const NEWER = [review, guide, film];
const OLDER = [costs, rivals, upkeep];
const HOURS_APART = 18;

/** An article's id is its kind's hundred thousands and its series's id. */
export const ofCars: Story[] = firstModels.flatMap((model, place) =>
  [...NEWER, ...OLDER].map((write, kind): Story => {
    // A film is kind 2, so series 12 would have 300,012. The ids stay unique while series ids are
    // below 100,000.
    const id = (kind + 1) * 100_000 + model.carSerialId;
    // Each writer gets the same three arguments, though only `rivals` uses the list of all series.
    const words = write(model, place, firstModels);
    const isFilm = write === film;
    const column = isFilm ? "videos" : write === upkeep ? "care" : "cars";
    // Mixes the series so that one kind doesn't run through them in order. With ten series, place
    // 2 and kind 1 give 30 % 10 = 0, an age of 4 + 0 + 6 = 10 hours; kind 3 gives 62 % 10 = 2,
    // plus 10, so 4 + 216 + 18 = 238. The added length puts each older kind behind all the newer
    // ones. Unless the number of series divides by 7, those of one kind get different turns.
    const turn =
      ((place * 7 + kind * 16) % firstModels.length) + (kind < NEWER.length ? 0 : firstModels.length);
    // The words are spread first because `tags` below must replace theirs with the longer list.
    return {
      ...words,
      id,
      carSerialId: model.carSerialId,
      pictures: picturesOf(model, kind),
      tags: [...words.tags, ...tagsOf(model)],
      columns: [column, ...(isElectric(model) ? (["electric"] as const) : [])],
      hoursOld: 4 + turn * HOURS_APART + kind * 6,
      ...(isFilm && { videoUrl: videoPage(id) }),
    };
  }),
);

/**
 * The place of a notice is the last digit of its id, so there is room for ten, and a changed order
 * gives old ids other news.
 */
const NOTICES: [category: string, title: string, picture: string, text: string][] = [
  [
    "促销",
    "本月到店订车，送三次基础保养",
    "showroom",
    "本月内订车并完成交付，即可获得三次基础保养，含机油、机滤和工时。",
  ],
  ["活动", "周末试驾会开始报名", "test-drive", "周六、周日全天开放试驾，带上驾照即可参加，每组约三十分钟。"],
  [
    "促销",
    "旧车置换，免费上门评估",
    "used-car-check",
    "不限品牌，评估当天出价，旧车款可以直接抵作新车首付。",
  ],
  ["服务", "换季免费检测二十项", "tyre-change", "轮胎、刹车、电瓶和各种油液，四十分钟查完，当场给出报告。"],
  [
    "新闻",
    "客户休息区焕新开放",
    "coffee-dealer",
    "新的休息区有咖啡、儿童角和安静的工位，隔着玻璃就能看到自己的车。",
  ],
  ["活动", "车友自驾：一起去湖边露营", "camping", "两天一夜，技师随队，限二十台车，车主可以带家人参加。"],
  [
    "新闻",
    "本月交车仪式回顾",
    "first-car",
    "谢谢每一位新车主。用车中有任何问题，都可以直接联系您的服务顾问。",
  ],
  [
    "服务",
    "夜间取送车服务上线",
    "city-night",
    "下班时把车交给我们，第二天上班前保养完送回，市区内不另收费。",
  ],
];

/** A dealer's news have ids of their own: these thousand millions, the dealer's id and one digit. */
const NEWS_IDS = 1e9;

/**
 * The third notice of dealer 12 gets id 1,000,000,122 and an age of 20 + 220 + 12 = 252 hours.
 * `by` is the name, as dealers have no content account. These are made anew on each call and stand
 * outside the sorted book of articles.
 */
export const newsOfDealer = (dealer: Dealer): (Story & { category: string })[] =>
  NOTICES.map(([category, title, picture, text], place) => ({
    id: NEWS_IDS + dealer.id * 10 + place,
    category,
    title,
    lead: `${dealer.name}${category}`,
    by: dealer.name,
    pictures: [scene(picture)],
    text: [text, `到店地址|${dealer.city.name}${dealer.address}`],
    columns: [],
    tags: [],
    hoursOld: 20 + place * 110 + (dealer.id % 24),
  }));

/**
 * Takes the id apart again: 122 / 10 rounds down to dealer 12, and the last digit 2 is the place.
 * A digit without a notice, an id at or below the thousand million and NaN all give undefined.
 */
export function dealerNewsById(id: number): Story | undefined {
  const dealer = id > NEWS_IDS ? dealerById(Math.floor((id - NEWS_IDS) / 10)) : undefined;
  return dealer && newsOfDealer(dealer)[id % 10];
}
