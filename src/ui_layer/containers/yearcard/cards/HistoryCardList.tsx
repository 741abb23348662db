import { TitleBar } from "@components/bars/TitleBar";
import { EXPIRED, YearCardFace } from "@components/yearcard/CardFace";
import { Box } from "@platform/view/Box";
import { pageLook } from "../pageLook";
import { CardPages } from "./CardPages";
import { CardListType } from "./cardRequests";

export default function HistoryCardList() {
  return (
    <Box style={pageLook.grey}>
      <TitleBar title="过期保养卡" />
      <CardPages
        type={CardListType.EXPIRED}
        pageSize={4}
        empty="暂无过期保养卡"
        face={(card) => <YearCardFace cardDetail={card} type={EXPIRED} />}
      />
    </Box>
  );
}
