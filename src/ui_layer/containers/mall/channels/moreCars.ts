import { openScene } from "@globals";

/** Each way to buy by its place in the strip of the search results. */
export const RESULTS_OF = { floorPrice: 0, fixedPrice: 1, groupBuy: 3, auction: 4 } as const;

/** Opens all cars of one way to buy. */
export const showAllCars = (way: keyof typeof RESULTS_OF) => (): void => {
  openScene("SearchCarList", {
    searchTitleStr: "",
    selecrSeverItemIndex: RESULTS_OF[way],
    from: null,
    CarTypeStr: null,
  });
};
