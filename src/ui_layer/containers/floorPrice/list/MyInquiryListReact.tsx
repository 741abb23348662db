/*
 * Shows the user's inquiries page by page and opens the detail of the one pressed. The paged list
 * holds the data; this screen only tells it to reload, either on one of `INQUIRY_CHANGES` or when
 * the detail calls back.
 */
import { inquiryPictures } from "@assets/floorprice";
import { TitledPage } from "@components/bars/TitledPage";
import { PagedList } from "@components/lists/PagedList";
import { EmptyListView } from "@components/states/EmptyListView";
import { openScene, prepareScenes } from "@globals";
import type { InquirySheet } from "@network/InquirySheet";
import { Screen } from "@platform/Screen";
import type { InquiryPage } from "@store/slices/myinquirylist";
import { createRef } from "react";
import { askForInquiries, INQUIRY_CHANGES, PAGE_SIZE } from "../inquiryApi";
import { InquiryRow } from "./InquiryRow";

/** The user's inquiries, newest first. */
export default class MyInquiryListReact extends Screen {
  private readonly list = createRef<PagedList<InquirySheet, InquiryPage>>();

  override componentDidMount() {
    for (const change of INQUIRY_CHANGES) this.listen(change, this.onRefresh);
    this.until(prepareScenes("FloorPriceOrderDetail"));
  }

  /**
   * An arrow field, so it keeps `this` when passed as a listener or `callBack`. While no list is
   * mounted it does nothing.
   */
  private onRefresh = () => this.list.current?.reload();

  private renderRow = (inquiry: InquirySheet) => (
    <InquiryRow
      inquiry={inquiry}
      onOpen={() => openScene("FloorPriceOrderDetail", { orderId: inquiry.id, callBack: this.onRefresh })}
    />
  );

  /**
   * The last page is told from the count: of 25 inquiries, page 2 isn't the last (2 > 2.5 fails)
   * but page 3 is. A missing count is taken as 0 and ends the list at page 1.
   */
  override render() {
    return (
      <TitledPage title="我的询价单">
        <PagedList<InquirySheet, InquiryPage>
          ref={this.list}
          ofUser
          askAgain
          load={askForInquiries}
          rows={({ inquirys }) => inquirys}
          isLast={({ count = 0 }, page) => page > count / PAGE_SIZE}
          rowKey={({ id }) => id}
          row={this.renderRow}
          empty={<EmptyListView contextText="暂时没有询价单哦！" picture={inquiryPictures.empty} />}
        />
      </TitledPage>
    );
  }
}
