/*
 * Asks the buyer of a service for what its showType and shoppingType call for, and hands the
 * answers to the checkout. Address book, car and account arrive at different times, and each
 * arrival fills the form again without undoing what the user typed. Confirming checks the form,
 * stores the contact for later use and opens the settlement page with the records that its order
 * will carry.
 */
import { ShoppingType } from "@app/services/order/ShoppingType";
import { givenSettlement } from "@app/services/order/settlement";
import { askForCustomer } from "@app/services/user/customer";
import { checkoutIcons } from "@assets/checkout";
import { storedContact } from "@components/address/storedRecords";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { AssemCityShopPanel } from "@components/checkout/AssemCityShopPanel";
import {
  addressText,
  askedBy,
  carTextOf,
  checksFor,
  customerInfoOf,
  mileageOf,
  NOBODY,
  reserveInfoOf,
} from "@components/checkout/buyer";
import { CarSection } from "@components/checkout/CarSection";
import { ContactSection } from "@components/checkout/ContactSection";
import { Form } from "@components/forms/Form";
import { Section } from "@components/rows/Section";
import { givenId, givenText, HelperUtils, openScene } from "@globals";
import { dataOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { leaveField } from "@platform/view/tap";
import { fetchAddressList } from "@store/actions/fetchAddressList";
import { saveMyCar } from "@store/actions/MyCarActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { GoodsViewData } from "@store/GoodsDetail";
import type { CartData } from "@store/slices/buycar";
import { ServiceRow } from "./ServiceRow";

export interface VirtualGoodOrderConfirmParams {
  merchantType?: number | undefined;
  data?: CartData | undefined;
  shoppingType?: number | undefined;
  /** Digits joined by ",": 1 asks for the name, 2 the mobile, 3 the car, 4 the address. */
  showType?: string | undefined;
  /**
   * Only the id of its goods detail is used, to tell the store panel which goods the service
   * belongs to.
   */
  goodsData?: GoodsViewData | undefined;
}

/**
 * The pause between storing the contact and opening the checkout.
 */
const HAND_OVER_MS = 200;

const bind = bindStore(["mycar", "addresslist"], { fetchAddressList, saveMyCar });
type Props = VirtualGoodOrderConfirmParams & BoundTo<typeof bind>;

/** Collects what virtual goods want to know of their buyer, ahead of their checkout. */
class VirtualGoodOrderConfirmPage extends Screen<Props> {
  /**
   * Worked out once, when the page is built, and needed by the form's checks below. "1,2,3" asks
   * for name, mobile and car; the store depends on the shoppingType instead.
   */
  private readonly asked = askedBy(
    givenText(this.props.showType),
    Number(this.props.shoppingType) === ShoppingType.AT_STORE,
  );
  private readonly form = new Form(this, { start: NOBODY, checks: checksFor(this.asked) });
  /**
   * Its result isn't read from here. The addresses come in through the addresslist prop, and
   * componentDidUpdate passes them to the form.
   */
  private readonly book = this.loads(async () => this.props.fetchAddressList({})?.then(dataOf));
  /**
   * The account's number, kept for every later prefill, since the address book may answer after
   * the account does.
   */
  private phoneNum = "";
  private readonly customer = this.loads(askForCustomer, {
    onData: ({ mobile }) => {
      this.phoneNum = givenText(mobile) ?? "";
      this.prefill();
    },
  });

  override componentDidMount() {
    this.prefill();
    this.forUser(() => this.whenIdle(this.askAboutUser));
  }

  override componentDidUpdate({ mycar, addresslist }: Props) {
    // Compares references, so an equal car in a new object fills the form again. That is harmless
    // as long as fill keeps typed entries.
    if (mycar.data !== this.props.mycar.data || addresslist.data !== this.props.addresslist.data)
      this.prefill();
  }

  private askAboutUser = () => {
    this.book.load();
    this.customer.load();
  };

  /**
   * Runs on mount and after each arrival, so it must bear repetition. With no default address the
   * name stays empty and the mobile is the account's; a default address without a mobile also
   * falls back to that number.
   */
  private prefill() {
    const home = this.props.addresslist.data.find((address) => address.default);
    this.form.fill({
      name: home?.name ?? "",
      mobile: home?.mobile || this.phoneNum,
      place: home ? { ...home, str: addressText(home) } : NOBODY.place,
      car: this.props.mycar.data,
    });
  }

  private confirm = () => {
    leaveField();
    // The quick-tap check comes first, so a double tap doesn't run the form's checks twice.
    if (!HelperUtils.checkQuick() || !this.form.passes()) return;
    const { asked } = this;
    const buyer = this.form.values;
    const { merchantType = 0, data = {}, shoppingType = 0 } = this.props;
    const { name, mobile, place, car, shop = {} } = buyer;
    // id, isDefault and postcode are pulled out only to keep them out of the stored contact. str
    // is left out too, but is passed on below if the address was asked for.
    const { id, default: isDefault, postcode, str, ...region } = place;
    storedContact.save({ ...region, name, mobile });
    // The settlement page builds its order from reserveInfo, customerInfo and the city of
    // defaultAddress. What wasn't asked for is blanked here: str becomes "" and the car {}.
    this.later(HAND_OVER_MS, () =>
      openScene("VirtialGoodsSettlement", {
        merchantType,
        data,
        shoppingType,
        defaultAddress: { ...place, name, mobile, str: asked.address ? str : "" },
        myDefaultCar: asked.car ? { ...car, carStr: carTextOf(car), mileage: mileageOf(buyer) } : {},
        defaultShop: shop,
        showInvoiceInfo: false,
        reserveInfo: reserveInfoOf(buyer, asked),
        customerInfo: customerInfoOf(buyer, asked),
      }),
    );
  };

  /**
   * The car and store sections are drawn only if asked for, matching the checks, so no check can
   * fail on a section that isn't there.
   */
  override render() {
    const { form, asked } = this;
    const { data, goodsData, mycar, saveMyCar } = this.props;
    return (
      <TitledPage title="服务确认">
        <Scroll dragClosesKeyboard>
          <ServiceRow of={givenSettlement(data)} />
          <ContactSection form={form} asked={asked} />
          {asked.car && <CarSection form={form} known={mycar.known} onAdd={saveMyCar} />}
          {asked.shop && (
            <Section title="服务门店" icon={checkoutIcons.shop}>
              <AssemCityShopPanel
                goodsGoodsId={givenId(goodsData?.goodsDetailVo?.id)}
                callback={(shop) => form.set("shop", shop)}
              />
            </Section>
          )}
        </Scroll>
        <MainButton text="确认" pinned onPress={this.confirm} />
      </TitledPage>
    );
  }
}

export default bind(VirtualGoodOrderConfirmPage);
