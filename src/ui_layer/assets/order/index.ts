import maintain from "../maintenance/bay.svg";
import od_6 from "../mycard/oil-change.svg";
import od_hint_buy_failed from "./cart-add-failed.svg";
import od_hint_buycar from "./cart-adding.svg";
import emptyOrders from "./empty-orders.svg";
import gasoline_card from "./gasoline-card.svg";
import spray from "./spray.svg";
import chajiao from "./traffic-fine.svg";
import wash_car from "./wash-car.svg";

/** What stands for a service in orders, refunds and reviews. `od_6` is the small maintenance package. */
export const servicePictures = { wash_car, maintain, od_6, spray, gasoline_card, chajiao } as const;
export const orderPictures = { emptyOrders, od_hint_buycar, od_hint_buy_failed } as const;

/** One-colour drawings of the detail screens. */
export * as OrderIcons from "./detailIcons";
