/*
 * Draws the cart's title bar and bottom bar, both without state: what they show comes in as props,
 * and presses go out through callbacks. editing switches both of them, the title button between 编辑
 * and 完成, and the bottom between a delete bar and the total with its settle button. Edit,
 * check-all and settle presses are also reported through uploadAction.
 */
import { TitleBar } from "@components/bars/TitleBar";
import { TotalBar } from "@components/bars/TotalBar";
import { SPACED } from "@components/prices/PriceText";
import { EditBar } from "@components/shelf/EditBar";
import { EditButton } from "@components/shelf/EditButton";
import { globalstyles, HelperUtils, ink } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { CartTick } from "./LineParts";

const CLICKS = { checkAll: 199, edit: 200, settle: 204 };

interface CartTitleBarProps {
  needBack: boolean;
  haveItems: boolean;
  editing: boolean;
  onNeedEdit: (editing: boolean) => void;
}

export function CartTitleBar({ needBack, haveItems, editing, onNeedEdit }: CartTitleBarProps) {
  // Passes on the mode that is wanted; the text changes only when the owner sends the new editing
  // back.
  const flip = () => {
    onNeedEdit(!editing);
    HelperUtils.uploadAction(CLICKS.edit);
  };
  return (
    <TitleBar
      title="购物车"
      needLeftButton={needBack}
      rightButton={haveItems && <EditButton text={editing ? "完成" : "编辑"} onPress={flip} />}
    />
  );
}

interface CartBottomBarProps {
  editing: boolean;
  /** The cart is being loaded: what is shown may be out of date. */
  busy: boolean;
  amount: number | undefined;
  count: number | undefined;
  haveAllIsChecked: boolean;
  onCheckAll: (checked: boolean) => void;
  onStatement: () => void;
  onDeleteAll: () => void;
}

export function CartBottomBar({ editing, busy, amount, count, haveAllIsChecked, ...on }: CartBottomBarProps) {
  const checkAll = () => {
    // One unchecked line is enough to check all: with 2 of 4 checked this asks for true, with 4 of
    // 4 for false.
    on.onCheckAll(!haveAllIsChecked);
    HelperUtils.uploadAction(CLICKS.checkAll);
  };
  const remove = () => {
    if (HelperUtils.checkQuick()) on.onDeleteAll();
  };
  const settle = () => {
    // A tap that follows too quickly is dropped before it can open the settlement a second time,
    // and it isn't reported either.
    if (!HelperUtils.checkQuick()) return;
    on.onStatement();
    HelperUtils.uploadAction(CLICKS.settle);
  };
  if (editing) return <EditBar all={haveAllIsChecked} onAll={checkAll} removeText="删除" onRemove={remove} />;
  // A missing amount or count is drawn as 0. The button still takes the tap at 结算(0), so that the
  // owner can say why nothing is settled.
  return (
    <TotalBar
      label="合计："
      total={amount ?? 0}
      sign={SPACED}
      text={`结算(${count ?? 0})`}
      busy={busy}
      onPress={settle}
    >
      <CartTick label="全选" checked={haveAllIsChecked} onChange={checkAll}>
        <Text style={look.all}>全选</Text>
      </CartTick>
    </TotalBar>
  );
}

const look = styles({ all: { fontSize: globalstyles.f48, color: ink.main } });
