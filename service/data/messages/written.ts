// What the platform itself has written: campaigns, notices and announcements.
import { type Poster, posterOf } from "../../drawing/posters";

/**
 * The age is kept in hours instead of a date, so what is written here doesn't grow stale. An entry
 * without `jump` names no page to open.
 */
export interface Written {
  hoursOld: number;
  title: string;
  context: string;
  img?: string;
  jump?: Record<string, unknown>;
}

/**
 * The title doubles as the text of the message, while the two `words` are drawn into the picture.
 */
const campaign = (
  title: string,
  words: [title: string, note: string],
  picture: string,
  tone: Poster["tone"],
  jump: Written["jump"],
) => ({
  title,
  context: title,
  img: posterOf({ size: [1142, 460], title: words[0], note: words[1], picture, tone }),
  jump,
});

/**
 * Coupon news uses it too, with the value as title and the condition as note. The size equals that
 * of the campaign pictures.
 */
export const offerPicture = (title: string, note: string): string =>
  posterOf({ size: [1142, 460], title, note, picture: "goods/fuel-card", tone: "rose" });

/**
 * The place in the list sets the age, 61 hours apart: 2, 63, 124 and so on up to 307 for the
 * sixth. The newest therefore stands first, and an entry put in the middle makes all those after
 * it older.
 */
export const campaigns: Written[] = [
  campaign(
    "小保养268元起，含机油机滤和工时",
    ["小保养268元起", "到店即做 价格透明"],
    "goods/engine-oil",
    "peach",
    { pageId: "1500" },
  ),
  campaign("新车一口价：不用砍价，到店直接提车", ["新车一口价", "到店直接提车"], "cars/blue/suv", "sky", {
    pageId: "0801",
    index: 1,
  }),
  campaign("出发前添置点什么？车品好物都在这里", ["车品好物", "自营正品 送货到家"], "goods/dashcam", "mint", {
    pageId: "1801",
  }),
  campaign("两台车拿不定主意？放在一起比一比", ["车型对比", "差别一眼看清"], "cars/white/sedan", "night", {
    pageId: "0805",
  }),
  campaign(
    "周末去海边，三条沿海公路替你探好了",
    ["周末去海边", "三条自驾路线"],
    "cars/orange/hatchback",
    "ocean",
    { pageId: "4002", articleId: 7003 },
  ),
  campaign("洗车、喷漆、保养，附近门店随时约", ["养车服务", "附近门店随时约"], "goods/wash-gun", "sky", {
    pageId: "0305",
  }),
].map((one, place) => ({ ...one, hoursOld: 2 + place * 61 }));

/**
 * Without a `jump` the field is still there, as undefined.
 */
const notice = (title: string, context: string, jump?: Written["jump"]) => ({ title, context, jump });
/**
 * The target of a notice that leads to an article; only the article's id differs.
 */
const reading = (articleId: number) => ({ pageId: "4002", articleId });

/**
 * Ages follow the place here as well, 97 hours apart: the first is 7 hours old, the second 104,
 * the eleventh 977. Reordering the list changes what counts as new.
 */
export const notices: Written[] = [
  notice("保养提醒", "按时保养更省心。填写当前里程，即可查看为您的爱车推荐的保养项目。", { pageId: "1500" }),
  notice("低温用车提醒", "气温降低时电动车续航会缩短，三个小习惯帮您找回里程。", reading(7002)),
  notice("售后进度随时查", "退款和退货的每一步都可以在售后列表中查看。", { pageId: "7001" }),
  notice("机油该换了吗", "换油周期要看手册和路况，听听老师傅怎么说。", reading(7004)),
  notice("账号安全提醒", "davo不会以任何理由向您索要密码或短信验证码，请勿告诉他人。"),
  notice("提车小贴士", "签字之前花二十分钟验车，这八处别漏掉。", reading(7001)),
  notice("假期出行提醒", "长途出发前请检查胎压、机油和玻璃水，山路下坡请使用低挡。", reading(7006)),
  notice("选车参考", "五款家用SUV跑了同一条路，空间和花费都替您量好了。", reading(7005)),
  notice("带娃出行提醒", "孩子请坐安全座椅，行李不要高过后排靠背。", reading(7007)),
  notice("订单都在这里", "新车、车品和到店服务的订单，可以在我的订单中查看。", { pageId: "7003" }),
  notice("欢迎加入davo", "选车、买车、养车，一个应用就够了。", { pageId: "0303" }),
].map((one, place) => ({ ...one, hoursOld: 7 + place * 97 }));

/**
 * Each passage becomes a paragraph of its own and the signature is added as the last one, so
 * callers leave it out. Passages go in as they are written, which is why they may carry bold
 * markup. Id and age are given by hand, unlike those of the lists above.
 */
const announcement = (
  id: number,
  hoursOld: number,
  title: string,
  childTitle: string,
  ...passages: string[]
) => ({
  id,
  hoursOld,
  title,
  childTitle,
  categoryName: "平台公告",
  content: [...passages, "davo运营团队"].map((passage) => `<p>${passage}</p>`).join(""),
});

/** Articles that stand in no column. */
export const announcements = [
  announcement(
    4,
    3,
    "节假日发货与门店服务安排",
    "自营商品照常发货，到店服务请提前预约",
    "<b>发货</b>　节假日期间自营商品照常发货，部分地区的配送可能延迟一至两天。",
    "<b>到店服务</b>　洗车、保养和喷漆门店的营业时间以门店页面为准，建议提前一天预约。",
    "<b>售后</b>　退款申请照常受理，款项将原路退回。",
  ),
  announcement(
    3,
    130,
    "谨防冒充客服的退款诈骗",
    "退款只在应用内办理，不需要任何验证码",
    "近期有不法分子冒充平台客服，以订单异常为由诱导转账。",
    "davo的退款一律原路退回。我们不会索要密码和验证码，也不会请您共享屏幕。如有疑问，请通过应用内的客服核实。",
  ),
  announcement(
    2,
    420,
    "售后服务升级说明",
    "商户拒绝申请后，可以请平台仲裁",
    "如果您对商户的处理结果有异议，可以在七天内打开退款详情，申请平台仲裁。",
    "请尽量附上商品照片，这能帮助我们更快作出判断。",
  ),
  announcement(
    1,
    900,
    "欢迎来到消息中心",
    "订单、优惠和评论回复都在这里",
    "包裹发出、退款有了进展、评论收到回复，我们都会在消息中心告诉您。",
    "不再需要的优惠和通知，长按即可删除。",
  ),
];
