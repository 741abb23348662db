import { developerTool, inner, type ParamsOf } from "@globals";

/** Refunds, reviews and the scanner. */
export const afterSalesScenes = {
  CarLifeGoodsOrderBatchRefund: inner(() => import("./apply/CarLifeGoodsOrderBatchRefund")),
  CarLifeGoodsApplyRefund: inner(() => import("./apply/CarLifeGoodsApplyRefund")),
  ApplyService: developerTool(() => import("./apply/ApplyService")),
  CarLifeGoodsCancelList: () => import("./refund/CarLifeGoodsCancelList"),
  CarLifeGoodsCancelDetail: () => import("./refund/CarLifeGoodsCancelDetail"),
  CarLifeGoodsApplyArbitrate: inner(() => import("./followUp/CarLifeGoodsApplyArbitrate")),
  CarLifeGoodsBackAddress: inner(() => import("./followUp/CarLifeGoodsBackAddress")),
  QRCode: () => import("./scanner/QRCode"),
  CarlifeCommentList: () => import("./review/CarlifeCommentList"),
  GoodsAssessDetail: inner(() => import("./review/GoodsAssessDetail")),
  checkSingleView: () => import("./pictures/SingleView"),
  oprateSingleView: () => import("./pictures/OprateSingleView"),
  Camera: () => import("./pictures/Camera"),
  Preview: () => import("./pictures/Preview"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof afterSalesScenes> {}
}
