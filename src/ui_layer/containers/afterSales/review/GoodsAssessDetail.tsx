/*
 * Lets the user review a finished order: an opinion with photos for each line and, for goods,
 * ratings of the shop. All entries live in one Form, which starts from firstEntries, checks the
 * opinions and sends. A line's index ties together its opinion, its SKU and the photo being added.
 * Photos are uploaded as soon as they are picked, so the review itself carries only their
 * addresses. A successful review closes the scene after a short wait.
 */
import type { OrderComment } from "@app/services/order/OrderRouting";
import { OrderIcons } from "@assets/order";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { Form } from "@components/forms/Form";
import { PhotoPickerModal } from "@components/pictures/PhotoPickerModal";
import { StarRating } from "@components/review/StarRating";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { GifLoadingModal } from "@components/states/GifLoadingModal";
import { space } from "@globals";
import { showToast } from "@platform/overlay/toast";
import type { Photo } from "@platform/photos";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { addReview, uploadGoodsImg } from "./reviewApi";
import {
  areLongEnough,
  arePlain,
  firstEntries,
  isService,
  type Opinion,
  reviewOf,
  wasShipped,
} from "./reviewDraft";
import { SkuCommentEditor } from "./SkuCommentEditor";

/**
 * Leaves the page up for a second after the review was taken.
 */
const CLOSES_AFTER_MS = 1000;

/** The review of a finished order. */
export default class GoodsAssessDetail extends Screen<{ orderData: OrderComment }> {
  private readonly picker = createRef<PhotoPickerModal>();
  private readonly overlay = createRef<GifLoadingModal>();
  /** The line whose add tile was tapped last. */
  private photoLine = 0;
  private readonly form = new Form(this, {
    start: firstEntries(this.props.orderData),
    checks: [
      { field: "opinions", test: arePlain, message: "不可输入特殊字符" },
      { field: "opinions", test: areLongEnough, message: "评价请至少输入10个字" },
    ],
    tell: showToast,
  });

  /**
   * Builds a new list with a new object for the changed line only; the other opinions are passed
   * on as they are.
   */
  private change(line: number, change: Partial<Opinion>): void {
    const opinions = this.form.values.opinions.map((one, place) =>
      place === line ? { ...one, ...change } : one,
    );
    this.form.set("opinions", opinions);
  }

  private async waitFor<T>(sending: Promise<T>): Promise<T> {
    this.overlay.current?.showLoading();
    // finally hides the overlay after a failure too; otherwise it would stay over the page.
    return this.answer(sending).finally(this.overlay.current?.hideLoading);
  }

  private askForPhoto(line: number): void {
    // One picker serves all lines, and its result holds only the photo. The line must therefore be
    // noted before the picker opens.
    this.photoLine = line;
    this.picker.current?.open();
  }

  private attach = async ({ file }: Photo) => {
    // Read before the wait: a tap on another line's add tile during the upload would change
    // photoLine, and the photo would land there.
    const line = this.photoLine;
    const address = await this.waitFor(uploadGoodsImg(file));
    // The photos are read after the upload, so one that was added meanwhile is kept. Without an
    // address the line stays as it is.
    if (address) this.change(line, { photos: [...(this.form.values.opinions[line]?.photos ?? []), address] });
  };

  private uploadComment = () =>
    this.form.submit(async (entries) => {
      // A review that wasn't taken leaves the scene open with its entries, so the user can submit
      // again.
      if (!(await this.waitFor(addReview(reviewOf(this.props.orderData, entries))))) return undefined;
      this.later(CLOSES_AFTER_MS, this.closeScene);
      // Keeps the button busy until the scene closes; freed during that second, it could send the
      // review twice.
      return STAY_BUSY;
    });

  /**
   * The index looks up the SKU's picture as well, so opinions must stay in the order of
   * orderData.skus.
   */
  private editor = (opinion: Opinion, line: number) => (
    <SkuCommentEditor
      key={line}
      title={isService(this.props.orderData) ? "服务满意度" : "商品满意度"}
      picture={this.props.orderData.skus[line]?.goodsImageUrl}
      opinion={opinion}
      onChange={(change) => this.change(line, change)}
      onAddPhoto={() => this.askForPhoto(line)}
    />
  );

  /**
   * Both ratings write straight into the form under their field's name, and the title also names
   * the stars.
   */
  private shopRating(title: string, field: "serviceScore" | "logisticsScore") {
    return (
      <InfoRow title={title} style={look.rating}>
        <StarRating
          name={title}
          score={this.form.values[field]}
          onChange={(score) => this.form.set(field, score)}
        />
      </InfoRow>
    );
  }

  override render() {
    // A service order has no shop section, and the rating of delivery appears only where something
    // was shipped.
    const { orderData } = this.props;
    return (
      <TitledPage title="发表评价">
        <Scroll dragClosesKeyboard contentStyle={look.content}>
          {this.form.values.opinions.map(this.editor)}
          {!isService(orderData) && (
            <Section icon={OrderIcons.shop} title="店铺服务评价">
              {this.shopRating("服务态度", "serviceScore")}
              {wasShipped(orderData) && this.shopRating("物流速度", "logisticsScore")}
            </Section>
          )}
        </Scroll>
        <MainButton pinned text="提交评价" busy={this.form.busy} onPress={this.uploadComment} />
        <PhotoPickerModal ref={this.picker} onGetImage={this.attach} />
        <GifLoadingModal ref={this.overlay} />
      </TitledPage>
    );
  }
}

const look = styles({ content: { paddingBottom: space.edge }, rating: { paddingRight: space.tight } });
