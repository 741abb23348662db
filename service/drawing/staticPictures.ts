/** Drawings of the service by the names of the real files. */
const ICONS: Record<string, string> = {
  iconArrowRight: "arrow-right",
  "pk-nothing": "scenes/empty-cars",
  sharepic02: "cars/red/suv",
  profile_my_car: "cars/white/sedan",
  "spec-icon-bags": "icons/red/shield-check",
  "spec-icon-oil": "icons/orange/gas-station",
  "spec-icon-performance": "icons/blue/gauge",
  "spec-icon-inner-experience": "icons/green/armchair",
};

/** An icon, a title and a note for each step of a sale. */
type Step = readonly [icon: string, title: string, note: string];

/** How a car is sold, by the names of the pictures that explain it. */
const PROCESSES: Record<string, readonly Step[]> = {
  yikoujia_02: [
    ["car", "选车型", "选好颜色和4S店"],
    ["wallet", "付定金", "在线锁定订单"],
    ["receipt", "付尾款", "到店支付尾款"],
    ["key", "提车", "在所选4S店交付"],
  ],
  group2: [
    ["users-group", "参加团购", "支付定金参团"],
    ["share", "邀请砍价", "请好友帮您砍价"],
    ["headset", "客服确认", "确认提车信息"],
    ["key", "到店提车", "在所选4S店交付"],
  ],
  xianshiqiang_02: [
    ["bolt", "抢购", "开抢后提交订单"],
    ["wallet", "付定金", "在线锁定订单"],
    ["receipt", "付尾款", "到店支付尾款"],
    ["key", "提车", "在所选4S店交付"],
  ],
  xundijia_02: [
    ["car", "选车型", "选好颜色和城市"],
    ["tag", "获底价", "4S店向您报价"],
    ["message-2", "砍价", "填写您的心仪价"],
    ["key", "提车", "在所选4S店交付"],
  ],
  jingpai_02: [
    ["shield-check", "交纳保证金", "取得竞拍资格"],
    ["gavel", "出价竞拍", "按幅度加价"],
    ["trophy", "竞拍成功", "补充提车信息"],
    ["key", "到店提车", "在所选4S店交付"],
  ],
  oneyuan_02: [
    ["gift", "选商品", "选择夺宝商品"],
    ["coin-yuan", "参与夺宝", "获得夺宝号码"],
    ["clock", "等待揭晓", "系统揭晓结果"],
    ["trophy", "幸运中奖", "查看中奖记录"],
  ],
};

/**
 * The drawing's own units; the heights of icons, arrows and words below are fixed numbers that fit
 * this size.
 */
const WIDTH = 1242;
const HEIGHT = 580;
/**
 * With four steps a column is 310.5 wide, which leaves 71.25 free on each side of an icon.
 */
const ICON = 168;

/**
 * The caller hands its drawing function in, so this module needn't import picture.ts, which
 * already imports it.
 */
type Draw = (path: string) => Promise<string | undefined>;

/** Stands in for a picture file of our web sites. */
export async function staticPicture(path: string, draw: Draw): Promise<string | undefined> {
  const name = /([\w-]+)\.png$/.exec(path)?.[1] ?? "";
  // This folder is tested before the tables, so a head is drawn as a person even if its name is
  // also in one of them.
  if (path.includes("/groupV2/head/")) return draw(`/pictures/goods/people/person-${name}.svg`);
  // The entries lack the "/pictures/" and ".svg" that draw expects: sharepic02 becomes
  // "/pictures/cars/red/suv.svg".
  if (ICONS[name]) return draw(`/pictures/${ICONS[name]}.svg`);
  // A name without an entry gives undefined instead of a drawing.
  return PROCESSES[name] && drawProcess(PROCESSES[name], draw);
}

async function drawProcess(steps: readonly Step[], draw: Draw): Promise<string> {
  const across = WIDTH / steps.length;
  // All steps start drawing at once. Promise.all below returns them in the order of the steps,
  // whichever is ready first.
  const drawn = steps.map(async ([icon, title, note], place) => {
    // The centre of the step's column: 155.25 for the first of four, 465.75 for the second.
    const middle = across * (place + 0.5);
    // If an icon can't be drawn, the step keeps its words and arrow.
    const drawing = (await draw(`/pictures/icons/red/${icon}.svg`)) ?? "";
    // The arrow lies across the border to the next column, from 298.5 to 318.5 after the first of
    // four. Its tip is at y 220, level with the middle of the icon (136 + 84). The last step
    // leaves it out.
    const arrow = `<path d="M${middle + across / 2 - 12} 200l20 20-20 20" fill="none" stroke="#ff9a90" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>`;
    return (
      drawing.replace("<svg", `<svg x="${middle - ICON / 2}" y="136" width="${ICON}" height="${ICON}"`) +
      `<text x="${middle}" y="384" font-size="44" font-weight="700" fill="#2b2f36">${place + 1}.${title}</text>` +
      `<text x="${middle}" y="446" font-size="33" fill="#6b727d">${note}</text>` +
      (place < steps.length - 1 ? arrow : "")
    );
  });
  // The text-anchor set here is inherited by the words of the steps, which is what centres them on
  // their columns.
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" xml:lang="zh-CN" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}" text-anchor="middle" font-family="-apple-system,'PingFang SC','Noto Sans CJK SC','Noto Sans SC','Microsoft YaHei',sans-serif">` +
    `<linearGradient id="process-ground" x2="0" y2="1"><stop stop-color="#fffaf5"/><stop offset="1" stop-color="#ffe9e4"/></linearGradient>` +
    `<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#process-ground)"/>${(await Promise.all(drawn)).join("")}</svg>`
  );
}
