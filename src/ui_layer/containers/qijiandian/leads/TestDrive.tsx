import { MainButton } from "@components/buttons/MainButton";
import type { RegionProvince } from "@components/city/regions";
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
import { askForCustomer, SAMPLE_BRAND } from "../catalogue";
import { AssemCityShops } from "./AssemCityShops";
import { DEFAULT_PLACE } from "./places";
import {
  DRIVE_TIMES,
  isChosen,
  NO_DATA,
  noteLeaving,
  saveForm,
  storedFormOf,
  type TestDriveForm,
  testDriveChecks,
  withoutDealer,
  withoutModel,
  withoutSeries,
} from "./testDriveForm";
import {
  askForPlaces,
  askForSeries,
  type DriveSeries,
  firstDealerOf,
  firstModelOf,
  outcomeOf,
  sendBooking,
} from "./testDriveRequests";

interface TestDriveParams {
  brandId?: Id | undefined;
  userName?: string;
  userPhone?: string;
}

interface State {
  loading: boolean;
  provinces: readonly RegionProvince[];
  /** Those of the chosen dealer. */
  series: readonly DriveSeries[];
}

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

const TIMES = DRIVE_TIMES.map((time) => ({ value: time, label: time }));

/** Books a test drive. Each choice brings the first of the next: city, dealer, series, model. */
export default class TestDrive extends Screen<TestDriveParams, State> {
  override state: State = { loading: true, provinces: [], series: [] };
  private readonly form = new Form(this, { start: startOf(this.props), checks: testDriveChecks });
  private readonly chooser = createRef<AssemCityShops>();
  private readonly seriesPopup = createRef<ChoiceSheet<DriveSeries>>();
  /** Until the stored form has been read, nothing is written over it. */
  private saves = false;

  override componentDidMount() {
    this.whenIdle(async () => {
      this.forUser(this.fillContact);
      await this.loadFirstChoices();
      this.saves = true;
      this.setState({ loading: false });
    });
  }

  private fillContact = async () => {
    const { customerId, nickName, mobile } = await this.latest("account", askForCustomer());
    this.form.fill({
      customerId: givenId(customerId),
      linkman: givenText(nickName),
      mobile: givenText(mobile),
    });
  };

  private async loadFirstChoices() {
    const { brandId } = this.form.values;
    const provinces = await this.answer(askForPlaces(brandId));
    if (!provinces) return this.whenShown(() => HelperUtils.alert("网络异常,加载失败"));
    this.setState({ provinces });
    const { place, dealer } = await this.answer(firstDealerOf(brandId, provinces));
    this.form.setAll(place);
    await this.takeDealer(dealer, place);
    const stored = await this.answer(storedFormOf(brandId));
    if (stored) await this.restore(stored);
  }

  private async restore({ customerId: _, linkman, mobile, subDriveTime, ...choices }: TestDriveForm) {
    const { merchantId } = this.form.values;
    this.form.setAll({ linkman, mobile, subDriveTime });
    if (!choices.carModelId) return;
    this.form.setAll(choices);
    if (choices.merchantId !== merchantId)
      this.setState({ series: await this.answer(askForSeries(this.form.values)) });
  }

  private save = () => {
    if (this.saves) saveForm(this.form.values);
  };

  private choose<F extends keyof TestDriveForm>(values: Pick<TestDriveForm, F>) {
    this.form.setAll(values);
    this.save();
  }

  private takeDealer = async (dealer: AgencyInfo | undefined, place: LeadPlace) => {
    if (!dealer) return;
    const merchantName = `${dealer.name ?? ""}(${dealer.address ?? ""})`;
    this.setState({ series: [] });
    this.choose({ ...place, merchantId: dealer.id ?? "", merchantName, ...withoutSeries("") });
    const series = await this.latest("car", askForSeries(this.form.values));
    this.setState({ series });
    if (series[0]) await this.takeSeries(series[0]);
    else this.choose(withoutSeries(NO_DATA));
  };

  private takeSeries = async ({ id, name, brandName }: DriveSeries) => {
    const brand = brandName ?? this.form.values.brandName;
    this.choose({ carSerialId: id, carSerialName: name || NO_DATA, brandName: brand, ...withoutModel("") });
    this.choose(await this.latest("car", firstModelOf(this.form.values)));
  };

  private pickModel = () => {
    const { carSerialId: serialId, brandId, merchantId, selectIndex, carModelId } = this.form.values;
    openScene("SelectCarModels", {
      serialId,
      brandId,
      merchantId,
      selectIndex,
      carModelId,
      callback: ({ id, name, selectIndex }) =>
        this.choose({ carModelId: id, carModelName: name, selectIndex }),
    });
  };

  /** The outcome is told also when the buyer has left meanwhile: else he would take a refusal for a booking. */
  private book = () =>
    this.form.submit(async (values) => {
      this.save();
      const outcome = outcomeOf(await sendBooking(values));
      if (outcome) showToast(outcome);
    });

  private leave = () => {
    this.closeScene();
    noteLeaving();
  };

  override render() {
    return (
      <LeadPage title="预约试乘试驾" onBack={this.leave}>
        {this.state.loading ? <LoadingPage /> : this.renderForm()}
      </LeadPage>
    );
  }

  private renderForm() {
    const { form, chooser, seriesPopup } = this;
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
              onPress={() => chooser.current?.show("dealers")}
            />
          </Section>
          <Section>
            <Choice
              title=" 你感兴趣的车系:"
              text={chosen.carSerialName}
              onPress={() => seriesPopup.current?.open()}
            />
            <Choice title=" 你感兴趣的车型:" text={chosen.carModelName} onPress={this.pickModel} />
          </Section>
          <MainButton text="预约试驾" busy={form.busy} style={look.button} onPress={this.book} />
        </Scroll>
        <AssemCityShops
          ref={chooser}
          place={{ provinceId, provinceName, cityId, cityName }}
          currentShopId={chosen.merchantId}
          brandId={chosen.brandId}
          provinceAndCityData={this.state.provinces}
          callback={this.takeDealer}
        />
        <ChoiceSheet
          ref={seriesPopup}
          title={chosen.brandName}
          choices={this.state.series}
          row={({ name }) => <Text style={choiceText.plain}>{name}</Text>}
          onChoose={this.takeSeries}
        />
      </>
    );
  }
}

const Choice = ({ title, text, onPress }: { title: string; text: string; onPress: () => void }) => (
  <InfoRow title={title} inForm hint="加载中..." onPress={isChosen(text) ? onPress : undefined}>
    {text}
  </InfoRow>
);

const look = styles({ button: { marginTop: scale(100), marginBottom: scale(60) } });
