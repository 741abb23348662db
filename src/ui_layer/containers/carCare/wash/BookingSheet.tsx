import { icons } from "@assets/icons";
import { MainButton } from "@components/buttons/MainButton";
import { dateLabelOf, daysFrom, deviceTime, getWeekDay } from "@components/maintenance/days";
import { hasExpired, isPast } from "@components/maintenance/slots";
import type { BespeakInfo } from "@components/maintenance/storeCart";
import { givenList, givenText, globalstyles, ground, ink, scale, space, stroke } from "@globals";
import { textsOf } from "@network/read";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";
import { Notice } from "./Notice";

/** When the user comes. */
export interface WashTime {
  /** The tab: 0 any time, 1 today, 2 tomorrow… */
  day: number;
  slot?: string;
  date?: Date | undefined;
  /** As it is shown and sent. */
  selectTime: string;
}

const [ANY_DAY, TOMORROW] = [0, 2];
export const ANY_TIME: WashTime = { day: ANY_DAY, selectTime: "任意时段(时段可选)" };

export const hasPassed = ({ date, slot = "" }: WashTime): boolean => date !== undefined && isPast(date, slot);

const dayText = (day: Date, ahead: number) =>
  `${["今天", "明天"][ahead] ?? getWeekDay(day)} (${dateLabelOf(day)})`;

const isDayOver = (slots: readonly string[]) =>
  slots.slice(-1).some((slot) => hasExpired(slot, deviceTime()));

interface BookingSheetProps {
  bespeakInfo: BespeakInfo | null | undefined;
  /** Stands under the choice of any time. */
  note: string | undefined;
  chosen: WashTime;
  onChoose: (time: WashTime) => void;
}

/** Days at the left, their slots at the right. Opened through a reference. */
export class BookingSheet extends Component<BookingSheetProps, { viewed: number }> {
  private readonly slots = textsOf(this.props.bespeakInfo?.reserveSchedule);
  private readonly dates = daysFrom(deviceTime(), this.slots.length > 0 ? 7 : 0);
  private readonly tabs = ["任意时段", ...this.dates.map(dayText)];
  override state = { viewed: isDayOver(this.slots) ? TOMORROW : ANY_DAY };
  private readonly box = createRef<ModalBox>();

  open = (): void => this.box.current?.open();
  private close = () => this.box.current?.close();

  override render() {
    const { viewed } = this.state;
    return (
      <ModalBox ref={this.box} place="bottom" style={look.sheet}>
        <Box style={look.panel}>
          <Scroll style={look.days}>
            {this.tabs.map((text, day) => (
              <Touch
                key={text}
                style={[look.row, day === viewed && look.viewed]}
                role="tab"
                checked={day === viewed}
                onPress={() => this.setState({ viewed: day })}
              >
                <Text style={[look.day, day === this.props.chosen.day && look.chosen]}>{text}</Text>
              </Touch>
            ))}
          </Scroll>
          <Scroll key={viewed} style={look.choices} contentStyle={look.grown} indicator>
            {viewed === ANY_DAY ? this.renderAnyTime() : this.slots.map(this.renderSlot)}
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

  private renderAnyTime() {
    const { chosen, onChoose } = this.props;
    const choose = () => onChoose({ day: ANY_DAY, selectTime: " 任意时段 (时段可选)" });
    return <Choice text="有效期为60天" ticked={chosen.day === ANY_DAY} onPress={choose} />;
  }

  private renderSlot = (slot: string) => {
    const { bespeakInfo, chosen, onChoose } = this.props;
    const day = this.state.viewed;
    const time = { day, slot, date: this.dates[day - 1], selectTime: `${this.tabs[day]} ${slot}` };
    const [rule] = givenList(bespeakInfo?.promotoServiceTimeRules);
    return (
      <Choice
        key={slot}
        text={slot}
        offer={
          textsOf(rule?.promotoServiceTimeRules).includes(slot) ? givenText(rule?.advertisement) : undefined
        }
        ticked={chosen.day === day && chosen.slot === slot}
        onPress={hasPassed(time) ? undefined : () => onChoose(time)}
      />
    );
  };
}

interface ChoiceProps {
  text: string;
  offer?: string | undefined;
  ticked: boolean;
  /** Without it the choice is greyed. */
  onPress: (() => void) | undefined;
}

const Choice = ({ text, offer, ticked, onPress }: ChoiceProps) => (
  <Touch style={[look.row, look.choice]} role="radio" checked={ticked} disabled={!onPress} onPress={onPress}>
    <Text style={[look.text, ticked && look.chosen, !onPress && look.over]}>{text}</Text>
    <Text lines={1} style={[look.offer, !onPress && look.over]}>
      {offer}
    </Text>
    {ticked && <Icon source={icons.check} size={18} color={ink.red} />}
  </Touch>
);

const { f36, f44, f46, fColorUnable } = globalstyles;
const ROW = 44;
/** So many fill the panel. */
const ROWS = 8;
const look = styles({
  sheet: { width: "100%", borderRadius: "12px 12px 0 0", overflow: "hidden", background: ground.card },
  panel: { height: Math.max(ROWS * ROW, scale(1020)), flexDirection: "row" },
  days: { flex: 2, background: ground.page },
  choices: { flex: 3 },
  grown: { flexGrow: 1 },
  row: { height: ROW, paddingLeft: space.edge, flexDirection: "row", alignItems: "center", gap: space.near },
  viewed: { background: ground.card },
  choice: { paddingRight: space.block, borderBottom: `1px solid ${stroke.divider}` },
  day: { fontSize: f44, color: ink.main },
  text: { flexShrink: 0, fontSize: f46, color: ink.main },
  offer: { flex: 1, fontSize: f36, color: ink.orange },
  chosen: { color: ink.red },
  over: { color: fColorUnable },
});
