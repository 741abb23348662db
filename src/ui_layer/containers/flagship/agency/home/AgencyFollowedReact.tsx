/*
 * Shows the number of a dealer's followers next to a button that follows or unfollows him, both
 * drawn from one loaded answer. A tap asks the service for the opposite of the loaded state, puts
 * a success into the loaded data at once and then loads again, so that the count catches up. A
 * change of user starts the load over.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { dealerIcons } from "@assets/dealer";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { amountOf, f36, f50, ink, scale } from "@globals";
import { isSuccess, messageOf } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { AgencyController } from "../AgencyController";
import { PillButton } from "../PillButton";

interface AgencyFollowedProps {
  agencyInfo: AgencyInfo;
  /** Switched off, it asks nothing and a tap does nothing. */
  enable?: boolean;
}

/** How many follow a dealer, and the button to do so. */
export class AgencyFollowedReact extends Screen<AgencyFollowedProps> {
  /**
   * Asks nothing by itself; the first load is started on mounting, which is how a switched-off
   * instance stays silent.
   */
  private readonly fans = this.loads(() => AgencyController.getFollower(this.props.agencyInfo));

  override componentDidMount() {
    // Just an explicit `false` switches it off; a missing `enable` counts as on.
    if (this.props.enable === false) return;
    this.whenIdle(this.fans.load);
    this.listen("userChanged", this.fans.restart);
  }

  private toggle = this.once(async () => {
    if (this.props.enable === false) return;
    if (!demandSignIn()) return;
    // Before anything has loaded, the state is undefined and the tap means to follow.
    const attention = !this.fans.data?.attention;
    const answer = await this.answer(AgencyController.followAgency(attention, this.props.agencyInfo));
    if (!answer) return;
    const done = isSuccess(answer);
    const message = done ? (attention ? "关注成功" : "已取消关注") : messageOf(answer);
    // Turns the button at once. The count is left alone here and comes with the load below, which
    // also runs after a refusal.
    if (done) this.fans.change((fans) => ({ ...fans, attention }));
    if (message) showToast(message);
    this.fans.load();
  });

  override render() {
    // The dashes appear when loading failed and nothing was loaded before. Earlier data stays in
    // view after a failed reload, and an answer without a count shows 0.
    const { data, failure } = this.fans;
    return (
      <Box style={look.block}>
        <Box style={look.fans}>
          <Text style={look.count}>{failure && !data ? "--" : (amountOf(data?.followersCount) ?? 0)}</Text>
          <Text style={look.label}>粉丝数</Text>
        </Box>
        <FollowButtonRect followed={Boolean(data?.attention)} onPress={this.toggle} />
      </Box>
    );
  }
}

const FollowButtonRect = ({ followed, onPress }: { followed: boolean; onPress: () => void }) =>
  followed ? (
    <PillButton text="已关注" tone="grey" onPress={onPress} />
  ) : (
    <PillButton text="关注" icon={dealerIcons.plus} onPress={onPress} />
  );

const look = styles({
  block: { ...inRow, gap: scale(36) },
  fans: { alignItems: "center" },
  count: { fontSize: f50, fontWeight: 600, color: ink.main },
  label: { fontSize: f36, color: ink.note },
});
