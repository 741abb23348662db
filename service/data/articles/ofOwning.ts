// The older articles about each series: what it costs, what stands against it, how it is looked after.

import { priceText } from "../../money";
import type { CarModel } from "../carSales/cars";
import { costsOf } from "../carSales/costs";
import type { Story } from "./record";

/**
 * What a writer of one kind supplies; `ofCars` adds id, pictures, columns and age.
 */
export type Words = Pick<Story, "title" | "lead" | "by" | "text" | "tags">;

/**
 * `parseFloat` reads the number at the start of the engine's text, so "1.5" followed by letters
 * gives 1.5. Text that starts otherwise gives NaN, which becomes 0 before it reaches `costsOf`.
 */
export function costs({ carSerialName: name, trim, price, engine, seats }: CarModel): Words {
  const { full } = costsOf(price, Number.parseFloat(engine) || 0, seats);
  const lines = Object.entries(full?.detail ?? {}).map(([fee, yuan]) => `${fee}${yuan}元`);
  return {
    title: `${name}落地要多少钱？税费保险一笔笔算`,
    lead: `以${trim}的指导价为例`,
    by: 1009,
    tags: ["选车指南"],
    text: [
      `钱花在哪|${lines.join("，")}。`,
      `一共多少|全款落地约${priceText(Number(full?.totalPrice))}。车价每谈下一点，购置税和商业保险也跟着少一点。`,
    ],
  };
}

/** Against the two series that are nearest in price. */
export function rivals(model: CarModel, _turn: number, all: readonly CarModel[]): Words {
  // Distance in price, upwards or downwards alike.
  const gap = ({ price }: CarModel) => Math.abs(price - model.price);
  // The model is left out by identity, so it must be the very object from the list. Filtering also
  // makes the copy that may be sorted; the shared list keeps its order.
  const others = all.filter((other) => other !== model).sort((one, other) => gap(one) - gap(other));
  // For a car at 130,000 with others at 125,000, 139,000 and 180,000 the gaps are 5,000, 9,000 and
  // 50,000, so the first two are taken. The title names just the nearest.
  const three = [model, ...others.slice(0, 2)];
  return {
    title: `同样的预算，${model.carSerialName}还是${others[0]?.carSerialName}？`,
    lead: `${priceText(model.price)}上下的三种选择`,
    by: 1003,
    tags: ["选车指南"],
    text: three.map(
      ({ carSerialName, level, size, seats, engine, price }) =>
        `${carSerialName}|${level}，${seats}座，车身${size}毫米。入门款是${engine}，${priceText(price)}起。`,
    ),
  };
}

export function upkeep({ carSerialName: name, body }: CarModel): Words {
  // Only the first year differs between electric and other cars.
  const first = body.startsWith("electric")
    ? "没有机油可换，首保主要检查电池包、高压线束和底盘螺栓。"
    : "换机油和机滤，再检查一遍油液和底盘螺栓。";
  return {
    title: `${name}头三年怎么保养，照这张单子做`,
    lead: "该做的不省，不该做的不加",
    by: 1004,
    tags: ["保养"],
    text: [
      `第一年|${first}空调滤芯到了换季就看一眼。`,
      "第二年|换刹车油，给轮胎换位。雨刷刮不干净了再换也不迟。",
      "第三年|测一次小电瓶，量一量刹车片。具体里程以随车的保养手册为准。",
    ],
  };
}
