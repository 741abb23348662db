import { TitleBar } from "@components/bars/TitleBar";
import type { ContractPreviewParams } from "@components/booking/registrant/contractPreview";
import { PageView } from "@components/web/PageView";
import { ground } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { contractAddress } from "./contractAddress";

/** The purchase contract as it would read with what has been entered so far. */
export default function ContractDetail(params: ContractPreviewParams) {
  return (
    <Box style={look.page}>
      <TitleBar title="新车订购合同书" />
      <PageView source={{ uri: contractAddress(params) }} />
    </Box>
  );
}

const look = styles({ page: { flex: 1, background: ground.card } });
