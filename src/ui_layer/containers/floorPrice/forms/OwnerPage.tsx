/*
 * Lays out the scrolling body that inquiry order forms share: the owner's name and phone, then the
 * caller's own sections, then the consent to the trade terms. The values live in the caller's
 * form, which is read for the tick and written through `form.set`; nothing is kept here.
 */
import { inquiryIcons } from "@assets/floorprice";
import { TradeTermsRow } from "@components/booking/order/parts";
import type { Form } from "@components/forms/Form";
import { FormRows, type TextRow } from "@components/forms/FormRows";
import { MOBILE } from "@components/forms/spellings";
import { Section } from "@components/rows/Section";
import { Scroll } from "@platform/view/Scroll";
import type { ReactNode } from "react";

export interface Owner {
  userName: string;
  userPhone: string;
  agreed: boolean;
}

/**
 * The consent starts ticked, so a check on it can fail only after the user has unticked it.
 */
export const NO_OWNER: Owner = { userName: "", userPhone: "", agreed: true };

type Row = TextRow<"userName" | "userPhone">;
const NAME: Row = { field: "userName", label: "姓名", hint: "请输入你的真实名字", autoComplete: "name" };
/**
 * The spread comes first, so that the field and texts named here win over those of `MOBILE`.
 */
const PHONE: Row = { ...MOBILE, field: "userPhone", label: "电话", hint: "请输入你的手机号码" };

interface OwnerPageProps extends Pick<Row, "clearable"> {
  form: Form<Owner>;
  nameLength?: number;
  /** The sections between the owner and the terms. */
  children: ReactNode;
}

/** What scrolls in an inquiry's order forms: the car's owner first, the trade terms last. */
export const OwnerPage = ({ form, nameLength, clearable, children }: OwnerPageProps) => (
  <Scroll dragClosesKeyboard>
    <Section title="车主信息" icon={inquiryIcons.owner}>
      <FormRows
        form={form}
        rows={[
          { ...NAME, clearable, maxLength: nameLength },
          { ...PHONE, clearable },
        ]}
      />
    </Section>
    {children}
    <TradeTermsRow checked={form.values.agreed} onChange={(agreed) => form.set("agreed", agreed)} />
  </Scroll>
);
