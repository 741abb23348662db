/*
 * Puts the first reviews of a SKU into a titled `Section`, whose right end leads to the scene with
 * all of them.
 */
import type { SkuComments } from "@app/services/goods/goodsRequests";
import { RowArrow } from "@components/rows/RowArrow";
import { Section } from "@components/rows/Section";
import { f40, type Id, ink, openScene } from "@globals";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { GoodsCommentItem } from "./GoodsCommentItem";

const SHOWN = 2;

interface ReviewSummaryProps {
  skuId: Id;
  reviews: SkuComments | undefined;
  /**
   * Only a missing title falls back to the count. An empty one would make `Section` drop its head,
   * and the link to all with it.
   */
  title?: string;
  striped?: boolean;
}

/** The first reviews of a SKU and the way to all; nothing without reviews. */
export function ReviewSummary({ skuId, reviews, title, striped }: ReviewSummaryProps) {
  // Covers both a missing answer and an empty list.
  if (!reviews?.commentSkuList.length) return null;
  const all = (
    <Touch style={look.all} onPress={() => openScene("CarlifeCommentList", { skuId })}>
      <Text style={look.allText}>查看全部</Text>
      <RowArrow />
    </Touch>
  );
  // The count is the one that came with the reviews, not the number shown: with a count of 37 the
  // title says 37 above two reviews.
  return (
    <Section title={title ?? `商品评价（${reviews.count}条）`} striped={striped} end={all}>
      {reviews.commentSkuList.slice(0, SHOWN).map((review, place) => (
        <GoodsCommentItem key={place} data={review} />
      ))}
    </Section>
  );
}

const look = styles({
  all: { alignSelf: "stretch", ...inRow },
  allText: { fontSize: f40, color: ink.second },
});
