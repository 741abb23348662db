export { default as maintenance } from "../maintenance/bay.svg";
export { default as sprayPainting } from "../order/spray.svg";
export { default as empty } from "./empty-messages.svg";
export { default as shop } from "./shop-service.svg";
export { default as carWash } from "./wash-tunnel.svg";
export { default as wiper } from "./wiper.svg";
