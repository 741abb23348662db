/*
 * Lists the reviews of one SKU page by page: PagedList asks for a page, askReviews fetches it, and
 * SkuCommentRow draws each review.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { PagedList } from "@components/lists/PagedList";
import { SkuCommentRow } from "@components/review/GoodsCommentItem";
import { givenId, type Id } from "@globals";
import { askReviews } from "./reviewApi";

/** All reviews of a SKU. */
export default function CarlifeCommentList({ skuId }: { skuId: Id }) {
  // Rows are keyed by their place, so they rest on the order of the list.
  return (
    <TitledPage title="全部评价">
      <PagedList
        askAgain
        load={(page) => askReviews(givenId(skuId), page)}
        rows={(page) => page.commentSkuList}
        rowKey={(_review, place) => place}
        row={(review) => <SkuCommentRow data={review} />}
        rowHeight={120}
        empty="暂无评价"
      />
    </TitledPage>
  );
}
