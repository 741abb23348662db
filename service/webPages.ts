import { readFile } from "node:fs/promises";
import { articlePage, videoPlayerPage } from "./books/articlesPage";
import { documents } from "./content/documents";

export interface WebFile {
  type: string;
  content: Buffer | string;
}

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
  fixed_product_detailsnormal: "new_car",
  floor_product_details: "new_car",
  groupon_product_details: "groupon_bargain",
  grouponbargain: "groupon_bargain",
  car_serial_details: "catalogue",
  car_model_details: "catalogue",
  brand_details: "catalogue",
  brand_list: "catalogue",
  "shop-home": "catalogue",
};

/** A file of the service's web pages. An address that nobody has written a page for shows a plain one. */
export async function webFile(path: string, query = new URLSearchParams()): Promise<WebFile> {
  // What is shared to WeChat names its page in the query.
  const entry = path === "/wxinfo" ? query.get("entry")?.match(/^\w+$/)?.[0] : undefined;
  const plain = entry ?? (path.startsWith("/discovery/") ? "article" : "page");
  const [, name = plain, ending = "html"] = /([\w-]+)\.(html|css|js|mp4)$/.exec(path) ?? [];
  const document = documents[name];
  const type = types[ending] ?? "";
  if (document && ending === "html") return { type, content: await draw(document) };
  if (name === "page-bridge") return { type, content: await read("../src/platform/web/page-bridge.js") };
  const content = await read(`./pages/${sameAs[name] ?? name}.${ending}`).catch(() =>
    read("./pages/page.html"),
  );
  if ((sameAs[name] ?? name) === "article") {
    return { type, content: articlePage(String(content), query.get("articleId") ?? path.split("/").at(-1)) };
  }
  return { type, content: name === "video" ? videoPlayerPage(String(content), query.get("id")) : content };
}

const read = (file: string): Promise<Buffer> => readFile(new URL(file, import.meta.url));

async function draw({ title, about, sections }: (typeof documents)[string]): Promise<string> {
  const frame = String(await read("./pages/document.html"));
  const body = sections.map(
    ([heading, ...lines]) => `<h2>${heading}</h2>${lines.map((line) => `<p>${line}</p>`).join("")}`,
  );
  return frame.replaceAll("{title}", title).replace("{about}", about).replace("{body}", body.join(""));
}
