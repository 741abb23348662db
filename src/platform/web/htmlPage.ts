import hideBrokenPictures from "./hide-broken-pictures.js?raw";
import bridge from "./page-bridge.js?raw";

const attribute = (text: string) => text.replaceAll("&", "&amp;").replaceAll('"', "&quot;");

/** A `meta` could lead away from the text, and the bridge finds no frames below a shadow root. */
const UNWANTED = /<meta\b|shadowroot/gi;

/** A page around an HTML text that may be written for any width. Nothing runs in it but our own scripts. */
export function htmlPage(html: string, baseUrl = ""): string {
  // A new one for each page: what the styles of one text find out is of no use to the next.
  const nonce = crypto.getRandomValues(new Uint32Array(4)).join("");
  return `<!doctype html>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="script-src 'nonce-${nonce}'; object-src 'none'">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="referrer" content="no-referrer">
<meta name="color-scheme" content="only light">
${baseUrl && `<base href="${attribute(baseUrl)}">`}
<style>
  body {
    margin: 0; overflow-wrap: anywhere; color: #333;
    font: 15px/1.7 -apple-system, "PingFang SC", "Noto Sans CJK SC", "Noto Sans SC", "Microsoft YaHei", sans-serif;
  }
  /* WebKit, told by this property, would leave a quarter of each line empty. */
  @supports not (hanging-punctuation: first) { body { text-wrap-style: pretty; } }
  img, video, iframe, table { max-width: 100% !important; }
  img, video { height: auto !important; vertical-align: top; }
  /* Pictures reach from edge to edge, where the browser can find them. Texts do not. */
  :is(h1, h2, h3, h4, p, ul, ol):not(td *, li *) { margin-left: 16px; margin-right: 16px; }
  :is(h1, h2, h3, h4, p, ul, ol):has(img, video) { margin-left: 0; margin-right: 0; }
</style>
<script nonce="${nonce}">${bridge}</script>
<script nonce="${nonce}">${hideBrokenPictures}</script>
${html.replace(UNWANTED, "$&-no")}`;
}
