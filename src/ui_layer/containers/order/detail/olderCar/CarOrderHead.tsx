/*
 * Draws the upper part of a car order's detail: number, status and progress, then the contract and
 * the person the car is registered to. The two exported components are independent, hold no state
 * and each take the whole order as `data`. Contract and registrant are picked out of the order by
 * contractOf and registrantOf.
 */
import { openAddress } from "@app/services/openAddress";
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { isOneOf, OrderSerial, OrderType } from "@app/services/order/OrderModel";
import { getStatusMessage } from "@app/services/order/OrderStatusTexts";
import { OrderIcons } from "@assets/order";
import { CommonStyle } from "@components/order/CommonStyle";
import { ArrowRow, DetailBlock, DetailLines, InfoLine, openTracking } from "@components/order/detailRows";
import { HelperUtils, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { contractOf, registrantOf } from "../newCar";
import { HeadStrip } from "./HeadStrip";

/**
 * The order's own ncarStatusName wins only if the contract flag is strictly true and the type
 * belongs to OrderSerial.NEW_CAR without being NEW_CAR_DUO_BAO. In other cases the text comes from
 * getStatusMessage, where a missing status counts as 0.
 */
function progressOf({ isGenEContract, type, ncarStatusName, canceling, status = 0 }: OrderDetail): string {
  const isSold = isOneOf(OrderSerial.NEW_CAR, type) && type !== OrderType.NEW_CAR_DUO_BAO;
  // The && chain yields the name itself, so an empty or missing name also falls through to the
  // general message.
  return (isGenEContract === true && isSold && ncarStatusName) || getStatusMessage(canceling, status);
}

export function CarOrderDetailHeader({ data }: { data: OrderDetail }) {
  const follow = () => {
    HelperUtils.uploadAction(94);
    openTracking(data.id);
  };
  return (
    <DetailBlock>
      <Box style={CommonStyle.row}>
        <Text style={look.number}>订单号: {data.id}</Text>
        <Text style={look.status}>{data.statusName}</Text>
      </Box>
      <ArrowRow icon={OrderIcons.progress} status={progressOf(data)} onItemPress={follow} />
    </DetailBlock>
  );
}

/** The contract, and in whose name the car is registered. */
export function CarOrderContractView({ data }: { data: OrderDetail }) {
  // Without a contract its block is left out entirely, while the registrant's block is drawn
  // regardless.
  const contract = contractOf(data);
  const { name, phone, certificate, certificateNumber, agentName, agentPhone } = registrantOf(data);
  // The labels double as React keys and appear in the order written here. The first four rows stay
  // even when their value is missing. The agent's rows come and go separately, because spreading
  // undefined or an empty string adds nothing: a name without a phone makes five rows.
  const rows = {
    姓名: name,
    电话: phone,
    证件类型: certificate,
    证件号码: certificateNumber,
    ...(agentName && { 经办人: agentName }),
    ...(agentPhone && { 经办人电话: agentPhone }),
  };
  return (
    <>
      {contract && (
        <DetailBlock>
          <Touch style={[CommonStyle.row, look.contract]} onPress={() => openAddress(contract.url)}>
            <Text style={look.link}>davo购车合同</Text>
            <Icon source={OrderIcons.contract} size={scale(64)} color={ink.link} />
          </Touch>
        </DetailBlock>
      )}
      <HeadStrip icon={OrderIcons.registrant} title="上牌人信息" />
      <DetailBlock>
        <DetailLines>
          {Object.entries(rows).map(([label, value]) => (
            <InfoLine key={label} label={`${label}:`} labelStyle={look.column} value={value} />
          ))}
        </DetailLines>
      </DetailBlock>
    </>
  );
}

/**
 * The width in `column` lets the values start at one line: the longest label, 经办人电话 with its
 * colon, takes up just under six characters.
 */
const look = styles({
  number: { flex: 1, fontSize: scale(42), color: ink.main },
  status: { fontSize: scale(44), fontWeight: 600, color: ink.red },
  contract: { minHeight: scale(230), justifyContent: "center" },
  link: { fontSize: scale(48), color: ink.link },
  column: { minWidth: "6em" },
});
