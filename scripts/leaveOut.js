/** What packages write for others: the files, the text, and what takes its place. */
const NEEDLESS = [
  // React as one object would come whole, with the first script.
  [/react-zoom-pan-pinch/, /import React, \{/, 'import * as React from "react"; import {'],
  // An icon has its size from its place, and its text is the page's own.
  [/\.svg\?raw$/, /\\n *((xmlns|width|height|class)=\\"[^\\]*\\"|(?=[<>"]))/g, ""],
];

/** Keeps out of the scripts what nobody here needs. */
export const leaveOut = () => ({
  name: "leave-out",
  transform(code, id) {
    const found = NEEDLESS.find(([files]) => files.test(id));
    return found && { code: code.replace(found[1], found[2]), map: null };
  },
});
