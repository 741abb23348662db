/*
 * Lists the user's bookings page by page and opens the detail of the one pressed. An approved
 * booking leads to its service order, any other to the booking itself. One cancel popup serves all
 * rows and learns the booking's id when it is opened. An order event makes the list load again,
 * which is how a change made in the detail reaches it.
 */
import { OrderDeviceEventKey } from "@app/services/order/OrderModel";
import { orderPictures } from "@assets/order";
import { TitledPage } from "@components/bars/TitledPage";
import { PagedList } from "@components/lists/PagedList";
import { askForBookings } from "@components/maintenance/card/cardBooking";
import type { CancelReasonPopup } from "@components/order/CancelReasonPopup";
import { EmptyListView } from "@components/states/EmptyListView";
import { BookingStatus, type CardAppointment } from "@components/yearcard/records";
import { codeOf, HelperUtils, openScene } from "@globals";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { BookingRow } from "./BookingRow";
import { CardOrderType } from "./bookings";
import { CancelBookingPopup } from "./CancelBookingPopup";

/**
 * The two ids are not interchangeable: an approved booking with `maintainId` 9 and
 * `annualcardAppointId` 4 opens as type 2 with id 9, and while it waits, as type 1 with id 4. Type
 * and id must change together, since the detail picks its request by the type.
 */
const detailOf = ({ status, maintainId, annualcardAppointId }: CardAppointment) =>
  codeOf(status) === BookingStatus.APPROVED
    ? { orderType: CardOrderType.SERVICE, id: maintainId }
    : { orderType: CardOrderType.BOOKING, id: annualcardAppointId };

/** What the user has booked with his cards. */
export default class MyCardOrderList extends Screen {
  private readonly list = createRef<PagedList<CardAppointment>>();
  private readonly cancelPopup = createRef<CancelReasonPopup>();

  override componentDidMount() {
    this.listen(OrderDeviceEventKey, this.reload);
  }

  /**
   * An arrow field, so it keeps `this` when passed to `listen`. The ref is empty while no list is
   * mounted, and the call is then skipped.
   */
  private reload = () => this.list.current?.reload();

  private open(booking: CardAppointment): void {
    HelperUtils.uploadAction(279);
    openScene("MyCardOrderDetail", detailOf(booking));
  }

  /**
   * Opens the same scene as `open` and differs only in the action number reported. The button
   * shows on approved rows alone, so `detailOf` yields the service order here, whose detail holds
   * the code.
   */
  private showCode(booking: CardAppointment): void {
    HelperUtils.uploadAction(278);
    openScene("MyCardOrderDetail", detailOf(booking));
  }

  /**
   * Cancelling passes `annualcardAppointId` directly, not through `detailOf`: `BookingRow` offers
   * it only for waiting bookings, which have not become a service order.
   */
  override render() {
    return (
      <TitledPage title="我的预约">
        <PagedList<CardAppointment>
          ref={this.list}
          ofUser
          askAgain
          load={askForBookings}
          rowKey={({ annualcardAppointId }) => annualcardAppointId}
          row={(booking) => (
            <BookingRow
              booking={booking}
              onOpen={() => this.open(booking)}
              onCancel={() => this.cancelPopup.current?.open(booking.annualcardAppointId)}
              onShowCode={() => this.showCode(booking)}
            />
          )}
          empty={<EmptyListView contextText="暂无预约信息" picture={orderPictures.emptyOrders} />}
        />
        <CancelBookingPopup popup={this.cancelPopup} />
      </TitledPage>
    );
  }
}
