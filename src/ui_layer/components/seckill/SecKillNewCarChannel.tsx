/*
 * Builds the flash sale channel from a single request, whose answer is reduced to one banner and
 * two lists of sales. The screen opens with `storedFirst`, which receives the request and the
 * reader as functions, and the page draws its sections from what the reader returns. A failure is
 * also told in a toast.
 */
import { askChannel } from "@components/newCar/channel/askChannel";
import { Banners, type ChannelBanner } from "@components/newCar/channel/banners";
import { ChannelPage } from "@components/newCar/channel/ChannelPage";
import { each, MoreButton, SaleSteps, Showcase, TitledCards } from "@components/newCar/channel/sections";
import { storedFirst } from "@components/states/storedFirst";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { listOf, Refusal, recordOf, type SentList } from "@network/read";
import type { LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { type SecKillActivity, showAllFlashSales } from "./flashSale";
import { SecKillCard } from "./SecKillCard";

/**
 * Each part may be absent, so the sections rely on `read` and not on this shape.
 */
export interface SecKillChannelData {
  banners?: SentList<ChannelBanner>;
  hotGoods?: SentList<SecKillActivity>;
  selectedGoods?: SentList<SecKillActivity>;
}

const ask = () => askChannel<SecKillChannelData>(ApiEndpoints.SEC_KILL_NEW_CAR_CHANNEL);

/**
 * An absent answer is read as an empty record. Only the first banner is used, and it is undefined
 * when there is none, which is why the render checks it before its image.
 */
function read(data: SecKillChannelData | undefined) {
  const { banners, hotGoods, selectedGoods } = recordOf<SecKillChannelData>(data ?? {});
  return { banner: listOf(banners)[0], hot: listOf(hotGoods), selected: listOf(selectedGoods) };
}

/**
 * A refusal carries a message of its own to show; other failures get the general network text.
 */
const toastCause = (failure: LoadFailure) =>
  showToast(failure instanceof Refusal ? failure.message : "网络异常");

const card = (activity: SecKillActivity) => <SecKillCard activity={activity} />;

/** The channel of flash sales. */
export default class SecKillNewCarChannel extends Screen {
  /**
   * Static, so the key can be had without an instance of the screen.
   */
  static readonly storedAs = "SecKillNewCarChannel";

  private readonly channel = this.opensWith(storedFirst({ key: SecKillNewCarChannel.storedAs, ask, read }), {
    // Nothing else would tell that the sales shown are old ones.
    tell: toastCause,
  });

  /**
   * The hot section disappears with its title when it has no sales, while the selected section
   * keeps its title even when empty.
   */
  override render() {
    return (
      <ChannelPage from={this.channel}>
        {({ banner, hot, selected }) => (
          <>
            {banner?.image && <Banners banners={[banner]} />}
            <SaleSteps steps={["抢购", "付定金", "付尾款", "提车"]} />
            {hot.length > 0 && <Showcase title="热门抢购">{each(hot, card)}</Showcase>}
            <TitledCards title="精选抢购">{each(selected, card)}</TitledCards>
            <MoreButton text="更多抢购 >" statistic={53} onPress={showAllFlashSales} />
          </>
        )}
      </ChannelPage>
    );
  }
}
