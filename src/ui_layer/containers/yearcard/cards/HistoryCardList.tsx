/*
 * Shows the user's expired cards, four to a page, by giving `CardPages` the expired list type and
 * drawing each card in its `EXPIRED` form.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { EXPIRED, YearCardFace } from "@components/yearcard/CardFace";
import { CardPages } from "./CardPages";
import { CardListType } from "./cardRequests";

export default function HistoryCardList() {
  return (
    <TitledPage title="过期保养卡">
      <CardPages
        type={CardListType.EXPIRED}
        pageSize={4}
        empty="暂无过期保养卡"
        face={(card) => <YearCardFace cardDetail={card} type={EXPIRED} />}
      />
    </TitledPage>
  );
}
