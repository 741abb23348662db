/*
 * Lists the auctions that the user has registered for and carries out what each row offers. A row
 * reports a tap as the name of an action, which is looked up in one table that leads to the
 * auction, the cashier, the pick-up form or the order. Only the form needs data of its own, so
 * that action waits for an answer before it opens a scene. When a row's countdown ends, just that
 * row is asked for again, while the GO_TO_MYAUCTION event reloads the list.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { PagedList } from "@components/lists/PagedList";
import { HelperUtils, openScene } from "@globals";
import { isSuccess, messageOf } from "@network/envelope";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { openDepositCashier } from "../requests";
import { askForDeposits, askForPurchase, type DepositRow, pickUpOf, type RowAction } from "./deposits";
import { MyAuctionRow } from "./MyAuctionRow";

const PAGE_SIZE = 20;
const from = "MyAuction";

/** The auctions that the user has registered for. */
export default class MyAuction extends Screen {
  private readonly list = createRef<PagedList<DepositRow>>();

  override componentDidMount() {
    this.listen("GO_TO_MYAUCTION", () => this.list.current?.reload());
  }

  /**
   * The form never opens without purchase data: a success that brings none gets the network
   * error's text. An absent answer ends without an alert.
   */
  private goSubmitOrder = async (row: DepositRow) => {
    const answer = await this.unlessReplaced(askForPurchase(row));
    if (!answer) return undefined;
    if (isSuccess(answer) && answer.data) return openScene("SubmitOrder", pickUpOf(row, answer.data));
    const message = isSuccess(answer) ? "网络出错！" : messageOf(answer, "网络出错！");
    return message && HelperUtils.alert(message);
  };

  /**
   * Must stay below goSubmitOrder: fields are initialised from top to bottom, and WRITE reads that
   * one at once.
   */
  private readonly actions: Record<RowAction | "OPEN", (row: DepositRow) => unknown> = {
    OPEN: ({ auctionId }) => openScene("AuctionNewCarDetail", { activityId: auctionId, from }),
    PAY: ({ itemId = "", deposit, linkman = "", mobile = "", auctionId = "" }) =>
      openDepositCashier({ targetId: itemId, fee: deposit, linkman, mobile, from, activityId: auctionId }),
    WRITE: this.goSubmitOrder,
    CHECK: ({ orderId = "" }) => openScene("CarOrderDetail", { orderNum: orderId }),
  };

  /**
   * Asks by itemId and takes the first row of the answer. A failed request counts as an empty
   * list, which leaves the old row in place.
   */
  private async refreshAuctionData({ id, itemId }: DepositRow): Promise<void> {
    const [fresh] = await this.latest(
      `row ${id}`,
      askForDeposits({ itemId }).catch(() => []),
    );
    if (fresh) this.list.current?.replace(id, fresh);
  }

  private row = (row: DepositRow) => (
    <MyAuctionRow
      row={row}
      onAction={(action) => HelperUtils.checkQuick() && this.actions[action](row)}
      onTimeEnd={() => this.refreshAuctionData(row)}
    />
  );

  override render() {
    return (
      <TitledPage title="我的竞拍" noLine>
        <PagedList<DepositRow>
          ref={this.list}
          load={(pageNumber) => askForDeposits({ pageNumber, pageSize: PAGE_SIZE })}
          rowKey={({ id }) => id}
          row={this.row}
          empty="暂无竞拍信息"
          ofUser
          askAgain
        />
      </TitledPage>
    );
  }
}
