/*
 * Collects the registrant of a new car under two tabs, a person or a company, for a host that
 * reads the entries through `getSubmitVlaue`. The texts, the kind and the choice of signer lie in
 * one `form`, so switching tabs loses nothing. Typing runs through `onTextInputValueChanged`,
 * which also keeps a person's signer in step with the registrant. Leaving a field only shows a
 * toast and stops no submit. The contract's rows, note and preview depend on `isGenEContract`,
 * which comes from the props and is joined to the entries at each read.
 */
import { askForCustomer } from "@app/services/user/customer";
import { carIcons } from "@assets/buyItNow";
import { firstFailure } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import { type FormRow, FormRows } from "@components/forms/FormRows";
import { RadioGroup } from "@components/forms/RadioGroup";
import { TabStrip } from "@components/tabs/TabStrip";
import { f40, givenText, ground, ink, openScene, space, stroke } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { leaveField } from "@platform/view/tap";
import { IDCardCheck } from "./checks";
import { type ContractCarInfo, contractPreviewOf } from "./contractPreview";
import { IdCardRow } from "./IdCardRow";
import * as rows from "./rows";
import {
  AGENT_SIGNS,
  BUYER_SIGNS,
  COMPANY,
  NO_TEXTS,
  PERSON,
  type RegistrantField,
  type RegistrantFormValues,
} from "./values";

export interface PlateRegistrantFormProps {
  /** Asks who signs, and offers a look at the contract. */
  isGenEContract?: boolean | undefined;
  /** Goes to the contract's preview as it stands. */
  carInfo?: ContractCarInfo | undefined;
}

type Entries = Omit<RegistrantFormValues, "isGenEContract">;
type Rows = FormRow<RegistrantField>[];

const START: Entries = { ...NO_TEXTS, selectPersonage: PERSON, selectSign: BUYER_SIGNS };
/**
 * Stands in the order of `PERSON` (0) and `COMPANY` (1), since a tab's index is compared with
 * `selectPersonage` itself.
 */
const KINDS = ["个人", "公司"];
const SIGNERS = [
  { value: BUYER_SIGNS, label: "本人签约购车" },
  { value: AGENT_SIGNS, label: "代他人签约购车" },
] as const;

/** In whose name a new car is registered, and who signs for it. Its host checks and sends. */
export class PlateRegistrantForm extends Screen<PlateRegistrantFormProps> {
  private readonly form = new Form(this, { start: START });
  private readonly customer = this.loads(askForCustomer, {
    onData: ({ mobile }) => {
      const signer = givenText(mobile);
      // The account's mobile goes into both kinds at once, as either tab may be submitted and
      // neither number can be typed.
      this.form.fill({ signMobile: signer, comSignMobile: signer });
    },
  });

  readonly IDCardCheck = IDCardCheck;
  readonly hide = leaveField;

  /** The entries without any white space. */
  getSubmitVlaue(): RegistrantFormValues {
    // Just the texts are walked: the kind and the signer are numbers and have no `replace`.
    const texts = Object.keys(NO_TEXTS) as RegistrantField[];
    const values = { ...this.values };
    // Takes out inner spaces too: "陈 伟" leaves as "陈伟", while the form keeps what was typed.
    for (const field of texts) values[field] = values[field].replace(/\s/g, "");
    return values;
  }

  override componentDidMount() {
    this.forUser(this.customer);
  }

  private get values(): RegistrantFormValues {
    return { ...this.form.values, isGenEContract: this.props.isGenEContract };
  }

  private onTextInputValueChanged = (field: RegistrantField, text: string) => {
    this.form.set(field, text);
    // Runs after `set`, because `onSelectSign` reads `userName` back from the form. While the
    // buyer signs, each change of the name thus reaches `signName`.
    if (field === "userName") this.onSelectSign(this.values.selectSign);
  };

  private onSelectView = (tab: number) => this.form.set("selectPersonage", tab === PERSON ? PERSON : COMPANY);

  /**
   * Choosing the buyer copies the registrant's name; choosing an agent empties `signName` for
   * typing. A company's `comSignName` is not touched.
   */
  private onSelectSign = (selectSign: Entries["selectSign"]) =>
    this.form.setAll({ selectSign, signName: selectSign === BUYER_SIGNS ? this.values.userName : "" });

  private checkTextInput({ field, warnings = [] }: rows.RegistrantRow) {
    const { values } = this;
    // A space is told before the row's own checks, or "陈 伟" would be called a wrong name. Of those
    // checks only the first that fails speaks.
    const warning = values[field].includes(" ") ? "输入内容不能有空格" : firstFailure(warnings, values);
    if (warning) showToast(warning);
  }

  /**
   * Turns a row's `warnings` into an `onBlur`. A row that can't be edited gets none, so it never
   * warns.
   */
  private typed({ warnings, ...row }: rows.RegistrantRow, editable = true): FormRow<RegistrantField> {
    return editable
      ? { ...row, onBlur: () => this.checkTextInput({ ...row, warnings }) }
      : { ...row, editable };
  }

  private personRows(): Rows {
    const { idCard, selectSign, isGenEContract } = this.values;
    const registrant = [
      this.typed(rows.CONS_TYPE_NAME),
      this.typed(rows.CONS_TYPE_MOBILE),
      <IdCardRow key="idCard" idCard={idCard} onChange={(text) => this.form.set("idCard", text)} />,
    ];
    if (!isGenEContract) return registrant;
    // The signer's name can be typed for an agent only; with the buyer signing it mirrors
    // `userName`. The mobile row skips `typed`, being fixed and without warnings.
    return [
      ...registrant,
      <Box key="signer" style={look.signers}>
        <RadioGroup choices={SIGNERS} value={selectSign} onChange={this.onSelectSign} />
      </Box>,
      this.typed(rows.CONS_TYPE_SIGN, selectSign === AGENT_SIGNS),
      rows.CONS_TYPE_SIGNMOBILE,
    ];
  }

  private companyRows(): Rows {
    const registrant = [rows.CONS_TYPE_COMPANYNAME, rows.CONS_TYPE_LINKMANMOBILE, rows.CONS_TYPE_LICENSE].map(
      (row) => this.typed(row),
    );
    if (!this.props.isGenEContract) return registrant;
    return [...registrant, this.typed(rows.CONS_TYPE_COMSIGN), rows.CONS_TYPE_COMSIGNMOBILE];
  }

  /**
   * Passes the entries as typed and unchecked, so a half-filled form can be looked at;
   * `contractPreviewOf` puts "--" for each empty text.
   */
  private preview = () => openScene("ContractDetail", contractPreviewOf(this.values, this.props.carInfo));

  override render() {
    const { values } = this;
    return (
      <>
        <TabStrip titles={KINDS} chosen={values.selectPersonage} onChoose={this.onSelectView} />
        <Box style={look.rows}>
          <FormRows
            form={{ values, set: this.onTextInputValueChanged }}
            rows={values.selectPersonage === PERSON ? this.personRows() : this.companyRows()}
            labelStyle={values.selectPersonage === COMPANY && look.longLabels}
          />
        </Box>
        {values.isGenEContract && <ContractNote onPress={this.preview} />}
      </>
    );
  }
}

const ContractNote = ({ onPress }: { onPress: () => void }) => (
  <Box style={look.note}>
    <Icon source={carIcons.contract} size={16} color={ink.orange} />
    <Text style={look.noteText}>
      提交订单后生成
      <Text style={look.link} onPress={onPress}>
        davo电子合同
      </Text>
      ，请确认填写无误。
    </Text>
  </Box>
);

/**
 * `longLabels` is seven ems wide for 营业执照注册号, the longest company label with its seven characters.
 */
const look = styles({
  /** The first row's line falls on that of the tabs. */
  rows: { marginTop: -1 },
  longLabels: { minWidth: "7em" },
  signers: { padding: `0 ${space.edge}px`, borderTop: `1px solid ${stroke.divider}` },
  note: {
    minHeight: 44,
    padding: `${space.tight}px ${space.edge}px`,
    ...inRow,
    gap: 5,
    background: ground.orangeTint,
  },
  noteText: { flex: 1, fontSize: f40, color: ink.second },
  link: { color: ink.link },
});
