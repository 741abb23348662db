/*
 * Follows orders after the purchase: one test returns goods with a photo and a waybill, the other
 * writes a review and finds it on the goods page with the shop's answer. openOrders puts the
 * service back to its first day, signs in, opens one of the order lists and adds helpers for
 * photos. Moving the service's clock replaces waiting, and a drawing on a canvas replaces the
 * camera.
 */
import { drawQrCode } from "@service/drawing/qrCode.ts";
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

async function openOrders(list) {
  // The tests move the clock and change orders, so each starts again from the first day.
  await app.bend();
  const hand = await app.phone();
  const { page } = hand;
  await hand.signIn();
  await hand.see("驰岳X5");
  await hand.press(list);
  const tap = (label) => hand.shown().getByLabel(label, { exact: true }).first().tap();
  async function addPhoto(source) {
    // A screenshot of the page serves as the photo, taken before the photo menu opens.
    const buffer = await page.screenshot();
    await tap("添加照片");
    // Waiting for the chooser has to begin along with the press, or its event could pass
    // unnoticed.
    const [chooser] = await Promise.all([page.waitForEvent("filechooser"), hand.press(source)]);
    await chooser.setFiles({ name: "photo.png", mimeType: "image/png", buffer });
  }
  /** The size of the uploaded photo that is shown, once the service has delivered it. */
  const photoSize = () =>
    hand
      .shown()
      .locator("img[src*='/uploads/']")
      .first()
      .evaluate((photo) => photo.decode().then(() => `${photo.naturalWidth}x${photo.naturalHeight}`));
  return { ...hand, tap, addPhoto, photoSize };
}

/** Runs on the page: its camera sees this drawing. */
async function filmDrawing(drawing) {
  const picture = Object.assign(new Image(), { src: `data:image/svg+xml,${encodeURIComponent(drawing)}` });
  await picture.decode();
  const canvas = Object.assign(document.createElement("canvas"), { width: 300, height: 300 });
  // Redrawing ten times a second keeps frames flowing, since a canvas stream yields a new frame
  // when the canvas is painted.
  setInterval(() => canvas.getContext("2d").drawImage(picture, 0, 0, 300, 300), 100);
  // Replaces the camera for this page, so it has to be in place before the scan is started.
  navigator.mediaDevices.getUserMedia = async () => canvas.captureStream();
}

it("returns one line with a photo and a scanned waybill, and the order shows each step", async () => {
  const { page, faults, shown, press, see, back, tap, addPhoto, photoSize } = await openOrders("待收货");
  await shown()
    .getByLabel(/机油.*雨刮器/)
    .locator("visible=true")
    .tap();
  const wipers = () => shown().getByRole("listitem").filter({ hasText: "雨刮器" });
  await wipers().getByText("退款", { exact: true }).tap();
  // Lowers the quantity to be returned; the refund of 79.00 is checked on applying and again when
  // it is paid out.
  await tap("减少");
  for (const step of ["货物状态", "已收到货", "服务类型", "退货退款", "退款原因", "商品有质量问题"])
    await press(step);
  await addPhoto("相机");
  await shown().getByTestId("cropper").waitFor();
  await press("确定");
  await shown().getByLabel("删除第1张照片").waitFor();
  await press("提交申请");
  await see("待商户处理", "79.00");
  // The camera's photo goes through the cropper, which gives 3 to 4. The album photo in the other
  // test skips that step and is shown as 180x390.
  expect(await photoSize()).toBe("300x400");

  app.moveAhead(60_000);
  await back();
  await wipers().getByText("待退货").tap();
  for (const step of ["填写物流信息", "物流公司", "雁程速运"]) await press(step);
  await page.evaluate(filmDrawing, drawQrCode("YC4402918800123"));
  await tap("扫描单号");
  // Reading the code from the film takes a while, so the field is polled until it holds something;
  // the number itself is checked after submitting.
  await expect
    .poll(() => page.getByPlaceholder("请输入快递单号").inputValue(), { timeout: 30_000 })
    .not.toBe("");
  await press("提交");
  await see("待入库", "YC4402918800123");

  app.moveAhead(120_000);
  await back();
  await wipers().getByText("退款成功").tap();
  await see("款项已原路退回", "79.00");
  expect(faults).toEqual([]);
});

it("shows a review's stars, words and photo on the goods page, and later the shop's answer", async () => {
  const { page, faults, shown, press, see, tab, closed, goHome, tap, addPhoto, photoSize } =
    await openOrders("待评价");
  const words = "座垫很透气，装起来也不费劲";
  // Enclosing divs match this text as well. They come earlier in the document, so last() gives the
  // innermost.
  const row = shown().locator("div:visible", { hasText: /天河车品生活馆.*共3件商品.*评价晒单/ });
  await row.last().getByText("评价晒单").tap();
  await tap("商品满意度2星");
  await shown().getByPlaceholder("写下购买体会").first().fill(words);
  await addPhoto("相册选择");
  await see("您最多添加5张照片");
  await press("提交评价");
  await closed("GoodsAssessDetail");

  await goHome();
  await tab("养车");
  for (const step of ["全部商品", "内饰用品", "座垫脚垫", "四季通用透气座垫"]) await press(step);
  await see(words);
  await shown().getByLabel("2星").waitFor();
  expect(await photoSize()).toBe("180x390");

  // Gives the shop time to answer; up to here the review is expected without a reply.
  app.moveAhead(60_000);
  await press("查看全部");
  await see("全部评价", words, "抱歉没能让您满意");
  await tap("查看第1张图片");
  await page.locator("[data-scene=checkSingleView] img[src*='/uploads/']").waitFor();
  expect(faults).toEqual([]);
});
