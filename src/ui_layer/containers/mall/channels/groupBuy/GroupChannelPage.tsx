/*
 * Shows the group-buy channel: banners, the groups now open and those to come. ask fetches and
 * logs the answer, and groupsOf reduces it to three lists or throws NoGroups when the answer holds
 * no data. That error class is the signal between groupsOf and failed, which turns this one
 * failure into a standing page with an alert.
 */
import type { NewCarGroupBuyActivity } from "@components/groupBuy/activity";
import { askChannel } from "@components/newCar/channel/askChannel";
import { Banners, type ChannelBanner } from "@components/newCar/channel/banners";
import { ChannelPage } from "@components/newCar/channel/ChannelPage";
import { each, MoreButton, SaleSteps, TitledCards } from "@components/newCar/channel/sections";
import { storedFirst } from "@components/states/storedFirst";
import { HelperUtils, LogInfo, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { listOf, recordOf, type SentList } from "@network/read";
import { LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { showAllCars } from "../moreCars";
import { GroupBuyCard } from "./GroupBuyCard";

interface GroupChannelData {
  banners?: SentList<ChannelBanner>;
  startGroupGoods?: SentList<NewCarGroupBuyActivity>;
  notStartGroupGoods?: SentList<NewCarGroupBuyActivity>;
}

/** The service has said yes and sent nothing. */
class NoGroups extends LoadFailure {}

async function ask() {
  const answer = await askChannel<GroupChannelData>(ApiEndpoints.GRUOPBUY_CHANNEL);
  LogInfo("response : ", answer);
  return answer;
}

function groupsOf(data: GroupChannelData | undefined) {
  // Only a missing answer counts as NoGroups; an answer that holds empty lists is a normal result
  // and raises no alert.
  if (!data) throw new NoGroups("暂无数据");
  LogInfo("===团购频道页", data);
  const { banners, startGroupGoods, notStartGroupGoods } = recordOf(data);
  return { banners: listOf(banners), started: listOf(startGroupGoods), coming: listOf(notStartGroupGoods) };
}

/**
 * The group's own id travels as activityApplyId. Without an activitySku the goodsSkuId is
 * undefined and the scene still opens.
 */
function tapGroupDetail({ id, activitySku }: NewCarGroupBuyActivity): void {
  openScene("GroupPurchaseDetail", { activityApplyId: id, goodsSkuId: activitySku?.goodsSkuId });
}

/**
 * Serves both lists, since GroupBuyCard takes its marks from the group's status and not from the
 * list it stands in.
 */
const card = (group: NewCarGroupBuyActivity) => <GroupBuyCard group={group} onPress={tapGroupDetail} />;

/** The channel of group buys. */
export default class GroupChannelPage extends Screen {
  static readonly storedAs = "GroupChannelPage";

  private readonly channel = this.opensWith(
    storedFirst({ key: GroupChannelPage.storedAs, ask, read: groupsOf }),
    {
      // Wrapped in an arrow because failed is an ordinary method: passed bare, it would lose this.
      onFailure: (failure) => this.failed(failure),
    },
  );

  private failed(failure: LoadFailure): void {
    LogInfo("err : ", failure);
    // Other failures end here, after the log, and leave the channel's data untouched.
    if (!(failure instanceof NoGroups)) return;
    // The connection is sound, so the page stands: with its stored cars, or without any.
    this.channel.data ??= { banners: [], started: [], coming: [] };
    // The alert waits for whenShown, while the data above is set at once, so the page doesn't
    // depend on the alert to have something to draw.
    this.whenShown(() => HelperUtils.alert(failure.message));
  }

  override render() {
    return (
      <ChannelPage from={this.channel}>
        {({ banners, started, coming }) => (
          <>
            <Banners banners={banners} dots />
            <SaleSteps steps={["参加团购", "邀请砍价", "客服确认", "到店提车"]} />
            <TitledCards title="热门团购">{each(started, card)}</TitledCards>
            <TitledCards title="团购预告">{each(coming, card)}</TitledCards>
            <MoreButton text="更多团购 >" statistic={73} onPress={showAllCars("groupBuy")} />
          </>
        )}
      </ChannelPage>
    );
  }
}
