// What the user is told before he confirms a receipt while refunds are open.

// One refund for the whole order, by its status.
export const allorder_conformrecive_desc_status1 =
  "该订单已申请退款，如果您进行确认收货操作，退款单将会自动撤销，是否撤销并确认收货？";
export const allorder_conformrecive_desc_status2 =
  "商家已同意该订单的退款申请，当前处于待退款状态，无法进行收货操作";
export const allorder_conformrecive_desc_status3 = allorder_conformrecive_desc_status1;
export const allorder_conformrecive_desc_status4 =
  "该订单已申请退款，当前处于待平台仲裁状态，您是否确认已收到货？";
export const allorder_conformrecive_desc_status5 =
  "经过平台仲裁，商家已同意该订单的退款申请，当前处于待退款状态，无法进行收货操作！";

// One refund for a part of it.
export const oneorder_conformrecive_desc_status1 =
  "该订单存在待商家处理的退款单，如果您进行确认收货操作，退款单将会自动撤销，是否撤销并确认收货？";
export const oneorder_conformrecive_desc_status2 =
  "该订单部分商品已申请退款，当前处于待退款状态，是否继续进行确认收货操作？";
export const oneorder_conformrecive_desc_status3 =
  "当前订单已申请退款，如果您进行确认收货操作，退款单将会自动撤销，是否撤销并确认收货？";
export const oneorder_conformrecive_desc_status4 = allorder_conformrecive_desc_status4;
export const oneorder_conformrecive_desc_status5 = oneorder_conformrecive_desc_status2;

// Several refunds.
export const manyorder_conformrecive_desc_status123456 = "该订单存在多个退款单，您是否确认收货？";
export const manyorder_conformrecive_subdesc_status123456 =
  "（如果您选择确认收货，待商家处理/待客户处理的退款单将会被撤销。）";
export const manyorder_conformrecive_desc_status5 =
  "该订单全部商品已申请退款，且均处于待退款或退款完成状态，不允许进行收货操作！";
