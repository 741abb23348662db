/*
 * Shows one booking or one service order on the same page, the `orderType` param deciding which
 * request is sent. Both requests answer with a `ShownBooking`, and the presence of its `order`
 * then steers which blocks and which foot button appear. The foot offers at most one operation:
 * confirm the service, cancel the booking or delete the order. Cancelling and deleting go through
 * popups held by refs, and an order event loads the detail anew.
 */
import { deleteOrder } from "@app/services/order/OrderApi";
import { OrderDeviceEventKey } from "@app/services/order/OrderModel";
import { TitledPage } from "@components/bars/TitledPage";
import { CustomAlert } from "@components/dialogs/CustomAlert";
import { GuessYouLikeStrip } from "@components/goods/GuessYouLikeStrip";
import type { CancelReasonPopup } from "@components/order/CancelReasonPopup";
import { changing } from "@components/order/changing";
import { DetailBlock } from "@components/order/detailRows";
import { ButtonBar, OrderOperationButton } from "@components/order/OrderOperationBar";
import { CardQrCodeView } from "@components/order/StoreQrCodeView";
import { Loaded } from "@components/states/Loaded";
import { BookingStatus } from "@components/yearcard/records";
import { callGiven, codeOf, givenId, ground, HelperUtils, type Id, phoneBars } from "@globals";
import { showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import {
  askForBooking,
  askForServiceOrder,
  CardOrderType,
  confirmService,
  type ShownBooking,
} from "./bookings";
import { CancelBookingPopup } from "./CancelBookingPopup";
import { NumberBlock, PriceBlock, RefusalBlock, ServiceBlock, StoreBlock } from "./detailBlocks";

interface MyCardOrderDetailParams {
  /** A `CardOrderType`. */
  orderType?: number;
  /** Of the booking, or of the service order. */
  id?: Id | undefined;
  cancleSuccess?: () => void;
}

/** A booking made with a card, or the service order that it has become. */
export default class MyCardOrderDetail extends Screen<MyCardOrderDetailParams, { confirmed: boolean }> {
  /**
   * Set when the user confirms and not set back, so this screen offers no further operation
   * afterwards, not even deletion of the finished order.
   */
  override state = { confirmed: false };
  private readonly id = givenId(this.props.id) ?? "";
  /**
   * Whatever does not come out as the number 2, a missing value included, is treated as a booking.
   */
  private readonly isService = Number(givenId(this.props.orderType)) === CardOrderType.SERVICE;
  /**
   * The loader reads `id` and `isService`. Fields are initialised in the order they are written,
   * so both have to stay above this one.
   */
  private readonly detail = this.opensWith(
    () => (this.isService ? askForServiceOrder : askForBooking)(this.id),
    { ofUser: true },
  );
  private readonly cancelPopup = createRef<CancelReasonPopup>();
  private readonly deleteQuestion = createRef<CustomAlert>();

  override componentDidMount() {
    // Changes made to orders elsewhere are announced under this key, and the detail is then asked
    // for again.
    this.listen(OrderDeviceEventKey, this.detail.load);
  }

  private askToConfirm = () =>
    HelperUtils.confirmToLeave({ message: "确认完成服务？", sureAction: this.confirm });

  /**
   * The state is set before the request goes out, so the button is gone while the answer is
   * awaited. When the service was not confirmed, the detail is loaded again to show where the
   * order really stands.
   */
  private confirm = this.once(async () => {
    this.setState({ confirmed: true });
    if (await this.answer(confirmService(this.id)))
      showAlert({ title: "提示", message: "确认服务成功!", buttons: [{ text: "确定" }] });
    else this.detail.load();
  });

  private cancelled = () => callGiven(this.props.cancleSuccess);

  /**
   * `changing` answers whether the deletion was done. If not, the method stops here and the order
   * stays on screen; the toast and the closing belong to success alone.
   */
  private remove = this.once(async () => {
    if (!(await changing(deleteOrder(this.id)))) return;
    showToast("删除成功");
    this.closeScene();
  });

  /**
   * The order of the cases matters. A service order at 服务完成 is caught by the confirm case, so it
   * cannot reach the delete case below, which takes the same name. A service order at 交易完成 passes
   * the first two cases and gets 删除订单.
   */
  private operationFor({ order, status, statusName }: ShownBooking) {
    // Nothing is offered once the user has confirmed, nor for a service order that is not marked
    // `isVisibled`.
    if (this.state.confirmed || (order && !order.isVisibled)) return undefined;
    if (order && statusName === "服务完成")
      return { desc: "确认服务", needHighlight: true, onButtonPress: this.askToConfirm };
    // A booking without a status counts as waiting, as it does in `statusTextOf`, so the label 待审核
    // and the cancel button agree.
    if (!order && Number(status ?? BookingStatus.WAITING) === BookingStatus.WAITING)
      return { desc: "取消预约", onButtonPress: () => this.cancelPopup.current?.open(this.id) };
    if (statusName === "交易完成" || statusName === "服务完成")
      return { desc: "删除订单", onButtonPress: () => this.deleteQuestion.current?.show() };
    return undefined;
  }

  /**
   * Passed to `Loaded` as its child and called with the loaded booking. The operation stands
   * outside the `Scroll`, so it stays in view while the blocks move, and the whole foot is left
   * out when there is none.
   */
  private renderDetail = (booking: ShownBooking) => {
    const { order } = booking;
    const operation = this.operationFor(booking);
    return (
      <>
        <Scroll onRefresh={this.detail.refresh} refreshing={this.detail.refreshing}>
          <NumberBlock {...booking} id={this.id} />
          {codeOf(booking.status) === BookingStatus.REFUSED && <RefusalBlock {...booking} />}
          {order && (
            <DetailBlock>
              <CardQrCodeView orderId={this.id} verifyCode={order.verifyCode} />
            </DetailBlock>
          )}
          <ServiceBlock {...booking} />
          <StoreBlock {...booking} />
          <PriceBlock {...booking} />
          {order && <GuessYouLikeStrip typeCode={0} />}
        </Scroll>
        {operation && (
          <Box style={look.foot}>
            <ButtonBar>
              <OrderOperationButton {...operation} />
            </ButtonBar>
          </Box>
        )}
      </>
    );
  };

  /**
   * The popup and the question are siblings of `Loaded`, not part of the loaded content, so their
   * refs do not hang on the detail being drawn.
   */
  override render() {
    return (
      <TitledPage title={this.isService ? "订单详情" : "预约单详情"}>
        <Loaded from={this.detail}>{this.renderDetail}</Loaded>
        <CancelBookingPopup popup={this.cancelPopup} onCancelled={this.cancelled} />
        <CustomAlert
          ref={this.deleteQuestion}
          context="确定删除订单？"
          rightButtonTitle="删除"
          submit={this.remove}
        />
      </TitledPage>
    );
  }
}

/**
 * The bottom padding lifts the button by the height of the phone's own bottom bar.
 */
const look = styles({ foot: { paddingBottom: phoneBars.bottom, background: ground.card } });
