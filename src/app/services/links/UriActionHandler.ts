import { openFromLink } from "@globals";

type UriRecord = Readonly<Record<string, string>>;

const handlers: Readonly<Record<string, (record: UriRecord) => void>> = {
  gowebview: ({ weburl, webtitle }) => openFromLink("YJWebPage", { sourceUrl: weburl, barTitle: webtitle }),
};

/** Links written as query text whose `act` names what to do. */
export const UriActionHandler = {
  uriAction(query: string): void {
    const record = Object.fromEntries(new URLSearchParams(query));
    if (record.act && Object.hasOwn(handlers, record.act)) handlers[record.act]?.(record);
  },
};
