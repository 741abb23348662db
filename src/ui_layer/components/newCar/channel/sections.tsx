import { ground, HelperUtils, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Children, Fragment, type ReactNode } from "react";

/** The steps of a purchase, each on an arrow. They are numbered here. */
export const SaleSteps = ({ steps }: { steps: readonly string[] }) => (
  <Box style={look.steps}>
    {steps.map((step, place) => (
      <Text key={step} style={look.step}>{`${place + 1}.${step}`}</Text>
    ))}
  </Box>
);

const TitleWords = ({ title, style }: { title: string; style: Style }) => (
  <Box style={[look.titleRow, style]}>
    <Box style={look.ornament} />
    <Text style={look.title}>{title}</Text>
    <Box style={[look.ornament, look.mirrored]} />
  </Box>
);

/** A section's title on a white band. */
export const TitleBand = ({ title }: { title: string }) => <TitleWords title={title} style={look.band} />;

interface TitledProps {
  title: string;
  children: ReactNode;
}

/** A title band over a list of cards; nothing without cards. Rows that stand `close` are parted by lines. */
export const TitledCards = ({ title, close, children }: TitledProps & { close?: boolean }) =>
  Children.count(children) > 0 && (
    <>
      <TitleBand title={title} />
      <Box style={close ? look.rows : look.cards}>{children}</Box>
    </>
  );

/** The best place of the window: one white card under a title, on a coloured ground. */
export const Showcase = ({ title, tone = "red", children }: TitledProps & { tone?: keyof typeof tones }) => (
  <Box style={[look.showcase, tones[tone]]}>
    <TitleWords title={title} style={look.onColour} />
    <Box style={look.showcaseCard}>{children}</Box>
  </Box>
);

/** A card for each item, known by its place: the records of a channel bring no key that can be relied on. */
export const each = <T,>(items: readonly T[], card: (item: T) => ReactNode): ReactNode[] =>
  items.map((item, place) => <Fragment key={place}>{card(item)}</Fragment>);

/** Without the odd last one. */
export const fullRows = <T,>(items: readonly T[]): T[] => items.slice(0, items.length - (items.length % 2));

/** Two cells to a row, parted by thin lines. */
export const TwoColumns = ({ style, children }: { style?: Style; children: ReactNode }) => (
  <Box style={[look.grid, style]}>{children}</Box>
);

interface MoreButtonProps {
  text: string;
  /** Counted before `onPress` runs. */
  statistic?: number | undefined;
  onPress?: () => void;
}

/** The way on, at the foot of a channel. */
export function MoreButton({ text, statistic, onPress }: MoreButtonProps) {
  const press = () => {
    if (statistic !== undefined) HelperUtils.uploadAction(statistic);
    onPress?.();
  };
  return (
    <Touch style={look.more} onPress={press}>
      <Text style={look.moreText}>{text}</Text>
    </Touch>
  );
}

const tones = styles({
  red: { background: `linear-gradient(${ground.red}, #ff6a55)` },
  orange: { background: `linear-gradient(${ground.orange}, #ff9a3c)` },
  blue: { background: "linear-gradient(#1a6d9f, #4bbfed)" },
  night: { background: "linear-gradient(#1b2540, #46568a)" },
});

const TIP = `${scale(22)}px`;
const look = styles({
  steps: { flexDirection: "row", padding: `${space.block}px ${space.near}px`, background: ground.card },
  step: {
    flex: "1 0 auto",
    marginInline: -scale(4),
    paddingBlock: scale(20),
    clipPath: `polygon(0 0, calc(100% - ${TIP}) 0, 100% 50%, calc(100% - ${TIP}) 100%, 0 100%, ${TIP} 50%)`,
    background: ground.redTint,
    fontSize: scale(38),
    textAlign: "center",
    whiteSpace: "nowrap",
    color: ink.red,
  },
  titleRow: { minHeight: scale(140), ...inRow, justifyContent: "center", gap: space.block },
  band: {
    margin: `${space.block}px 0 1px`,
    background: ground.card,
    color: ink.main,
    "--ornament": ground.red,
  },
  onColour: { color: ink.onColour, "--ornament": "#ffe2b0" },
  title: { fontSize: scale(54), fontWeight: "bold", letterSpacing: scale(4), color: "inherit" },
  ornament: {
    width: scale(110),
    height: scale(10),
    borderRadius: 9,
    background: "linear-gradient(90deg, transparent, var(--ornament))",
  },
  mirrored: { transform: "scaleX(-1)" },
  rows: { gap: 1 },
  cards: { gap: scale(40) },
  showcase: { marginTop: space.block, padding: `0 ${space.block}px ${space.block}px` },
  showcaseCard: { borderRadius: space.near, background: ground.card, overflow: "hidden" },
  grid: { display: "grid", gridTemplateColumns: "repeat(2, minmax(0, 1fr))", gap: 1 },
  more: {
    width: "80%",
    minHeight: 44,
    marginTop: space.edge,
    alignSelf: "center",
    ...centred,
    borderRadius: 22,
    background: ground.red,
  },
  moreText: { fontSize: scale(48), fontWeight: "bold", color: ink.onColour },
});
