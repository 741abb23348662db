/*
 * Draws the strong points of a car model as a fixed series of panels, in the order of the `panels`
 * table. An entry names the highlight for its large figure and may add a function that draws the
 * finer points below. Those functions share `detailsOf`, which turns missing data into an empty
 * list. No panel disappears for lack of data; it just has less in it.
 */
import type { CarHighlight, CarHighlightDetail, CarHighlights } from "@app/services/carDetail/carParams";
import {
  deviceWidth,
  f40,
  f44,
  f50,
  f60,
  fc1,
  fc2,
  globalstyles,
  lightLine,
  m50,
  scale,
  settings,
} from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/**
 * `details` receives the whole set of highlights, not just the one named by `headline`, because a
 * panel may take its finer points from another.
 */
interface Panel {
  title: string;
  icon: string;
  captions: readonly string[];
  /**
   * The figure is the `weight` of this highlight, and 0 or an empty one counts as missing: 0 with
   * the unit 个 shows 个 alone, unless `without` fills the gap.
   */
  headline: keyof CarHighlights;
  /** In place of a missing headline. */
  without?: string;
  details?: (highlights: CarHighlights) => ReactNode;
}

/**
 * The title is also the React key, so it must be unique in this table.
 */
const panels: readonly Panel[] = [
  {
    title: "安全配置",
    icon: "spec-icon-bags",
    captions: ["安全气囊数"],
    headline: "anquanqinang",
    // The figure above comes from `anquanqinang` but the grid from `zhudonganquan`, so either can
    // be there without the other.
    details: ({ zhudonganquan }) => <SafetyGrid of={zhudonganquan} />,
  },
  {
    title: "综合油耗",
    icon: "spec-icon-oil",
    captions: ["实测每100公里油耗"],
    headline: "zongheyouhao",
  },
  {
    title: "动力性能",
    icon: "spec-icon-performance",
    captions: ["加速时间", "官方0-100公里"],
    headline: "donglixingneng",
    without: "--",
    // Figure and rows come from the same highlight, yet the rows are drawn even when the figure
    // falls back to "--".
    details: ({ donglixingneng }) => <Figures of={donglixingneng} />,
  },
  {
    title: "车内体验",
    icon: "spec-icon-inner-experience",
    captions: ["体验指数"],
    headline: "cheneitiyan",
    details: ({ cheneitiyan }) => <Chips of={cheneitiyan} />,
  },
];

/** What a car model is good at. */
export const HighlightPanels = ({ highlights }: { highlights: CarHighlights }) =>
  panels.map(({ title, icon, captions, headline, without = "", details }) => (
    <Box key={title} style={look.panel}>
      <Text style={look.title}>{title}</Text>
      <Box style={look.summary}>
        <Box style={look.meaning}>
          <Picture
            source={`${settings.carCentrePictures}/m_station/carcenter/${icon}.png`}
            fit="contain"
            style={look.icon}
          />
          {captions.map((caption) => (
            <Text key={caption} style={look.caption}>
              {caption}
            </Text>
          ))}
        </Box>
        <Text style={look.headline}>
          {highlights[headline]?.weight || without}
          <Text style={look.unit}>{highlights[headline]?.unit}</Text>
        </Text>
      </Box>
      {details?.(highlights)}
    </Box>
  ));

type Details = { of: CarHighlight | undefined };
/**
 * Covers a missing highlight as well as one without sub-models, so the views below can map without
 * a check.
 */
const detailsOf = (highlight: CarHighlight | undefined): readonly CarHighlightDetail[] =>
  highlight?.carParamsConfigSubModels ?? [];

/**
 * A cell is a quarter of the screen wide, so a fifth one wraps to the next line. The name is the
 * key and must not repeat within a highlight.
 */
const SafetyGrid = ({ of: highlight }: Details) => (
  <Box style={look.grid}>
    {detailsOf(highlight).map(({ paramsLogo, paramsChiName }) => (
      <Box key={paramsChiName} style={look.cell}>
        <Picture source={paramsLogo} fit="contain" style={look.logo} />
        <Text style={look.caption}>{paramsChiName}</Text>
      </Box>
    ))}
  </Box>
);

/**
 * The number shown is `parentId`: the name 功率 with a `parentId` of 185 and the unit kW reads 功率
 * 185kW.
 */
const Figures = ({ of: highlight }: Details) =>
  detailsOf(highlight).map(({ paramsChiName, parentId, unit }) => (
    <Box key={paramsChiName} style={look.row}>
      <Text style={look.name}>{paramsChiName}</Text>
      <Text style={look.figure}>
        {parentId}
        <Text style={look.name}>{unit}</Text>
      </Text>
    </Box>
  ));

/**
 * Takes just the names of the finer points; pictures, numbers and units are not shown here.
 */
const Chips = ({ of: highlight }: Details) => (
  <Box style={look.chips}>
    {detailsOf(highlight).map(({ paramsChiName }) => (
      <Text key={paramsChiName} style={look.chip}>
        {paramsChiName}
      </Text>
    ))}
  </Box>
);

const { m60, sc8 } = globalstyles;
/**
 * `name` sets a normal weight because it also styles the unit nested in the bold `figure`, which
 * would otherwise pass its weight on.
 */
const look = styles({
  panel: { padding: `${m60}px 0`, borderTop: `1px solid ${lightLine}` },
  title: { fontSize: f50, fontWeight: "bold", color: fc1, textAlign: "center" },
  summary: {
    margin: `${scale(40)}px ${scale(100)}px ${scale(20)}px`,
    ...inRow,
    justifyContent: "space-between",
  },
  meaning: { minWidth: scale(340), alignItems: "center" },
  icon: { width: scale(160), height: scale(160), marginBottom: scale(16) },
  caption: { fontSize: f40, color: fc2, textAlign: "center" },
  headline: { fontSize: scale(130), fontWeight: "bold", color: fc1 },
  unit: { marginLeft: scale(10), fontSize: f50 },
  grid: { marginTop: m50, flexDirection: "row", flexWrap: "wrap" },
  cell: { width: deviceWidth / 4, padding: `${scale(20)}px 2px`, alignItems: "center", gap: scale(16) },
  logo: { width: scale(130), height: scale(130) },
  row: { margin: `0 ${scale(100)}px`, height: scale(130), ...inRow, justifyContent: "space-between" },
  name: { fontSize: f44, fontWeight: "normal", color: fc2 },
  figure: { fontSize: f60, fontWeight: "bold", color: fc1 },
  chips: { margin: `${m50}px ${scale(100)}px 0`, flexDirection: "row", flexWrap: "wrap", gap: scale(30) },
  chip: {
    padding: `${scale(14)}px ${scale(36)}px`,
    fontSize: f40,
    color: fc2,
    border: `1px solid ${sc8}`,
    borderRadius: scale(50),
  },
});
