import { pictureOf } from "../../pictures";

export const COLUMN_NAMES = ["cars", "videos", "care", "trips", "electric"] as const;
export type Column = (typeof COLUMN_NAMES)[number];

/** A piece of an article's text: "heading|paragraph", or a paragraph alone. */
export type Passage = string;

export interface Story {
  id: number;
  title: string;
  /** The line below the title. */
  lead: string;
  /** A content account's id, or the name of someone who has none. */
  by: number | string;
  /** The cover first. */
  pictures: string[];
  text: Passage[];
  columns: Column[];
  tags: string[];
  /** Before the service's first day. */
  hoursOld: number;
  videoUrl?: string;
  /** Leads there in place of a text. */
  jump?: Record<string, unknown>;
  /** A live room: 1 announced, 2 on air, 3 recorded. */
  live?: 1 | 2 | 3;
  carSerialId?: number;
  withdrawn?: boolean;
}

export const scene = (name: string): string => pictureOf(`scenes/article-${name}.svg`);

const ACCOUNTS: [name: string, logo: string, description: string][] = [
  ["davo养车课堂", "icons/red/school", "把保养手册翻译成人话，每周一课。"],
  ["davo旅行社", "goods/people/person-2", "只写自己开过的路，附补能点和停车场。"],
  ["选车研究所", "goods/people/person-3", "参数之外，更关心一台车好不好过日子。"],
  ["养车说明书", "goods/people/person-4", "修了二十年车，该省的钱帮你省下来。"],
  ["电动生活家", "goods/people/person-5", "开电车第六年，聊充电、续航和电池。"],
  ["试驾现场", "icons/night/steering-wheel", "一条固定路线，每台新车都跑一遍。"],
  ["新手副驾", "goods/people/person-7", "拿到驾照之后的事，我们慢慢说。"],
  ["周末出城", "goods/people/person-8", "两天一夜，油箱不用加满的小旅行。"],
  ["买车账本", "icons/orange/calculator", "落地价、养车费，一笔一笔算清楚。"],
  ["老城车志", "icons/green/book", "写车，也写开车的人。创刊号筹备中。"],
];

export const accounts = ACCOUNTS.map(([name, logo, description], place) => ({
  id: 1001 + place,
  name,
  description,
  logo: pictureOf(`${logo}.svg`),
}));
