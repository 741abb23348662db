/*
 * Shows the logo, the version, links to the company's pages and the contact details. The version
 * starts as the app's own constant, and on Android the device's answer replaces it after mounting.
 * Android also gets a button that asks the mounted ApkUpgradeView, through a ref, to look for an
 * update.
 */
import { openSitePage } from "@app/services/account/openSitePage";
import { accountPictures } from "@assets/account";
import { TitledPage } from "@components/bars/TitledPage";
import { LinkRow, RowGroup } from "@components/rows/LinkRow";
import { ApkUpgradeView } from "@components/shell/ApkUpgradeView";
import {
  appVer,
  borderColor,
  f36,
  f40,
  f48,
  fc2,
  HelperUtils,
  ink,
  isAndroid,
  scale,
  settings,
} from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";

/**
 * `title` serves as the row's label and goes along to `openSitePage`; `path` is also the React
 * key, so two entries can't share one.
 */
const pages = [
  { title: "公司介绍", path: "/staticpage/company_introduction.html" },
  { title: "用户协议", path: "/staticpage/agreement.html" },
  { title: "隐私政策", path: "/user_center/privacy_policy.html" },
];

/** The app's version, and who makes it. */
export default class AboutInfo extends Screen<object, { appversion: string }> {
  /**
   * Stands from the first draw, so the page never shows an empty version; off Android it stays for
   * good.
   */
  override state = { appversion: appVer };
  /**
   * Filled while the page is mounted; the button reaches `checkUpdate` through it.
   */
  private readonly upgrade = createRef<ApkUpgradeView>();

  override componentDidMount() {
    if (!isAndroid) return;
    // Turns the callback of `getVersion` into a promise. Where the device has no such method, the
    // optional call does nothing, the promise stays pending and `appVer` remains on the page.
    const version = new Promise<string>((answer) => HelperUtils.getDeviceInfo().getVersion?.(answer));
    this.latest("version", version).then((appversion) => this.setState({ appversion }));
  }

  override render() {
    return (
      <TitledPage title="关于我们">
        <Scroll contentStyle={look.content}>
          <Picture source={accountPictures.logo} fit="contain" style={look.logo} />
          <Text style={look.version}>版本{this.state.appversion}</Text>
          <RowGroup>
            {pages.map(({ title, path }) => (
              <LinkRow key={path} label={title} onPress={() => openSitePage(path, title)} />
            ))}
          </RowGroup>
          {isAndroid && (
            <Touch style={look.update} onPress={() => this.upgrade.current?.checkUpdate(true)}>
              <Text style={look.updateText}> 版本更新 </Text>
            </Touch>
          )}
          <Footer />
        </Scroll>
        <ApkUpgradeView ref={this.upgrade} />
      </TitledPage>
    );
  }
}

/**
 * Takes its texts from `settings.company`. A press on the hotline opens a `tel:` address made from
 * the same number that is shown.
 */
function Footer() {
  const { name, years, site, hotline } = settings.company;
  return (
    <Box style={look.footer}>
      <Text style={look.small} onPress={() => HelperUtils.openUrl(`tel:${hotline}`)}>
        客服热线：{hotline}
      </Text>
      <Text style={look.small}>{site}</Text>
      <Text style={look.small}>
        Copyright © {years} {name} 版权所有
      </Text>
    </Box>
  );
}

/**
 * `minHeight` on the content and the footer's `marginTop: "auto"` belong together: the content
 * fills at least the whole view, and the auto margin takes up the spare height, which pushes the
 * footer to the bottom.
 */
const look = styles({
  content: { minHeight: "100%" },
  logo: { alignSelf: "center", width: scale(200), height: scale(200), marginTop: scale(220) },
  version: { margin: `${scale(40)}px 0 ${scale(120)}px`, fontSize: f48, textAlign: "center", color: fc2 },
  update: {
    alignSelf: "center",
    marginTop: scale(150),
    padding: `${scale(30)}px ${scale(60)}px`,
    border: `1px solid ${borderColor}`,
    borderRadius: 5,
    backgroundColor: "#ffffff",
  },
  updateText: { fontSize: f40, color: fc2 },
  footer: { marginTop: "auto", padding: `${scale(80)}px 0`, gap: scale(20), alignItems: "center" },
  small: { fontSize: f36, color: ink.note },
});
