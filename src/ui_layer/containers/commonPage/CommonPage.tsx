import type { ShareObject } from "@app/services/ShareService";
import { icons } from "@assets/icons";
import { TitleBar } from "@components/bars/TitleBar";
import { CCommonPage } from "@components/floors/CCommonPage";
import { SharePopup, type SharePopupHandle, type SharePopupProps } from "@components/share/SharePopup";
import { givenText, isRecord, scale, shareIcon, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";

/** A jump record can say all of it. */
interface CommonPageParams extends Pick<SharePopupProps, "needShareCoupon" | "shareHint"> {
  pageId?: number | string;
  /** Without a title there is no title bar, and no share button either. */
  barTitle?: string;
  canShare?: boolean;
  share?: ShareObject;
  /** Shares to WeChat friends and Moments only. */
  isShareOfGroup?: boolean;
  shareType?: string;
}

/** A page that the service builds of floors, with a title and a way to share it. */
export default class CommonPage extends Component<CommonPageParams> {
  private readonly popup = createRef<SharePopupHandle>();

  override render() {
    const barTitle = givenText(this.props.barTitle);
    return (
      <Box style={look.page}>
        {barTitle && <TitleBar title={barTitle} rightButton={this.titleRight} />}
        <CCommonPage pageId={this.props.pageId} />
        {this.shareButton}
      </Box>
    );
  }

  private get titleRight() {
    if (!this.props.canShare) return null;
    return (
      <Touch style={look.share} label="分享" onPress={() => this.popup.current?.show()}>
        <Icon source={icons.share} size={scale(54)} color={textNormal} />
      </Touch>
    );
  }

  private get shareButton() {
    const { share, isShareOfGroup, shareType, shareHint, needShareCoupon } = this.props;
    const given: ShareObject = isRecord(share) ? share : {};
    return (
      <SharePopup
        ref={this.popup}
        shareObj={{ ...given, thumbImage: given.thumbImage || shareIcon }}
        onlyWechatAndWechatTimeline={isShareOfGroup}
        type={givenText(shareType)}
        shareHint={givenText(shareHint)}
        needShareCoupon={needShareCoupon}
      />
    );
  }
}

const look = styles({
  page: { flex: 1, minHeight: 0 },
  share: { width: scale(130), height: scale(130), ...centred },
});
