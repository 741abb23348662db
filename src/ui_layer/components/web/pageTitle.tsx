import { type ForeignHost, foreignHost } from "@app/services/web/foreignHost";
import type { TitleBarProps } from "@components/bars/TitleBar";
import { Heading } from "@platform/view/Heading";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

export type PageTitle = Pick<TitleBarProps, "title" | "titleView">;

/** What a page's title bar shows: somebody else's page could take any name, so the user is told where it stands. */
export function pageTitle(page: string, title: string | undefined): PageTitle {
  const host = foreignHost(page);
  return host ? { title: "", titleView: <HostName {...host} /> } : { title };
}

/** The end of a host, which says whose it is, always stands whole: the last line of several could read like ours. */
export function HostName({ front, own, style }: ForeignHost & { style?: Style }) {
  const isLong = own.length > LARGE;
  return (
    <Heading style={[look.host, style]}>
      {front && !isLong && <Text style={look.front}>{front}</Text>}
      <Text style={[look.own, isLong && look.small, own.length > SMALL && look.broken, !own && look.late]}>
        {own || "外部网页"}
      </Text>
    </Heading>
  );
}

/** So many letters fit between the buttons of every phone. */
const LARGE = 18;
const SMALL = 26;

const look = styles({
  host: { flex: 1, minWidth: 0, alignItems: "center", whiteSpace: "nowrap" },
  front: { fontSize: 11, lineHeight: 13, opacity: 0.7 },
  own: { fontSize: 15, lineHeight: 18, fontWeight: "bold" },
  small: { fontSize: 11, lineHeight: 13 },
  // Nobody knows whose page it is; most tell at once.
  late: { animation: "appear .2s 1s backwards" },
  broken: { whiteSpace: "normal", wordBreak: "break-all" },
});
