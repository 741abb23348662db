import { chinaRegions } from "@components/forms/chinaRegions";

/** A province, city, county or street, with the region that it lies in. */
export interface Area {
  id: number;
  name: string;
  parent?: Area;
}

interface County extends Area {
  parent: Area & { parent: Area };
}

const counties: County[] = chinaRegions.flatMap(({ id, name, children = [] }) => {
  const province = { id: Number(id), name };
  return children.flatMap(({ id, name, children = [] }) => {
    const city = { id: Number(id), name, parent: province };
    return children.map(({ id, name }) => ({ id: Number(id), name, parent: city }));
  });
});

/** By the county's code. */
const STREETS: Record<number, string> = {
  110101: "东华门 景山 交道口 安定门 北新桥 东四 朝阳门 建国门 东直门 和平里",
  110102: "西长安街 新街口 月坛 展览路 德胜 金融街 什刹海 大栅栏 天桥 广安门内",
  110105: "建外 朝外 呼家楼 三里屯 左家庄 团结湖 双井 劲松 望京 酒仙桥 亚运村 奥运村",
  110108: "万寿路 羊坊店 甘家口 紫竹院 北太平庄 中关村 学院路 清河 西三旗 上地",
  310104: "天平路 湖南路 斜土路 枫林路 长桥 田林 虹梅路 徐家汇 龙华 漕河泾",
  310115: "潍坊新村 陆家嘴 周家渡 塘桥 上钢新村 南码头路 沪东新村 金杨新村 洋泾 花木",
  440103: "沙面 岭南 华林 多宝 昌华 逢源 龙津 金花 彩虹 花地",
  440104: "洪桥 北京 六榕 流花 光塔 人民 东山 农林 梅花村 黄花岗 华乐 建设",
  440105: "赤岗 新港 昌岗 江南中 滨江 素社 海幢 南华西 沙园 凤阳 琶洲 官洲",
  440106: "五山 员村 车陂 沙河 石牌 天河南 林和 兴华 棠下 猎德 冼村 天园 珠吉",
  440111: "三元里 松洲 景泰 同德 黄石 棠景 新市 同和 京溪 永平 嘉禾",
  440112: "黄埔 红山 鱼珠 大沙 文冲 穗东 南岗 长洲 夏港 萝岗 联和",
  440113: "市桥 沙头 东环 桥南 小谷围 大石 洛浦 石壁 钟村 大龙",
  440304: "南园 园岭 福田 沙头 香蜜湖 梅林 莲花 华富 福保 华强北",
  440305: "南头 南山 沙河 蛇口 招商 粤海 桃源 西丽",
};
/** Names that towns all over the country have. */
const COMMON = "城关 新华 东关 西关 南苑 北辰 城东 城西 滨河 朝阳 和平 建设 胜利 迎宾 文昌 永安".split(" ");

/** A street's id is its county's, and three digits more. */
export function streetsOf(county: Area): Area[] {
  const from = county.id % (COMMON.length - 6);
  const names = STREETS[county.id]?.split(" ") ?? COMMON.slice(from, from + 7);
  return names.map((name, place) => ({
    id: county.id * 1000 + place + 1,
    name: `${name}街道`,
    parent: county,
  }));
}

export const countiesOf = (city: unknown): County[] => counties.filter(({ parent }) => parent.name === city);

/** The geocoder writes 北京市 for the province that the wheels call 北京. */
export const countyNamed = (province: string, city: string, county: string): County | undefined =>
  countiesOf(city).find(({ name, parent }) => name === county && province.startsWith(parent.parent.name));

export function streetWithId(id: number): Area | undefined {
  const county = counties.find((each) => each.id === Math.floor(id / 1000));
  return county && streetsOf(county).find((street) => street.id === id);
}
