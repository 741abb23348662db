/*
 * Lets the user set up an invoice, stores it and hands it to the caller. One Form holds the
 * entries and the sections read and write it. After mounting, the user's own mobile and the last
 * stored contact are filled in as they arrive. A chosen region is completed in stages: its names,
 * then a street, then the ids of all levels from the street's ancestry. Saving runs the checks,
 * builds the invoice, stores it, calls back and closes the page.
 */
import { askForCustomer } from "@app/services/user/customer";
import type { InvoiceSetParams } from "@components/address/InvoiceInfo";
import { storedContact, storedInvoice } from "@components/address/storedRecords";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { Form } from "@components/forms/Form";
import { deviceHeight, deviceWidth, givenId, givenText, isAndroid, space } from "@globals";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { RegionChoice } from "../region/RegionChoice";
import { fetchAncestry, type StreetRecord } from "../region/regionRequests";
import { ContentChoice, HeadChoice, TypeChoice } from "./InvoiceChoices";
import { ElectronicReceiver, PaperReceiver } from "./InvoiceReceiver";
import { invoiceChecks } from "./invoiceChecks";
import {
  fromContact,
  fromRegion,
  type InvoiceEntries,
  invoiceOf,
  isForCompany,
  isPaper,
  startOf,
} from "./invoiceEntries";

/** How much of the screen's height the form rises above an iPhone's keyboard. */
function riseOf(entries: InvoiceEntries): number {
  // Has to come first, since it also covers electronic invoices for a company. A personal invoice
  // on the same narrow screen falls through and gets 0.1 or 0.2.
  if (deviceWidth === 320 && isForCompany(entries)) return 0.4;
  if (!isPaper(entries)) return 0.1;
  return isForCompany(entries) ? 0.3 : 0.2;
}

/** Sets the invoice that an order carries, and hands it to the checkout. */
export default class InvoiceSetPage extends Screen<InvoiceSetParams> {
  /**
   * Counts as true unless the caller passes false. It rules both the checks and whether a paper
   * receiver is drawn, so that no check asks for a row that is not there. It must stand above the
   * form, whose initializer reads it.
   */
  private readonly fictitious = this.props.fictitious ?? true;
  private readonly form = new Form(this, {
    start: startOf(this.props),
    checks: invoiceChecks(this.fictitious),
  });
  private readonly region = new RegionChoice({
    shownText: () => this.form.values.provinceText,
    onRegion: (names) => this.form.setAll(fromRegion(names)),
    onStreet: (street) => this.takeStreet(street),
  });
  /**
   * The answer may come after the stored contact and then replaces its mobile, but not a number
   * that the user has typed.
   */
  private readonly customer = this.loads(askForCustomer, {
    onData: ({ mobile }) => this.form.fill({ userPhone: givenText(mobile) || undefined }),
  });
  private readonly scroll = createRef<Scroll>();
  /** Where the receiver's rows begin. */
  private downloadY = 0;

  override componentDidMount() {
    this.until(this.region.begin());
    this.forUser(this.prefill);
  }

  private prefill = () => {
    // Looked at before the contact is loaded. The other way round, the contact's phone would fill
    // the field and the user's own mobile would not be asked for.
    if (!this.form.values.userPhone) this.customer.load();
    this.takeContact();
  };

  private async takeContact(): Promise<void> {
    const contact = await this.latest("contact", storedContact.load());
    // The values are read after the wait, so the contact is fitted to what the form holds now and
    // not to what it held when loading began.
    if (contact) this.form.fill(fromContact(contact, this.form.values));
  }

  private async takeStreet({ id, name, parentId }: StreetRecord): Promise<void> {
    // Sets what the record itself tells at once, so the street shows without waiting for its
    // ancestry. The parent of a street is its county.
    this.form.setAll({ street: name, streetId: id, countryId: parentId });
    // Without an id there is nothing to look the ancestry up by, and the names already set stay.
    if (!givenId(id)) return;
    const found = await this.latest("ancestry", fetchAncestry(id));
    // The user may have taken another street during the request. Its answer would then mix the
    // ancestors of one street with the name of another, so it is dropped.
    if (!found || this.form.values.streetId !== id) return;
    const { street, county, city, province } = found;
    // Names and ids of all four levels are taken from the same answer, so that they describe one
    // and the same place.
    this.form.setAll({ street: street.name, country: county.name, city: city.name, province: province.name });
    this.form.setAll({ streetId: street.id, countryId: county.id, cityId: city.id, provinceId: province.id });
  }

  private save = (entries: InvoiceEntries) => {
    const { callback } = this.props;
    // Tested before anything is stored: without a callback the page stays open and the stored
    // invoice is left as it was.
    if (typeof callback !== "function") return;
    const invoice = invoiceOf(entries);
    storedInvoice.save(invoice);
    callback(invoice, true);
    this.closeScene();
    return STAY_BUSY;
  };

  private scrollTo(offset: number): void {
    // On Android this does nothing, so entering and leaving a field moves the form on other
    // platforms only.
    if (!isAndroid) this.scroll.current?.scrollTo(offset);
  }

  /**
   * The offset is worked out when the 50 ms are over, from the layout and entries of that moment.
   * With the receiver at 300, a height of 600 and a personal paper invoice it is 300 + 0.2 * 600 =
   * 420. Leaving a field scrolls back to the top.
   */
  private readonly typing = {
    onFocus: () =>
      this.later(50, () => this.scrollTo(this.downloadY + riseOf(this.form.values) * deviceHeight)),
    onBlur: () => this.scrollTo(0),
  };

  override render() {
    // An absent canChoose counts as true, so the electronic type is withheld only on request; the
    // paper type goes when isYearCard is set.
    const { canChoose = true, isYearCard } = this.props;
    const { form } = this;
    return (
      <TitledPage title="设置发票信息">
        <Scroll ref={this.scroll} contentStyle={look.content} dragClosesKeyboard>
          <TypeChoice form={form} paper={!isYearCard} electronic={canChoose} />
          <HeadChoice form={form} />
          <Box onLayout={({ y }) => (this.downloadY = y)}>{this.renderReceiver()}</Box>
          <ContentChoice form={form} />
        </Scroll>
        <MainButton pinned text="保存" onPress={() => form.submit(this.save)} />
      </TitledPage>
    );
  }

  private renderReceiver() {
    const { form, typing, region } = this;
    if (!isPaper(form.values)) return <ElectronicReceiver form={form} typing={typing} />;
    // When no receiver is needed this yields false, which React draws as nothing. The surrounding
    // box stays and goes on reporting its position.
    return this.fictitious && <PaperReceiver form={form} typing={typing} region={region} />;
  }
}

const look = styles({ content: { paddingBottom: space.block } });
