import { Cnf } from "@globals";
import { clock } from "@platform/clock";
import {
  type BatchStatisticsItem,
  DataBatchStatistics,
  type StatisticsFlow,
  statisticsFields,
} from "./DataBatchStatistics";

type FlowRecord = Partial<StatisticsFlow>;
type Parts = Required<Omit<BatchStatisticsItem, "flow">>;

/** The address of the block that the app started with; modes without it send no batch statistics. */
const address = Cnf.DATA_STATISTICS && `${Cnf.DATA_STATISTICS}/statistics-rest-app/api/batchStatistics`;

const FLOW_TYPES = {
  FLOW_TYPE_DEF: 1,
  FLOW_TYPE_GOODS: 2,
  FLOW_TYPE_AD: 3,
  FLOW_TYPE_KEYWORKD: 4,
  FLOW_TYPE_EVENT: 5,
} as const;

function queue(flowType: number, flow: FlowRecord | undefined, part?: Partial<Parts>): void {
  if (!address) return;
  DataBatchStatistics.startBatchStatistics(address, {
    ...part,
    flow: { ...flow, ...statisticsFields, flowType, submitTime: clock.now() },
  });
}

/** What users look at, tap and search for, sent in batches. Nothing of it can fail for the caller. */
export const FlowStatistics = {
  ...FLOW_TYPES,

  startStatisticsFlow: (flow?: FlowRecord): void => queue(FLOW_TYPES.FLOW_TYPE_DEF, flow),

  startStatisticsFlowGoods(flowGoods: Parts["flowGoods"] | undefined, flow?: FlowRecord): void {
    if (flowGoods) queue(FLOW_TYPES.FLOW_TYPE_GOODS, flow, { flowGoods });
  },

  startStatisticsFlowAdsense(FlowAdsense: Parts["FlowAdsense"] | undefined, flow?: FlowRecord): void {
    if (FlowAdsense) queue(FLOW_TYPES.FLOW_TYPE_AD, flow, { FlowAdsense });
  },

  startStatisticsFlowKeyword(flowKeyword: Parts["flowKeyword"] | undefined, flow?: FlowRecord): void {
    if (flowKeyword) queue(FLOW_TYPES.FLOW_TYPE_KEYWORKD, flow, { flowKeyword });
  },

  startStatisticsFlowEvent(flowEvent: Parts["flowEvent"] | undefined, flow?: FlowRecord): void {
    if (flowEvent) queue(FLOW_TYPES.FLOW_TYPE_EVENT, flow, { flowEvent });
  },
};
/** @public */
export default FlowStatistics;
