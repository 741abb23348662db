/*
 * Makes the brief form of a logged request tappable as a row of the list. The row keeps no state:
 * a tap hands its own record to `buttonAction`, and the caller decides what happens.
 */
import { stroke } from "@globals";
import type { RequestLogRecord } from "@network/RequestLogStore";
import { hairline } from "@platform/device";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { RequestLines } from "./RequestLines";

interface RequestLogRowProps {
  data: RequestLogRecord;
  buttonAction: (data: RequestLogRecord) => void;
}

export const RequestLogRow = ({ data, buttonAction }: RequestLogRowProps) => (
  <Touch style={look.row} feedback="underlay" onPress={() => buttonAction(data)}>
    <RequestLines brief data={data} />
  </Touch>
);

const look = styles({ row: { borderBottom: `${hairline}px solid ${stroke.divider}` } });
