/*
 * Shows the courier, the waybill number and the traces of one order's parcel. The record is
 * fetched by order id when the screen opens, and Loaded hands it to the function that draws it.
 * There the traces are put newest first, an order on which Traces relies.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { DetailBlock, DetailLines, InfoLine, SectionTitleCell } from "@components/order/detailRows";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { fc3, givenId, type Id, themeColor } from "@globals";
import { listOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { Dot, TimelineRow } from "./TimelineRow";
import { newestFirst } from "./timeline";
import { fetchLogistics, type LogisticsTrace } from "./trackingApi";

/** The courier's own account of a parcel. */
export default class ExpressInfo extends Screen<{ orderId?: Id }> {
  /**
   * Without an order id the service function is still called, with an empty text.
   */
  private readonly logistics = this.opensWith(() => fetchLogistics(givenId(this.props.orderId) ?? ""), {
    ofUser: true,
  });

  override render() {
    // The record may be missing: both lines then keep their labels and have a blank value.
    return (
      <TitledPage title="查看物流">
        <Loaded from={this.logistics}>
          {(record) => (
            <Scroll>
              <DetailBlock>
                <DetailLines>
                  <InfoLine label="物流公司 :" value={` ${record?.shipperName ?? ""}`} />
                  <InfoLine label="运单号 :" value={` ${record?.logisticCode ?? ""}`} />
                </DetailLines>
              </DetailBlock>
              <Traces traces={newestFirst(listOf(record?.tracesInfos))} />
            </Scroll>
          )}
        </Loaded>
      </TitledPage>
    );
  }
}

/**
 * Place 0 is taken for the newest trace and gets the larger dot and the theme colour. A single
 * trace is both first and last, so no line leaves its dot. Without traces the section title stays,
 * and the empty view follows below the block.
 */
const Traces = ({ traces }: { traces: LogisticsTrace[] }) => (
  <>
    <DetailBlock>
      <SectionTitleCell title="物流跟踪" />
      <Box role="list">
        {traces.map(({ acceptStation, acceptTime }, place) => (
          <TimelineRow
            key={`${acceptTime} ${acceptStation}`}
            marker={place === 0 ? <Dot size={40} color={themeColor} /> : <Dot size={27} />}
            isFirst={place === 0}
            isLast={place === traces.length - 1}
            colours={place === 0 ? [themeColor, themeColor] : [fc3, fc3]}
            lines={2}
            time={acceptTime}
          >
            {acceptStation}
          </TimelineRow>
        ))}
      </Box>
    </DetailBlock>
    {traces.length === 0 && <EmptyListView contextText="暂无物流信息" />}
  </>
);
