import { TitleBar } from "@components/bars/TitleBar";
import { TextButton } from "@components/buttons/TextButton";
import { HelperUtils } from "@globals";
import type { RequestLogRecord } from "@network/RequestLogStore";
import { copyText } from "@platform/clipboard";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { common } from "../looks";
import { RequestLines, textsOfRecord } from "./RequestLines";

/** One request and its answer in full. */
export default function RequestLogDetails({ data }: { data?: RequestLogRecord }) {
  const copyAction = async () => {
    const { method, url, header, body, responseData } = textsOfRecord(data);
    const copied = await copyText(
      `${method}:${url}; head:${header}; body:${body}; responseData:${responseData}`,
    );
    HelperUtils.alert(copied ? "复制成功" : "复制失败");
  };
  return (
    <Box style={common.page}>
      <TitleBar title="请求详情" rightButton={<TextButton text="复制" onPress={copyAction} />} />
      <Scroll>
        <RequestLines data={data} />
      </Scroll>
    </Box>
  );
}
