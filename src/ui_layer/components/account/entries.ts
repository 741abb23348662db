/** The fields that an account form may have. */
export type FieldId =
  | "mobile"
  /** The text of the captcha picture. */
  | "code"
  /** The code that came by SMS. */
  | "phonecode"
  | "password"
  | "password1"
  | "password2"
  /** Not empty while the agreement is ticked. */
  | "agreement";

/** What a form holds, by field. */
export type Entries = Readonly<Record<FieldId, string>>;

export const noEntries: Entries = {
  mobile: "",
  code: "",
  phonecode: "",
  password: "",
  password1: "",
  password2: "",
  agreement: "",
};
