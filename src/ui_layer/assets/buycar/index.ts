export { default as emptyCart } from "./empty-cart.svg";
