import { TitledPage } from "@components/bars/TitledPage";
import type { ContractPreviewParams } from "@components/booking/registrant/contractPreview";
import { PageView } from "@components/web/PageView";
import { contractAddress } from "./contractAddress";

/** The purchase contract as it would read with what has been entered so far. */
export default function ContractDetail(params: ContractPreviewParams) {
  return (
    <TitledPage title="新车订购合同书" white>
      <PageView source={{ uri: contractAddress(params) }} />
    </TitledPage>
  );
}
