import carSelected from "@tabler/icons/filled/car.svg?raw";
import compassSelected from "@tabler/icons/filled/compass.svg?raw";
import homeSelected from "@tabler/icons/filled/home.svg?raw";
import cartSelected from "@tabler/icons/filled/shopping-cart.svg?raw";
import toolSelected from "@tabler/icons/filled/tool.svg?raw";
import userSelected from "@tabler/icons/filled/user.svg?raw";
import car from "@tabler/icons/outline/car.svg?raw";
import compass from "@tabler/icons/outline/compass.svg?raw";
import home from "@tabler/icons/outline/home.svg?raw";
import cart from "@tabler/icons/outline/shopping-cart.svg?raw";
import tool from "@tabler/icons/outline/tool.svg?raw";
import user from "@tabler/icons/outline/user.svg?raw";

// Pictures held in the table itself: the first screen never waits for them.

const picture = (width: number, height: number, content: string, more = ""): string =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" ${more}>${content}</svg>`,
  )}`;

const FONT = "-apple-system,'PingFang SC','Noto Sans CJK SC','Noto Sans SC','Microsoft YaHei',sans-serif";

/** A tab's drawing over its name. */
const tab = (drawing: string, name: string, colour: string): string =>
  picture(
    120,
    120,
    `<g color="${colour}">${drawing.replace(/width="24"\s+height="24"/, 'x="23" y="0" width="74" height="74"')}</g>` +
      `<text xml:lang="zh-CN" x="60" y="112" text-anchor="middle" font-family="${FONT}" font-size="38" fill="${colour}">${name}</text>`,
  );

const GREY = "#666";
const RED = "#f32e37";

export const tabs_home = tab(home, "首页", GREY);
export const tabs_home_a = tab(homeSelected, "首页", RED);
export const tabs_newcar = tab(car, "新车", GREY);
export const tabs_newcar_a = tab(carSelected, "新车", RED);
export const tabs_descover = tab(compass, "发现", GREY);
export const tabs_descover_a = tab(compassSelected, "发现", RED);
export const tabs_carlife = tab(tool, "养车", GREY);
export const tabs_carlife_a = tab(toolSelected, "养车", RED);
export const tabs_usercenter = tab(user, "我的", GREY);
export const tabs_usercenter_a = tab(userSelected, "我的", RED);
export const tabs_shopcar = tab(cart, "购物车", GREY);
export const tabs_shopcar_a = tab(cartSelected, "购物车", RED);

/** Behind the home header, whose size they take: over the page's first picture, and over the scrolled page. */
const ground = (content: string): string => picture(1242, 192, content, 'preserveAspectRatio="none"');
export const home_top_search_bar_ccc = ground(
  '<linearGradient id="fade" x2="0" y2="1"><stop stop-color="#f32e37"/>' +
    '<stop offset=".8" stop-color="#f32e37" stop-opacity=".92"/>' +
    '<stop offset="1" stop-color="#f32e37" stop-opacity="0"/></linearGradient>' +
    '<path fill="url(#fade)" d="M0 0h1242v192H0z"/>',
);
export const home_top_search_bar_fff = ground(
  '<path fill="#fff" d="M0 0h1242v192H0z"/><path fill="#e6e6e6" d="M0 190h1242v2H0z"/>',
);
