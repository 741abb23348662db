/*
 * Draws the bar at the foot of the car page and holds one piece of state, whether the calculator
 * is open. Booking and loan are passed up to the owner, while chat and the calculator are dealt
 * with here. The calculator's loan button takes the same road as the bar's.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { ChatService } from "@app/services/ChatService";
import { carIcons } from "@assets/buyItNow";
import { icons } from "@assets/icons";
import type { ColorIndexes } from "@components/buyOptions/colors";
import { DetailFootBar, FootIcon } from "@components/detail/DetailFootBar";
import { PageFavorite } from "@components/detail/PageFavorite";
import { givenList, HelperUtils, netConfigs } from "@globals";
import { useState } from "react";
import { CarInfoCalcPop } from "../calculator/CarInfoCalcPop";
import { type FixedGoods, favoriteOf } from "./fixedGoods";

const CLICKS = { chat: 12, favorite: 14, book: 15 };

interface CarFootBarProps {
  goods: FixedGoods;
  colors: ColorIndexes;
  onBook: () => void;
  onLoan: () => void;
}

/** Chat, calculator and favourite, and the two roads to the car. */
export function CarFootBar({ goods, colors, onBook, onLoan }: CarFootBarProps) {
  const [showPop, setShowPop] = useState(false);
  const { name, fixedPrice, deposit, carModel } = goods.carData;
  // Reports the tap before the owner acts on it, so a tap that the owner ignores is counted too.
  const book = () => {
    HelperUtils.uploadAction(CLICKS.book);
    onBook();
  };
  // The value "1" of finance_visible leaves out the bar's loan button. The calculator is mounted
  // while showPop is true, so each opening makes a new one that asks for its costs again.
  return (
    <>
      <DetailFootBar
        second={netConfigs.finance_visible !== "1" && { text: "去分期", onPress: onLoan }}
        main={{ text: "立即订车", note: `¥${deposit ?? "--"}`, onPress: book }}
      >
        <FootIcon icon={icons.chat} caption="客服" onPress={() => chat(goods)} />
        <FootIcon icon={carIcons.calculator} caption="购车计算器" onPress={() => setShowPop(true)} />
        <PageFavorite item={favoriteOf(goods, colors)} onPress={takeFavoriteTap} />
      </DetailFootBar>
      {showPop && (
        <CarInfoCalcPop
          showSharePop
          car={{
            goodId: goods.goodsId,
            goodModel: name,
            displacement: carModel.displacement,
            seat: carModel.seating,
            price: fixedPrice,
          }}
          dismissSharePop={() => setShowPop(false)}
          onLoan={onLoan}
        />
      )}
    </>
  );
}

function chat({ carData, mid }: FixedGoods): void {
  // A guest is stopped here, before the tap is counted.
  if (!demandSignIn()) return;
  HelperUtils.uploadAction(CLICKS.chat);
  // Names the goods' first SKU, whatever colours are chosen, or an empty string when there are
  // none.
  const skuId = String(givenList(carData.skus)[0]?.goodsSkuId ?? "");
  ChatService.openChatWithGoodId(skuId, mid, "fixed", carData.fixedPrice);
}

/**
 * The answer goes back to PageFavorite. A tap that checkQuick turns down is neither taken nor
 * counted.
 */
function takeFavoriteTap(): boolean {
  const taken = HelperUtils.checkQuick();
  if (taken) HelperUtils.uploadAction(CLICKS.favorite);
  return taken;
}
