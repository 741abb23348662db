/*
 * Turns an address and its query into a content type and the content to send. The last part of the
 * path gives a name and an ending, which are tried in turn as a document, as a scripted page in a
 * shared frame, and as a file in `pages`, with a plain page as the last resort. Articles and the
 * video player are then filled in from the query. Files are read anew for each request, as nothing
 * is cached.
 */
import { readFile } from "node:fs/promises";
import { documents } from "./content/documents";
import { articlePage, videoPlayerPage } from "./data/articles/page";

export interface WebFile {
  type: string;
  content: Buffer | string;
}

/**
 * A new ending has to be added here and to the pattern in `webFile`.
 */
const types: Readonly<Record<string, string>> = {
  html: "text/html; charset=utf-8",
  css: "text/css; charset=utf-8",
  js: "text/javascript; charset=utf-8",
  mp4: "video/mp4",
};

/** Addresses that show the page of another name. */
const sameAs: Readonly<Record<string, string>> = {
  article_detail_new: "article",
  maintain_card: "card",
  ecological_card: "card",
  grand_main: "gift",
  coupon_center: "gift",
  groupon_product_details: "groupon_bargain",
  grouponbargain: "groupon_bargain",
  car_serial_details: "catalogue",
  car_model_details: "catalogue",
  brand_details: "catalogue",
  brand_list: "catalogue",
  "shop-home": "catalogue",
};

type Scripted = readonly [frame: "cover" | "goods-sale", script: string, title: string];

/** Pages that a script draws into one of two frames. */
const scripted: Readonly<Record<string, Scripted>> = {
  fixed_product_detailsnormal: ["cover", "new-car", "车型详情"],
  floor_product_details: ["cover", "new-car", "车型详情"],
  seckill_product_details: ["cover", "car-flash-sale", "限时抢购"],
  auction_product_details: ["cover", "auction", "新车竞拍"],
  luck_draw: ["cover", "lottery", "一元夺宝"],
  car_goods_details: ["cover", "goods", "商品详情"],
  carlife_seckill_details: ["goods-sale", "goods-flash-sale", "天天秒杀"],
  groupon_product_details_carlife: ["goods-sale", "goods-offer", "vu拼团"],
  groupon_bargain_carlife: ["goods-sale", "goods-group", "拼团详情"],
  activity_main: ["goods-sale", "help-campaign", "大牌好物助力0元领"],
  goods_detail: ["goods-sale", "help-offer", "助力0元领"],
  assistance: ["goods-sale", "help-task", "帮好友助力"],
};

/** A file of the service's web pages. An address that nobody has written a page for shows a plain one. */
export async function webFile(path: string, query = new URLSearchParams()): Promise<WebFile> {
  // What is shared to WeChat names its page in the query.
  const entry = path === "/wxinfo" ? query.get("entry")?.match(/^\w+$/)?.[0] : undefined;
  // `entry` may hold only word characters, since it becomes part of a file name; anything else
  // falls back to the plain page.
  const plain = entry ?? (path.startsWith("/discovery/") ? "article" : "page");
  // `/staticpage/ecological_card.html` gives `ecological_card` and `html`, later read as
  // `card.html`. `/discovery/12` doesn't match, so it becomes `article` with `html`, and 12 serves
  // as the article's id below.
  const [, name = plain, ending = "html"] = /([\w-]+)\.(html|css|js|mp4)$/.exec(path) ?? [];
  const document = documents[name];
  const type = types[ending] ?? "";
  // Documents come first, so one hides a scripted page or file of the same name. Other endings go
  // on to the files.
  if (document && ending === "html") return { type, content: await draw(document) };
  if (scripted[name] && ending === "html") return { type, content: await framed(scripted[name]) };
  if (name === "page-bridge") return { type, content: await read("../src/platform/web/page-bridge.js") };
  const content = await read(`./pages/${sameAs[name] ?? name}.${ending}`).catch(() =>
    read("./pages/page.html"),
  );
  if ((sameAs[name] ?? name) === "article") {
    return { type, content: articlePage(String(content), query.get("articleId") ?? path.split("/").at(-1)) };
  }
  // Other names keep the Buffer as read: turning the bytes of a film into text would spoil them.
  return { type, content: name === "video" ? videoPlayerPage(String(content), query.get("id")) : content };
}

/**
 * Paths are relative to this module, not to the directory the service was started in.
 */
const read = (file: string): Promise<Buffer> => readFile(new URL(file, import.meta.url));

async function framed([frame, script, title]: Scripted): Promise<string> {
  const page = String(await read(`./pages/${frame}.html`));
  return page.replace("{title}", title).replace("{script}", script);
}

async function draw({ title, about, sections }: (typeof documents)[string]): Promise<string> {
  const frame = String(await read("./pages/document.html"));
  const body = sections.map(
    ([heading, ...lines]) => `<h2>${heading}</h2>${lines.map((line) => `<p>${line}</p>`).join("")}`,
  );
  // The body goes in last, so braces in its text are never taken for a placeholder.
  return frame.replaceAll("{title}", title).replace("{about}", about).replace("{body}", body.join(""));
}
