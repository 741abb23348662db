import { demandSignIn } from "@app/services/account/demandSignIn";
import { dealerIcons } from "@assets/dealer";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { amountOf, globalstyles, ink, scale } from "@globals";
import { isSuccess, messageOf } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { AgencyController } from "../AgencyController";
import { PillButton } from "../PillButton";

interface AgencyFollowedProps {
  agencyInfo: AgencyInfo;
  /** Switched off, it asks nothing and a tap does nothing. */
  enable?: boolean;
}

interface State {
  fans: number;
  followed: boolean;
}

/** How many follow a dealer, and the button to do so. */
export class AgencyFollowedReact extends Screen<AgencyFollowedProps, State> {
  override state: State = { fans: 0, followed: false };

  override componentDidMount() {
    if (this.props.enable === false) return;
    this.whenIdle(this.getData);
    this.listen("userChanged", () => {
      this.setState({ followed: false });
      this.getData();
    });
  }

  private getData = async () => {
    const asked = AgencyController.getFollower(this.props.agencyInfo).catch(() => undefined);
    const fans = await this.latest("fans", asked);
    if (fans) this.setState({ fans: amountOf(fans.followersCount) ?? 0, followed: Boolean(fans.attention) });
  };

  private toggle = this.once(async () => {
    if (this.props.enable === false) return;
    if (!demandSignIn()) return;
    const followed = !this.state.followed;
    const answer = await this.answer(AgencyController.followAgency(followed, this.props.agencyInfo));
    if (!answer) return;
    const done = isSuccess(answer);
    const message = done ? (followed ? "关注成功" : "已取消关注") : messageOf(answer);
    if (done) this.setState({ followed });
    if (message) showToast(message);
    this.getData();
  });

  override render() {
    return (
      <Box style={look.block}>
        <Box style={look.fans}>
          <Text style={look.count}>{this.state.fans}</Text>
          <Text style={look.label}>粉丝数</Text>
        </Box>
        <FollowButtonRect followed={this.state.followed} onPress={this.toggle} />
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

const { f36, f50 } = globalstyles;
const look = styles({
  block: { flexDirection: "row", alignItems: "center", gap: scale(36) },
  fans: { alignItems: "center" },
  count: { fontSize: f50, fontWeight: 600, color: ink.main },
  label: { fontSize: f36, color: ink.note },
});
