/*
 * Offers search suggestions from fixed lists and from the car models' series, all prepared when
 * the module loads.
 */
import { carModels } from "../data/carSales/cars";
import { ok, type Routes } from "../types";

const HOT: Record<string, string[]> = {
  "1": ["驰岳X5", "新能源SUV", "安澜L7", "家用七座", "云棹E3", "十五万落地", "长途自驾", "纯电动"],
  "2": ["全合成机油", "行车记录仪", "儿童安全座椅", "静音轮胎", "雨刮器", "车载吸尘器", "皮革脚垫"],
};

/**
 * Many models share a series, and keying the Map by series id leaves one entry for each.
 */
const series = [
  ...new Map(carModels.map(({ carSerialId, carSerialName }) => [carSerialId, carSerialName])),
].map(([id, name]) => ({ id, name }));

/**
 * Ids follow the position, from 600 to 615, so inserting a tag shifts the ids after it.
 */
const tags = [
  "新能源",
  "新手上路",
  "新车测评",
  "自驾游",
  "自动驾驶",
  "保养知识",
  "保险理赔",
  "轮胎更换",
  "充电攻略",
  "冬季用车",
  "选车指南",
  "二手车",
  "车内好物",
  "洗车技巧",
  "油耗实测",
  "家用SUV",
].map((tagName, place) => ({ id: 600 + place, tagName }));

/**
 * Ignores case, and missing text matches everything. The tag route therefore lists all tags
 * without a search, while the series route tests the keyword first and returns nothing.
 */
const holds = (text: string, searched: string | null) =>
  text.toLowerCase().includes((searched ?? "").toLowerCase());

export const routes: Routes = {
  "GET /common-main-mapp/search-mapi/hotkey": ({ query }) =>
    ok((HOT[query.get("searchType") ?? ""] ?? []).map((text) => ({ text }))),

  "GET /ncar-flagship-mapp/searchApi/carSerial/tip": ({ query }) =>
    ok(query.get("keyword") ? series.filter(({ name }) => holds(name, query.get("keyword"))) : []),

  "GET /common-main-mapp/headlines-mapi/queryTagsNameList": ({ query }) =>
    ok({ data: tags.filter(({ tagName }) => holds(tagName, query.get("tagsName"))) }),
};
