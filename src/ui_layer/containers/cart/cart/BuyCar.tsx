/*
 * Shows the buyer's cart and turns ticks, quantity changes and deletions into store actions. Data
 * comes back one way: the actions update the buycar slice, and its props redraw the title bar, the
 * list and the bottom bar. The list, the menu and the quantity box share the one actions object,
 * so a change takes the same path wherever it starts. The screen itself keeps only the editing
 * mode and the reason for a failed load. It loads after mounting if needed, when the user changes,
 * on a pull or retry, and when the settlement scene calls back.
 */
import { ShoppingType } from "@app/services/order/ShoppingType";
import { checkedLines } from "@app/services/order/settlement";
import { addFavorite } from "@app/services/user/favoriteRequests";
import { ConfirmModal } from "@components/dialogs/ConfirmModal";
import { PopupMenuModal } from "@components/dialogs/PopupMenuModal";
import { FlyingGoods } from "@components/goods/FlyingGoods";
import { GuessYouLikeStrip } from "@components/goods/GuessYouLikeStrip";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { SpinnerOverlay } from "@components/states/SpinnerOverlay";
import { globalstyles, ground, HelperUtils, openScene, prepareScenes } from "@globals";
import { type ApiEnvelope, isSuccess, messageOf } from "@network/envelope";
import { showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { changeCount, changeStatus, delItem, fetchBuyCar } from "@store/actions/CartActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { buycarIsInit, type CartData, cartIn } from "@store/slices/buycar";
import { createRef } from "react";
import { CartBottomBar, CartTitleBar } from "./CartBars";
import { CartListView } from "./CartListView";
import {
  allLines,
  areChecked,
  bodyFor,
  type CartLine,
  favoriteOf,
  hasItems,
  idsOf,
  type LineActions,
} from "./cartLines";
import { QuantityEditModal } from "./QuantityEditModal";

interface BuyCarParams {
  needBack?: boolean;
}

interface State {
  editing: boolean;
  /** Why the cart could not be had. */
  failure: string | undefined;
}

const TICK_CLICK = 201;
const LOAD_MS = 300;
const { deviceWidth, deviceHeight } = globalstyles;
/**
 * Where the flying picture lands, worked out once when the module loads: on a 375 by 800 screen
 * that is x 225, y 700.
 */
const BALL_END = { x: deviceWidth * 0.6, y: deviceHeight - 100 };

const bind = bindStore(["buycar"], { changeCount, changeStatus, delItem, fetchBuyCar });

/** The cart. The service holds it: every change is a request whose answer is the whole new cart. */
class BuyCar extends Screen<BuyCarParams & BoundTo<typeof bind>, State> {
  override state: State = { editing: false, failure: undefined };
  private readonly quantityBox = createRef<QuantityEditModal>();
  private readonly menu = createRef<PopupMenuModal<CartLine>>();
  private readonly deleteBox = createRef<ConfirmModal>();
  private readonly balls = createRef<FlyingGoods>();

  override componentDidMount() {
    this.listen("userChanged", this.fetchBuyCar);
    this.whenIdle(() => {
      const { loading, postLoading } = this.props.buycar;
      // A cart that is there and has no request pending is shown without asking again. A flag that
      // is still set may belong to an earlier visit whose request hangs, so it leads to a fresh
      // load instead of being waited for.
      if (loading || postLoading || !buycarIsInit(this.props.buycar)) this.fetchBuyCar();
    });
    this.until(prepareScenes("RealgoodsSettlement"));
  }

  /**
   * The check on editing also ends the cycle: the update it causes finds editing false and sets
   * nothing.
   */
  override componentDidUpdate() {
    // Goods that come into an emptied cart are there to be bought.
    if (this.state.editing && !hasItems(this.props.buycar.data)) this.setState({ editing: false });
  }

  /**
   * Clears the failure first, so a retry swaps the failure page for the loading page at once,
   * though the request starts only 300 ms later.
   */
  private fetchBuyCar = () => {
    this.setState({ failure: undefined });
    this.later(LOAD_MS, this.load);
  };

  private load = async () => {
    // A guest has no cart to ask for; content then draws the list from the slice as it is.
    if (!HelperUtils.isLogin()) return;
    // The store action reports through a callback, which the promise turns into something to
    // await.
    const answer = await this.answer(
      new Promise<ApiEnvelope<CartData>>((hear) => this.props.fetchBuyCar({}, hear)),
    );
    if (cartIn(answer)) return;
    // A success without a usable cart is told as broken data. A refusal without a message becomes
    // "", which is still not undefined: content shows the failure page for it, but no toast
    // follows.
    const failure = isSuccess(answer) ? "数据异常，请稍后重试" : (messageOf(answer) ?? "");
    this.setState({ failure });
    // Once a cart is confirmed, content goes on drawing it and never shows the failure page, so
    // the toast is the one sign that the reload failed. It waits until this screen is the one
    // shown.
    if (failure && this.props.buycar.confirmed) this.whenShown(() => showToast(failure));
  };

  /**
   * Sends one request for all the given lines, and none for an empty list. The bottom bar calls
   * this directly because it reports its own click; going through onChangeStatus would report
   * TICK_CLICK as well.
   */
  private check: LineActions["onChangeStatus"] = (lines, isChecked) => {
    if (lines.length === 0) return;
    this.props.changeStatus({ ...bodyFor(lines), isChecked }, idsOf(lines), isChecked);
  };

  private readonly actions: LineActions = {
    onChangeStatus: (lines, checked) => {
      this.check(lines, checked);
      HelperUtils.uploadAction(TICK_CLICK);
    },
    // Serves both the stepper and the quantity box, and the quantity is the new total, not a
    // difference.
    onChangeCount: ({ cartItemId }, quantity) =>
      void this.props.changeCount({ cartItemId, platform: 2, quantity }),
    onPressCount: (line) => this.quantityBox.current?.open(line),
    onOpenMenu: (line) => this.menu.current?.open(line),
    onDelete: (lines) => void this.props.delItem(bodyFor(lines)),
    onStore: this.onceFor(
      ({ cartItemId }) => [cartItemId],
      async (line) => {
        // The line is deleted only after the favourites have taken it, so a failure can't lose it
        // from both. The toast is for an outright false; an undefined result gets no message here.
        // onceFor works by cartItemId, so a repeated tap on one line doesn't send it twice.
        const stored = await addFavorite(favoriteOf(line));
        if (stored) this.actions.onDelete([line]);
        else if (stored === false) showToast("移入收藏夹失败");
      },
    ),
  };

  /**
   * Reads this.actions while the instance is being built, so it has to stay below that field.
   */
  private readonly menuItems = [
    { text: "移入收藏夹", onPress: this.actions.onStore },
    { text: "删除", onPress: (line: CartLine) => this.actions.onDelete([line]) },
  ];

  /** Whether the user had to be told that nothing is checked. */
  private hasSelectedTip(): boolean {
    const none = checkedLines(this.props.buycar.data).length === 0;
    if (none) showAlert({ title: "提示", message: "请至少选择一项" });
    return none;
  }

  /**
   * Only asks. The box's confirm deletes the lines that are checked in the cart as last drawn, not
   * a list fixed at this point.
   */
  private askToDeleteAll = () => {
    if (!this.hasSelectedTip()) this.deleteBox.current?.open("确定删除吗？");
  };

  private onStatement = () => {
    const { data } = this.props.buycar;
    if (this.hasSelectedTip()) return;
    // Checked lines can still come with a count of 0 or none at all, and then there is nothing to
    // settle.
    if (!data.count) return HelperUtils.alert("请选择需要结算的商品");
    // Without the delay: the way to the cashier may close this screen, and its timers with it.
    const reloads = { succFunc: this.load, fetchBuyCar: this.load, useCouponFunc: this.load };
    // The scene gets the whole cart and finds the checked lines in it. All three callbacks are the
    // same load, which leaves the current view alone until the answer is in.
    openScene("RealgoodsSettlement", {
      data,
      count: data.count,
      shoppingType: ShoppingType.CART,
      ...reloads,
    });
  };

  private content() {
    const { confirmed, loading, data } = this.props.buycar;
    const { failure } = this.state;
    // Only a signed-in user without a confirmed cart sees the loading or failure page in place of
    // the list. A confirmed cart stays in view during a reload, with the loading page laid over
    // it.
    if (!confirmed && HelperUtils.isLogin()) {
      return failure === undefined ? (
        <LoadingPage />
      ) : (
        <NetFailure cause={failure} onReload={this.fetchBuyCar} />
      );
    }
    return (
      <Box style={look.fill}>
        <Scroll contentStyle={look.content} onRefresh={this.fetchBuyCar}>
          <CartListView cart={data} {...this.actions} />
          <GuessYouLikeStrip onPress={(button, _, { imgUrl }) => this.balls.current?.fly(imgUrl, button)} />
        </Scroll>
        {confirmed && loading && <LoadingPage containerStyle={look.over} />}
      </Box>
    );
  }

  override render() {
    // The two flags show differently: loading makes the bottom bar busy, and postLoading puts the
    // spinner over the whole screen.
    const { data, loading, postLoading } = this.props.buycar;
    const haveItems = hasItems(data);
    const { editing } = this.state;
    return (
      <Box style={[look.fill, look.page]}>
        <CartTitleBar
          needBack={Boolean(this.props.needBack)}
          haveItems={haveItems}
          editing={editing}
          onNeedEdit={(next) => this.setState({ editing: next })}
        />
        {this.content()}
        {haveItems && (
          <CartBottomBar
            editing={editing}
            busy={loading}
            amount={data.amount}
            count={data.count}
            haveAllIsChecked={areChecked(allLines(data))}
            onCheckAll={(checked) => this.check(allLines(data), checked)}
            onStatement={this.onStatement}
            onDeleteAll={this.askToDeleteAll}
          />
        )}
        <QuantityEditModal ref={this.quantityBox} onSaveCount={this.actions.onChangeCount} />
        <SpinnerOverlay visible={postLoading} />
        <PopupMenuModal ref={this.menu} items={this.menuItems} />
        <ConfirmModal ref={this.deleteBox} confirm={() => this.actions.onDelete(checkedLines(data))} />
        <FlyingGoods ref={this.balls} to={BALL_END} duration={700} />
      </Box>
    );
  }
}

export default bind<BuyCarParams>(BuyCar);

const look = styles({
  fill: { flex: 1 },
  page: { background: ground.page },
  content: { flexGrow: 1 },
  over: { position: "absolute", inset: 0 },
});
