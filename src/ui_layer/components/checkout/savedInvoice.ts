import { forThisUser } from "@app/services/user/forThisUser";
import {
  InvoiceHead,
  type InvoiceInfo,
  InvoiceType,
  invoiceContents,
  invoiceSummary,
} from "@components/address/InvoiceInfo";
import { amountOf, codeOf } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";

/** The invoice of the user's last order. */
export interface SavedInvoiceRecord {
  /** 0 on paper, 1 electronic. */
  invoiceType?: number;
  /** 0 the goods in detail, 1 car supplies. */
  invoiceDetailType?: number;
  /** 0 a person, 1 a company. */
  invoiceTitleType?: number;
  invoiceTitleUnit?: string;
  invoiceTitleTaxpayer?: string;
  invoiceReceiverMobile?: string;
  invoiceReceiverEmail?: string;
}

/** Nothing where the record lacks what its kind of invoice needs. */
export function invoiceFrom(saved: SavedInvoiceRecord): Partial<InvoiceInfo> | undefined {
  const invoiceType = amountOf(saved.invoiceType);
  if (invoiceType !== InvoiceType.paper && invoiceType !== InvoiceType.electronic) return undefined;
  const userPhone = saved.invoiceReceiverMobile || "";
  const userMail = saved.invoiceReceiverEmail || "";
  const company = saved.invoiceTitleUnit || "";
  const identification = saved.invoiceTitleTaxpayer || "";
  const receiver = invoiceType === InvoiceType.electronic ? [userPhone, userMail] : [];
  const ofCompany = codeOf(saved.invoiceTitleType) === 1;
  if (receiver.includes("") || (ofCompany && !(company && identification))) return undefined;

  const selectHeadIndex = ofCompany ? InvoiceHead.company : InvoiceHead.personal;
  const selectContentIndex = codeOf(saved.invoiceDetailType) === 1 ? 2 : 1;
  return {
    userPhone,
    userMail,
    company,
    identification,
    invoiceType,
    selectHeadIndex,
    selectContentIndex,
    title: ofCompany ? company : "个人",
    content: [invoiceContents[selectContentIndex], ...receiver].join(","),
    invoiceInfo: invoiceSummary({ invoiceType, selectHeadIndex, company }),
  };
}

export async function getHistroyInvoiceInfo(isSupportElectronic: boolean) {
  const answer = await forThisUser(() =>
    HttpClient.get<SavedInvoiceRecord | undefined>(ApiEndpoints.GETHISTORYINVOICEINFO, {
      isSupportElectronic,
    }),
  );
  return answer && invoiceFrom(dataOf(answer) ?? {});
}
