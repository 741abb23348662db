/*
 * Draws the comparison as one wide scrolling area: a row of cars, then for each category a header
 * and its lines. Sticky positions hold the cars at the top and the parameter names at the left, so
 * no second scroll area has to be kept in step. Header and line heights are fixed, which lets
 * offsetOf work out where a category lies without measuring the page.
 */
import { Tick } from "@components/shelf/Tick";
import { deviceWidth, f36, f40, f46, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { Ref } from "react";
import type { Category, Matrix } from "./matrix";

/**
 * Used both by the styles and by offsetOf, as is LINE; a height changed in only one of them would
 * make jumps land wrong. For place 2, after categories of 3 and 5 rows, the offset is 2 * HEADER +
 * 8 * LINE. The row of cars isn't counted: being sticky, it still covers its own height at the
 * top, so the category stops just below it.
 */
const HEADER = scale(150);
const LINE = scale(160);

/** How far the matrix scrolls to bring a category right under the cars. */
export const offsetOf = (categories: readonly Category[], place: number): number =>
  categories.slice(0, place).reduce((sum, { parameters }) => sum + HEADER + parameters.length * LINE, 0);

/** One area that scrolls both ways. The cars stay at its top, the names at its left. */
export const MatrixView = ({ cars, categories, area }: Matrix & { area: Ref<Scroll> }) => (
  <Scroll ref={area} style={look.area} contentStyle={{ width: NAMES + cars.length * COLUMN }}>
    <CarPkResHeader cars={cars} />
    {categories.map((category) => (
      <Box key={category.name}>
        <CategoryHeader {...category} />
        <CarPkResTable {...category} />
      </Box>
    ))}
  </Scroll>
);

/**
 * The empty first cell fills the corner above the names. It shares their style, so it stays at the
 * left while the cars move sideways.
 */
const CarPkResHeader = ({ cars }: Pick<Matrix, "cars">) => (
  <Box style={look.cars}>
    <Box style={[look.cell, look.names]} />
    {cars.map(({ id, name }) => (
      <Box key={id} style={look.cell}>
        <Text lines={5} style={look.car}>
          {name}
        </Text>
      </Box>
    ))}
  </Box>
);

/**
 * Besides the name, this explains the marks of the table: a tick that is on, one that is off, and
 * a dash. The picture is left out when the category has no address for it.
 */
const CategoryHeader = ({ name, iconUrl }: Category) => (
  <Box style={look.header}>
    {iconUrl && <Picture source={iconUrl} fit="contain" style={look.icon} />}
    <Text lines={1} style={look.category}>
      {name}
    </Text>
    <Text style={look.legend}>标配</Text>
    <Tick on small />
    <Text style={look.legend}>选配</Text>
    <Tick on={false} small />
    <Text style={look.legend}>无 －</Text>
  </Box>
);

/**
 * Lines and cells are keyed by their place, since titles may be empty or occur twice. An empty
 * value is drawn as a dash and keeps the plain ground; any other value gets the tinted one.
 */
const CarPkResTable = ({ parameters }: Category) =>
  parameters.map(({ title, values }, line) => (
    <Box key={line} style={look.line}>
      <Box style={[look.cell, look.names]}>
        <Text lines={2} style={[look.text, look.name]}>
          {title}
        </Text>
      </Box>
      {values.map((value, column) => (
        <Box key={column} style={[look.cell, value !== "" && look.filled]}>
          <Text lines={2} style={look.text}>
            {value || "-"}
          </Text>
        </Box>
      ))}
    </Box>
  ));

const NAMES = scale(270);
/**
 * A least width in practice: cells may grow, so a few cars spread over a wide screen. With two
 * cars the content asks for scale(270) + 2 * scale(355).
 */
const COLUMN = scale(355);
const RULE = `1px solid ${stroke.divider}`;
/**
 * The layers depend on each other. The cars have zIndex 2 and the names 1, so names pass under the
 * cars when scrolling down, and values pass under the names when scrolling sideways. The area's
 * isolation keeps these numbers from competing with anything outside it. A category header is as
 * wide as the device and sticks at the left, so its text and legend remain in view however far the
 * columns are moved.
 */
const look = styles({
  area: { overflow: "auto", overscrollBehavior: "none", isolation: "isolate" },
  cars: {
    position: "sticky",
    top: 0,
    zIndex: 2,
    height: scale(400),
    flexDirection: "row",
    background: ground.card,
  },
  car: { fontSize: f40, fontWeight: 600, textAlign: "center", wordBreak: "keep-all", color: ink.main },
  header: {
    position: "sticky",
    left: 0,
    width: deviceWidth,
    height: HEADER,
    padding: `0 ${space.block}px`,
    ...inRow,
    gap: space.tight,
    background: ground.page,
    boxShadow: `inset 3px 0 ${ground.red}`,
  },
  icon: { width: scale(64), height: scale(64), margin: `0 ${space.tight}px` },
  category: { flex: 1, fontSize: f46, fontWeight: 600, color: ink.main },
  legend: { marginLeft: space.tight, fontSize: f36, color: ink.second },
  line: { height: LINE, flexDirection: "row" },
  cell: {
    width: COLUMN,
    flexGrow: 1,
    padding: `0 ${space.tight}px`,
    justifyContent: "center",
    borderRight: RULE,
    borderBottom: RULE,
    background: ground.card,
  },
  names: { position: "sticky", left: 0, zIndex: 1, width: NAMES, flexGrow: 0 },
  filled: { background: "rgb(235,249,254)" },
  text: { fontSize: f40, textAlign: "center", textWrap: "balance", color: ink.main },
  name: { fontSize: f36, color: ink.second },
});
