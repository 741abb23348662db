export { default as head } from "../user/head.svg";
export { default as accountHeader } from "./account-header.svg";
export { default as noComments } from "./empty-comments.svg";
export { default as withdrawn } from "./off-shelf.svg";
