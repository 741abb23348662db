/*
 * Confirms a maintenance booking that a card pays for, and sends it. The booking itself arrives in
 * the scene's params; only the contact is edited here, in a form filled from the user's own
 * contact. A press runs submit, which checks the slot and hands over to the form; the form's
 * checks come next, and then book sends the request through createBespeak. After a success the
 * page goes back to the main screen and opens the result or the booking's detail over it.
 */
import { followOwnContact } from "@app/services/user/ownContact";
import { checkoutIcons } from "@assets/checkout";
import { icons } from "@assets/icons";
import { maintenanceIcons } from "@assets/maintenance";
import { TotalBar } from "@components/bars/TotalBar";
import { askToGiveUp } from "@components/booking/order/parts";
import { OrderFrame } from "@components/checkout/OrderFrame";
import { type Check, filled, isMobile } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import { FormRows, type TextRow } from "@components/forms/FormRows";
import { MOBILE } from "@components/forms/spellings";
import { CoveredRows } from "@components/maintenance/card/YearMaintainTemplates";
import type { MaintenanceTemplate } from "@components/maintenance/packages";
import { isTooSoonForCard, SLOT_IS_OVER, type Visit } from "@components/maintenance/slots";
import { SPACED } from "@components/prices/PriceText";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { backTo, givenId, givenList, HelperUtils, openScene, prepareScenes } from "@globals";
import { isSuccess } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Scroll } from "@platform/view/Scroll";
import { CarLines } from "../CarLines";
import { type CardAppointmentDraft, type CardContact, createBespeak } from "./createBespeak";

interface Params extends CardAppointmentDraft {
  maintenanceTemplates?: MaintenanceTemplate[] | undefined;
  /**
   * Needed only to check the slot on submitting; without it that check is skipped.
   */
  visit?: Visit;
}

/**
 * MOBILE is spread first, so the field, label and hint written after it win over its own.
 */
const ROWS: readonly TextRow<keyof CardContact>[] = [
  { field: "userName", label: "姓名", hint: "请输入你的真实名字", maxLength: 10, autoComplete: "name" },
  { ...MOBILE, field: "phoneNum", label: "电话", hint: "请输入手机号码" },
];

/**
 * The order decides which complaint comes first. A name with a space beside an empty number is
 * told about the space; a name with an emoji beside a malformed number is told about the number.
 */
const CHECKS: readonly Check<CardContact>[] = [
  { field: "userName", test: filled, message: "请输入您的真实姓名" },
  { field: "userName", test: (name) => !name.includes(" "), message: "用户名存在空格" },
  { field: "phoneNum", test: filled, message: "手机号码不能为空" },
  { field: "phoneNum", test: isMobile, message: "手机号码格式不对" },
  {
    field: "userName",
    // Negated, because a test answers true for a good value while emojiCheck answers true for a
    // bad one.
    test: (name) => !HelperUtils.emojiCheck(name),
    message: "联系人包含非法表情，请您重新输入！",
  },
];

/** The kind of detail page that shows a card's booking. */
const CARD_APPOINTMENT = 1;

/**
 * Parts named A and B become （A、B）; an empty list leaves just the brackets.
 */
const allPartsText = ({ maintenanceItems }: MaintenanceTemplate) =>
  `（${givenList(maintenanceItems)
    .map(({ maintenancePart }) => maintenancePart?.partsName)
    .join("、")}）`;

/** The confirmation of a booking that a card pays for. */
export default class YearCarMaintainPayment extends Screen<Params> {
  private readonly form = new Form(this, { start: { userName: "", phoneNum: "" }, checks: CHECKS });

  override componentDidMount() {
    // Fills both fields at once from the user's contact; until they are filled or typed in, they
    // are empty and fail the checks.
    this.until(followOwnContact(({ name, mobile }) => this.form.fill({ userName: name, phoneNum: mobile })));
    // Asked for on opening, well before book needs that scene.
    this.until(prepareScenes("PriceOrderStatus"));
  }

  private submit = () => {
    const { visit } = this.props;
    // Judged at each press and not once on opening, since time passes while the page stands open.
    // A slot that is over stops here, before the form checks or sends anything.
    if (visit && isTooSoonForCard(visit.day, visit.slot)) return HelperUtils.alert(SLOT_IS_OVER);
    return this.form.submit(this.book);
  };

  private book = async (contact: CardContact) => {
    HelperUtils.uploadAction(277);
    const answer = await this.answer(createBespeak(this.props, contact));
    // Both the envelope and the success flag must agree, and a missing flag counts as a refusal.
    // The page then stays open for another try.
    if (!isSuccess(answer) || answer.success !== true) return toastRefusal(answer, "提交失败");
    // A notice comes with a booking that was found instead of freshly confirmed. It replaces the
    // usual toast and, further down, selects the detail page.
    showToast(answer.notice ?? "下单成功");
    const { bespeakTime } = this.props;
    try {
      // Goes back first, so that the next scene opens over the main screen and not over this
      // finished order.
      backTo("MainScreen");
    } finally {
      // The booking exists, whatever has gone wrong on the way back.
      const booking = { orderType: CARD_APPOINTMENT, id: givenId(answer.data) };
      // One that was found may be for another time than he has chosen since.
      if (answer.notice) openScene("MyCardOrderDetail", booking);
      else openScene("PriceOrderStatus", { isSuccess: true, ...booking, bespeakTime });
    }
    // Returned on the successful path alone, so that the form does not invite a second order while
    // the page is being left.
    return STAY_BUSY;
  };

  /**
   * The total is a fixed 0, since the card covers the service. The form's busy state goes to both
   * the frame and the bar, so the two show the same progress.
   */
  override render() {
    const { car = {}, merchant, bespeakTime = "", maintenanceTemplates } = this.props;
    return (
      <OrderFrame title="结算" sending={this.form.busy} onLeave={() => askToGiveUp(this.closeScene)}>
        <Scroll dragClosesKeyboard>
          <FormRows<keyof CardContact> form={this.form} rows={ROWS} />
          <Section>
            <CarLines
              logo={car.logoImgUrl}
              title={[car.brandName, car.carModelName].join(" - ")}
              note={car.carLicence}
            />
          </Section>
          <Section title={merchant?.name ?? ""} icon={checkoutIcons.shop}>
            <InfoRow icon={icons.clock} title="服务时间">
              {bespeakTime}
            </InfoRow>
            <InfoRow icon={maintenanceIcons.list} title="保养套餐明细" />
            <CoveredRows templates={givenList(maintenanceTemplates)} partsText={allPartsText} />
          </Section>
        </Scroll>
        <TotalBar
          label="实付款："
          sign={SPACED}
          total={0}
          text="提交订单"
          busy={this.form.busy}
          onPress={this.submit}
        />
      </OrderFrame>
    );
  }
}
