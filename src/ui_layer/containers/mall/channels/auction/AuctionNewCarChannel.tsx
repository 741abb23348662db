/*
 * Loads the auction channel and lays out its sections, from the banners to the button for more
 * cars. `channel` joins the request, the stored copy and `auctionsOf`, which reads the data into
 * the lists drawn below; a failure is told as a toast. Each large card gets `channel.load` as its
 * callback, so a countdown that runs out loads the whole channel again.
 */
import { askChannel } from "@components/newCar/channel/askChannel";
import { Banners } from "@components/newCar/channel/banners";
import { ChannelPage } from "@components/newCar/channel/ChannelPage";
import {
  each,
  MoreButton,
  SaleSteps,
  TitleBand,
  TitledCards,
  TwoColumns,
} from "@components/newCar/channel/sections";
import { storedFirst } from "@components/states/storedFirst";
import { givenText } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { Refusal } from "@network/read";
import { LoadFailure, type Reading, toastFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { showAllCars } from "../moreCars";
import { AuctionChannelCard } from "./AuctionChannelCard";
import { AuctionPreviewCell } from "./AuctionPreviewCell";
import { type AuctionChannelData, type AuctionChannelItem, auctionsOf } from "./auctionChannel";

const ask = () => askChannel<AuctionChannelData>(ApiEndpoints.AUCTION_CHANNEL);

/** Tells a refused token too, which other screens leave to the client. */
const withWords =
  <T,>(read: Reading<T>): Reading<T> =>
  (preview) =>
    read(preview).catch((error) => {
      // Anything but a refusal passes through unchanged. A refusal becomes a `LoadFailure` with
      // the server's own message, or 网络异常 if it has none, and keeps the original as its cause.
      if (!(error instanceof Refusal)) throw error;
      throw new LoadFailure(givenText(error.answer.msg) || "网络异常", { cause: error });
    });

/** The channel of auctions. It asks again whenever one of them begins or ends. */
export default class AuctionNewCarChannel extends Screen {
  /**
   * Names the stored copy; under another name the copies already kept would no longer be found.
   */
  static readonly storedAs = "AuctionNewCarChannel";

  private readonly channel = this.opensWith(
    withWords(storedFirst({ key: AuctionNewCarChannel.storedAs, ask, read: auctionsOf })),
    { tell: toastFailure },
  );

  /**
   * An arrow function, as it is handed to `each` without its object and still needs
   * `this.channel`.
   */
  private card = (item: AuctionChannelItem) => (
    <AuctionChannelCard items={item} callBackFun={this.channel.load} />
  );

  override render() {
    return (
      <ChannelPage from={this.channel}>
        {({ banners, hotGoods, startGoods, noticeGoods }) => (
          <>
            <Banners banners={banners} />
            <SaleSteps steps={["交纳保证金", "出价竞拍", "竞拍成功", "到店提车"]} />
            <TitledCards title="爆款推荐">{each(hotGoods, this.card)}</TitledCards>
            <TitledCards title="专场拍卖">{each(startGoods, this.card)}</TitledCards>
            {noticeGoods.length > 0 && <TitleBand title="拍卖预告" />}
            <TwoColumns>
              {each(noticeGoods, (item) => (
                <AuctionPreviewCell items={item} />
              ))}
            </TwoColumns>
            <MoreButton text="更多竞拍 >" statistic={53} onPress={showAllCars("auction")} />
          </>
        )}
      </ChannelPage>
    );
  }
}
