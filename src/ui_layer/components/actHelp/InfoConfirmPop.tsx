/*
 * Collects what an order for help goods still needs: an address for goods, or a contact and
 * perhaps a car for a service, and the invoice. open() decides from the choice what is asked and
 * builds a new Form on the values of the last one. While the sheet is in use, new props flow in
 * through componentDidUpdate(). The button runs checkRule(), which hands the confirmed values to
 * infoCallBack.
 */
import { type InvoiceInfo, InvoiceType } from "@components/address/InvoiceInfo";
import { MainButton } from "@components/buttons/MainButton";
import { givesElectronicInvoice } from "@components/checkout/ordering";
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { Form } from "@components/forms/Form";
import { ground, HelperUtils, space } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import { showToast } from "@platform/overlay/toast";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { MyCar } from "@store/slices/mycar";
import { Component, createRef } from "react";
import {
  askedFor,
  type ConfirmEntries,
  checksFor,
  confirmInfoOf,
  type HelpConfirmInfo,
  hasValidPlate,
  NO_WHOLE_MILEAGE,
} from "./confirmInfo";
import { DeliverySection, type InvoiceKinds, InvoiceSection, ServiceSection } from "./confirmSections";
import type { HelpSkuChoice } from "./helpGoods";

export interface InfoConfirmPopProps {
  /** The user's default address and car. They fill what he hasn't touched since the sheet has opened. */
  address?: DeliveryAddress | undefined;
  myCar?: Partial<MyCar>;
  /** Where he picks his addresses, once it has come: one that is deleted there is dropped here. */
  book?: readonly DeliveryAddress[] | undefined;
  /** What the plate begins with at first. */
  provinceValue?: string;
  cityValue?: string;
  infoCallBack?: (info: HelpConfirmInfo) => void;
}

/**
 * The mileage message is a passing toast; the others use an alert.
 */
const tell = (message: string) =>
  message === NO_WHOLE_MILEAGE ? showToast(message) : HelperUtils.alert(message);

/** The sheet "信息确认": where help goods go, or who gets the service, and the invoice. */
export class InfoConfirmPop extends Component<InfoConfirmPopProps> {
  private readonly sheet = createRef<BottomSheet>();
  /**
   * Stands in until open() sets the real questions, because render() needs it from the start.
   */
  private asked = askedFor({ isService: false, showType: "" });
  private invoiceKinds: InvoiceKinds = { canChoose: false, fictitious: false };
  private form = new Form<ConfirmEntries>(this, {
    start: {
      ...this.known,
      plateNumP: this.props.provinceValue ?? "粤",
      plateNumC: this.props.cityValue ?? "A",
      plateNum: "",
      invoice: {},
    },
  });

  open(choice: HelpSkuChoice): void {
    // Has to be worked out before invoiceKinds is replaced below, as staysValid() compares the new
    // kinds with those of the last opening.
    const kinds = { canChoose: givesElectronicInvoice(choice.merchantType), fictitious: choice.isService };
    const { values } = this.form;
    const invoice = this.staysValid(values.invoice, kinds) ? values.invoice : {};
    this.invoiceKinds = kinds;
    this.asked = askedFor(choice);
    // The last values come first and the known ones over them, so address, contact and car start
    // from the defaults at each opening, while the plate is kept.
    this.form = new Form(this, {
      start: { ...values, ...this.known, invoice },
      checks: checksFor(this.asked),
      tell,
    });
    // The form and the questions are plain fields, not state, so React has to be told to draw
    // them.
    this.forceUpdate();
    this.sheet.current?.open();
  }

  close(): void {
    this.sheet.current?.close();
  }

  override componentDidUpdate({ address, myCar }: InfoConfirmPopProps) {
    // The parameters are the previous props. They are compared by identity, so an equal but newly
    // made object fills the form again too.
    if (address !== this.props.address || myCar !== this.props.myCar) this.form.fill(this.known);
    const { book } = this.props;
    const { id: picked } = this.form.values.address;
    // With address 7 picked and a book of 3 and 9, the address is gone. Before the book has come,
    // or for an address without an id, nothing is dropped.
    const isGone = book && picked !== undefined && !book.some(({ id }) => id === picked);
    if (isGone) this.form.set("address", this.known.address);
  }

  private get known(): Pick<ConfirmEntries, "address" | "contact" | "phoneNum" | "myCar" | "mile"> {
    const { address, myCar = {} } = this.props;
    const contact = { contact: address?.name ?? "", phoneNum: address?.mobile ?? "" };
    // A mileage of 12000 becomes "12000"; a missing, unreadable or zero one becomes an empty
    // field.
    return { address: address ?? {}, ...contact, myCar, mile: String(Number(myCar.mileage) || "") };
  }

  /** A paper invoice that was to travel with goods has no address of its own. */
  private staysValid(
    { invoiceType }: Partial<InvoiceInfo>,
    { canChoose, fictitious }: InvoiceKinds,
  ): boolean {
    // An electronic invoice needs a merchant who gives one. Another kind is dropped just when the
    // last opening was for goods and this one is for a service.
    return invoiceType === InvoiceType.electronic ? canChoose : !fictitious || this.invoiceKinds.fictitious;
  }

  /** A wrong number counts as not entered. */
  private checkPlate = (): boolean => {
    const { values } = this.form;
    // An empty number passes here; whether one is required is left to the form's own checks.
    if (!this.asked.plate || values.plateNum === "" || hasValidPlate(values)) return true;
    this.form.set("plateNum", "");
    HelperUtils.alert("请输入正确的车牌号");
    return false;
  };

  /**
   * The plate goes first: a wrong one is emptied and told, and the form's checks don't run, so two
   * messages can't come at once.
   */
  private checkRule = () => {
    if (!this.checkPlate() || !this.form.passes()) return;
    this.close();
    this.props.infoCallBack?.(confirmInfoOf(this.form.values, this.asked));
  };

  override render() {
    // Read at each drawing, since open() replaces both objects.
    const { form, asked } = this;
    const foot = <MainButton text="确定" pinned keepFocus onPress={this.checkRule} />;
    return (
      <BottomSheet ref={this.sheet} title="信息确认" foot={foot}>
        <Box style={look.page}>
          {asked.delivery ? (
            <DeliverySection form={form} />
          ) : (
            <ServiceSection form={form} asked={asked} onPlateLeft={this.checkPlate} />
          )}
          <InvoiceSection form={form} {...this.invoiceKinds} />
        </Box>
      </BottomSheet>
    );
  }
}

const look = styles({ page: { paddingBottom: space.block, background: ground.page } });
