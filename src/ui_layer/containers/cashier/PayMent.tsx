/*
 * Draws a sample cashier from fixed values on the same sheet as the live one. The position of the
 * ticked method is its only state: a press on a tick or on the button changes it, and the rows are
 * drawn anew from it. No request is sent and no payment app opened.
 */
import { payIcons } from "@assets/cashier";
import { TitledPage } from "@components/bars/TitledPage";
import { DefaultButton } from "@components/buttons/DefaultButton";
import { Tick } from "@components/shelf/Tick";
import { back, ground, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";
import { CashierSheet, cashierLook } from "./CashierSheet";
import { CASHIER_TITLE } from "./cashierTypes";

/**
 * Positions start at 1, which leaves 0 free to mean that none is chosen.
 */
const METHODS = [
  { position: 1, name: "微信", icon: payIcons.wechat, color: ink.green },
  { position: 2, name: "支付宝", icon: payIcons.alipay, color: ink.link },
  { position: 3, name: "银联快捷支付", icon: payIcons.card, color: ink.red },
  { position: 4, name: "ApplePay", icon: payIcons.apple, color: ink.main },
];

/** A picture of a cashier, for developers. It pays nothing. */
export default function PayMent() {
  // No method has position 0, so the page opens without a tick.
  const [paymentIndex, tick] = useState(0);
  // A press only moves the tick to position 2, which is 支付宝, whatever was ticked before.
  const button = (
    <DefaultButton
      showText="确认支付"
      touchStyle={look.button}
      textStyle={look.buttonText}
      onClick={() => tick(2)}
    />
  );
  // Here only the tick reacts to a press, unlike the rows of the live cashier, which react as a
  // whole. The label therefore sits on the tick and names its method.
  return (
    <TitledPage title={CASHIER_TITLE} leftButton={<BackSign />}>
      <CashierSheet amount="10000" heading="支付方式" button={button} timeLimit="24小时">
        {METHODS.map(({ position, name, icon, color }) => (
          <Box key={name} style={cashierLook.row}>
            <Icon source={icon} size={26} color={color} />
            <Text style={cashierLook.name}>{name}</Text>
            <Touch
              role="radio"
              label={`选择${name}`}
              checked={paymentIndex === position}
              onPress={() => tick(position)}
            >
              <Tick on={paymentIndex === position} />
            </Touch>
          </Box>
        ))}
      </CashierSheet>
    </TitledPage>
  );
}

/**
 * The sign is a bare glyph, so the label has to say what it does.
 */
const BackSign = () => (
  <Touch style={look.back} label="返回" onPress={back}>
    <Text>◄</Text>
  </Touch>
);

/**
 * Holds just what differs from the sheet; the rows take their look from `cashierLook`.
 */
const look = styles({
  back: { paddingInline: scale(50) },
  button: {
    height: 44,
    marginInline: scale(60),
    border: `1px solid ${ink.red}`,
    backgroundColor: ground.card,
  },
  buttonText: { fontSize: scale(50), color: ink.red },
});
