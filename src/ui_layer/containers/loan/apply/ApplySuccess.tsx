import { resultPictures } from "@assets/loan/results";
import { ResultPage } from "@components/states/ResultPage";
import { givenId, type Id, openScene } from "@globals";
import { onReturn } from "@platform/router/onReturn";
import { Screen } from "@platform/Screen";
import { canBeBooked, checkBooking } from "../bookingCheck";

const NOTICE = ["注意：davo不会以订单异常、系统升级为由，要求您点击", "任何链接进行退款操作"].join("\n");

/** The application is in. Where its car can be booked now, that is the next step. */
export default class ApplySuccess extends Screen<{ applyId: Id }> {
  private readonly applyId = givenId(this.props.applyId) ?? "";
  private readonly bookable = this.loads(() => checkBooking(this.applyId).then(canBeBooked));

  override componentDidMount() {
    this.forUser(this.bookable);
    // Back from the booking, the car may be his already.
    this.until(onReturn(this.context, this.bookable.load));
  }

  private book = () => openScene("BookOrderForLoan", { applyId: this.applyId });

  override render() {
    const bookable = this.bookable.data;
    return (
      <ResultPage
        title="申请成功"
        banner={resultPictures.banner}
        picture={resultPictures.sent}
        lines={["恭喜您分期申请已成功", ...(bookable ? ["如需办理线下申请流程，请现在立即订车"] : [])]}
        mainButton={{ text: bookable ? "立即订车" : undefined, onPress: this.book }}
        notice={NOTICE}
      />
    );
  }
}
