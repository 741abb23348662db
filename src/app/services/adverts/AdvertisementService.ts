import { LogErr } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { oneAtATime } from "@platform/patience";
import { files, folders } from "@platform/storage/files";
import { prefetchPicture } from "@platform/view/Picture";
import { type AdItem, firstAdvert } from "./adverts";

/** What the launch and the gift advert need. */
export type UsableAdvert = AdItem & Required<Pick<AdItem, "imgUrl" | "jump">>;

const LAUNCH_POSITION = "MA-WEL-01";
const GIFT_POSITION = "MA-GGT-01";
const LAUNCH_DELAY_MS = 5000;
const GIFT_DELAY_MS = 2000;

const PICTURE = `${folders.documents}/advertisementImageFile.jpg`;
const JUMP_KEY = "ADKEY";
/** The address of the picture that the file holds; empty when there is none. */
const ADDRESS_KEY = "ADURL";

/** The launch advert, kept on the device for the next start, and the gift advert. */
export const AdvertisementService = {
  /** Brings the launch advert up to date, a little later: the start of the app comes first. */
  downloadAdPage: oneAtATime(async () => {
    await clock.wait(LAUNCH_DELAY_MS);
    const advert = await askForAdvert(LAUNCH_POSITION).catch(() => undefined);
    await AdvertisementService.saveAdvertisementData(advert);
  }),

  /** Keeps an advert, or forgets the kept one. The jump never belongs to another picture. */
  async saveAdvertisementData(advert?: UsableAdvert): Promise<void> {
    if (advert && (await bringPicture(advert.imgUrl))) {
      SessionStore.saveInfo(JUMP_KEY, JSON.stringify(advert.jump));
      SessionStore.saveInfo(ADDRESS_KEY, advert.imgUrl);
      return;
    }
    SessionStore.saveInfo(ADDRESS_KEY, "");
    await files.remove(PICTURE).catch((error) => LogErr("AdvertisementService", error));
  },

  /** The kept picture; rejects when there is none. */
  getAdvertisementData: async (): Promise<{ imgUrl: string }> => ({ imgUrl: await files.address(PICTURE) }),

  /** The JSON text of the kept advert's jump. */
  readAdvertisementJumpData: () => SessionStore.getInfo(JUMP_KEY),

  async getGiftAd(): Promise<UsableAdvert> {
    await clock.wait(GIFT_DELAY_MS);
    const advert = await askForAdvert(GIFT_POSITION);
    if (!advert) throw new Error("返回的广告位数据有误");
    return advert;
  },
};

/** The first advert of a position, when it has both a picture and a target. */
async function askForAdvert(position: string): Promise<UsableAdvert | undefined> {
  const { imgUrl, jump, ...more } = (await firstAdvert(position)) ?? {};
  return imgUrl && jump ? { ...more, imgUrl, jump } : undefined;
}

/** Whether the file now holds the picture of this address; the same one is loaded only once. */
async function bringPicture(address: string): Promise<boolean> {
  try {
    const held = await SessionStore.getInfo(ADDRESS_KEY);
    if (held !== address || !(await files.exists(PICTURE))) {
      const { FileUtils } = await import("../FileUtils");
      await FileUtils.downloadFile(address, PICTURE);
    }
    // A public network's sign-in page, or a server's error page, arrives as a success too.
    const kept = await files.address(PICTURE);
    return await prefetchPicture(kept).finally(() => URL.revokeObjectURL(kept));
  } catch {
    return false;
  }
}
