import { settings } from "@globals";
import { isOwnHost } from "@network/address";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { Photo } from "@platform/photos";
import { SOUND_ENDING } from "./CommonWebAudioHandler";
import type { PageMessage } from "./readMessage";

const DEFAULT_ADDRESS = `${settings.webPages.photoService}/upload`;

/** Uploads for pages. Each answers the page's own message, with what became of it as `result`. */
export const CommonWebUploadHandler = {
  async uploadImage2({ uri, fileName, file }: Photo, request: PageMessage): Promise<PageMessage> {
    const answer = await upload("photoImg", file, fileName, request);
    return {
      ...request,
      result: answer && isSuccess(answer) ? { ...answer, uri, fileName } : failure(answer),
    };
  },

  /** Takes only what this page has recorded: a page may not name the user's other files. */
  async uploadAudio2(file: File | undefined, request: PageMessage): Promise<PageMessage> {
    const name = String(request.fileName || CommonWebUploadHandler.getFileName(String(request.uri)));
    const answer =
      file && (await upload("file", file, name.includes(".") ? name : name + SOUND_ENDING, request));
    return { ...request, result: answer?.success === true ? answer : failure(answer) };
  },

  getFileName: (path: string): string => path.replaceAll("\\", "/").split("/").at(-1) ?? "",
};

/** The user's token goes along, so only our own services get an upload. */
async function upload(
  field: string,
  file: File,
  name: string,
  { url, app }: PageMessage,
): Promise<ApiEnvelope<object> | undefined> {
  if (url && !isOwnHost(String(url))) return undefined;
  const form = new FormData();
  form.append(field, file, name);
  form.append("app", String(app || "customer"));
  return HttpClient.post(String(url || DEFAULT_ADDRESS), form, true);
}

const failure = (answer: ApiEnvelope | undefined) => ({
  statusDesc: JSON.stringify(answer ?? { code: -1, errmsg: "not allowed" }),
});
