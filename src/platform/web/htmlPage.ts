import bridge from "./page-bridge.js?raw";

const attribute = (text: string) => text.replaceAll("&", "&amp;").replaceAll('"', "&quot;");

/**
 * A page around an HTML text that may be written for any width. The bridge stands before the text, so
 * that nothing in it can speak first.
 */
export const htmlPage = (html: string, baseUrl = ""): string => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="referrer" content="no-referrer">
${baseUrl && `<base href="${attribute(baseUrl)}">`}
<style>
  body { margin: 0; overflow-wrap: anywhere; font: 15px/1.6 -apple-system, "PingFang SC", "Noto Sans SC", sans-serif; }
  img, video, iframe, table { max-width: 100% !important; }
  img, video { height: auto !important; vertical-align: top; }
</style>
<script>${bridge}</script>
${html}`;
