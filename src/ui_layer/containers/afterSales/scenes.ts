/*
 * Maps the key of a scene to a function that imports its module, so the code of a scene is loaded
 * when it is asked for. The same table gives the types of the scenes' parameters, so an entry
 * added here is known to both.
 */
import { developerTool, inner, linked, ofUser, type ParamsOf } from "@globals";

/** Refunds, reviews and the scanner. */
export const afterSalesScenes = {
  CarLifeGoodsOrderBatchRefund: ofUser(inner(() => import("./apply/CarLifeGoodsOrderBatchRefund"))),
  CarLifeGoodsApplyRefund: ofUser(inner(() => import("./apply/CarLifeGoodsApplyRefund"))),
  ApplyService: ofUser(developerTool(() => import("./apply/ApplyService"))),
  CarLifeGoodsCancelList: linked(() => import("./refund/CarLifeGoodsCancelList")),
  CarLifeGoodsCancelDetail: linked(() => import("./refund/CarLifeGoodsCancelDetail")),
  CarLifeGoodsApplyArbitrate: ofUser(inner(() => import("./followUp/CarLifeGoodsApplyArbitrate"))),
  CarLifeGoodsBackAddress: ofUser(inner(() => import("./followUp/CarLifeGoodsBackAddress"))),
  QRCode: linked(() => import("./scanner/QRCode")),
  CarlifeCommentList: linked(() => import("./review/CarlifeCommentList")),
  GoodsAssessDetail: ofUser(inner(() => import("./review/GoodsAssessDetail"))),
  checkSingleView: () => import("./pictures/SingleView"),
  // The review editor opens this scene by the same spelling; a change here must be made there too.
  oprateSingleView: () => import("./pictures/OprateSingleView"),
  Camera: ofUser(() => import("./pictures/Camera")),
  Preview: () => import("./pictures/Preview"),
};

/**
 * Merges into the app's own interface, which is why its body stays empty.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof afterSalesScenes> {}
}
