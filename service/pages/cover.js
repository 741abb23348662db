import { button } from "/parts.js";

export const jumpButton = (text, jump) => button(text, { actionName: "pageJump", jump });

/** Fills a page of a picture, a name, a line and buttons with what `describe` makes of a record. */
export function showCover(record, whyNone, describe) {
  const [cover, heading, line, row] = document.querySelector("main").children;
  if (!record) {
    heading.textContent = whyNone;
    return;
  }
  const { picture, name, words, buttons = [] } = describe(record);
  Object.assign(cover, { src: picture, hidden: false });
  heading.textContent = name;
  line.textContent = words;
  row.append(...buttons.filter(Boolean));
}
