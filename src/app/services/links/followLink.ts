import { LogErr } from "@globals";

/** Links are rare, so the code that reads them comes with the first one. */
export const followLink = (link: string): Promise<void> =>
  import("./DeepLinkHandler").then(
    ({ handleDeepLink }) => handleDeepLink(link),
    (error) => LogErr("followLink", error),
  );
