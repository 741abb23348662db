import waitService from "@tabler/icons/outline/calendar-time.svg?raw";
import orders from "@tabler/icons/outline/clipboard-list.svg?raw";
import loan from "@tabler/icons/outline/coin-yuan.svg?raw";
import auction from "@tabler/icons/outline/gavel.svg?raw";
import invite from "@tabler/icons/outline/gift.svg?raw";
import service from "@tabler/icons/outline/headset.svg?raw";
import favourites from "@tabler/icons/outline/heart.svg?raw";
import history from "@tabler/icons/outline/history.svg?raw";
import inquiries from "@tabler/icons/outline/message-dollar.svg?raw";
import waitRate from "@tabler/icons/outline/message-star.svg?raw";
import afterSale from "@tabler/icons/outline/receipt-refund.svg?raw";
import cart from "@tabler/icons/outline/shopping-cart.svg?raw";
import coupons from "@tabler/icons/outline/ticket.svg?raw";
import waitReceive from "@tabler/icons/outline/truck-delivery.svg?raw";
import groupBuys from "@tabler/icons/outline/users-group.svg?raw";
import waitPay from "@tabler/icons/outline/wallet.svg?raw";

/** What the user centres lead to. */
export const tileIcons = {
  waitService,
  waitPay,
  waitReceive,
  waitRate,
  afterSale,
  cart,
  coupons,
  groupBuys,
  loan,
  inquiries,
  auction,
  history,
  favourites,
  service,
  invite,
  orders,
} as const;
