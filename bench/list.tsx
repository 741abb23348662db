/*
 * Draws the generated rows with the platform's List and registers the result as a root, for the
 * bench to scroll against the plain list. List gets the data, a key from each id, and `row` to
 * draw an entry. Drawing reads `look`, so it is set before the root is registered.
 */
import "@globals";
import { registerRoot } from "@platform/launch";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type Row, rows } from "./rows";

const row = ({ title, note, picture }: Row) => (
  <Box style={look.row}>
    <Picture source={picture} style={look.picture} />
    <Box style={look.words}>
      <Text style={look.title}>{title}</Text>
      <Text style={look.note}>{note}</Text>
    </Box>
  </Box>
);

/** The long list as the app's screens draw it. */
const LongList = () => (
  <List items={rows} rowKey={({ id }) => id} row={row} rowHeight={88} style={look.list} />
);

/**
 * The height of `row` equals the rowHeight given to List: change both together.
 */
const look = styles({
  list: { height: "100vh" },
  row: { flexDirection: "row", alignItems: "center", height: 88, padding: "0 14px", gap: 12 },
  picture: { width: 64, height: 64 },
  words: { flex: 1 },
  title: { fontSize: 15 },
  note: { fontSize: 12, color: "#999" },
});

registerRoot("YunjuChefu", LongList);
