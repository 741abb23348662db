/*
 * Shows the bidding terms, and with `hasButton` also a bar that leads on to the deposit form. The
 * page asks for nothing and stores nothing: the deposit, item, car and caller it was given are
 * passed on to the next scene as they came.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { TotalBar } from "@components/bars/TotalBar";
import { f44, ink, openScene, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { AGREEMENT } from "./agreement";
import type { DepositParams } from "./DepositSubmit";

interface AuctionServiceParams extends DepositParams {
  /** Leads on to the deposit; else the text is only there to be read. */
  hasButton?: boolean;
}

/** The terms that a bidder accepts before he pays his deposit. */
export default function AuctionServicePage({
  hasButton,
  deposit,
  itemId,
  carInfo = {},
  from,
}: AuctionServiceParams) {
  // A missing deposit is drawn as 0 but handed on as undefined, so the next scene can still tell
  // it from a real zero.
  return (
    <TitledPage title="竞拍服务协议" white>
      <Scroll contentStyle={look.text}>
        <Text style={look.heading}>竞拍服务协议</Text>
        {AGREEMENT.map((block) => (
          <Box key={JSON.stringify(block)}>{block.map(paragraphOf)}</Box>
        ))}
      </Scroll>
      {hasButton && (
        <TotalBar
          label="保证金："
          total={deposit ?? 0}
          asGiven
          text="同意协议，下一步"
          onPress={() => openScene("DepositSubmit", { deposit, itemId, carInfo, from })}
        />
      )}
    </TitledPage>
  );
}

/**
 * A plain string is an ordinary paragraph, and an object holds an underlined one. The text itself
 * is the key, so no two paragraphs of one block may be the same.
 */
const paragraphOf = (paragraph: (typeof AGREEMENT)[number][number]) =>
  typeof paragraph === "string" ? (
    <Text key={paragraph}>{paragraph}</Text>
  ) : (
    <Text key={paragraph.underlined} style={look.underlined}>
      {paragraph.underlined}
    </Text>
  );

const look = styles({
  text: {
    padding: space.edge,
    gap: space.block,
    fontSize: f44,
    lineHeight: "1.7",
    color: ink.main,
  },
  heading: { fontSize: 17, fontWeight: 600, textAlign: "center" },
  underlined: { textDecoration: "underline", textUnderlineOffset: 3 },
});
