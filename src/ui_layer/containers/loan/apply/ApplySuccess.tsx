/*
 * Tells the applicant that the application was received and, where its car can be booked, offers
 * the booking as the next step. The loader's answer decides on the extra line and the button, and
 * it is asked for again on each return to the page.
 */
import { resultPictures } from "@assets/loan/results";
import { ResultPage } from "@components/states/ResultPage";
import { givenId, HelperUtils, type Id, openScene } from "@globals";
import { Screen } from "@platform/Screen";
import { isBookable } from "../bookingCheck";

const NOTICE = ["注意：davo不会以订单异常、系统升级为由，要求您点击", "任何链接进行退款操作"].join("\n");

/** The application is in. Where its car can be booked now, that is the next step. */
export default class ApplySuccess extends Screen<{ applyId: Id }> {
  private readonly applyId = givenId(this.props.applyId) ?? "";
  private readonly bookable = this.opensWith(() => isBookable(this.applyId), { ofUser: true });

  override componentDidMount() {
    // Back from the booking, the car may be his already.
    this.onReturn(() => HelperUtils.isLogin() && this.bookable.load());
  }

  private get nextStep() {
    // An answer of true gives the booking button and a failed first load a retry. While loading,
    // or when the car can't be booked, there is neither.
    const { data, failure, restart } = this.bookable;
    if (data) {
      const onPress = () => openScene("BookOrderForLoan", { applyId: this.applyId });
      return { line: "如需办理线下申请流程，请现在立即订车", mainButton: { text: "立即订车", onPress } };
    }
    // Only a load that never had an answer offers the retry. After an earlier false, a failed
    // reload changes nothing on the page.
    if (data === undefined && failure)
      return { line: "订车信息加载失败", mainButton: { text: "重新加载", onPress: restart } };
    return undefined;
  }

  override render() {
    // Without a next step both parts are empty, so the page shows the success line alone and no
    // button.
    const { line, ...button } = this.nextStep ?? {};
    return (
      <ResultPage
        title="申请成功"
        banner={resultPictures.banner}
        picture={resultPictures.sent}
        lines={["恭喜您分期申请已成功", ...(line ? [line] : [])]}
        {...button}
        notice={NOTICE}
      />
    );
  }
}
