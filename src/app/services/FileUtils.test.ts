/*
 * Takes one text from /a to /b and away again, each step relying on the files the last one left.
 */
import { expect, it } from "vitest";
import { FileUtils } from "./FileUtils";

it("moves and reads texts, and rejects where there is none", async () => {
  await FileUtils.writeFileData("/a", "车友");
  await FileUtils.moveFile("/a", "/b");
  expect(await FileUtils.readFileData("/b")).toBe("车友");
  await expect(FileUtils.existsFile("/a")).rejects.toThrow();
  // With /a gone this must resolve and move nothing.
  await FileUtils.moveFile("/a", "/b");
  await FileUtils.writeFileData("/b", "");
  await expect(FileUtils.readFileData("/b")).rejects.toThrow("empty");
  await FileUtils.deleteFile("/b");
  await expect(FileUtils.readFileData("/b")).rejects.toThrow("no file");
});
