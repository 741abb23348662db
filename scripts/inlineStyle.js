const SHEET = /<link rel="stylesheet"[^>]*href="(\/([^"]+))">/g;

/** Puts the first screen's style into the page itself: a lost file would leave the app without its look. */
export const inlineStyle = () => ({
  name: "inline-style",
  transformIndexHtml: {
    order: "post",
    handler: (page, { bundle }) =>
      page.replace(
        SHEET,
        (_, address, file) => `<style data-file="${address}">${bundle[file].source}</style>`,
      ),
  },
});
