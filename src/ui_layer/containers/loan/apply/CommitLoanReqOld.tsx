/*
 * Shows the loan form for a purchase already under way, filled from the user's last application
 * where there is one. Confirming passes the sign-in, then the form's checks, then `send`, which
 * posts the entries together with the purchase from the props. Once an application id is back, the
 * form leaves the stack and the success page opens with that id, from where the order goes on. A
 * refusal ends in a message and leaves the user on the form.
 */
import type { SceneKey } from "@app/globals/navigation";
import { demandSignIn } from "@app/services/account/demandSignIn";
import { IdCardRow } from "@components/booking/registrant/IdCardRow";
import { BottomChoiceSheet } from "@components/dialogs/BottomChoiceSheet";
import { Form } from "@components/forms/Form";
import { FormRows } from "@components/forms/FormRows";
import { RadioGroup } from "@components/forms/RadioGroup";
import { InfoRow } from "@components/rows/InfoRow";
import { backTo, HelperUtils, openScene, prepareScenes } from "@globals";
import { isSuccess, wordless } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { useRef } from "react";
import { LoanApplyType } from "../LoanApplyType";
import { LoanCarRow } from "../LoanCarRow";
import { ApplicationPage } from "./ApplicationPage";
import { applicantRows, NOBODY } from "./applicant";
import {
  CAREERS,
  type CommitLoanReqOldParams,
  checks,
  type Entries,
  entriesOf,
  HOUSINGS,
  NOT_CHOSEN,
  SOCIAL_SECURITY,
  sendPurchaseApplication,
} from "./purchase";
import { APPLY_FAILED, getLoanReqObj } from "./requests";

/**
 * The page that each kind of purchase started from. For a type that is not listed, `send` merely
 * closes the form.
 */
const PURCHASE_PAGES: Partial<Record<number, SceneKey>> = {
  [LoanApplyType.FIXED_PRICE]: "BuyItNowPage",
  [LoanApplyType.GROUP_BUY]: "GroupPurchaseDetail",
  [LoanApplyType.FLASH_SALE]: "SecKillNewCarDetail",
};
const OFF_THE_SHELF = "AAORD24025";

const { name, mobile, idCard } = applicantRows;
const TYPED = [{ ...name, label: "姓        名" }, mobile];

/** Applies for the loan of a car that is being bought. The order itself follows on the next page. */
export default class CommitLoanReqOld extends Screen<CommitLoanReqOldParams> {
  /**
   * `NOT_CHOSEN` is -1 and the checks want a code above 0, so a row that nobody touched stops the
   * form with its own message. A `selectIndex` of 0 is kept by `??` and stopped in the same way.
   */
  private readonly form = new Form<Entries>(this, {
    start: {
      ...NOBODY,
      jobId: NOT_CHOSEN,
      houseType: NOT_CHOSEN,
      socialSecurity: this.props.selectIndex ?? NOT_CHOSEN,
    },
    checks,
  });

  private readonly last = this.loads(getLoanReqObj, {
    onData: (last) => last && this.form.fill(entriesOf(last)),
  });

  override componentDidMount() {
    this.forUser(this.last);
    this.until(prepareScenes("CommitSuccessPage"));
  }

  /**
   * A guest gets no further than `demandSignIn`, so he sees the sign-in page and no complaint
   * about empty fields.
   */
  private submit = () => demandSignIn() && this.form.submit(this.send);

  private send = async (entries: Entries) => {
    const { loanData, orderData, brandId, coupons } = this.props;
    // The user may leave while the request is out. The answer is awaited through `answerHere`
    // because the steps below close and open scenes, which a late answer must not do.
    const answer = await this.answerHere(sendPurchaseApplication(entries, this.props));
    // Comes before the general refusal, which would otherwise swallow this code and show its own
    // text.
    if (answer.code === OFF_THE_SHELF) return HelperUtils.alert("商品已下架，请重新选择新的商品！");
    // A success without an id counts as a refusal too, since the order that follows has to name
    // its application.
    if (!isSuccess(answer) || !answer.data) return toastRefusal(wordless(answer), APPLY_FAILED);
    if (answer.notice) showToast(answer.notice);

    const page = PURCHASE_PAGES[Number(loanData?.applyType)];
    // The stack is cut back before the success page is laid on it. For a group buy it is cut to
    // `GroupPurchaseDetail`; if `backTo` cannot get there, only this form is closed.
    if (!page || !backTo(page)) this.closeScene();
    openScene("CommitSuccessPage", {
      loanData,
      orderData,
      brandId,
      coupons,
      loanApplyNum: answer.data,
      userName: entries.linkman,
      userPhone: entries.mobile,
    });
    // Keeps the button locked after a success, while the refusals above return without it and free
    // the button for another try.
    return STAY_BUSY;
  };

  override render() {
    const { form } = this;
    const { imgUrl, loanStr, carStr } = this.props.showData ?? {};
    const { carId, jobId, houseType, socialSecurity } = form.values;
    return (
      <ApplicationPage
        car={<LoanCarRow carInfo={{ carImage: imgUrl, loadName: loanStr, carName: carStr }} />}
        submitText="确认"
        busy={form.busy}
        onSubmit={this.submit}
      >
        <FormRows form={form} rows={TYPED} />
        <IdCardRow
          label={idCard.label}
          hint={idCard.hint}
          idCard={carId}
          onChange={(text) => form.set("carId", text)}
        />
        <CodeRow
          title="您的职业"
          hint="请选择您的职业"
          names={CAREERS}
          code={jobId}
          onPick={(code) => form.set("jobId", code)}
        />
        <CodeRow
          title="房产状况"
          hint="请选择您的房产状况"
          names={HOUSINGS}
          code={houseType}
          onPick={(code) => form.set("houseType", code)}
        />
        <InfoRow title="缴纳社保" inForm>
          <RadioGroup
            choices={SOCIAL_SECURITY}
            value={socialSecurity}
            onChange={(code) => form.set("socialSecurity", code)}
          />
        </InfoRow>
      </ApplicationPage>
    );
  }
}

interface CodeRowProps {
  title: string;
  hint: string;
  names: readonly string[];
  /**
   * Counted from 1. `NOT_CHOSEN` finds no name and leaves the row without a text.
   */
  code: number;
  onPick: (code: number) => void;
}

/**
 * Translates between the sheet's places from 0 and the service's codes from 1: tapping 个体户 at
 * place 3 reports 4, and code 4 reads `names[3]` again.
 */
function CodeRow({ title, hint, names, code, onPick }: CodeRowProps) {
  const sheet = useRef<BottomChoiceSheet>(null);
  return (
    <>
      <InfoRow title={title} hint={hint} inForm onPress={() => sheet.current?.show(names)}>
        {names[code - 1]}
      </InfoRow>
      <BottomChoiceSheet ref={sheet} title={hint} touchMapApp={(place) => onPick(place + 1)} />
    </>
  );
}
