/*
 * Lets the user set a number of shares by steps, by typing or by a quick number, and shows what
 * that number costs. It keeps no state of its own: the number comes in as count, changes go out
 * through onCount, and the display follows once the parent passes the new number back. The keys
 * stop at the maximum but the text field does not, so whoever buys has to check the number first.
 */
import { Accent } from "@components/basics/Accent";
import { ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import type { LotteryStage } from "../lottery";
import { lotteryText } from "../parts";
import { costOf, maximumOf } from "./shareCount";

interface CountPickerProps {
  stage: LotteryStage;
  /**
   * May be 0, since an emptied field becomes "0", and may exceed the maximum when it was typed.
   */
  count: number;
  onCount: (count: number) => void;
}

const QUICK_COUNTS = [10, 20, 50, 100];
/** A higher limit is not worth telling. */
const TOLD_LIMIT = 100;

/** How many shares to buy, and what they cost. */
export function CountPicker({ stage, count, onCount }: CountPickerProps) {
  // The double negation below turns a limit of 0 into false, as React would print a bare 0.
  const { upperLimit } = stage;
  // With 500 shares left, a limit of 20 and 16 already held this is 4: plus stops at 4, and the
  // quick keys, which start at 10, are off.
  const maximum = maximumOf(stage);
  return (
    <Box style={look.picker}>
      {!!upperLimit && upperLimit <= TOLD_LIMIT && (
        <Text style={lotteryText.note}>
          <Accent>每个账号限制参与{upperLimit}人次</Accent>
        </Text>
      )}
      <Box style={look.row}>
        <Key text="-" label="减少" off={count <= 1} onPress={() => onCount(count - 1)} />
        <TextField
          label="参与人次"
          keyboard="number"
          maxLength={9}
          value={String(count)}
          filter={(text) => /^\d*$/.test(text) && String(Number(text))}
          onChangeText={(text) => onCount(Number(text))}
          selectOnFocus
          style={[look.key, look.field]}
        />
        <Key text="+" label="增加" off={count >= maximum} onPress={() => onCount(count + 1)} />
      </Box>
      <Box style={look.row}>
        {QUICK_COUNTS.map((quick) => (
          <Key
            key={quick}
            text={String(quick)}
            lit={quick === count}
            off={quick > maximum}
            onPress={() => onCount(quick)}
          />
        ))}
      </Box>
      <Text style={lotteryText.plain}>
        共<Text style={look.total}>{costOf(stage, count)}</Text>vu币
      </Text>
    </Box>
  );
}

interface KeyProps {
  text: string;
  label?: string;
  lit?: boolean;
  off: boolean;
  onPress: () => void;
}

/**
 * Can be lit and off at once: a typed 50 lights the key for 50 even where the maximum is 30.
 */
const Key = ({ text, label, lit, off, onPress }: KeyProps) => (
  <Touch style={[look.key, lit && look.lit, off && look.off]} label={label} disabled={off} onPress={onPress}>
    <Text style={look.figure}>{text}</Text>
  </Touch>
);

const look = styles({
  picker: { padding: space.edge, alignItems: "center", gap: scale(40) },
  row: { width: "100%", flexDirection: "row", gap: space.block },
  key: {
    flex: 1,
    minWidth: 0,
    height: 44,
    ...centred,
    border: `1px solid ${stroke.outline}`,
    borderRadius: scale(20),
    color: ink.main,
  },
  field: { flex: 2.15, fontSize: scale(60), fontWeight: "bold", textAlign: "center" },
  figure: { fontSize: scale(52) },
  lit: { borderColor: ink.red, color: ink.red, background: ground.redTint },
  off: { borderColor: ground.page, color: ink.note, background: ground.page },
  total: { margin: `0 ${space.tight}px`, fontSize: scale(66), fontWeight: "bold", color: ink.red },
});
