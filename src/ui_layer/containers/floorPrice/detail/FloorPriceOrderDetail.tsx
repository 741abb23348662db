import { TitledPage } from "@components/bars/TitledPage";
import { ButtonBar, OrderOperationButton } from "@components/order/OrderOperationBar";
import { Loaded } from "@components/states/Loaded";
import {
  callGiven,
  codeOf,
  givenId,
  ground,
  HelperUtils,
  type Id,
  phoneBars,
  prepareScenes,
  settings,
} from "@globals";
import { isDone, wordless } from "@network/envelope";
import { type InquirySheet, InquiryStatus } from "@network/InquirySheet";
import { listOf } from "@network/read";
import { toastRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { askForInquiry, cancelInquiry, INQUIRY_CHANGES, sendVoucher } from "../inquiryApi";
import { nextStepOf } from "../inquirySteps";
import { CancelInquiryReasonPop } from "./CancelInquiryReasonPop";
import { FloorPriceQuoteCard } from "./FloorPriceQuoteCard";
import { InquiryCard } from "./InquiryCard";
import { StatusArea } from "./StatusArea";

interface Params {
  /** The inquiry's number. */
  orderId?: Id;
  /** Hears that a cancellation was answered. */
  callBack?: () => void;
}

const { UNPAID, WAITING, QUOTED, BOUGHT } = InquiryStatus;
const CANCELLABLE: readonly number[] = [UNPAID, WAITING, QUOTED];

/** One inquiry: where it stands, the sellers' quotations, and what was asked. */
export default class FloorPriceOrderDetail extends Screen<Params, { showPop: boolean }> {
  override state = { showPop: false };
  private readonly id = givenId(this.props.orderId) || settings.floorPrice.inquiry;
  private readonly orderData = this.opensWith(() => askForInquiry(this.id), {
    ofUser: true,
    onData: () => this.answers++,
  });
  /** Each answer brings new cards, folded. */
  private answers = 0;

  override componentDidMount() {
    for (const change of INQUIRY_CHANGES) this.listen(change, this.orderData.refresh);
    this.until(prepareScenes("SureBuyNewCar", "SuitablePrice", "ConfirmPay"));
  }

  private sendSMS = this.once(async () => {
    HelperUtils.uploadAction(45);
    const answer = await this.answer(sendVoucher(this.id));
    if (!isDone(answer)) return toastRefusal(wordless(answer), "发送短信失败");
    showToast("发送短信成功");
    return STAY_BUSY;
  });

  private askWhy = () => {
    HelperUtils.uploadAction(43);
    this.setState({ showPop: true });
  };

  private dismissPop = () => this.setState({ showPop: false });

  /** Goes on after the user has left: the list must hear of it all the same. */
  private cancelFetch = this.onceFor([], async (reasonId: number, reason: string) => {
    this.dismissPop();
    const answer = await cancelInquiry(this.id, reasonId, reason);
    if (!isDone(answer)) toastRefusal(answer);
    callGiven(this.props.callBack);
    this.closeScene();
  });

  private addStore(inquiry: InquirySheet) {
    const status = codeOf(inquiry.status);
    if (status !== QUOTED && status !== BOUGHT) return null;
    return listOf(inquiry.quotations).map((quotation, place) => (
      <FloorPriceQuoteCard
        key={`${this.answers}/${place}`}
        data={quotation}
        orderData={inquiry}
        isCommit={status === BOUGHT}
        refresh={this.orderData.refresh}
      />
    ));
  }

  private renderFoot(inquiry: InquirySheet) {
    const step = nextStepOf(inquiry, { pay: 44 });
    const cancellable = CANCELLABLE.includes(codeOf(inquiry.status));
    if (!step && !cancellable) return null;
    return (
      <Box style={look.foot}>
        <ButtonBar>
          {cancellable && <OrderOperationButton desc="取消询价单" onButtonPress={this.askWhy} />}
          {step && <OrderOperationButton desc={step.text} needHighlight onButtonPress={step.onPress} />}
        </ButtonBar>
      </Box>
    );
  }

  override render() {
    const { refresh, refreshing } = this.orderData;
    return (
      <TitledPage title="询价单详情">
        <Loaded from={this.orderData}>
          {(inquiry) => (
            <>
              <Scroll onRefresh={refresh} refreshing={refreshing} refreshLabel="刷新订单状态">
                <StatusArea inquiry={inquiry} onSendSMS={this.sendSMS} />
                {this.addStore(inquiry)}
                <InquiryCard inquiry={inquiry} />
              </Scroll>
              {this.renderFoot(inquiry)}
            </>
          )}
        </Loaded>
        {this.state.showPop && (
          <CancelInquiryReasonPop onPressBtnRight={this.cancelFetch} dismissPop={this.dismissPop} />
        )}
      </TitledPage>
    );
  }
}

const look = styles({ foot: { paddingBottom: phoneBars.bottom, background: ground.card } });
