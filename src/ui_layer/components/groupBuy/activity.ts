import { type Amount, givenList, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getRecord } from "@network/getRecord";
import { type SentList, textsOf } from "@network/read";

/** Before these a group has not started; 4 to 6 have ended. */
export const GroupBuyActivityStatus = { ANNOUNCED: 3, RUNNING: 7, FORMED: 8, NOT_FORMED: 9 } as const;

interface ColourNames {
  exterior_color?: string;
  interior_color?: string;
}

/** The car that a group buys. */
interface GroupBuySku extends ColourNames {
  goodsId?: Id;
  goodsSkuId?: Id;
  goodsName?: string;
  /** The model, as the older pages write it behind the name. */
  extra?: string;
  productId?: Id;
  productName?: string;
  categoryId?: Id;
  categoryName?: string;
  carSerialId?: Id;
  carSerialName?: string;
  carModelId?: Id;
  carModelName?: string;
  brandId?: number;
  brandName?: string;
  /** The guide price, in units of ten thousand yuan. */
  suggestPriceStr?: string;
  /** Colours by what they are of: `[{ 外观: "白色" }, { 内饰: "黑色" }]`. */
  spec?: SentList<Partial<Record<string, string | undefined>>>;
  merchantImgList?: SentList<{ url?: string }>;
  descImgList?: SentList<{ url?: string }>;
  isGenEContract?: boolean;
  cities?: SentList<{ id: number; name: string }>;
}

/** One car at a group price, for a fixed number of buyers. Amounts are yuan. */
export interface NewCarGroupBuyActivity {
  /** The `activityApplyId` of links. */
  id?: Id;
  /** A `GroupBuyActivityStatus`. */
  status?: number;
  /** Left until the start and the end, from the moment of the answer. */
  activityStartTimeSec?: number;
  activityEndTimeSec?: number;
  /** So many people make the group, so many are missing, so many have joined. */
  groupNumber?: number;
  remainNumber?: number;
  joinCount?: number;
  /** Before bargaining; the text is in units of ten thousand yuan. */
  actPrice?: number;
  actPriceStr?: string;
  depositPrice?: number | string;
  /** What friends have taken off so far. */
  bargainPrice?: Amount;
  /** Two more figures that the sales message may quote. */
  bargainNumber?: number;
  subtract?: number;
  salesMsgApp?: string;
  merchantId?: Id;
  merchantName?: string;
  isGenEContract?: boolean;
  specificationMap?: ColourNames;
  /** HTML. */
  productDescription?: string;
  goodImages?: SentList<string>;
  /** Of a card in the channel. */
  banners?: readonly { image?: string }[];
  activitySku?: GroupBuySku;
}

export interface GroupPurchaseDetailParams {
  activityApplyId?: Id | undefined;
  goodsSkuId?: Id | undefined;
}

export const askForGroupBuy = ({ activityApplyId, goodsSkuId }: GroupPurchaseDetailParams) =>
  getRecord<NewCarGroupBuyActivity>(addressOf(ApiEndpoints.GRUOPBUY_DETAIL, { activityApplyId, goodsSkuId }));

export const pictureOfGroup = ({ goodImages }: NewCarGroupBuyActivity): string | undefined =>
  Array.isArray(goodImages) ? textsOf(goodImages)[0] : undefined;

/** "安澜L7 白色外观/ 黑色内饰" */
export function withColours(name: string | undefined, spec: GroupBuySku["spec"]): string {
  const colours = givenList(spec)
    .slice(0, 2)
    .map((entry) => Object.entries(entry).map(([of, colour]) => ` ${colour ?? ""}${of}`));
  return (name ?? "") + colours.map((words) => words.join("")).join("/");
}
