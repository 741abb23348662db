/** Links are rare, so the code that reads them comes with the first one. */
export const followLink = async (link: string): Promise<void> =>
  (await import("./DeepLinkHandler")).handleDeepLink(link);
