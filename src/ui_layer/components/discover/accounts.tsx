/*
 * Shows authors in two forms, as a card for a full list and as a sideways row of recommended ones,
 * and both lead to the same author page. The card draws what it is given, while the row reads its
 * own list when it opens, under a fixed storage key. The line with the number of works stands by
 * itself, so that it can also be used where the author isn't known yet.
 */
import { ArticleApi } from "@app/services/discover/ArticleApi";
import type { MediaAccount } from "@app/services/discover/articles";
import { shortName } from "@app/services/discover/texts";
import { discoverIcons } from "@assets/discover";
import { Coming } from "@components/states/Coming";
import { storedFirst } from "@components/states/storedFirst";
import { f40, f50, ground, ink, openScene, scale, space, stroke } from "@globals";
import { listOf } from "@network/read";
import { hairline } from "@platform/device";
import { inTime } from "@platform/patience";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Portrait } from "./pictures";
import { SectionTitle } from "./SectionTitle";

/**
 * Hands over the whole record along with the id, so every way into the page gives it the same
 * parameters.
 */
const openAccount = (rowData: MediaAccount) => openScene("YJHeadMainPage", { id: rowData.id, rowData });

/**
 * Tells two cases apart: without an account it shows "--", as the number isn't known, while an
 * account that has no articleSum counts as 0.
 */
export const WorksLine = ({ account }: { account: MediaAccount | undefined }) => (
  <Box style={look.works}>
    <Icon source={discoverIcons.works} size={14} color={ink.red} />
    <Text style={look.count}>作品：{account ? (account.articleSum ?? 0) : "--"}</Text>
  </Box>
);

interface MediaAccountCardProps {
  rowData: MediaAccount;
  /** A line parts it from its neighbour. */
  showDeliverView?: boolean;
}

/** An author in the list of all. */
export const MediaAccountCard = ({ rowData, showDeliverView }: MediaAccountCardProps) => (
  <Touch style={look.card} feedback="underlay" onPress={() => openAccount(rowData)}>
    <Portrait uri={rowData.logo} size={186} />
    <Box style={[look.words, showDeliverView && look.parted]}>
      <Text lines={1} style={look.name}>
        {rowData.name}
      </Text>
      <WorksLine account={rowData} />
      <Text lines={1} style={look.note}>
        {rowData.description}
      </Text>
    </Box>
  </Touch>
);

/** Authors worth a look. Nothing when there are none to be had. */
export class MediaAccountRecommendRow extends Screen {
  private readonly accounts = this.opensWith(
    storedFirst({
      key: "DISCOVERYACCOUNTS",
      ask: () => inTime(ArticleApi.recommendedAccounts()),
      // Without an answer listOf gets undefined here instead of the reading failing on the missing
      // object.
      read: (sent) => listOf(sent?.data),
    }),
  );

  override render() {
    // Data that hasn't come is treated like an empty list, so the next line alone decides between
    // the placeholder and nothing.
    const accounts = this.accounts.data ?? [];
    // Empty and still awaited gives the placeholder; empty afterwards gives nothing, so the title
    // doesn't stand over an empty row.
    if (accounts.length === 0) return this.accounts.awaited && <Coming />;
    return (
      <Box style={look.block}>
        <SectionTitle title="viz推荐" />
        <Scroll horizontal contentStyle={look.row}>
          {accounts.map((account) => (
            <Touch key={account.id} style={look.account} onPress={() => openAccount(account)}>
              <Portrait uri={account.logo} size={180} />
              <Text lines={1} style={look.count}>
                {shortName(account.name, "...")}
              </Text>
            </Touch>
          ))}
        </Scroll>
      </Box>
    );
  }
}

/**
 * Used for the line between two cards and for the one under the recommendation title. A card draws
 * it above its words alone, so it doesn't run beneath the portrait.
 */
const LINE = `${hairline}px solid ${stroke.outline}`;
const look = styles({
  works: { ...inRow, gap: 4 },
  count: { fontSize: scale(38), color: ink.second },
  card: { paddingLeft: space.edge, ...inRow, gap: scale(40) },
  words: {
    flex: 1,
    minWidth: 0,
    minHeight: scale(286),
    padding: "10px 12px 10px 0",
    justifyContent: "center",
    gap: 2,
  },
  parted: { borderTop: LINE },
  name: { fontSize: f50, fontWeight: "bold", color: ink.main },
  note: { fontSize: f40, color: ink.note },
  block: { marginBottom: scale(20), background: ground.card },
  row: { padding: `${scale(36)}px ${space.near}px`, borderTop: LINE },
  account: { minWidth: scale(264), alignItems: "center", gap: scale(18) },
});
