/*
 * Shows one logged request with its answer, for the log's list and for the details page alike.
 * `textsOfRecord` first flattens the record into plain strings, so neither the view nor the copy
 * action has to deal with missing halves. With `brief` the headers and body are left out and the
 * answer is shortened. The address can be tapped by itself, unless it is empty.
 */
import { openAddress } from "@app/services/openAddress";
import { givenText, ink, isRecord, LogErr, scale, space } from "@globals";
import type { RequestLogRecord } from "@network/RequestLogStore";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/**
 * The answer is cut by length first, then the view limits what is left to this many lines.
 */
const BRIEF_LINES = 6;
/** More than those lines can hold: a list of long answers is not laid out whole. */
const BRIEF_LENGTH = 1000;

/** A missing half or field reads as empty text. */
export function textsOfRecord(record: RequestLogRecord | undefined) {
  // A request still without an answer has no `response`; `isRecord` stops that before the field is
  // read, and a field without usable text ends as "" as well.
  const textOf = (half: unknown, field: string) => (isRecord(half) && givenText(half[field])) || "";
  return {
    time: textOf(record?.request, "time"),
    method: textOf(record?.request, "method"),
    url: textOf(record?.request, "url"),
    header: textOf(record?.request, "header"),
    body: textOf(record?.request, "body"),
    statusMsg: textOf(record?.response, "statusMsg"),
    responseData: textOf(record?.response, "responseData"),
  };
}

/**
 * An address that can't be opened is written to the log, and the screen stays as it is.
 */
function touchURL(url: string): void {
  try {
    openAddress(url);
  } catch (error) {
    LogErr("打开链接出错", error);
  }
}

interface RequestLinesProps {
  data: RequestLogRecord | undefined;
  /** As a row of the list: without headers and body, and with the answer's beginning only. */
  brief?: boolean;
}

/** A request and its answer. */
export function RequestLines({ data, brief = false }: RequestLinesProps) {
  const { time, method, url, header, body, statusMsg, responseData } = textsOfRecord(data);
  return (
    <Box style={look.lines}>
      <Box style={look.head}>
        <Text style={[look.text, look.bold]}>Request:</Text>
        {brief && <Text style={[look.text, look.link]}>{"详情>"}</Text>}
      </Box>
      <Text style={look.text}>时间: {time}</Text>
      <Text style={look.text}>
        {method}:{" "}
        <Text style={look.link} onPress={url ? () => touchURL(url) : undefined}>
          {url}
        </Text>
      </Text>
      {!brief && <Text style={look.text}>head: {header}</Text>}
      {!brief && <Text style={look.text}>body: {body}</Text>}
      <Text style={[look.text, look.bold]}>Response:</Text>
      <Text style={look.text}>状态: {statusMsg}</Text>
      <Text style={look.text} lines={brief ? BRIEF_LINES : undefined}>
        data: {brief ? responseData.slice(0, BRIEF_LENGTH) : responseData}
      </Text>
    </Box>
  );
}

/**
 * Addresses and JSON have few places to wrap, so `break-all` lets them break between any two
 * characters.
 */
const look = styles({
  lines: { padding: `${space.block}px ${space.edge}px`, gap: space.tight },
  head: { flexDirection: "row", justifyContent: "space-between" },
  text: { fontSize: scale(40), color: ink.main, wordBreak: "break-all" },
  bold: { fontWeight: "bold" },
  link: { color: ink.link, textDecoration: "underline" },
});
