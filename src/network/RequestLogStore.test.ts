import { beforeEach, expect, test, vi } from "vitest";
import { RequestLogStore } from "./RequestLogStore";
import { maskSecrets } from "./secrets";

const { handleRequestLog, getAllRequestData, clearAllRequestInfo } = RequestLogStore;
const URL_A = "https://api.example/a?captcha=k7Pq&page=1";
const request = {
  url: URL_A,
  method: "get",
  isFormData: "",
  time: 1_700_000_000_000,
  header: '{"token":"T0k"}',
};
const answer = { url: URL_A, statusMsg: "请求成功", responseData: '{"code":"0000"}', time: request.time };

beforeEach(async () => void (await clearAllRequestInfo()));

test("each request keeps a record of its own, even within one millisecond", async () => {
  handleRequestLog(true, true, request);
  handleRequestLog(true, true, { ...request, url: "https://api.example/b" });
  handleRequestLog(true, true, request);
  handleRequestLog(true, false, answer);
  handleRequestLog(true, false, { ...answer, statusMsg: "请求失败" });
  handleRequestLog(true, false, { ...answer, url: "https://api.example/c" });
  handleRequestLog(false, true, request);

  const records = await getAllRequestData();
  const told = records.map(({ request, response }) => [request.url?.slice(20, 21), response?.statusMsg]);
  expect(told).toEqual([
    ["a", "请求成功"],
    ["b", undefined],
    ["a", "请求失败"],
    [undefined, "请求成功"],
  ]);
});

test("no secret is stored or printed", async () => {
  const printed = vi.spyOn(console, "info");
  handleRequestLog(true, true, { ...request, body: '"password=pa55&username=u"' });
  handleRequestLog(true, false, { ...answer, responseData: '{"code":"0000","data":{"tgt":"TGT-9"}}' });
  const seen = JSON.stringify([await getAllRequestData(), printed.mock.calls]);
  for (const secret of ["T0k", "k7Pq", "pa55", "TGT-9"]) expect(seen).not.toContain(secret);
  expect(seen).toContain("username=u");
});

test.each([
  ["verify_code=12&mobile=138", "verify_code=***&mobile=138"],
  ["sign=ab&secret=c&signature=1", "sign=***&secret=***&signature=1"],
  ["https://a.example/x?token=t#top", "https://a.example/x?token=***#top"],
  ["https://a.example/x?flowType=3&passportId=t", "https://a.example/x?flowType=3&passportId=***"],
  ['{"code":"0000","couponCode":"C1","smsCode":1234}', '{"code":"0000","couponCode":"C1","smsCode":"***"}'],
  [
    '{"list":[{"session_key":"s","token_exp_secs":7200}]}',
    '{"list":[{"session_key":"***","token_exp_secs":7200}]}',
  ],
  ['{"inner":"{\\"newPassword\\":\\"p\\"}"}', '{"inner":"{\\"newPassword\\":\\"***\\"}"}'],
  ['{"token":"cut off', '{"token":"***'],
])("%s", (text, masked) => {
  expect(maskSecrets(text)).toBe(masked);
});
