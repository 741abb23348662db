import { inquiryIcons } from "@assets/floorprice";
import { QrTarget, qrPictureOf } from "@components/order/StoreQrCodeView";
import { codeOf, ground, ink, scale, space, stroke } from "@globals";
import { type InquirySheet, InquiryStatus } from "@network/InquirySheet";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Fragment, type ReactNode } from "react";
import { common } from "../looks";

interface StatusAreaProps {
  inquiry: InquirySheet;
  onSendSMS: () => void;
}

const STEPS = ["提交询价单", "等待报价", "查看报价", "购车"];

const marked = (words: ReactNode, large = false) => (
  <Text style={[common.marked, large && look.large]}>{words}</Text>
);

type State = (props: StatusAreaProps) => { message: ReactNode; below?: ReactNode };

const STATES: Partial<Record<number, State>> = {
  [InquiryStatus.UNPAID]: () => ({
    message: " 询价单提交成功，请您尽快付款！",
    below: <Text style={common.small}>请在 {marked("24小时", true)} 内完成付款</Text>,
  }),
  [InquiryStatus.WAITING]: () => ({
    message: " 询价单支付成功,正在等待报价!",
    below: <Text style={common.small}>商家只能在您支付后24小时内报价</Text>,
  }),
  [InquiryStatus.QUOTED]: (props) => ({
    message: <> 已收到{marked(` ${props.inquiry.quotationCount ?? 0} `)}家报价,请选择满意报价购车</>,
    below: <Voucher {...props} />,
  }),
  [InquiryStatus.BOUGHT]: (props) => ({
    message: <> 恭喜您选择满意底价购车！{marked(" 查看购车订单 ")}</>,
    below: <Voucher {...props} />,
  }),
  [InquiryStatus.CANCELLED]: () => ({ message: " 您已取消询价单，感谢您使用davo！" }),
};

/** Where an inquiry stands. Of an unknown status it says nothing. */
export function StatusArea(props: StatusAreaProps) {
  const status = codeOf(props.inquiry.status);
  const { message, below } = STATES[status]?.(props) ?? {};
  if (!message) return null;
  return (
    <Box style={look.area}>
      {status !== InquiryStatus.CANCELLED && <Steps at={status} />}
      <Box role="status" style={look.line}>
        <Icon source={inquiryIcons.face} size={20} color={ink.red} />
        <Text style={[common.text, look.message]}>{message}</Text>
      </Box>
      {below}
    </Box>
  );
}

const Steps = ({ at }: { at: number }) => (
  <Box style={look.steps}>
    {STEPS.map((step, place) => (
      <Fragment key={step}>
        {place > 0 && <Box style={look.link} />}
        <Text style={[common.small, look.step, place + 1 === at && look.present]}>{step}</Text>
      </Fragment>
    ))}
  </Box>
);

const Voucher = ({ inquiry: { id, verificationCode }, onSendSMS }: StatusAreaProps) => (
  <Box style={look.voucher}>
    <Text style={common.small}>到店请出示以下二维码</Text>
    <Picture
      source={qrPictureOf(QrTarget.INQUIRY, id)}
      fit="contain"
      label="询价单二维码"
      style={look.code}
    />
    <Text style={common.small}>凭证码: {marked(verificationCode, true)} </Text>
    <Touch style={[look.line, look.sms]} onPress={onSendSMS}>
      <Icon source={inquiryIcons.sms} size={16} color={ink.main} />
      <Text style={common.text}>发送到手机</Text>
    </Touch>
  </Box>
);

const look = styles({
  area: { padding: space.edge, alignItems: "center", gap: space.near, background: ground.card },
  steps: { marginBottom: space.near, alignSelf: "stretch", ...inRow },
  step: { padding: `3px ${space.near}px`, borderRadius: 14, whiteSpace: "nowrap", background: ground.page },
  present: { fontWeight: 600, color: ink.onColour, background: ground.red },
  link: { flex: 1, height: 1, background: stroke.outline },
  line: { maxWidth: "100%", ...inRow, gap: 4 },
  message: { flexShrink: 1, fontWeight: 600 },
  large: { fontSize: scale(56) },
  voucher: { alignItems: "center", gap: space.tight },
  code: { width: scale(400), height: scale(400) },
  sms: {
    marginTop: space.tight,
    padding: "4px 14px",
    border: `1px solid ${stroke.outline}`,
    borderRadius: 18,
  },
});
