/*
 * Shows one of two result pages for a card booking, failed or made, inside the same frame of
 * title, picture and notice. Failure leads back to the main screen; success leads to the booking's
 * detail page or home.
 */
import { MainTab, showMainTab } from "@app/services/jumps/MainTabs";
import { cashierPictures } from "@assets/cashier";
import { Accent } from "@components/basics/Accent";
import { ResultPage } from "@components/states/ResultPage";
import { backTo, type Id, openScene } from "@globals";

interface Params {
  isSuccess?: boolean;
  /** The booking, as its detail page is opened. */
  orderType?: number;
  id?: Id | undefined;
  /**
   * Shown as it is given, and only on the success page.
   */
  bespeakTime?: string | undefined;
}

const FRAME = {
  title: "vu收银台",
  picture: cashierPictures.paid,
  notice: "注意：davo不会以订单异常，系统升级为由，要求您点击任何链接进行退款操作。",
};

/** How a booking with a card has ended. */
export default function PriceOrderStatus({ isSuccess, orderType = 1, id = "", bespeakTime }: Params) {
  // A missing isSuccess counts as failure too, so whoever opens this scene after a booking must
  // pass true.
  if (!isSuccess) {
    return (
      <ResultPage
        {...FRAME}
        lines={["您的预约单处理出现异常，请重新预约或拨打客服热线咨询"]}
        mainButton={{ text: "重新预约", onPress: () => backTo("MainScreen") }}
      />
    );
  }
  // Built as elements because the period is accented within its sentence; the lines around it are
  // plain strings.
  const time = (
    <>
      {"您的预约时段为 "}
      <Accent>{bespeakTime}</Accent>，
    </>
  );
  return (
    <ResultPage
      {...FRAME}
      lines={["恭喜您，预约成功！", time, "预约单审核通过后我们会短信提醒您到店保养"]}
      otherButton={{ text: "查看预约单", onPress: () => openScene("MyCardOrderDetail", { orderType, id }) }}
      mainButton={{ text: "回到首页", onPress: () => showMainTab(MainTab.home) }}
    />
  );
}
