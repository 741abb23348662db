/*
 * Shows one logged request with its answer uncut, and copies it as one line of text.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { TextButton } from "@components/buttons/TextButton";
import { HelperUtils } from "@globals";
import type { RequestLogRecord } from "@network/RequestLogStore";
import { copyText } from "@platform/clipboard";
import { Scroll } from "@platform/view/Scroll";
import { RequestLines, textsOfRecord } from "./RequestLines";

/** One request and its answer in full. */
export default function RequestLogDetails({ data }: { data?: RequestLogRecord }) {
  const copyAction = async () => {
    const { method, url, header, body, responseData } = textsOfRecord(data);
    // `textsOfRecord` gives "" for what is missing, so the labels stay: a GET without body or
    // answer ends in "; body:; responseData:".
    const copied = await copyText(
      `${method}:${url}; head:${header}; body:${body}; responseData:${responseData}`,
    );
    // `copyText` reports by its result whether the clipboard took the text.
    HelperUtils.alert(copied ? "复制成功" : "复制失败");
  };
  return (
    <TitledPage title="请求详情" rightButton={<TextButton text="复制" onPress={copyAction} />} white>
      <Scroll>
        <RequestLines data={data} />
      </Scroll>
    </TitledPage>
  );
}
