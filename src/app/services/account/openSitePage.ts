import { Cnf, openScene } from "@globals";

/** Opens a page of the app's own web site by its path. */
export const openSitePage = (path: string, barTitle: string): boolean =>
  openScene("YJWebPage", { sourceUrl: Cnf.SHARE_DOMAIN + path, barTitle });

export const openAgreement = (): boolean => openSitePage("/staticpage/agreement.html", "注册协议");
