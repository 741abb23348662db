export { default as withdrawn } from "../goodsPage/off-shelf.svg";
export { default as head } from "../user/head.svg";
export { default as accountHeader } from "./account-header.svg";
export { default as noComments } from "./empty-comments.svg";
