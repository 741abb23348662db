/*
 * Loads the advert picture for an apCode and lays the rules button over its field. The load is
 * held back until the screen is idle, and the button does not depend on it. The list that owns the
 * header can call retry through a ref, which loads again only after a failure.
 */
import { givenList, givenText, ink, scale } from "@globals";
import { dataOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { getAdverts } from "../requests";

interface ActHelpAdverHeaderProps {
  apCode: string;
  /** The rules are asked for. */
  onClick: () => void;
}

/** The advert above a list. Without it the field stays grey, and the rules can still be opened. */
export class ActHelpAdverHeader extends Screen<ActHelpAdverHeaderProps> {
  private readonly adverImageUrl = this.opensWith(
    async () => {
      const { apCode } = this.props;
      // The answer is keyed by advert code, so the code that was asked for also picks the
      // position.
      const position = dataOf(await getAdverts(apCode))?.[apCode];
      // A position without a picture is a finished load, not a failure, so retry leaves it alone.
      return givenText(givenList(position?.subTemplates)[0]?.imgUrl) ?? "";
    },
    { whenIdle: true },
  );

  /** Asks again for a picture that could not be had. */
  retry(): void {
    // Without this check the advert would be loaded again for each page that the list fetches.
    if (this.adverImageUrl.failure) this.adverImageUrl.load();
  }

  override render() {
    const uri = this.adverImageUrl.data;
    return (
      <Box style={look.field}>
        {uri && <Picture source={{ uri }} style={look.picture} />}
        <Touch style={look.hotspot} label="活动规则" onPress={this.props.onClick}>
          <Text style={look.rule}>规则</Text>
        </Touch>
      </Box>
    );
  }
}

/**
 * The field has a fixed height, so the rows below do not move when the picture arrives. The
 * hotspot is set larger than its small label to be easy to hit.
 */
const look = styles({
  field: { height: scale(440), background: "#f2f2f2" },
  picture: { width: "100%", height: "100%" },
  hotspot: {
    position: "absolute",
    top: scale(48),
    right: scale(54),
    width: scale(166),
    height: scale(122),
    alignItems: "flex-end",
  },
  rule: {
    padding: "3px 9px",
    borderRadius: 12,
    fontSize: 12,
    whiteSpace: "nowrap",
    color: ink.onColour,
    background: "rgba(0,0,0,.6)",
  },
});
