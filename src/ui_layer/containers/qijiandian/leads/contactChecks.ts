/*
 * Lists the checks of a contact, name before phone, for forms to build upon.
 */
import { type Check, filled, isMobile } from "@components/forms/checks";
import type { LeadContact } from "@components/lead/enquiry";

export const contactChecks: readonly Check<LeadContact>[] = [
  { field: "linkman", test: filled, message: "请填写您的姓名" },
  { field: "mobile", test: isMobile, message: "请输入正确的手机号码" },
];
