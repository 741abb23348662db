/*
 * Draws the form that the address pages share and runs it from opening to closing. A kind supplies
 * the title, the extra rows, the checks and the question on leaving, while the page supplies the
 * starting entries and the save step. All entries live in one Form, and the region choice reads
 * from it and writes back through callbacks. Submitting awaits the page's save and closes the form
 * only on success; going back may ask first.
 */
import { TitledPage } from "@components/bars/TitledPage";
import type { Check } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import type { TextRow } from "@components/forms/FormRows";
import { FormView } from "@components/forms/FormView";
import { HelperUtils } from "@globals";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { RegionChoice, regionText } from "../region/RegionChoice";
import { RegionRows } from "../region/RegionRows";
import { type AddressEntries, detailRow } from "./addressEntries";

/** What sets one address form apart from the others. */
export interface AddressFormKind {
  title: string;
  /** A new address starts at the phone's position. */
  isNew?: boolean;
  /** Above the region. */
  rows: readonly TextRow<"name" | "mobile">[];
  checks: readonly Check<AddressEntries>[];
  /** Without a question the form closes at once. */
  questionOnLeaving: (entries: AddressEntries, start: AddressEntries) => string | undefined;
}

interface AddressFormProps {
  kind: AddressFormKind;
  start: AddressEntries;
  /** Tells the user and the caller how it went, also when the form has gone by then. True closes the form. */
  save: (entries: AddressEntries) => Promise<boolean>;
}

export class AddressForm extends Screen<AddressFormProps> {
  /**
   * Built once from the first props, so a later change of start or checks has no effect on an open
   * form.
   */
  private readonly form = new Form(this, { start: this.props.start, checks: this.props.kind.checks });
  private readonly region = new RegionChoice({
    shownText: () => regionText(this.form.values),
    // The street is emptied in the same step as the region changes, so the entries never pair a
    // new county with a street of the old one. A street of the new county arrives later through
    // onStreet.
    onRegion: (names) => this.form.setAll({ ...names, street: "", streetId: "" }),
    onStreet: ({ name, id }) => this.form.setAll({ street: name, streetId: id }),
  });

  override componentDidMount() {
    this.until(this.region.begin(this.props.kind.isNew));
  }

  private save = async (entries: AddressEntries) => {
    // Without a true answer the form stays open with its entries, and the user can try again.
    if (!(await this.answer(this.props.save(entries)))) return;
    this.closeScene();
    return STAY_BUSY;
  };

  private leave = () => {
    // Compares with the entries that the form started from, so a field that was changed and then
    // put back raises no question.
    const message = this.props.kind.questionOnLeaving(this.form.values, this.props.start);
    if (message) HelperUtils.confirmToLeave({ message, sureAction: this.closeScene });
    else this.closeScene();
  };

  override render() {
    const { title, rows, isNew } = this.props.kind;
    const { values } = this.form;
    // Takes its place among the text rows, between those of the kind and the detail.
    const region = (
      <RegionRows
        key="region"
        choice={this.region}
        region={values}
        text={regionText(values)}
        street={values.street}
        streetHint="请选择街道"
        needsCounty={!isNew}
      />
    );
    return (
      <TitledPage title={title} pressLeft={this.leave}>
        <FormView
          form={this.form}
          rows={[...rows, region, detailRow]}
          submitText="保存"
          guardsTaps
          onSubmit={this.save}
        />
      </TitledPage>
    );
  }
}
