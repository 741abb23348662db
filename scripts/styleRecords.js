/*
 * Turns the style objects of a script into CSS rules that a style linter can read, and flattens
 * the lists of messages that come back into one.
 */
import { parseSync, Visitor } from "vite";

const TEXTS = /(["`])(.*?)\1/gs;
const kebab = (name) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/** Hands a script's style records to ESLint as a style sheet, each property on the line where it stands. */
export const styleRecords = {
  preprocess(code, file) {
    const sheet = code.split("\n").map(() => "");
    // Nodes are visited in source order, so the furthest end of any style entered so far tells
    // whether a property stands inside one.
    let end = 0;
    const enter = (isStyle, node) => {
      if (isStyle) end = Math.max(end, node.end);
    };
    const visitor = new Visitor({
      CallExpression: (node) => enter(node.callee.name === "styles", node),
      JSXAttribute: (node) => enter(/style$/i.test(node.name.name), node),
      VariableDeclarator: (node) => enter(/^.*: Style/.test(code.slice(node.start, node.end)), node),
      Property({ key, value, start }) {
        if (start > end || key.type !== "Identifier" || value.type === "ObjectExpression") return;
        // Only quoted text is taken: `fontSize: big ? "2rem" : "1rem"` yields rules for 2rem and
        // 1rem, besides one with `inherit`.
        const texts = [...code.slice(value.start, value.end).matchAll(TEXTS)].map(([, , text]) => text);
        const line = code.slice(0, start).split("\n").length - 1;
        for (const text of ["inherit", ...texts])
          sheet[line] += `a{${kebab(key.name)}:${text.replace(/\$\{.*?\}/gs, "0")}}`;
      },
    });
    visitor.visit(parseSync(file, code).program);
    return [{ text: sheet.join("\n"), filename: "styles.css" }];
  },
  postprocess: (messages) => messages.flat(),
};
