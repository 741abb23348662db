import { cashierPictures } from "@assets/cashier";
import { ResultPage } from "@components/states/ResultPage";
import { back, backTo, openScene } from "@globals";

function showInquiries() {
  back();
  openScene("MyInquiryListReact");
}

/** Tells that an inquiry is out. */
export default function FloorPricePaySuccess() {
  return (
    <ResultPage
      title="vu收银台"
      picture={cashierPictures.paid}
      lines={["您的询价已发出，请耐心\n等待商家报价"]}
      otherButton={{ text: "查看询价单", onPress: showInquiries }}
      mainButton={{ text: "回到首页", onPress: () => backTo("MainScreen") }}
      notice="注意：davo不会以订单异常，系统升级为由，要求您点击任何链接进行退款操作。"
    />
  );
}
