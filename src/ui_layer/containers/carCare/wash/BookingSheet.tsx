/*
 * Lets the user choose when to come for a car wash: at any time, or in a slot on one of the coming
 * seven days. The sheet holds only the day being looked at; the chosen time lives with the owner,
 * which hears of it through onChoose and passes it back as a prop. Choosing doesn't close the
 * sheet, which happens through the button or the empty space under the choices. Days are numbers
 * that can be compared and subtracted, and 0 stands for the tab without a day.
 */
import { type Day, today } from "@app/services/times";
import { icons } from "@assets/icons";
import { MainButton } from "@components/buttons/MainButton";
import { dateLabelOf, daysFrom, getWeekDay } from "@components/maintenance/days";
import { hasExpired, isPast, type Visit } from "@components/maintenance/slots";
import type { BespeakInfo } from "@components/maintenance/storeCart";
import {
  f36,
  f44,
  f46,
  givenList,
  givenText,
  globalstyles,
  ground,
  ink,
  scale,
  space,
  stroke,
} from "@globals";
import { textsOf } from "@network/read";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";
import { Notice } from "./Notice";

/** When the user comes: any time, in these words, or on a day. */
export type WashTime = { any: string } | Visit;

/**
 * The key any, in place of day, is what tells this kind of WashTime apart. Code here tests for the
 * key and not for the wording.
 */
export const ANY_TIME: WashTime = { any: "任意时段(时段可选)" };

/**
 * The difference to today picks the word: 0 gives 今天 and 1 gives 明天. Any other difference finds
 * nothing in the array and falls back to the weekday.
 */
const dayText = (day: Day) => `${["今天", "明天"][day - today()] ?? getWeekDay(day)} (${dateLabelOf(day)})`;

/** As it is shown and sent. */
export const wordsOf = (time: WashTime): string =>
  "day" in time ? `${dayText(time.day)} ${time.slot}` : time.any;

/**
 * The last slot speaks for the whole day, so the schedule has to be in order of time. Without
 * slots the result is false, as some finds nothing in an empty list.
 */
const isDayOver = (slots: readonly string[]) => slots.slice(-1).some(hasExpired);

/** The tab for any time stands before the days. */
const ANY_DAY = 0;

interface BookingSheetProps {
  bespeakInfo: BespeakInfo | undefined;
  /** Stands under the choice of any time. */
  note: string | undefined;
  /**
   * Its day and slot must both match for a slot to be ticked; the day alone colours the tab at the
   * left.
   */
  chosen: WashTime;
  onChoose: (time: WashTime) => void;
}

/** Days at the left, their slots at the right. Opened through a reference. */
export class BookingSheet extends Component<BookingSheetProps, { viewed: Day }> {
  /**
   * Read once, when the sheet is constructed, and placed before state because the first state
   * depends on it. A schedule that arrives later doesn't change these slots, so the owner has to
   * mount the sheet with bespeakInfo at hand.
   */
  private readonly slots = textsOf(this.props.bespeakInfo?.reserveSchedule);
  /**
   * Once today's last slot has expired, the sheet starts on tomorrow; otherwise, and also without
   * any slots, it starts on the tab for any time.
   */
  override state = { viewed: isDayOver(this.slots) ? today() + 1 : ANY_DAY };
  private readonly box = createRef<ModalBox>();

  /**
   * Public because the owner opens the sheet through its reference. Until the box is mounted the
   * call does nothing.
   */
  open = (): void => this.box.current?.open();
  private close = () => this.box.current?.close();

  override render() {
    // Reduced to a day number so that it can be compared with the tabs; a choice of any time
    // becomes 0 and colours the first tab.
    const chosen = "day" in this.props.chosen ? this.props.chosen.day : ANY_DAY;
    // The day that was looked at may be over.
    const viewed = this.state.viewed && Math.max(this.state.viewed, today());
    // Without slots no days are offered, and the tab for any time stands alone.
    const days = daysFrom(today(), this.slots.length > 0 ? 7 : 0);
    return (
      <ModalBox ref={this.box} place="bottom" style={look.sheet}>
        <Box style={look.panel}>
          <Scroll style={look.days}>
            {[ANY_DAY, ...days].map((day) => (
              <Touch
                key={day}
                style={[look.row, day === viewed && look.viewed]}
                role="tab"
                checked={day === viewed}
                onPress={() => this.setState({ viewed: day })}
              >
                <Text style={[look.day, day === chosen && look.chosen]}>
                  {day === ANY_DAY ? "任意时段" : dayText(day)}
                </Text>
              </Touch>
            ))}
          </Scroll>
          <Scroll key={viewed} style={look.choices} contentStyle={look.grown} indicator>
            {viewed === ANY_DAY
              ? this.renderAnyTime()
              : this.slots.map((slot) => this.renderSlot(viewed, slot))}
            {(viewed === ANY_DAY || this.slots.length < ROWS) && (
              <Touch style={look.grown} feedback="none" label="收起" onPress={this.close}>
                {viewed === ANY_DAY && <Notice text={this.props.note} />}
              </Touch>
            )}
          </Scroll>
        </Box>
        <MainButton text="确定" pinned onPress={this.close} />
      </ModalBox>
    );
  }

  /**
   * Ticked by the kind of the chosen time and not by its words, so a differently worded text still
   * shows as chosen.
   */
  private renderAnyTime() {
    const { chosen, onChoose } = this.props;
    const choose = () => onChoose({ any: " 任意时段 (时段可选)" });
    return <Choice text="有效期为60天" ticked={"any" in chosen} onPress={choose} />;
  }

  private renderSlot(day: Day, slot: string) {
    const { bespeakInfo, chosen, onChoose } = this.props;
    const time = { day, slot };
    // Only the first rule counts. Its advertisement appears beside the slots that the rule names;
    // without a rule no slot has one.
    const [rule] = givenList(bespeakInfo?.promotoServiceTimeRules);
    return (
      <Choice
        key={slot}
        text={slot}
        offer={
          textsOf(rule?.promotoServiceTimeRules).includes(slot) ? givenText(rule?.advertisement) : undefined
        }
        ticked={"day" in chosen && chosen.day === day && chosen.slot === slot}
        onPress={isPast(day, slot) ? undefined : () => onChoose(time)}
      />
    );
  }
}

/**
 * The owner of the choice decides about ticked; a press only reports.
 */
interface ChoiceProps {
  text: string;
  offer?: string | undefined;
  ticked: boolean;
  /** Without it the choice is greyed. */
  onPress: (() => void) | undefined;
}

/**
 * A missing onPress both disables the row and greys its texts. renderSlot uses this for slots that
 * are already past. The middle text takes the free width even when empty, which keeps the tick at
 * the right edge.
 */
const Choice = ({ text, offer, ticked, onPress }: ChoiceProps) => (
  <Touch style={[look.row, look.choice]} role="radio" checked={ticked} disabled={!onPress} onPress={onPress}>
    <Text style={[look.text, ticked && look.chosen, !onPress && look.over]}>{text}</Text>
    <Text lines={1} style={[look.offer, !onPress && look.over]}>
      {offer}
    </Text>
    {ticked && <Icon source={icons.check} size={18} color={ink.red} />}
  </Touch>
);

const { fColorUnable } = globalstyles;
/**
 * The height of one row, for tabs and choices alike. Eight rows make 8 * 44 = 352, the least
 * height of the panel. With fewer than eight slots, space is left under them, and render fills it
 * with an area that closes the sheet.
 */
const ROW = 44;
/** So many fill the panel. */
const ROWS = 8;
const look = styles({
  sheet: { width: "100%", borderRadius: "12px 12px 0 0", overflow: "hidden", background: ground.card },
  panel: { height: Math.max(ROWS * ROW, scale(1020)), flexDirection: "row" },
  days: { flex: 2, background: ground.page },
  choices: { flex: 3 },
  grown: { flexGrow: 1 },
  row: { height: ROW, paddingLeft: space.edge, ...inRow, gap: space.near },
  viewed: { background: ground.card },
  choice: { paddingRight: space.block, borderBottom: `1px solid ${stroke.divider}` },
  day: { fontSize: f44, color: ink.main },
  text: { flexShrink: 0, fontSize: f46, color: ink.main },
  offer: { flex: 1, fontSize: f36, color: ink.orange },
  chosen: { color: ink.red },
  over: { color: fColorUnable },
});
