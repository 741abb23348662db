/*
 * Shows the form for a new invoice head and saves it through the service. Submitting runs save,
 * which posts the head and, on success, shows an alert; its OK leads to onSaveSucc, which hands
 * the head to the caller and closes the page. Any other answer goes to toastRefusal and the page
 * stays.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { filled } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import { FormView } from "@components/forms/FormView";
import { InfoRow } from "@components/rows/InfoRow";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { toastRefusal } from "@network/refusals";
import { SessionStore } from "@network/SessionStore";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { HeadRows, type HeadType, InvoiceConstants } from "./HeadRows";

interface Head {
  invoiceType: HeadType;
  title: string;
}

interface InvoiceAddParams {
  invoiceType?: HeadType;
  /** Without it the form stays open after a save. */
  callback?: (saved: Head & { content: string }) => void;
}

const { invoiceTypePersonal, invoiceTypeCompany } = InvoiceConstants;
const CONTENT = "明细";

async function saveHead(head: Head) {
  // Without a stored id the request still goes out, with an empty customerId.
  const customerId = (await SessionStore.getCustomerId()) ?? "";
  return HttpClient.post(ApiEndpoints.INVOICE_ADD, { customerId, ...head });
}

/** Adds an invoice head to those that the service keeps for the user. */
export default class InvoiceAddPage extends Screen<InvoiceAddParams> {
  /**
   * Number lets the text "2" count as the company's type as well. Anything else starts as a
   * person's head, also a missing type, which becomes NaN.
   */
  private readonly form = new Form<Head>(this, {
    start: {
      invoiceType:
        Number(this.props.invoiceType) === invoiceTypeCompany ? invoiceTypeCompany : invoiceTypePersonal,
      title: "",
    },
    checks: [
      {
        field: "title",
        // A person's head needs no title: its row is folded then, and the message would point at a
        // field that the user cannot see.
        when: (head) => head.invoiceType === invoiceTypeCompany,
        test: filled,
        message: "请输入发票抬头",
      },
    ],
  });

  private save = async (head: Head) => {
    const answer = await this.answer(saveHead(head));
    if (isSuccess(answer)) {
      const buttons = [{ text: "OK", onPress: () => this.onSaveSucc(head) }];
      // Not dismissable, so that the callback behind OK is not skipped by closing the alert in
      // another way.
      return showAlert({ title: "提示", message: "保存成功!", buttons, dismissable: false });
    }
    toastRefusal(answer);
  };

  /**
   * The content is added for the caller alone; the request in saveHead does not carry it.
   */
  private onSaveSucc(head: Head): void {
    const { callback } = this.props;
    if (typeof callback !== "function") return;
    callback({ ...head, content: CONTENT });
    this.closeScene();
  }

  override render() {
    const { form } = this;
    const rows = [
      <HeadRows
        key="head"
        form={form}
        type={form.values.invoiceType}
        onType={(type) => form.set("invoiceType", type)}
      />,
      <InfoRow key="content" title="发票内容" inForm>
        {CONTENT}
      </InfoRow>,
    ];
    return (
      <TitledPage title="新增发票信息">
        <FormView<Head, "title"> form={form} rows={rows} submitText="保存" onSubmit={this.save} />
      </TitledPage>
    );
  }
}
