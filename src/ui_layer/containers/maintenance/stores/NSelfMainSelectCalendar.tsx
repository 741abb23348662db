/*
 * Draws the coming months as a grid of days and hands the tapped one back to whoever opened the
 * scene. monthsToCome supplies finished cells, with the name, the selection and the bookable range
 * already settled, so the drawing does no date arithmetic. A tap goes from Cell through touchEvent
 * to pick, which calls the callback and then closes the scene.
 */
import { TitledPage } from "@components/bars/TitledPage";
import {
  callGiven,
  deviceWidth,
  f44,
  f46,
  f48,
  globalstyles,
  ground,
  ink,
  scale,
  space,
  stroke,
} from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type CalendarDay, type DayRecord, dayOfRecord, monthsToCome } from "./calendar";

interface CalendarParams {
  /**
   * Without it no cell is drawn as selected.
   */
  selectDate?: DayRecord | undefined;
  callback?: (day: CalendarDay) => void;
}

/** Picks the day of a maintenance. */
export default class NSelfMainSelectCalendar extends Screen<CalendarParams> {
  override componentDidMount() {
    this.followClock();
  }

  private pick = (day: CalendarDay) => {
    callGiven(this.props.callback, day);
    this.closeScene();
  };

  override render() {
    const { selectDate } = this.props;
    return (
      <TitledPage title="日历" white>
        <CalenderPage2 selectDate={selectDate} num={4} touchEvent={this.pick} />
      </TitledPage>
    );
  }
}

interface CalenderPage2Props extends Omit<CalendarParams, "callback"> {
  /** How many months. */
  num: number;
  touchEvent: (day: CalendarDay) => void;
}

/**
 * The weekday row starts with Sunday, as the weeks of monthsToCome do, so the columns agree. Cells
 * are keyed by their day from 1 up and blanks by 0 or less, which keeps the two from colliding
 * within a month.
 */
const CalenderPage2 = ({ selectDate, num, touchEvent }: CalenderPage2Props) => (
  <>
    <Box style={[look.grid, look.week]}>
      {[..."日一二三四五六"].map((name) => (
        <Text key={name} style={look.weekDay}>
          {name}
        </Text>
      ))}
    </Box>
    <Scroll>
      {monthsToCome(num, selectDate && dayOfRecord(selectDate)).map(({ title, cells }) => (
        <Box key={title}>
          <Text style={look.month}>{title}</Text>
          <Box style={look.grid}>
            {cells.map((cell, place) => (
              <Cell key={cell.day > 0 ? cell.day : -place} cell={cell} onPress={() => touchEvent(cell)} />
            ))}
          </Box>
        </Box>
      ))}
    </Scroll>
  </>
);

/**
 * The first match wins: a selected festival is drawn as selected, and a festival outside the
 * bookable range keeps its red ink although Cell disables it.
 */
function inkOf({ isSelected, dateDesc, isEffectivity }: CalendarDay) {
  if (isSelected) return look.selected;
  // Matches a text made up of Chinese characters alone, such as 情人, and not a plain number such as
  // 14.
  if (/^[\u4E00-\u9FA5]+$/.test(dateDesc)) return look.named;
  return !isEffectivity && look.closed;
}

function Cell({ cell, onPress }: { cell: CalendarDay; onPress: () => void }) {
  // A blank still takes up a cell's width, which pushes the first of the month under its weekday.
  if (cell.day < 0) return <Box style={look.cell} />;
  return (
    <Touch
      style={look.cell}
      role="radio"
      checked={cell.isSelected}
      label={`${cell.month}月${cell.day}日`}
      disabled={!cell.isEffectivity}
      onPress={onPress}
    >
      <Box style={[look.mark, inkOf(cell)]}>
        <Text>{cell.dateDesc}</Text>
      </Box>
    </Touch>
  );
}

/**
 * Half a pixel less than a seventh keeps the seventh cell from wrapping: at a width of 375 a cell
 * is about 53.07, and seven take 371.5.
 */
const CELL = deviceWidth / 7 - 0.5;
const look = styles({
  grid: { flexDirection: "row", flexWrap: "wrap" },
  week: { padding: `${space.block}px 0`, borderBottom: `1px solid ${stroke.divider}` },
  weekDay: { width: CELL, fontSize: f44, color: ink.second, textAlign: "center" },
  month: {
    padding: space.block,
    fontSize: f48,
    fontWeight: 600,
    color: ink.main,
    textAlign: "center",
    background: ground.inset,
  },
  cell: { width: CELL, height: 48, ...centred },
  mark: {
    width: scale(126),
    height: scale(126),
    ...centred,
    borderRadius: "50%",
    fontSize: f46,
    color: ink.main,
  },
  selected: { color: ink.onColour, background: ground.red },
  named: { color: ink.red },
  closed: { color: globalstyles.fColorUnable },
});
