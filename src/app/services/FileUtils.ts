import { LogErr, LogInfo } from "@globals";
import { downloads } from "@platform/storage/downloads";
import { files } from "@platform/storage/files";

/** File operations for services and screens. None shows anything; their callers decide. */
export const FileUtils = {
  /**
   * Resolves with the path when the whole file stands there. Progress comes as a percentage with its
   * fraction: 0 while the length is unknown.
   */
  async downloadFile(
    source: string,
    path: string,
    onProgress?: (percentage: number) => void,
    onJob?: (jobId: number) => void,
  ): Promise<string> {
    const { id, done } = downloads.start(source, path, {
      onBegin: () => LogInfo("====开始下载===="),
      onProgress(written, total) {
        const percentage = (100 * written) / total || 0;
        onProgress?.(percentage);
        LogInfo("====下载进度====", `${percentage}%`);
      },
    });
    onJob?.(id);
    try {
      await done;
    } catch (error) {
      LogErr("====下载失败====", path, "====", error);
      throw error;
    }
    LogInfo("====下载完成====", path);
    return path;
  },

  stopDownload: (jobId: number): void => downloads.stop(jobId),

  /** Rejects when there is no such file. */
  async existsFile(path: string): Promise<void> {
    if (!(await files.exists(path))) throw new Error(`no file at ${path}`);
  },

  async moveFile(from: string, to: string): Promise<void> {
    if (await files.exists(from)) await files.move(from, to);
  },

  /** Rejects when there is no text to give. */
  async readFileData(path: string): Promise<string> {
    const text = await (await files.read(path)).text();
    if (text === "") throw new Error(`${path} is empty`);
    return text;
  },

  async writeFileData(path: string, text: string): Promise<string> {
    await files.write(path, new Blob([text], { type: "text/plain" }));
    return path;
  },

  async deleteFile(path: string): Promise<string> {
    await files.remove(path);
    return path;
  },

  /** Takes a web address or a "data:image" one. */
  saveImageToCameraRoll: (source: string): Promise<string> => downloads.saveToPhotos(source),
};
