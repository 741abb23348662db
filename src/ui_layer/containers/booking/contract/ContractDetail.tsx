import { TitleBar } from "@components/bars/TitleBar";
import type { ContractPreviewParams } from "@components/booking/registrant/contractPreview";
import { PageView } from "@components/web/PageView";
import { contractAddress } from "./contractAddress";

/** The purchase contract as it would read with what has been entered so far. */
export default (params: ContractPreviewParams) => (
  <PageView source={{ uri: contractAddress(params) }} bar={TitleBar} title="新车订购合同书" />
);
