/*
 * Holds the stateless pieces of the parameter list: the header of a section, a row, and the notice
 * that takes the place of an empty list. The header explains the marks that the rows carry in
 * their values.
 */
import { widgetPictures } from "@assets/widgets";
import { deviceWidth, f36, f44, f46, fc1, fc2, globalstyles, ink, lightLine, m50, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** The head of a section, with the meaning of the marks in its rows. */
export function ParamHeader({ title, icon }: { title: string; icon: string | undefined }) {
  // The filled dot means 标配 and the hollow one 选配. The title stretches, which keeps this legend at
  // the right edge.
  return (
    <Box style={look.header}>
      {icon && <Picture source={icon} fit="contain" style={look.icon} />}
      <Text lines={1} style={look.title}>
        {title}
      </Text>
      <Text style={look.legend}>标配</Text>
      <Box style={[look.dot, look.fitted]} />
      <Text style={look.legend}>选配</Text>
      <Box style={look.dot} />
      <Text style={look.legend}>无 -</Text>
    </Box>
  );
}

/**
 * The value is printed as it comes, so marks such as ● and - are part of its text. Both texts are
 * cut to one line to fit the fixed height.
 */
export function ParamRow({ name, value }: { name: string; value: string }) {
  return (
    <Box style={look.row}>
      <Text lines={1} style={look.name}>
        {name}
      </Text>
      <Text lines={1} style={look.value}>
        {value}
      </Text>
    </Box>
  );
}

export const NoParams = () => (
  <Box style={look.nothing}>
    <Picture source={widgetPictures.emptyList} fit="contain" style={look.picture} />
    <Text style={look.name}>该车型暂无相关参数!</Text>
  </Box>
);

const { sc7 } = globalstyles;
/**
 * The row style and the list's `rowHeight` both take this constant, so that the list reckons with
 * the height that is drawn.
 */
export const PARAM_ROW_HEIGHT = scale(130);
/**
 * `fitted` changes just the fill and must come after `dot`, whose white it replaces.
 */
const look = styles({
  header: {
    height: scale(120),
    paddingLeft: m50,
    paddingRight: m50,
    ...inRow,
    backgroundColor: sc7,
  },
  icon: { width: scale(60), height: scale(60), marginRight: scale(20) },
  title: { flex: 1, fontSize: f46, fontWeight: "bold", color: fc1 },
  legend: { marginLeft: scale(30), fontSize: f36, color: ink.note },
  dot: {
    width: scale(24),
    height: scale(24),
    marginLeft: scale(10),
    borderRadius: scale(12),
    border: `1px solid ${fc2}`,
    backgroundColor: "#fff",
  },
  fitted: { backgroundColor: fc2 },
  row: {
    height: PARAM_ROW_HEIGHT,
    marginLeft: m50,
    marginRight: m50,
    gap: scale(40),
    ...inRow,
    justifyContent: "space-between",
    borderBottom: `1px solid ${lightLine}`,
  },
  name: { flexShrink: 0, maxWidth: "60%", fontSize: f44, color: fc2 },
  value: { fontSize: f44, color: fc1, textAlign: "right" },
  nothing: { flex: 1, ...centred, gap: m50 },
  picture: { width: deviceWidth / 3, height: deviceWidth / 3 },
});
