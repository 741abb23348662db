/*
 * Turns a buy type into the foot bar below the options. `roadOf` splits the code into sale and
 * entry, and the early returns take the special cases first, leaving the priced button with an
 * optional loan button beside it.
 */
import { DetailFootBar } from "@components/detail/DetailFootBar";
import { givenText, netConfigs } from "@globals";
import { type BuyType, buyTypeFixPrice, roadOf } from "./BuyType";
import { freeInquiryButton } from "./inquiry";

export interface AssemSelectCityBottomProps {
  buytype?: BuyType | undefined;
  /** What is to be paid now. */
  price?: number | string | undefined;
  myFreeInquiryChance?: number | undefined;
  onSubmit?: (() => void) | undefined;
  onLoan?: (() => void) | undefined;
}

/**
 * Has no entry for an auction, which must therefore return before the lookup.
 */
const ACTIONS = { fixed: "立即预定", floor: "获得底价", group: "支付定金", flash: "立即抢购" };

/** The buttons below a new car's options. */
export function AssemSelectCityBottom(props: AssemSelectCityBottomProps) {
  const { buytype = buyTypeFixPrice, price = 0, myFreeInquiryChance = 0, onSubmit, onLoan } = props;
  const { sale, entry } = roadOf(buytype);
  const onPress = () => onSubmit?.();
  // An unknown code has no sale and gets no bar.
  if (!sale) return null;
  if (sale === "auction") return <DetailFootBar main={{ text: "确认提交", onPress }} />;
  if (entry === "loan") return <DetailFootBar main={{ text: "申请分期", onPress }} />;
  const free = sale === "floor" && freeInquiryButton(myFreeInquiryChance);
  if (free) return <DetailFootBar main={{ ...free, onPress }} />;
  // A floor price never gets the second button. Type 1 at 999 gives "去分期" beside "立即预定 ￥999".
  const lends = sale !== "floor" && netConfigs.finance_visible !== "1";
  return (
    <DetailFootBar
      second={lends && { text: "去分期", onPress: () => onLoan?.() }}
      main={{ text: `${ACTIONS[sale]} ￥${givenText(price) ?? 0}`, onPress }}
    />
  );
}
