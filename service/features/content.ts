/*
 * Serves the app's content pages: picks one by id, builds it for the city and numbers its floors.
 */
import { carLife } from "../content/carLife";
import type { Floor, Page } from "../content/floors";
import { home } from "../content/home";
import { newCar } from "../content/newCar";
import { roadTripSale, venue } from "../content/venue";
import { type City, cities, cityById } from "../data/places/cities";
import { ok, type Routes } from "../types";

const HOME_CITY = 27846;

const pages: Record<string, Page> = { "1001": home, "1002": newCar, "1003": carLife, "5006": roadTripSale };

/**
 * An unknown or missing name falls back to HOME_CITY.
 */
const cityNamed = (name: string | null): City | undefined =>
  cities.find((city) => city.name === name) ?? cityById(HOME_CITY);

/** Floors and items by their place on the page. */
const withIds = (floors: Floor[], page: number): Floor[] =>
  floors.map((floor, place) => {
    // Page 2 numbers its first floor 201 and that floor's first item 20101. An id already on a
    // floor or item wins, being spread later.
    const id = page * 100 + place + 1;
    return { id, ...floor, data: floor.data.map((item, row) => ({ id: id * 100 + row + 1, ...item })) };
  });

export const routes: Routes = {
  "GET /common-main-mapp/cmsdata/:pageId/:page": ({ params, query }) => {
    const city = cityNamed(query.get("cityName"));
    // An unlisted pageId gets the venue page.
    const content = city ? (pages[params.pageId ?? ""] ?? venue)(city) : [];
    const currPage = Number(params.page);
    // Pages count from 1; past the end, the floors are empty.
    return ok({ pageSize: content.length, currPage, floors: withIds(content[currPage - 1] ?? [], currPage) });
  },
};
