export const PERSON = 0;
export const COMPANY = 1;
export const BUYER_SIGNS = 0;
export const AGENT_SIGNS = 1;

export const NO_TEXTS = {
  userName: "",
  mobile: "",
  idCard: "",
  signName: "",
  signMobile: "",
  companyName: "",
  linkmanMobile: "",
  license: "",
  comSignName: "",
  comSignMobile: "",
};
export type RegistrantField = keyof typeof NO_TEXTS;

/** In whose name a car is registered, and who signs for it. The texts of both kinds are kept. */
export interface RegistrantFormValues extends Record<RegistrantField, string> {
  selectPersonage: typeof PERSON | typeof COMPANY;
  selectSign: typeof BUYER_SIGNS | typeof AGENT_SIGNS;
  isGenEContract: boolean | undefined;
}

/** The texts of the chosen kind, under a person's names. */
export function registrantOf(values: RegistrantFormValues) {
  const { userName, mobile, idCard, signName, signMobile } = values;
  if (values.selectPersonage === PERSON) return { userName, mobile, idCard, signName, signMobile };
  return {
    userName: values.companyName,
    mobile: values.linkmanMobile,
    idCard: values.license,
    signName: values.comSignName,
    signMobile: values.comSignMobile,
  };
}

/** The registrant, as every order of a new car sends him. */
export interface ContractModel {
  isGenEContract: boolean | undefined;
  /** 1 a person, 2 a company. */
  customerType: 1 | 2;
  isAgent: RegistrantFormValues["selectSign"];
  linkman: string;
  mobile: string;
  /** The number of the ID card or business licence. */
  carCode: string;
  agentName: string;
  agentMobile: string;
}

function contractModelOf(values: RegistrantFormValues): ContractModel {
  const { userName, mobile, idCard, signName, signMobile } = registrantOf(values);
  return {
    isGenEContract: values.isGenEContract,
    customerType: values.selectPersonage === PERSON ? 1 : 2,
    isAgent: values.selectSign,
    linkman: userName,
    mobile,
    carCode: idCard,
    agentName: signName,
    agentMobile: signMobile,
  };
}

/** The three fields of an order that the form fills. */
export function registrantFieldsOf(values: RegistrantFormValues) {
  const contractModel = contractModelOf(values);
  return { receiverName: contractModel.linkman, contactMobile: contractModel.mobile, contractModel };
}
