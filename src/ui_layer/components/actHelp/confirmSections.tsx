/*
 * Draws the parts of the help campaign's confirm form: delivery address, service details and
 * invoice. The sections keep no state of their own; they read `form.values` and write through
 * `form.set`, so the form they are given has to be the same one throughout. Addresses, cars and
 * invoices are chosen on other scenes, which are opened with a callback that puts the result into
 * the form. Both the delivery section and the service section use the one `address` entry, and
 * `asked` decides which service rows appear.
 */
import { invoiceIcon } from "@assets/actHelp";
import { checkoutIcons } from "@assets/checkout";
import { type InvoiceSetParams, NO_INVOICE_TEXT } from "@components/address/InvoiceInfo";
import { PlateRow } from "@components/checkout/service/PlateRow";
import { CONTACT, PHONE } from "@components/checkout/service/ServiceUserInfoForm";
import type { Form } from "@components/forms/Form";
import { FormRows, type TextRow } from "@components/forms/FormRows";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { RowArrow } from "@components/rows/RowArrow";
import { Section } from "@components/rows/Section";
import { openScene, space } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { type Asked, addressLineOf, type ConfirmEntries, carTextOf } from "./confirmInfo";

interface InForm {
  form: Form<ConfirmEntries>;
}

/**
 * Six signs allow at most 999999. The field holds text, and whether it is a whole number is left
 * to the checks in `confirmInfo`.
 */
const MILE: TextRow<"mile"> = {
  field: "mile",
  label: "行驶里程(km)",
  hint: "请填写行驶里程",
  maxLength: 6,
  keyboard: "phone",
};

/**
 * Opens the address book with one function under both parameters, so a tapped or edited address
 * and one reported through `haveSetDefaultAddr` end up in the same form entry.
 */
function pickAddress(form: InForm["form"]): void {
  const take = (address: DeliveryAddress) => form.set("address", address);
  openScene("AddressListPage", { callback: take, haveSetDefaultAddr: take });
}

/**
 * The receiver's name decides between the two looks, as it does in the form's checks: without it
 * the row invites the user to add an address and the place line is left out.
 */
export function DeliverySection({ form }: InForm) {
  const { address } = form.values;
  return (
    <Section title="收货地址" icon={checkoutIcons.place}>
      <OnwardRow onPress={() => pickAddress(form)}>
        <Text style={rowText.entry}>
          {address.name ? `${address.name}，${address.mobile}` : "添加新收货地址"}
        </Text>
        {address.name && <Text style={rowText.fact}>{addressLineOf(address)}</Text>}
      </OnwardRow>
    </Section>
  );
}

/**
 * Each row depends on its own flag in `asked`. Mileage has a `FormRows` of its own so that it
 * stands below the car, after rows that are not plain text fields. Leaving the plate field calls
 * `onPlateLeft`, which lets the owner react to the plate before the form is sent.
 */
export function ServiceSection({
  form,
  asked,
  onPlateLeft,
}: InForm & { asked: Asked; onPlateLeft: () => void }) {
  // The chosen car is handed over whole, not merged with the one before. A merge could leave both
  // `name` and `carModelName` filled, which the car check refuses.
  const pickCar = () =>
    openScene("SelectBrands", { from: "CarLiveHome", callBack: (car) => form.set("myCar", car) });
  return (
    <Section title="服务信息" icon={checkoutIcons.user}>
      <FormRows<"contact" | "phoneNum">
        form={form}
        rows={[asked.contact && { ...CONTACT, maxLength: 10 }, asked.phone && PHONE]}
      />
      {asked.plate && <PlateRow form={form} title="车牌号" onBlur={onPlateLeft} />}
      {asked.place && (
        <InfoRow title="地址" hint="请设置地址" inForm onPress={() => pickAddress(form)}>
          {addressLineOf(form.values.address)}
        </InfoRow>
      )}
      {asked.car && (
        <InfoRow title="车辆" hint="请选择车辆" inForm onPress={pickCar}>
          {carTextOf(form.values.myCar)}
        </InfoRow>
      )}
      <FormRows<"mile"> form={form} rows={[asked.car && MILE]} />
    </Section>
  );
}

/**
 * Both are optional for the invoice scene, but `Required` makes the user of this section decide
 * them.
 */
export type InvoiceKinds = Required<Pick<InvoiceSetParams, "canChoose" | "fictitious">>;

/**
 * `kinds` gathers what is left besides `form` and goes on to the invoice scene unchanged. The row
 * shows the invoice's summary, and `||` brings up the prompt for an empty summary as well as a
 * missing one.
 */
export function InvoiceSection({ form, ...kinds }: InForm & InvoiceKinds) {
  const { invoice } = form.values;
  const edit = () =>
    openScene("InvoiceSetPage", {
      ...kinds,
      invoiceInfo: invoice,
      // The scene also passes a second argument, `isSet`, which is dropped here.
      callback: (set) => form.set("invoice", set),
    });
  return (
    <Section title="发票信息" icon={invoiceIcon}>
      <OnwardRow onPress={edit}>
        <Text style={rowText.entry}>{invoice.invoiceInfo || NO_INVOICE_TEXT}</Text>
      </OnwardRow>
    </Section>
  );
}

/**
 * Being a `const`, it exists only once the module has run to this point. The sections above may
 * still use it, because they read it when they are drawn.
 */
const OnwardRow = ({ onPress, children }: { onPress: () => void; children: ReactNode }) => (
  <Touch style={look.row} feedback="underlay" onPress={onPress}>
    <Box style={look.lines}>{children}</Box>
    <RowArrow />
  </Touch>
);

/**
 * `lines` takes up the free width, which keeps the arrow at the right end however short the text
 * is.
 */
const look = styles({
  row: { minHeight: 50, padding: `${space.block}px ${space.edge}px`, ...inRow, gap: space.near },
  lines: { flex: 1, gap: space.tight },
});
