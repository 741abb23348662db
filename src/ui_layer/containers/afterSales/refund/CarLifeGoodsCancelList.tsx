/*
 * Lists refunds page by page, either all that the service gives or those narrowed by an order or
 * by ids. The list does the loading and asks `loadData` for each page. Row actions and a finished
 * withdrawal both reload it through its reference, while the one Withdrawal serves every row.
 */
import type { RefundSummary } from "@app/services/order/RefundModel";
import { orderPictures } from "@assets/order";
import { TitledPage } from "@components/bars/TitledPage";
import { PagedList } from "@components/lists/PagedList";
import { EmptyListView } from "@components/states/EmptyListView";
import { givenId, type Id, prepareScenes } from "@globals";
import { createRef } from "react";
import { askRefunds, type RefundPage } from "../refundApi";
import { RefundListRow } from "./RefundListRow";
import { RefundScreen, type WayBack } from "./RefundScreen";
import { Withdrawal } from "./Withdrawal";

export interface RefundListParams extends WayBack {
  /** Only the refunds of this order. */
  orderId?: Id | undefined;
  /** Only these. */
  returnIds?: readonly Id[];
  serverType?: number;
}

/** The user's refunds. */
export default class CarLifeGoodsCancelList extends RefundScreen<RefundListParams> {
  private readonly list = createRef<PagedList<RefundSummary, RefundPage>>();

  override componentDidMount() {
    super.componentDidMount();
    // Any row might offer a withdrawal, so the reasons are fetched ahead, but only once the screen
    // is idle.
    this.whenIdle(() => this.withdrawal.current?.getCancelApplyReasons());
    this.until(prepareScenes("CarLifeGoodsCancelDetail"));
  }

  /**
   * Ids for which `givenId` has no answer are dropped: three ids with one such leave two. Without
   * an array the filter is null, whereas an empty array stays empty, so the two cases remain
   * distinct in the request.
   */
  private loadData = (page: number) => {
    const { orderId, returnIds } = this.props;
    const ids = Array.isArray(returnIds) ? returnIds.flatMap((id) => givenId(id) ?? []) : null;
    return askRefunds(givenId(orderId) ?? null, ids, page);
  };

  /**
   * Looks the list up at the time of the call, as the reference is empty until the list is drawn.
   */
  private refresh = () => this.list.current?.reload();

  private row = (rowData: RefundSummary) => (
    <RefundListRow
      rowData={rowData}
      serverType={this.props.serverType ?? 0}
      cancelBtnPress={this.withdraw}
      callBack={this.refresh}
    />
  );

  override render() {
    return (
      <TitledPage title="退款/售后" pressLeft={this.popToBack}>
        <PagedList
          ref={this.list}
          ofUser
          load={this.loadData}
          rows={(page) => page.returnInfoVos}
          rowKey={({ returnId }) => returnId}
          row={this.row}
          rowHeight={240}
          empty={<EmptyListView picture={orderPictures.emptyOrders} contextText="还没有退款单哦~" />}
        />
        <Withdrawal ref={this.withdrawal} onChanged={this.refresh} />
      </TitledPage>
    );
  }
}
