/*
 * Shows the review summary of one SKU, with the number of reviews in its title. The request reads
 * skuId from the props at the moment it is made, so asking again after an update fetches for the
 * SKU then shown.
 */
import { getCommentList } from "@app/services/goods/goodsRequests";
import type { GroupOffer } from "@app/services/goods/groupOffer";
import { ReviewSummary } from "@components/review/ReviewSummary";
import type { Id } from "@globals";
import { Screen } from "@platform/Screen";

interface GroupBuyCommentSummaryProps {
  /** Each new answer asks for the reviews again. */
  offer: GroupOffer;
  skuId: Id;
}

export class GroupBuyCommentSummary extends Screen<GroupBuyCommentSummaryProps> {
  private readonly reviews = this.opensWith(() => getCommentList(this.props.skuId));

  override componentDidUpdate({ offer, skuId }: GroupBuyCommentSummaryProps) {
    // When SKU and offer change together, only restart runs, so one change of props leads to one
    // of the two calls, not both.
    if (skuId !== this.props.skuId) this.reviews.restart();
    else if (offer !== this.props.offer) this.reviews.load();
  }

  override render() {
    const reviews = this.reviews.failure ? undefined : this.reviews.data;
    return (
      <ReviewSummary
        skuId={this.props.skuId}
        reviews={reviews}
        title={`商品评价 (${reviews?.count}条)`}
        striped
      />
    );
  }
}
