/*
 * Asks for a series' pictures and turns the answer's named fields into an ordered list of titled
 * groups.
 */
import { givenList, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";

interface SeriesPicture {
  url?: string;
}

/**
 * This order is that of the tabs, the blocks and the viewer's run.
 */
const CATEGORIES = [
  ["外观", "imgGuiseVo"],
  ["中控", "imgControlVo"],
  ["座椅", "imgSeatVo"],
  ["细节", "imgDetailVo"],
] as const;

export type SeriesPictureSet = { size?: number } & Partial<
  Record<(typeof CATEGORIES)[number][1], { list?: SentList<SeriesPicture> } | undefined>
>;

export interface PictureGroup {
  title: string;
  urls: SentList<SeriesPicture>;
}

export const askForPictures = (carSerialId: Id) =>
  HttpClient.get<SeriesPictureSet | undefined>(addressOf(ApiEndpoints.CXGETIMAGES, { carSerialId }));

/**
 * A category missing from the answer becomes an empty group, so there are always four.
 */
export const groupsOf = (set: SeriesPictureSet): PictureGroup[] =>
  CATEGORIES.map(([title, field]) => ({ title, urls: set[field]?.list ?? [] }));

/**
 * A picture without an address stays as an empty text, so that counts and places remain the same
 * for the grid and the viewer.
 */
export const addressesOf = ({ urls }: PictureGroup): string[] =>
  givenList(urls).map(({ url }) => givenText(url) ?? "");
