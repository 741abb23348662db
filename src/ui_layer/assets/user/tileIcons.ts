import waitService from "@tabler/icons/outline/calendar-time.svg";
import orders from "@tabler/icons/outline/clipboard-list.svg";
import loan from "@tabler/icons/outline/coin-yuan.svg";
import auction from "@tabler/icons/outline/gavel.svg";
import invite from "@tabler/icons/outline/gift.svg";
import service from "@tabler/icons/outline/headset.svg";
import favourites from "@tabler/icons/outline/heart.svg";
import history from "@tabler/icons/outline/history.svg";
import inquiries from "@tabler/icons/outline/message-dollar.svg";
import waitRate from "@tabler/icons/outline/message-star.svg";
import afterSale from "@tabler/icons/outline/receipt-refund.svg";
import cart from "@tabler/icons/outline/shopping-cart.svg";
import coupons from "@tabler/icons/outline/ticket.svg";
import waitReceive from "@tabler/icons/outline/truck-delivery.svg";
import groupBuys from "@tabler/icons/outline/users-group.svg";
import waitPay from "@tabler/icons/outline/wallet.svg";

/** What the user centres lead to. */
export const tileIcons = {
  ...{ waitService, waitPay, waitReceive, waitRate, afterSale },
  ...{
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
  },
} as const;
