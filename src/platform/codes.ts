import type { BarcodeDetector } from "barcode-detector/ponyfill";
import engineAddress from "zxing-wasm/reader/zxing_reader.wasm?url";

let reader: Promise<BarcodeDetector> | undefined;

async function loadReader(): Promise<BarcodeDetector> {
  const { BarcodeDetector, prepareZXingModule, purgeZXingModule } = await import("barcode-detector/ponyfill");
  // A failed load would be remembered.
  purgeZXingModule();
  // Left to itself, the package runs an engine from its makers' host.
  await prepareZXingModule({ overrides: { locateFile: () => engineAddress }, fireImmediately: true });
  return new BarcodeDetector();
}

/** The text of the first QR or bar code in a picture; nothing when it shows none. Errors are worded for the user. */
export async function readCode(picture: Blob | HTMLVideoElement): Promise<string | undefined> {
  reader ??= loadReader().catch((cause) => {
    reader = undefined;
    throw new Error("扫码功能加载失败，请检查网络", { cause });
  });
  const codes = await (await reader).detect(picture).catch(() => []);
  return codes[0]?.rawValue;
}
