/*
 * Collects an applicant's name, mobile, ID-card number and city, and sends them with the plan from
 * the params as a loan application. The form starts empty and is filled from the last applicant
 * once that has loaded, while the provinces arrive one by one for the city popup. Each entry is
 * saved as it is made. Submitting runs the checks, asks for sign-in, sends, and opens the success
 * page; an application already sent unchanged leads straight there.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import {
  askForCities,
  askForProvinces,
  type RegionCity,
  type RegionProvince,
} from "@components/city/regions";
import type { Check } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import { FormRows, type TextEntries } from "@components/forms/FormRows";
import { InfoRow } from "@components/rows/InfoRow";
import { deviceHeight, givenId, type Id, isAndroid, openScene, prepareScenes } from "@globals";
import { isSuccess, wordless } from "@network/envelope";
import { alertRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import type { Scroll } from "@platform/view/Scroll";
import { createRef } from "react";
import { ApplicationPage } from "./ApplicationPage";
import {
  type Applicant,
  applicantChecks,
  applicantOf,
  applicantRows,
  isAnybody,
  loadApplicant,
  NOBODY,
  saveApplicant,
} from "./applicant";
import type { LoanApplyDraft } from "./LoanApplyDraft";
import { LoanCityPopup } from "./LoanCityPopup";
import { AppliedPlan, LoanAgreement } from "./parts";
import { appPlace, fieldsOf, type LoanPlace, listed, placeOfRecord } from "./place";
import { APPLY_FAILED, getLoanReqObj, sendApplication } from "./requests";

interface Entries extends Applicant {
  place: LoanPlace;
  signClause: boolean;
}

/**
 * The order is the one in which failures are told: the applicant's own fields, then the city, then
 * the terms.
 */
const checks: readonly Check<Entries>[] = [
  ...applicantChecks,
  { field: "place", test: ({ currentCity }) => currentCity !== "", message: "请选择您的城市" },
  { field: "signClause", test: Boolean, message: "未同意使用协议" },
];

/**
 * How long to wait after the focus before scrolling, so that the keyboard has begun to open.
 */
const KEYBOARD_MS = 50;
const { name, mobile, idCard } = applicantRows;

/**
 * A stored applicant with something in it comes first. An empty or missing one falls back to
 * getLoanReqObj.
 */
async function lastApplicant() {
  const saved = await loadApplicant();
  return saved && isAnybody(saved) ? saved : getLoanReqObj();
}

/** Applies for the plan that the buyer has just read. */
export default class CommitLoanReq extends Screen<LoanApplyDraft, { provinces: RegionProvince[] }> {
  override state: { provinces: RegionProvince[] } = { provinces: [] };
  private readonly form = new Form<Entries>(this, {
    start: { ...NOBODY, place: appPlace(), signClause: true },
    checks,
  });
  private readonly last = this.loads(lastApplicant, {
    // What the user has typed by then is kept, and only the other fields are filled. A missing
    // record leaves the form as it is.
    onData: (record) => record && this.form.fill({ ...applicantOf(record), place: placeOfRecord(record) }),
  });
  private readonly regions = this.loads(() => this.loadRegions());
  private readonly scroll = createRef<Scroll>();
  private readonly cities = createRef<LoanCityPopup>();
  private idRowTop = 0;
  /**
   * The applicant object last sent with success, and its id. It is compared by identity, so the
   * form must hand over the same object as long as nothing was changed.
   */
  private applied: { as: Applicant; applyId: Id } | undefined;

  /**
   * The last applicant is loaded only for a signed-in user. The regions wait until the page is
   * idle, as the form can be used without them.
   */
  override componentDidMount() {
    this.forUser(this.last);
    this.whenIdle(this.regions.load);
    this.until(prepareScenes("ApplySuccess"));
  }

  /** Each province can be chosen as soon as its cities are there. */
  private async loadRegions() {
    const provinces = await askForProvinces();
    // Emptied first because loadCities only appends. A second load would otherwise list every
    // province twice.
    this.setState({ provinces: [] });
    // Provinces without an id are left out. The rest are asked for side by side, so a failed one
    // fails the load but leaves those that have already arrived.
    await Promise.all(provinces.filter(({ id }) => id).map((province) => this.loadCities(province)));
  }

  private async loadCities(province: RegionCity) {
    const children = await askForCities(province.id);
    // The answers come in any order, so each adds to the newest state. Building on this.state
    // could lose a province that arrived just before. The list is in order of arrival.
    this.setState(({ provinces }) => ({ provinces: [...provinces, { ...province, children }] }));
  }

  private get place(): LoanPlace {
    // Worked out anew at each read, so provinces that arrived after the city was set are taken
    // into account.
    return listed(this.form.values.place, this.state.provinces);
  }

  /**
   * Sets the value before reading the form, so the record includes it. The terms checkbox goes to
   * the form directly and is therefore never saved.
   */
  private enter<F extends keyof Entries>(field: F, value: Entries[F]) {
    this.form.set(field, value);
    const { linkman, mobile, carId } = this.form.values;
    saveApplicant({ linkman, mobile, carId, ...fieldsOf(this.place) });
  }

  private pickCity = (place: LoanPlace) => {
    this.enter("place", place);
    this.cities.current?.hide();
  };

  /** There the keyboard covers the page instead of shortening it. */
  private readonly onIos = !isAndroid && {
    // Scrolls the ID-card row to a tenth of the screen above the top edge: a row at 300 on a
    // screen 800 high scrolls to 380. On Android `onIos` is false, and spreading that adds no
    // handlers.
    onFocus: () =>
      this.later(KEYBOARD_MS, () => this.scroll.current?.scrollTo(this.idRowTop + deviceHeight / 10)),
    onBlur: () => this.scroll.current?.scrollTo(0),
  };

  private send = async (applicant: Applicant) => {
    // Comes after the form's checks, so a guest hears of his mistakes before he is led to sign in.
    if (!demandSignIn()) return;
    // He is back from the page that tells him so.
    if (this.applied?.as === applicant) return openScene("ApplySuccess", { applyId: this.applied.applyId });
    // Started before the record is emptied, with the place as it stands at the press. What is
    // typed while waiting isn't part of it.
    const sent = sendApplication(applicant, this.place, this.props);
    // Emptied without waiting for the answer, so a failure leaves no record either. The next entry
    // writes it again from the form.
    saveApplicant(null);
    const answer = await this.answerHere(sent);
    // An answer that isn't a success gives false, and one without a usable id, or with 0, counts
    // as a failure too.
    const applyId = isSuccess(answer) && givenId(answer.data);
    if (!applyId || applyId === "0") return alertRefusal(wordless(answer), APPLY_FAILED);
    // A success can carry a message, for instance that an earlier submission had already gone
    // through.
    if (answer.notice) showToast(answer.notice);
    // Remembers the object that was sent, not the form's present values. A field changed meanwhile
    // thus makes the next press a new application.
    this.applied = { as: applicant, applyId };
    openScene("ApplySuccess", { applyId });
  };

  override render() {
    const { form, place } = this;
    // Text goes through `enter` instead of the form's own setter, so that every change is saved as
    // well.
    const entries: TextEntries<keyof Applicant> = {
      values: form.values,
      set: (field, text) => this.enter(field, text),
    };
    return (
      <ApplicationPage
        car={<AppliedPlan {...this.props} />}
        scroll={this.scroll}
        submitText="提交申请"
        busy={form.busy}
        onSubmit={() => form.submit(this.send)}
      >
        <FormRows form={entries} rows={[name, mobile]} required />
        <Box
          onLayout={({ y }) => {
            // Measured at each layout, since the position depends on the height of the car and the
            // rows above.
            this.idRowTop = y;
          }}
        >
          <FormRows form={entries} rows={[{ ...idCard, ...this.onIos }]} required />
        </Box>
        <InfoRow
          title="城       市"
          hint="请选择您的城市"
          inForm
          required
          onPress={() => this.cities.current?.show()}
        >
          {place.currentCity}
        </InfoRow>
        <LoanAgreement
          checked={form.values.signClause}
          onChange={(checked) => form.set("signClause", checked)}
        />
        <LoanCityPopup
          ref={this.cities}
          {...place}
          provinceAndCityData={this.state.provinces}
          callbackCity={this.pickCity}
        />
      </ApplicationPage>
    );
  }
}
