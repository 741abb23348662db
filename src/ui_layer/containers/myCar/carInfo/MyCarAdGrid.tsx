/*
 * Shows the adverts of one position as a grid of pictures with a line of text, each leading to its
 * jump. The request goes out through askForAdverts, which cuts the answer down to the items of
 * that position, and the screen draws what storedFirst gives it. Until there is data the grid is
 * an empty box.
 */
import type { AdItem } from "@app/services/adverts/adverts";
import { askForAds } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { storedFirst } from "@components/states/storedFirst";
import { f40, scale, textNormal } from "@globals";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { listOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

const POSITION = "MA-MAC-01";
/**
 * Two full rows, as a cell takes a quarter of the width.
 */
const SHOWN = 8;

async function askForAdverts(): Promise<ApiEnvelope<AdItem[]>> {
  const answer = await askForAds([POSITION]);
  // A good answer without this position counts as an empty list. A refusal is passed on unchanged,
  // so that it isn't taken for "no adverts".
  return isSuccess(answer) ? { ...answer, data: answer.data?.[POSITION]?.items ?? [] } : answer;
}

/** What the operators offer to the owner of a car. */
export class MyCarAdGrid extends Screen {
  private readonly adverts = this.opensWith(
    storedFirst({ key: "MYCARADVKEY", ask: askForAdverts, read: listOf<AdItem> }),
  );

  override render() {
    return <Box style={look.grid}>{this.adverts.data?.slice(0, SHOWN).map(this.renderAdvCell)}</Box>;
  }

  /**
   * An advert without a jump is still drawn, but can't be pressed.
   */
  private renderAdvCell = ({ imgUrl, text, jump }: AdItem) => (
    <Touch key={`${text}${imgUrl}`} style={look.cell} disabled={!jump} onPress={() => jumpTo(jump)}>
      <Picture source={imgUrl} style={look.picture} />
      <Text lines={1} style={look.text}>
        {text}
      </Text>
    </Touch>
  );
}

const look = styles({
  grid: { flexDirection: "row", flexWrap: "wrap", background: "#fff" },
  cell: { width: "25%", padding: `${scale(40)}px 0`, alignItems: "center", gap: scale(20) },
  picture: { width: scale(130), height: scale(130), borderRadius: scale(24) },
  text: { fontSize: f40, color: textNormal },
});
