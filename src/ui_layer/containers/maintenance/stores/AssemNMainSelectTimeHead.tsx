/*
 * Shows five of the bookable days at a time, with a button for the full calendar beside them. The
 * chosen day belongs to the parent and comes back as a prop; only the day at which the window
 * starts is kept here. Taps and calendar picks both go through `select`, which moves the window
 * and reports the day. The row and its arrow are then shifted by whole steps counted from today.
 */
import { type Day, dateOn, today, twoDigits } from "@app/services/times";
import { carIcons } from "@assets/myCar";
import { daysFrom, getWeekDay } from "@components/maintenance/days";
import { deviceWidth, f40, ground, ink, openScene, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component } from "react";
import { BOOKABLE_DAYS, type DayRecord, dayOfRecord } from "./calendar";

interface StripProps {
  chosen: Day;
  callBackFun: (day: Day) => void;
}

const IN_SIGHT = 5;

/** The bookable days in a row, which moves on when a day at its edge is tapped. */
export class AssemNMainSelectTimeHead extends Component<StripProps, { first: Day }> {
  /**
   * Kept as a day, not as a place in the row, and may lie outside the bookable range: the `first`
   * getter brings it back in.
   */
  override state = { first: today() };

  /** The place of the first day in sight. */
  private get first(): number {
    // Clamped so that the window never shows fewer than five days. Since the place is counted from
    // the current today, it also moves down by one when midnight passes, until it reaches 0.
    return Math.max(0, Math.min(this.state.first - today(), BOOKABLE_DAYS - IN_SIGHT));
  }

  private select(day: Day, first: Day) {
    this.setState({ first });
    this.props.callBackFun(day);
  }

  private tapDay(day: Day) {
    const first = today() + this.first;
    // With the window on places 3 to 7, tapping 7 starts it at 4, tapping 3 starts it at 2, and a
    // tap in between leaves it alone. Tapping today at place 0 stores yesterday, which the getter
    // turns back into 0.
    this.select(day, first + Number(day === first + IN_SIGHT - 1) - Number(day === first));
  }

  private takeFromCalendar = (picked: DayRecord) => {
    const day = dayOfRecord(picked);
    // The calendar may hand back a day that can't be booked, and that is ignored. Starting one day
    // earlier puts the picked day second in the window, except near the ends, where the clamp
    // decides.
    if (day >= today() && day < today() + BOOKABLE_DAYS) this.select(day, day - 1);
  };

  private openCalendar = () =>
    openScene("NSelfMainSelectCalendar", {
      selectDate: dateOn(this.props.chosen),
      callback: this.takeFromCalendar,
    });

  override render() {
    const { chosen } = this.props;
    return (
      <Box style={look.strip}>
        <Box style={look.window}>
          <Box role="tablist" style={[look.days, { transform: `translateX(${-this.first * STEP}px)` }]}>
            {daysFrom(today(), BOOKABLE_DAYS).map((day) => (
              <DayCell key={day} day={day} chosen={day === chosen} onPress={() => this.tapDay(day)} />
            ))}
            <Box style={[look.arrow, { transform: `translateX(${(chosen - today()) * STEP}px)` }]} />
          </Box>
        </Box>
        <Touch style={look.cell} onPress={this.openCalendar}>
          <Icon source={carIcons.calendar} size={22} color={ink.second} />
          <Text style={look.date}>日历</Text>
        </Touch>
      </Box>
    );
  }
}

/**
 * The prop is renamed to `on` because `day` is needed for the day of the month.
 */
function DayCell({ day: on, chosen, onPress }: { day: Day; chosen: boolean; onPress: () => void }) {
  const { month, day } = dateOn(on);
  return (
    <Touch role="tab" checked={chosen} style={look.cell} onPress={onPress}>
      <Text style={[look.name, chosen && look.chosenName]}>{getWeekDay(on)}</Text>
      <Text style={[look.date, chosen && look.chosenDate]}>{`${month}-${twoDigits(day)}`}</Text>
    </Touch>
  );
}

const CELL = scale(180);
/**
 * Five days and the calendar button make six cells, with five gaps between them and a margin on
 * each side. With a width of 400, margins of 10 and cells of 60 the gap is (400 - 20 - 360) / 5 =
 * 4.
 */
const GAP = (deviceWidth - 2 * scale(30) - 6 * CELL) / 5;
/**
 * The way from one cell to the next, 64 in that example. Row and arrow both move by multiples of
 * it, so the arrow stays under its day.
 */
const STEP = CELL + GAP;
const MOVE = "transform 200ms";
/**
 * `contain: "paint"` clips the days outside the window. The arrow lies inside the moving row and
 * shares its transition; its `left` is half a cell less half its own width (90 - 21), which
 * centres it, and its `top` overlaps the cell's lower edge by one unit.
 */
const look = styles({
  strip: { padding: `0 ${scale(30)}px ${scale(24)}px`, flexDirection: "row", gap: GAP },
  window: { width: IN_SIGHT * STEP - GAP, contain: "paint" },
  days: { position: "relative", paddingBottom: scale(30), flexDirection: "row", gap: GAP, transition: MOVE },
  cell: {
    width: CELL,
    height: scale(200),
    flexShrink: 0,
    ...centred,
    gap: 4,
    borderRadius: 6,
    background: ground.card,
  },
  name: { padding: "1px 6px", borderRadius: 10, fontSize: f40, color: ink.main, background: ground.page },
  chosenName: { color: ink.onColour, background: ground.red },
  date: { fontSize: f40, color: ink.second },
  chosenDate: { fontWeight: 600, color: ink.red },
  arrow: {
    position: "absolute",
    left: scale(90 - 21),
    top: scale(199),
    width: scale(42),
    height: scale(22),
    clipPath: "polygon(0 0, 100% 0, 50% 100%)",
    background: ground.card,
    transition: MOVE,
  },
});
