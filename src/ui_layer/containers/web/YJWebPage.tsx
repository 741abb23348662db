import { isSignOnAnswer } from "@app/services/web/isSignOnAnswer";
import { pageAddress } from "@app/services/web/pageAddress";
import { TitleBar } from "@components/bars/TitleBar";
import { PageView } from "@components/web/PageView";
import { callGiven, deviceHeight, givenText, settings } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Component } from "react";

interface YJWebPageParams {
  sourceUrl?: string;
  barTitle?: string;
  /** Hears the address on which a partner's sign-on ends. */
  yjcfFun?: (address: string) => void;
  /** Covers the lower part of the page. */
  isKapoLoginNotShowQQ?: boolean;
}

/** One answer of a sign-on is handed over once, also when the page comes up again. */
let lastAddress = "";

/** A web page under a title. It can ask nothing of the app. */
export default class YJWebPage extends Component<YJWebPageParams, { ended: boolean }> {
  override state = { ended: false };
  private readonly uri = pageAddress(String(this.props.sourceUrl || settings.webPages.agreement), {});

  private follow = (address: string) => {
    if (address === lastAddress) return;
    lastAddress = address;
    if (!isSignOnAnswer(address)) return;
    this.setState({ ended: true });
    callGiven(this.props.yjcfFun, address);
  };

  override render() {
    const { barTitle, isKapoLoginNotShowQQ } = this.props;
    return (
      <>
        <PageView
          source={{ uri: this.uri }}
          bar={TitleBar}
          title={givenText(barTitle) || "服务协议"}
          onPage={this.follow}
          style={this.state.ended && look.ended}
        />
        {isKapoLoginNotShowQQ && <Box style={look.cover} />}
      </>
    );
  }
}

const look = styles({
  ended: { visibility: "hidden" },
  cover: {
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    height: deviceHeight * 0.3,
    backgroundColor: "#fff",
  },
});
