/** The address of one of the service's own web pages. */
export const webAddress = (path: string): string => `${process.env.YJ_PAGES_ORIGIN ?? ""}${path}`;

/** Leads holders of a year card to it, and others to the page that offers one. */
export const toYearCard = {
  pageId: "3010",
  sourceUrl: webAddress("/staticpage/ecological_card.html"),
  barTitle: "养车年卡",
};
