/*
 * Collects what the winner of an auction must name before his order can be made: who registers the
 * car, which store hands it over and how he pays. The form keeps its own values and is read
 * through a ref on submit, while store, city, payment and consent live in the state. Both the
 * pinned button and the store popup end in `submitOrder`, which checks, waits for the stores if
 * need be and then sends. A success opens the result scene; a refusal is told in a toast and
 * leaves the form as it was.
 */
import { refreshAuctions } from "@app/services/order/auctionWays";
import { carIcons } from "@assets/buyItNow";
import { NOT_AGREED, TradeTermsRow } from "@components/booking/order/parts";
import { NO_STORE } from "@components/booking/order/submission";
import { registrantChecks } from "@components/booking/registrant/checks";
import type { BookingCarInfo } from "@components/booking/registrant/contractPreview";
import { PlateRegistrantForm } from "@components/booking/registrant/PlateRegistrantForm";
import { registrantFieldsOf } from "@components/booking/registrant/values";
import { MainButton } from "@components/buttons/MainButton";
import { AssemCityShopPopup } from "@components/buyOptions/AssemCityShopPopup";
import { buyTypeAuctionPickUp } from "@components/buyOptions/BuyType";
import { askForCities, defaultPlace, NO_CITY, type PickupProvince } from "@components/buyOptions/places";
import { OrderFrame } from "@components/checkout/OrderFrame";
import { firstFailure } from "@components/forms/checks";
import { RadioGroup } from "@components/forms/RadioGroup";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { givenId, HelperUtils, openScene } from "@globals";
import { isSuccess } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Sending } from "@platform/Sending";
import { Scroll } from "@platform/view/Scroll";
import type { PickupStore } from "@store/slices/fourShop";
import { createRef } from "react";
import { CarSection } from "../parts";
import { DealPrices } from "./DealPrices";
import { type AuctionPickupSubmit, type Deal, type PickUpParams, submitPickUp } from "./pickUp";

/**
 * Also the start value when the scene gets no `selectIndex`. Whatever differs from it is sent as a
 * loan.
 */
const IN_FULL = 1;
const WAYS_TO_PAY = [
  { value: IN_FULL, label: "全款" },
  { value: 2, label: "分期" },
];
const NO_STORE_YET = "请选择提车地址";
const SAMPLE: Deal = { totalPrice: "12000", orderPrice: "1000", endPrice: "11000" };

interface State {
  selectIndex: number;
  agreed: boolean;
  /**
   * Null until the seller or a picked store fills it; `submitOrder` refuses to send while it is
   * null.
   */
  store: PickupStore | null;
  /**
   * Stays undefined until the provinces have come or the popup has named a city.
   */
  cityId?: number | undefined;
}

/** The seller stands in until a store is known, but only by a name that the winner can read. */
const sellerOf = ({ merchantId, merchantName: name }: PickUpParams): PickupStore | null =>
  name && merchantId && merchantId !== NO_STORE ? { id: Number(merchantId), name } : null;

/** The winner names registrant, store and payment; that makes his order. */
export default class SubmitOrder extends Screen<PickUpParams, State> {
  override state: State = {
    selectIndex: this.props.selectIndex ?? IN_FULL,
    agreed: true,
    store: sellerOf(this.props),
  };
  private readonly orderData = this.props.orderData ?? SAMPLE;
  private readonly form = createRef<PlateRegistrantForm>();
  private readonly stores = createRef<AssemCityShopPopup>();
  private readonly sending = new Sending(this);
  /**
   * Never set back, so there is one repeat for the life of the screen, shared by cities and shops.
   */
  private hasAskedAgain = false;
  /**
   * Without a seller the cities are asked for under NO_STORE, the same id that `sellerOf` doesn't
   * accept as a store.
   */
  private readonly cities = this.opensWith(
    () => askForCities(this.props.merchantId ?? NO_STORE, this.props.carInfo?.brandId),
    { onData: (provinces) => this.dealProvinceAndAddress(provinces) },
  );

  private dealProvinceAndAddress(provinces: PickupProvince[]): void {
    // An id of 0 or an empty one becomes undefined too, so neither the popup nor the order gets a
    // city that isn't one.
    this.setState({ cityId: defaultPlace(provinces, NO_CITY)?.currentCityId || undefined });
    this.stores.current?.resetProvinceAndCityData(provinces);
  }

  private chooseStore = () => {
    // Opening the popup is also the way to repeat a failed load of the cities. The popup doesn't
    // wait for it: `dealProvinceAndAddress` fills it when the answer comes.
    if (this.cities.failure) this.cities.load();
    this.stores.current?.show();
  };

  private leave = () =>
    HelperUtils.confirmToLeave({ message: "放弃填写提车信息?", sureAction: this.closeScene });

  /** Until the stores have come the seller stands in the row. They are asked for once more: the winner has a deadline. */
  private waitsForStores(): boolean {
    // Takes the first of the two loads that is still busy or has failed, cities before shops. A
    // popup that isn't mounted counts as nothing missing.
    const missing = [this.cities, this.stores.current?.shops].find((load) => load?.busy || load?.failure);
    // Nothing missing answers false and the order may go; a load still under way answers true and
    // the winner has to wait.
    if (!missing?.failure) return missing !== undefined;
    // With the one repeat used up, a failure no longer holds the order back. Say the cities
    // failed: the first press loads them again and waits, a press during that load waits as well,
    // and if it fails again the next press sends the order with the store that stands in the row.
    if (this.hasAskedAgain) return false;
    this.hasAskedAgain = true;
    missing.load();
    return true;
  }

  private submitOrder = () => {
    const { store, cityId, selectIndex, agreed } = this.state;
    const values = this.form.current?.getSubmitVlaue();
    // Without values from the form there is nothing to check, and while one order is on its way a
    // further press does nothing.
    if (!values || this.sending.busy || !HelperUtils.checkQuick()) return;
    // Which checks apply depends on the kind of registrant chosen in the form.
    const failure = firstFailure(registrantChecks[values.selectPersonage], values);
    // One message at a time: first the form's, then the missing store, then the terms. With a good
    // form, no store and no consent it is the store that is asked for. Consent is tested here
    // although the main button is disabled without it, because the popup's submit arrives here as
    // well.
    if (failure || !store || !agreed)
      return HelperUtils.alert(failure ?? (store ? NOT_AGREED : NO_STORE_YET));
    // Comes after the checks, so the repeated load isn't spent on a form that couldn't be sent
    // anyway.
    if (this.waitsForStores()) return showToast("正在加载提车门店，请确认提车地址后再提交");
    const pickUp = {
      ...registrantFieldsOf(values),
      cityId,
      auctionId: this.props.auctionId ?? "",
      isLoan: selectIndex !== IN_FULL,
      performMerchantId: store.id ?? "",
    };
    this.sending.run(() => this.send(pickUp));
  };

  private async send(pickUp: AuctionPickupSubmit): Promise<void> {
    const submission = submitPickUp(pickUp);
    // Hangs on the submission itself and not on `answerHere`, so it doesn't depend on this screen
    // still taking the answer: an order that succeeds while the scene is leaving still refreshes
    // the auctions.
    submission.then((answer) => isSuccess(answer) && this.context?.isLeaving?.() && refreshAuctions());
    const answer = await this.answerHere(submission);
    if (isSuccess(answer)) {
      openScene("AuctionResult", { orderId: givenId(answer.data), from: this.orderData.from ?? "" });
      return;
    }
    toastRefusal(answer, "提交失败，请重试!");
  }

  /**
   * Built anew on each render, so the contract follows the colours, the store and the way to pay
   * as they stand.
   */
  private get contractCar(): BookingCarInfo {
    const { carName: name, extcol: selectCarColor, intcol: selectCarPrColor } = this.props.carInfo ?? {};
    const orderData = {
      ...this.orderData,
      name,
      selectCarColor,
      selectCarPrColor,
      addressObj: this.state.store,
    };
    // The contract counts the ways to pay from 0: in full 1 becomes 0, by instalments 2 becomes 1.
    return { orderData, isGroup: false, buyTpye: this.state.selectIndex - 1 };
  }

  override render() {
    const { carInfo = {}, merchantId } = this.props;
    const { selectIndex, agreed, store, cityId } = this.state;
    const { busy } = this.sending;
    return (
      <OrderFrame title="填写提车信息" sending={busy} onLeave={this.leave}>
        <Scroll dragClosesKeyboard>
          <Section title="上牌信息" icon={carIcons.registrant}>
            <PlateRegistrantForm
              ref={this.form}
              isGenEContract={this.orderData.isGenEContract}
              carInfo={this.contractCar}
            />
          </Section>
          <CarSection car={carInfo}>
            <InfoRow title="提车地址" hint={NO_STORE_YET} onPress={this.chooseStore}>
              {store?.name}
            </InfoRow>
            <InfoRow title="购车方式">
              <RadioGroup
                choices={WAYS_TO_PAY}
                value={selectIndex}
                onChange={(selectIndex) => this.setState({ selectIndex })}
              />
            </InfoRow>
          </CarSection>
          <DealPrices {...this.orderData} />
          <TradeTermsRow
            words="我已阅读并同意"
            wordsTick
            checked={agreed}
            onChange={(agreed) => this.setState({ agreed })}
          />
        </Scroll>
        <MainButton
          pinned
          text={busy ? "请求中" : "确认提交"}
          busy={busy}
          disabled={!agreed}
          onPress={this.submitOrder}
        />
        <AssemCityShopPopup
          ref={this.stores}
          loadsAtOnce
          buytype={buyTypeAuctionPickUp}
          mid={merchantId}
          brandId={carInfo.brandId}
          currentCityId={cityId}
          currentShopId={store?.id}
          callback={(store, cityId) => this.setState({ store, cityId })}
          onSubmit={this.submitOrder}
        />
      </OrderFrame>
    );
  }
}
