import { developerTool, inner, linked, type ParamsOf } from "@globals";

/** Refunds, reviews and the scanner. */
export const afterSalesScenes = {
  CarLifeGoodsOrderBatchRefund: inner(() => import("./apply/CarLifeGoodsOrderBatchRefund")),
  CarLifeGoodsApplyRefund: inner(() => import("./apply/CarLifeGoodsApplyRefund")),
  ApplyService: developerTool(() => import("./apply/ApplyService")),
  CarLifeGoodsCancelList: linked(() => import("./refund/CarLifeGoodsCancelList")),
  CarLifeGoodsCancelDetail: linked(() => import("./refund/CarLifeGoodsCancelDetail")),
  CarLifeGoodsApplyArbitrate: inner(() => import("./followUp/CarLifeGoodsApplyArbitrate")),
  CarLifeGoodsBackAddress: inner(() => import("./followUp/CarLifeGoodsBackAddress")),
  QRCode: linked(() => import("./scanner/QRCode")),
  CarlifeCommentList: linked(() => import("./review/CarlifeCommentList")),
  GoodsAssessDetail: inner(() => import("./review/GoodsAssessDetail")),
  checkSingleView: () => import("./pictures/SingleView"),
  oprateSingleView: () => import("./pictures/OprateSingleView"),
  Camera: () => import("./pictures/Camera"),
  Preview: () => import("./pictures/Preview"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof afterSalesScenes> {}
}
