import { openSitePage } from "@app/services/account/openSitePage";
import { TotalBar } from "@components/bars/TotalBar";
import { CheckBox } from "@components/forms/CheckBox";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { PriceLines } from "@components/prices/PriceLines";
import { Section } from "@components/rows/Section";
import { type Amount, f40, f46, ground, HelperUtils, ink, scale, space, type ThumbnailType } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface BookedCarProps {
  image: string | undefined;
  name: string | undefined;
  /** Shown where there is no `image`, in place of the usual placeholder. */
  standIn?: string;
  imgType?: ThumbnailType;
  onPicture?: () => void;
  /** Below the name: `CarColours`, or a way to choose them. */
  children?: ReactNode;
}

/** The car of an order page, at the head of a `Section`. */
export function BookedCar({ image, name, standIn, imgType = "i400", onPicture, children }: BookedCarProps) {
  const picture = <GoodsPicture uri={image} standIn={standIn} imgType={imgType} style={look.picture} />;
  return (
    <Box style={look.car}>
      {onPicture ? (
        <Touch label="车型图片" onPress={onPicture}>
          {picture}
        </Touch>
      ) : (
        picture
      )}
      <Box style={look.words}>
        <Text lines={2} style={look.name}>
          {name}
        </Text>
        {children}
      </Box>
    </Box>
  );
}

type CarColoursProps = Record<"exterior" | "interior", string | undefined> & { colon?: string };

export const CarColours = ({ exterior, interior, colon = ": " }: CarColoursProps) => (
  <Box>
    <Text style={look.small}>{`外观颜色${colon}${exterior ?? ""}`}</Text>
    <Text style={look.small}>{`内饰颜色${colon}${interior ?? ""}`}</Text>
  </Box>
);

/** The price of a car: what is paid now, and what at the store. They are written as they stand. */
export const CarPrices = ({ total, deposit, balance }: Record<"total" | "deposit" | "balance", Amount>) => (
  <Section>
    <PriceLines
      sign="￥"
      asGiven
      lines={[
        { label: "总价:", amount: total },
        { label: "定金:", amount: deposit },
        { label: "尾款:", amount: balance },
      ]}
    />
  </Section>
);

export const NOT_AGREED = "请认真阅读协议";

const TRADE_TERMS = {
  name: "交易条款",
  open: (): void =>
    void openSitePage("/staticpage/service_agreement.html?device=RN&channelId=rezaz", "交易条款"),
};

interface TradeTermsRowProps {
  /** Before the link. */
  words?: string;
  /** The words are part of the check box. Else a tap that just misses the link unticks nothing. */
  wordsTick?: boolean;
  /** Where they are others than those of the trade. */
  terms?: typeof TRADE_TERMS;
  checked: boolean;
  onChange: (checked: boolean) => void;
}

export const TradeTermsRow = ({
  words = "我已经阅读并同意",
  wordsTick = false,
  terms = TRADE_TERMS,
  checked,
  onChange,
}: TradeTermsRowProps) => (
  <Box style={look.terms}>
    <CheckBox
      label={`同意${terms.name}`}
      checked={checked}
      checkboxStyle={look.box}
      containerStyle={look.tick}
      onChange={onChange}
    >
      {wordsTick && <Text style={look.small}>{words}</Text>}
    </CheckBox>
    <Text style={[look.small, !wordsTick && look.apart]}>
      {!wordsTick && <Text>{words}</Text>}
      <Text style={look.link} onPress={terms.open}>
        {`《${terms.name}》`}
      </Text>
    </Text>
  </Box>
);

interface DepositBarProps {
  total: Amount;
  busy?: boolean;
  onSubmit: () => unknown;
}

export const DepositBar = ({ total, busy, onSubmit }: DepositBarProps) => (
  <TotalBar
    label="需付款： "
    sign="￥"
    total={total}
    text={busy ? "请求中" : "提交订单"}
    busy={busy}
    onPress={onSubmit}
  />
);

export const askToGiveUp = (leave: () => void): void =>
  HelperUtils.confirmToLeave({ message: "放弃提交订单?", sureAction: leave });

const look = styles({
  car: { padding: `${scale(40)}px ${space.edge}px`, ...inRow, gap: scale(36) },
  picture: { width: scale(360), height: scale(260), borderRadius: 6, background: ground.inset },
  words: { flex: 1, alignItems: "flex-start", gap: space.tight },
  name: { fontSize: f46, lineHeight: "1.4", fontWeight: 600, wordBreak: "keep-all", color: ink.main },
  small: { fontSize: f40, lineHeight: "1.5", color: ink.second },
  terms: { minHeight: 56, padding: `0 ${space.edge}px`, ...inRow },
  tick: { ...inRow, gap: 8 },
  apart: { marginLeft: 8 },
  box: { width: 17, height: 17 },
  link: { color: ink.link },
});
