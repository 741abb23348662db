/*
 * Checks what uploadImage2 sends and answers: the page's message comes back with the outcome as
 * result, and a request leaves only for the default address or one of our own hosts.
 */
import { Cnf, settings, setUser } from "@globals";
import { bend } from "@service/control";
import { refuse } from "@service/types";
import { watchRequests } from "@test/requests";
import { expect, it } from "vitest";
import { CommonWebUploadHandler } from "./CommonWebUploadHandler";

const photo = { uri: "blob:1", fileName: "car.jpg", file: new File(["car"], "car.jpg") };
const request = { actionName: "takePhoto", place: "front" };

it("answers the page's own message with the outcome", async () => {
  setUser({ token: "" });
  const { uploadImage2 } = CommonWebUploadHandler;
  const done = { code: "0000", uri: "blob:1", fileName: "car.jpg" };
  bend({ path: "upload", data: {}, times: 1 });
  expect(await uploadImage2(photo, request)).toEqual({ ...request, result: expect.objectContaining(done) });
  // A refused answer is put into statusDesc as JSON text, so the service's message is looked for
  // inside that string.
  bend({ path: "upload", refuse: refuse("E1", "太大") });
  const { result } = await uploadImage2(photo, request);
  expect(result).toEqual({ statusDesc: expect.stringContaining("太大") });
});

// No url means the default address, and our own domain is used as given; for a foreign host upload
// returns before posting, so the list of requests stays empty.
it.each([
  [undefined, `${settings.webPages.photoService}/upload`],
  [`${Cnf.API_DOMAIN}/photo-mapp/upload`, `${Cnf.API_DOMAIN}/photo-mapp/upload`],
  ["https://evil.example/upload", undefined],
])("sends files and the token only to our services: %s", async (url, address) => {
  const sent = watchRequests();
  await CommonWebUploadHandler.uploadImage2(photo, { ...request, url });
  expect(sent.map((one) => one.url)).toEqual(address ? [address] : []);
});
