import { f50, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** Heads a block of an article's page or of a column. */
export const SectionTitle = ({ title }: { title: string }) => (
  <Box style={look.band}>
    <Box style={look.mark} />
    <Text style={look.title}>{title}</Text>
  </Box>
);

/** The grey room between two blocks. */
export const Gap = () => <Box style={look.gap} />;

const look = styles({
  band: {
    height: scale(150),
    padding: `0 ${space.edge}px`,
    ...inRow,
    gap: space.near,
    background: ground.card,
  },
  mark: { width: 3, height: scale(46), borderRadius: 2, background: ground.red },
  title: { fontSize: f50, fontWeight: "bold", color: ink.main },
  gap: { height: scale(40), background: ground.page },
});
