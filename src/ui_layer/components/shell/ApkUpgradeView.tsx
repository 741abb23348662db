/*
 * Checks for a newer installer and leads the user through a modal box whose content depends on
 * `panel`. A check fills `offer` and opens the box; from there the update goes to the store page,
 * to a shell that installs, or to a download of its own followed by the browser. Failure brings
 * the offer back with a way out. `download` marks the run that still counts, so that a stopped one
 * ends quietly.
 */
import { FileUtils } from "@app/services/FileUtils";
import { type ApkUpgradeInfo, InstallerOffer } from "@app/services/upgrade/InstallerOffer";
import { HelperUtils, isAndroid, LogErr, scale, settings } from "@globals";
import { connectionType, onConnectionType } from "@platform/connection";
import { showAlert } from "@platform/overlay/alert";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Screen } from "@platform/Screen";
import { folders } from "@platform/storage/files";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { UpgradeBox, type UpgradePanel } from "./UpgradeBox";
import { BAR_STEP, UpgradeProgress } from "./UpgradeProgress";

type PanelName = "UPDATE_INFO" | "WARN_INTERNET" | "DOWN_STATUS" | "STOP_DOWN" | "SHELL_LOADS";

interface ApkUpgradeState {
  panel: PanelName;
  offer: ApkUpgradeInfo;
  connection: string;
  /** The update was tried in vain: then even a forced one can be put off. */
  failed: boolean;
  /** How much of the installer is here: as told, and as the bar shows it. */
  percent: number;
  bar: number;
}

const INSTALLER = `${folders.external}/yjcf.apk`;
/** An installation ends the app. One that still runs after this time may never be updated. */
const INSTALLED_WITHIN_MS = 3000;
/** The shell loads it first, and tells nothing of that. */
const LOADED_WITHIN_MS = 60_000;
/**
 * Spread into the state wherever an attempt begins anew, so that no progress of an earlier one
 * shows.
 */
const NOTHING_YET = { percent: 0, bar: 0 };

/** Offers a newer installer, loads it and hands it to the system. It shows nothing until a check finds one. */
export class ApkUpgradeView extends Screen<object, ApkUpgradeState> {
  override state: ApkUpgradeState = {
    panel: "UPDATE_INFO",
    offer: {},
    connection: connectionType(),
    failed: false,
    ...NOTHING_YET,
  };
  private readonly box = createRef<ModalBox>();
  /**
   * Its identity matters, not just its id: a run is current as long as this field holds the very
   * object it made.
   */
  private download: { id?: number } | undefined;

  override componentDidMount() {
    this.until(onConnectionType(this.changeConnection));
    this.until(() => this.stopDownload());
  }

  /** An automatic check is silent unless there is something to offer now. */
  checkUpdate = async (manual = false): Promise<void> => {
    const offer = await this.latest("offer", InstallerOffer.find());
    if (!offer) {
      // The order saves work: the stored delay is read only for an automatic check of an offer
      // that isn't forced.
      if (manual) showAlert({ title: "未检测到新版本" });
    } else if (manual || InstallerOffer.isForced(offer) || !(await InstallerOffer.isPutOff())) {
      this.startUpdate(offer);
    }
  };

  /**
   * `failed` is left as it was, so an offer that comes back after a failure can still be put off.
   */
  startUpdate = (offer: ApkUpgradeInfo): void => {
    this.setState({ panel: "UPDATE_INFO", offer, ...NOTHING_YET });
    this.box.current?.open();
  };

  startDownload = (): void => {
    if (!isAndroid) HelperUtils.openUrl(settings.appStorePage);
    else if (this.state.connection === "wifi") this.downfile();
    else this.show("WARN_INTERNET");
  };

  /**
   * A forced offer can get here after a failure. It returns at the next check all the same,
   * because `checkUpdate` asks `isForced` before it looks at the delay.
   */
  laterUpdate = (): void => {
    this.box.current?.close();
    InstallerOffer.putOff(this.state.offer);
  };

  downfile = async (): Promise<void> => {
    const { offer } = this.state;
    const download: { id?: number } = {};
    // True once `stopDownload` has cleared the field or a newer run has put its own object there.
    const isStopped = () => this.download !== download;
    this.download = download;
    const device = HelperUtils.getDeviceInfo();
    this.setState({ panel: device.InstallApk ? "SHELL_LOADS" : "DOWN_STATUS", ...NOTHING_YET });
    try {
      // Stands before both ways of loading, so a refused address reaches neither the shell nor the
      // download, and ends like any other failure.
      if (!offer.downloadUrl || !InstallerOffer.isSafe(offer)) throw new Error("no safe address");
      if (device.InstallApk) {
        device.InstallApk(offer.downloadUrl);
        this.later(LOADED_WITHIN_MS, this.fail);
        return;
      }
      // The id arrives by the last callback. Until then a stop can clear the field but has no
      // download to end.
      await FileUtils.downloadFile(offer.downloadUrl, INSTALLER, this.showProgress, (id) => {
        download.id = id;
      });
      if (isStopped()) return;
      this.setState({ percent: 100, bar: 100 });
      this.install();
    } catch (error) {
      LogErr("ApkUpgradeView", error);
      // A stop by the user also arrives here as an error; it is logged, but must not raise an
      // alert or reopen the box.
      if (isStopped()) return;
      showAlert({ title: "下载失败" });
      // Goes back to the offer first; `fail` then adds the button for later, even if the offer is
      // forced.
      this.startUpdate(offer);
      this.fail();
    }
  };

  private fail = () => this.setState({ failed: true });
  private show = (panel: PanelName) => this.setState({ panel });

  private changeConnection = (connection: string) => {
    // The warning keeps speaking of the network that it was raised for.
    if (this.state.panel !== "WARN_INTERNET") this.setState({ connection });
  };

  /**
   * Reads the network afresh, since changes are ignored while the warning is up. With no network
   * the warning stays; with any other the download starts without a second question.
   */
  private retry = () => {
    const connection = connectionType();
    if (connection === "none") return;
    this.setState({ connection });
    this.downfile();
  };

  private showProgress = (percentage: number) => {
    const percent = Math.round(percentage);
    // The number follows each report, the bar moves in steps: from 40 it stays until `percent`
    // reaches 40 + `BAR_STEP`, then jumps to it.
    this.setState(({ bar }) => ({ percent, bar: percent - bar >= BAR_STEP ? percent : bar }));
  };

  /** The browser can't read the page's own files: it gets the address. */
  private install = () => {
    HelperUtils.openUrl(this.state.offer.downloadUrl);
    this.later(INSTALLED_WITHIN_MS, this.fail);
  };

  /**
   * The field is cleared before the download is stopped, so that the error this causes finds its
   * run already stopped.
   */
  private stopDownload() {
    const id = this.download?.id;
    this.download = undefined;
    if (id !== undefined) FileUtils.stopDownload(id);
  }

  private giveUp = () => {
    this.box.current?.close();
    this.stopDownload();
  };

  private panel(): UpgradePanel {
    const { panel, offer, connection, failed, percent, bar } = this.state;
    // Decides whether the panels offer a way out: a forced update has none until an attempt has
    // failed.
    const optional = failed || !InstallerOffer.isForced(offer);
    switch (panel) {
      case "UPDATE_INFO":
        return {
          title: "发现新版本",
          body: offer.markedWords ?? "",
          left: optional && { text: "以后再说", onPress: this.laterUpdate },
          right: { text: "立即更新", onPress: this.startDownload },
        };
      case "WARN_INTERNET":
        return {
          title: "温馨提示",
          body:
            connection === "none"
              ? "未检测到可用网络，请您检查\n网络连接"
              : "您正在使用非wifi网络，下载将产生\n流量费用！",
          left: { text: "取消", onPress: () => this.show("UPDATE_INFO") },
          right: { text: "重试", onPress: this.retry },
        };
      case "DOWN_STATUS":
        return {
          title: "正在更新",
          body: <UpgradeProgress percent={percent} bar={bar} />,
          left: optional && { text: "取消", onPress: () => this.show("STOP_DOWN") },
          right: percent === 100 && { text: "安装", onPress: this.install },
        };
      case "SHELL_LOADS":
        return {
          title: "正在更新",
          body: "安装包下载完成后，请按提示安装",
          left: optional && { text: "以后再说", onPress: this.laterUpdate },
          right: failed && { text: "重试", onPress: this.downfile },
        };
      case "STOP_DOWN":
        return {
          title: "温馨提醒",
          body: "取消则退出下载安装，您确认需要\n取消操作么？",
          left: { text: "取消", onPress: () => this.show("DOWN_STATUS") },
          right: { text: "确定", onPress: this.giveUp },
        };
    }
  }

  override render() {
    // At 100 percent the title gives way to the one for a finished download, on whichever panel is
    // showing, until the progress is reset.
    const { title, ...panel } = this.panel();
    return (
      <ModalBox ref={this.box} closable={false} style={look.box}>
        <UpgradeBox
          key={this.state.panel}
          {...panel}
          title={this.state.percent === 100 ? "下载完成" : title}
          offWifi={this.state.connection !== "wifi"}
        />
      </ModalBox>
    );
  }
}

const look = styles({ box: { width: scale(1000) } });
