/*
 * Draws the booking form for a test drive and fills it by a chain of requests: the offer brings
 * place and dealer, the dealer its series, the series its first model. The values live in one
 * `Form`, and each request reads its ids from there, so a choice must be written to the form
 * before the next request starts. Choices by hand enter the same chain through the `pick` methods,
 * which also switch on storing. A remembered form takes the place of the chain's own choices when
 * it holds a model.
 */
import { askForCustomer } from "@app/services/user/customer";
import { MainButton } from "@components/buttons/MainButton";
import { ChoiceSheet, choiceText } from "@components/dialogs/ChoiceSheet";
import { Form } from "@components/forms/Form";
import { RadioGroup } from "@components/forms/RadioGroup";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { ContactRows } from "@components/lead/ContactRows";
import type { LeadPlace } from "@components/lead/enquiry";
import { LeadPage } from "@components/lead/LeadPage";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { LoadingPage } from "@components/states/LoadingPage";
import { givenId, givenText, HelperUtils, type Id, openScene, scale } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { SAMPLE_BRAND } from "../catalogue";
import { AssemCityShops } from "./AssemCityShops";
import { DEFAULT_PLACE } from "./places";
import {
  DRIVE_TIMES,
  FAILED,
  isChosen,
  NO_DATA,
  noteLeaving,
  saveForm,
  type TestDriveForm,
  testDriveChecks,
  withoutDealer,
  withoutModel,
  withoutSeries,
} from "./testDriveForm";
import {
  askForOffer,
  askForSeries,
  type DriveOffer,
  type DriveSeries,
  firstModelOf,
  outcomeOf,
  sendBooking,
} from "./testDriveRequests";

/**
 * The ids and contact data are optional, and `startOf` has a value for each that is missing.
 */
interface TestDriveParams {
  brandId?: Id | undefined;
  userName?: string;
  userPhone?: string;
}

/**
 * The spreads complete the form with the default place and with rows that read `NO_DATA`, so every
 * field has a value before any answer is in.
 */
const startOf = ({ brandId, userName, userPhone }: TestDriveParams): TestDriveForm => ({
  linkman: givenText(userName) ?? "",
  mobile: givenText(userPhone) ?? "",
  subDriveTime: DRIVE_TIMES[0],
  customerId: 0,
  brandId: givenId(brandId) ?? SAMPLE_BRAND,
  brandName: "",
  ...DEFAULT_PLACE,
  ...withoutDealer(NO_DATA),
});

/**
 * Value and label are the same, so the text on the screen is also what the booking sends.
 */
const TIMES = DRIVE_TIMES.map((time) => ({ value: time, label: time }));

/** Books a test drive. Each choice brings the first of the next: city, dealer, series, model. */
export default class TestDrive extends Screen<TestDriveParams> {
  /**
   * `startOf` runs once, when the screen is created; props that change later don't reach the form.
   */
  private readonly form = new Form(this, { start: startOf(this.props), checks: testDriveChecks });
  private readonly chooser = createRef<AssemCityShops>();
  private readonly seriesPopup = createRef<ChoiceSheet<DriveSeries>>();
  /** The user has chosen something. */
  private saves = false;
  /**
   * Once true it stays true, so later requests for series or models don't put the loading page
   * over the form.
   */
  private isFilled = false;

  private readonly customer = this.loads(askForCustomer, {
    onData: ({ customerId, nickName, mobile }) =>
      this.form.fill({
        customerId: givenId(customerId),
        linkman: givenText(nickName),
        mobile: givenText(mobile),
      }),
  });
  private readonly offer = this.loads(() => askForOffer(this.form.values.brandId), {
    onData: (offer) => this.begin(offer),
    onFailure: ({ message }) => {
      // With `FAILED` in the dealer row a tap on it loads the offer again, while the series and
      // model rows read `NO_DATA` and do nothing.
      this.form.setAll({ ...withoutDealer(NO_DATA), merchantName: FAILED });
      if (message) this.whenShown(() => HelperUtils.alert("网络异常,加载失败"));
    },
  });
  /** Those of the chosen dealer. */
  private readonly series = this.loads(() => askForSeries(this.form.values), {
    // After a remembered form was restored this answer only supplies the list for the popup, and
    // the chosen series stays. After a new dealer the name is "", so the first series is taken, or
    // `NO_DATA` is shown for an empty list.
    onData: ([first]) => {
      if (isChosen(this.form.values.carSerialName)) return;
      if (first) this.takeSeries(first);
      else this.choose(withoutSeries(NO_DATA));
    },
    onFailure: () =>
      isChosen(this.form.values.carSerialName) ||
      this.choose({ ...withoutSeries(NO_DATA), carSerialName: FAILED }),
  });
  /**
   * Reads brand, dealer and series from the form when it is loaded. On failure the model id is
   * emptied too, so no former model can be booked under the new series.
   */
  private readonly model = this.loads(() => firstModelOf(this.form.values), {
    onData: (model) => this.choose(model),
    onFailure: () => this.choose(withoutModel(FAILED)),
  });

  override componentDidMount() {
    this.whenIdle(() => {
      this.forUser(this.customer);
      this.offer.load();
    });
  }

  /**
   * The order matters: the offered place is set first, then the remembered contact and time, and
   * last either the remembered choices, which bring their own place, or the nearest dealer.
   */
  private begin({ place, dealer, stored }: DriveOffer) {
    this.form.setAll(place);
    if (stored) {
      // The remembered customer id is dropped, since it may belong to somebody else; the form
      // keeps the one it has.
      const { customerId: _, linkman, mobile, subDriveTime, ...choices } = stored;
      this.form.setAll({ linkman, mobile, subDriveTime });
      // Without a model the remembered choices are incomplete, so only contact and time are used
      // and the chain begins at the offered dealer.
      if (choices.carModelId) {
        this.form.setAll(choices);
        // Loads the series for the popup only; the model is already known and isn't asked for.
        this.series.load();
        return;
      }
    }
    if (dealer) this.takeDealer(dealer, place);
  }

  private save = () => void saveForm(this.form.values);

  /**
   * All choices, automatic or by hand, go through here. They are stored only once `saves` is set,
   * so merely opening the page doesn't overwrite what was remembered.
   */
  private choose<F extends keyof TestDriveForm>(values: Pick<TestDriveForm, F>) {
    this.form.setAll(values);
    if (this.saves) this.save();
  }

  /**
   * Dealer and place are set together, and the former series and model are emptied in the same
   * step. A dealer 福田店 at 深南路1号 would read "福田店(深南路1号)".
   */
  private takeDealer(dealer: AgencyInfo, place: LeadPlace) {
    const merchantName = `${dealer.name ?? ""}(${dealer.address ?? ""})`;
    this.choose({ ...place, merchantId: dealer.id ?? "", merchantName, ...withoutSeries("") });
    this.model.drop("");
    // Must come after `choose`: the request reads the new `merchantId` from the form, and the
    // emptied series name lets its first series be taken.
    this.series.restart();
  }

  /**
   * A series without a name reads `NO_DATA` and thus counts as not chosen. The brand name stays as
   * it was when the series brings none.
   */
  private takeSeries({ id, name, brandName }: DriveSeries) {
    const brand = brandName ?? this.form.values.brandName;
    this.choose({ carSerialId: id, carSerialName: name || NO_DATA, brandName: brand, ...withoutModel("") });
    // Needs the series id that `choose` has just set.
    this.model.load();
  }

  private pick<F extends keyof TestDriveForm>(values: Pick<TestDriveForm, F>) {
    // Set before `choose`, so that this very choice is stored already.
    this.saves = true;
    this.choose(values);
  }

  /**
   * Without a dealer the form stays unchanged, place included, but later choices are stored from
   * now on.
   */
  private pickDealer = (dealer: AgencyInfo | undefined, place: LeadPlace) => {
    this.saves = true;
    if (dealer) this.takeDealer(dealer, place);
  };

  private pickSeries = (series: DriveSeries) => {
    this.saves = true;
    this.takeSeries(series);
  };

  /**
   * Hands over the present choice, and the callback brings id, name and `selectIndex` back
   * together, so the three keep describing the same model.
   */
  private pickModel = () => {
    const { carSerialId: serialId, brandId, merchantId, selectIndex, carModelId } = this.form.values;
    openScene("SelectCarModels", {
      serialId,
      brandId,
      merchantId,
      selectIndex,
      carModelId,
      callback: ({ id, name, selectIndex }) => this.pick({ carModelId: id, carModelName: name, selectIndex }),
    });
  };

  /** The outcome is told also when the buyer has left meanwhile: else he would take a refusal for a booking. */
  private book = () =>
    this.form.submit(async (values) => {
      // Stored before the request goes out, so the entries are kept whatever the answer is.
      this.save();
      const outcome = outcomeOf(await sendBooking(values));
      // A toast needs no screen of its own, so it appears after the form is closed too; without an
      // outcome nothing is told.
      if (outcome) showToast(outcome);
    });

  /**
   * The time noted here is the one from which `forgetOldForm` counts the five minutes.
   */
  private leave = () => {
    this.closeScene();
    noteLeaving();
  };

  override render() {
    const { offer, series, model } = this;
    // The form appears when the offer has data or has failed and neither series nor model is under
    // way, so the rows don't fill one by one before the user's eyes.
    this.isFilled ||= Boolean(offer.data ?? offer.failure) && !series.busy && !model.busy;
    return (
      <LeadPage title="预约试乘试驾" onBack={this.leave}>
        {this.isFilled ? this.renderForm() : <LoadingPage />}
      </LeadPage>
    );
  }

  private renderForm() {
    const { form, chooser, seriesPopup } = this;
    // The place goes to the chooser as an object of its own; `chosen` keeps the rest for the rows.
    const { provinceId, provinceName, cityId, cityName, ...chosen } = form.values;
    return (
      <>
        <Scroll dragClosesKeyboard>
          <Section>
            <ContactRows form={form} onChange={this.save} />
            <InfoRow title="试驾时间：" inForm>
              <RadioGroup<string>
                choices={TIMES}
                value={chosen.subDriveTime}
                onChange={(time) => form.set("subDriveTime", time)}
              />
            </InfoRow>
          </Section>
          <Section>
            <Choice
              title="所在地区:"
              text={provinceName}
              onPress={() => chooser.current?.show("provinces")}
            />
            <Choice title="所在城市:" text={cityName} onPress={() => chooser.current?.show("cities")} />
            <Choice
              title="经 销 商 :"
              text={chosen.merchantName}
              from={this.offer}
              onPress={() => chooser.current?.show("dealers")}
            />
          </Section>
          <Section>
            <Choice
              title=" 你感兴趣的车系:"
              text={chosen.carSerialName}
              from={this.series}
              onPress={() => seriesPopup.current?.open()}
            />
            <Choice
              title=" 你感兴趣的车型:"
              text={chosen.carModelName}
              from={this.model}
              onPress={this.pickModel}
            />
          </Section>
          <MainButton text="预约试驾" busy={form.busy} style={look.button} onPress={this.book} />
        </Scroll>
        <AssemCityShops
          ref={chooser}
          place={{ provinceId, provinceName, cityId, cityName }}
          currentShopId={chosen.merchantId}
          brandId={chosen.brandId}
          provinceAndCityData={this.offer.data?.provinces ?? []}
          callback={this.pickDealer}
        />
        <ChoiceSheet
          ref={seriesPopup}
          title={chosen.brandName}
          choices={this.series.data ?? []}
          row={({ name }) => <Text style={choiceText.plain}>{name}</Text>}
          onChoose={this.pickSeries}
        />
      </>
    );
  }
}

interface ChoiceProps {
  title: string;
  text: string;
  /** Asked again by a tap where it has failed. */
  from?: { load: () => unknown };
  onPress: () => void;
}

/**
 * A tap has three cases: `FAILED` asks again through `from`, a real value opens the choice, and an
 * empty or `NO_DATA` row does nothing.
 */
const Choice = ({ title, text, from, onPress }: ChoiceProps) => (
  <InfoRow
    title={title}
    inForm
    hint="加载中..."
    onPress={text === FAILED ? from?.load : isChosen(text) ? onPress : undefined}
  >
    {text}
  </InfoRow>
);

const look = styles({ button: { marginTop: scale(100), marginBottom: scale(60) } });
