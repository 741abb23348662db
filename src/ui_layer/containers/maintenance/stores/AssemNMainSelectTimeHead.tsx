import { twoDigits } from "@app/services/times";
import { carIcons } from "@assets/myCar";
import { dayAfter, daysFrom, getWeekDay, performDayOf } from "@components/maintenance/days";
import { globalstyles, ground, ink, openScene, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component } from "react";
import { BOOKABLE_DAYS, type DayRecord, isDay, recordOfDay } from "./calendar";

interface StripProps {
  /** The service's time. Read once. */
  timeSource: Date;
  /** Both hear of every selection: the days from today, and "2018-03-12(星期一)". */
  callBackFun: (index: number) => void;
  callBackData: (dayText: string) => void;
}

const TOMORROW = 1;
const IN_SIGHT = 5;

/** The bookable days in a row, which moves on when a day at its edge is tapped. */
export class AssemNMainSelectTimeHead extends Component<StripProps, { selected: number; first: number }> {
  override state = { selected: TOMORROW, first: 0 };
  private readonly today = dayAfter(this.props.timeSource, 0);
  private readonly days = daysFrom(this.today, BOOKABLE_DAYS);

  override componentDidMount() {
    this.select(TOMORROW, 0);
  }

  private select(selected: number, first: number) {
    this.setState({ selected, first: Math.max(0, Math.min(first, BOOKABLE_DAYS - IN_SIGHT)) });
    this.props.callBackFun(selected);
    this.props.callBackData(performDayOf(dayAfter(this.today, selected)));
  }

  private tapDay(index: number) {
    const { first } = this.state;
    this.select(index, first + Number(index === first + IN_SIGHT - 1) - Number(index === first));
  }

  private takeFromCalendar = (picked: DayRecord) => {
    const index = this.days.findIndex((day) => isDay(day, picked));
    if (index >= 0) this.select(index, index - 1);
  };

  private openCalendar = () =>
    openScene("NSelfMainSelectCalendar", {
      selectDate: recordOfDay(dayAfter(this.today, this.state.selected)),
      timeSourceDate: { ...recordOfDay(this.today), month: this.today.getMonth() },
      callback: this.takeFromCalendar,
    });

  override render() {
    const { selected, first } = this.state;
    return (
      <Box style={look.strip}>
        <Box style={look.window}>
          <Box role="tablist" style={[look.days, { transform: `translateX(${-first * STEP}px)` }]}>
            {this.days.map((day, index) => (
              <DayCell
                key={day.getTime()}
                day={day}
                chosen={index === selected}
                onPress={() => this.tapDay(index)}
              />
            ))}
            <Box style={[look.arrow, { transform: `translateX(${selected * STEP}px)` }]} />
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

const DayCell = ({ day, chosen, onPress }: { day: Date; chosen: boolean; onPress: () => void }) => (
  <Touch role="tab" checked={chosen} style={look.cell} onPress={onPress}>
    <Text style={[look.name, chosen && look.chosenName]}>{getWeekDay(day)}</Text>
    <Text
      style={[look.date, chosen && look.chosenDate]}
    >{`${day.getMonth() + 1}-${twoDigits(day.getDate())}`}</Text>
  </Touch>
);

const { f40, deviceWidth } = globalstyles;
const CELL = scale(180);
const GAP = (deviceWidth - 2 * scale(30) - 6 * CELL) / 5;
const STEP = CELL + GAP;
const MOVE = "transform 200ms";
const look = styles({
  strip: { padding: `0 ${scale(30)}px ${scale(24)}px`, flexDirection: "row", gap: GAP },
  window: { width: IN_SIGHT * STEP - GAP, contain: "paint" },
  days: { position: "relative", paddingBottom: scale(30), flexDirection: "row", gap: GAP, transition: MOVE },
  cell: {
    width: CELL,
    height: scale(200),
    flexShrink: 0,
    alignItems: "center",
    justifyContent: "center",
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
