import { icons } from "@assets/icons";
import { countdownParts } from "@components/time/countdownParts";
import { currentCityName, defaultCityInfo, f40, fc3, ink, scale } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import { clock } from "@platform/clock";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** By record code. */
type TimeSources = Record<string, { timeSource?: number | string } | undefined>;

interface SecKillCountdownProps {
  /** Seconds until the running flash sale ends; 0 when none runs. */
  times?: number;
}

const SALE = "COMMON-TTMS-01";

/** Counts the running flash sale down, and asks for the next one when it ends. */
export class SecKillCountdown extends Screen<SecKillCountdownProps, { left: number }> {
  override state = { left: this.props.times ?? 0 };
  /** Milliseconds since the epoch. */
  private end = 0;
  /** The end before which the next sale was asked for. */
  private askedFor = 0;
  private readonly next = this.loads(async () => {
    const cityName = currentCityName || defaultCityInfo.name;
    const address = addressOf(ApiEndpoints.CAR_LIFE_SECOND_KILL, { cityName });
    const sales = dataOf(await HttpClient.get<TimeSources | undefined>(address));
    const ms = Number(sales?.[SALE]?.timeSource);
    if (ms > 0) this.end = clock.now() + ms;
  });

  override componentDidMount() {
    this.follow(this.props);
    this.every(1000, this.step);
  }

  override componentDidUpdate({ times }: SecKillCountdownProps) {
    if (times !== this.props.times) this.follow(this.props);
  }

  /** Without a time of its own a new page leaves the running count alone. */
  private follow({ times = 0 }: SecKillCountdownProps) {
    if (times > 0) this.end = clock.now() + times * 1000;
    this.step();
  }

  private step = () => {
    const left = Math.max(0, this.end - clock.now()) / 1000;
    if (left !== this.state.left) this.setState({ left });
    // A phone that has slept misses the last second.
    if (left > 1 || this.askedFor === this.end) return;
    this.askedFor = this.end;
    this.next.load();
  };

  override render() {
    const { left } = this.state;
    if (left <= 0) return <Text style={look.text}>每日10点上新</Text>;
    const { hours, minutes, seconds } = countdownParts(left);
    return (
      <Box style={look.row}>
        <Icon source={icons.clock} size={scale(41)} color={fc3} />
        <Text style={[look.text, look.words]}>剩余时间</Text>
        <Digits of={hours} unit="时" />
        <Digits of={minutes} unit="分" />
        <Digits of={seconds} unit="秒" />
      </Box>
    );
  }
}

const Digits = ({ of, unit }: { of: number; unit: string }) => (
  <>
    {[...String(of).padStart(2, "0")].map((digit, place) => (
      <Text key={place} style={look.digit}>
        {digit}
      </Text>
    ))}
    <Text style={look.text}>{unit}</Text>
  </>
);

const look = styles({
  row: { ...inRow, gap: scale(10) },
  text: { fontSize: f40, color: ink.note },
  words: { marginRight: scale(20) },
  digit: {
    minWidth: scale(45),
    padding: "0 1px",
    borderRadius: 2,
    background: "#000",
    fontSize: f40,
    lineHeight: "1.15",
    textAlign: "center",
    color: "#fff",
  },
});
