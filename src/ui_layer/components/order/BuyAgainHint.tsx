/*
 * Runs a repeated purchase as one or two waits behind a single dialog, whose `hint` state picks
 * what it shows. The SKUs are first sorted into available and sold out. With none sold out the
 * goods go straight on to the cart, with some of each the buyer is asked first, and otherwise the
 * dialog tells what went wrong. Each wait puts a new symbol into `attempt`, by which a late answer
 * is known.
 */
import { type BuyAgainItem, type BuyAgainValidation, validateGoods } from "@app/services/order/OrderApi";
import { orderPictures } from "@assets/order";
import { HelperUtils, type Id, openScene } from "@globals";
import { asSent, dataOf, listOf, recordOf } from "@network/read";
import { ModalBox } from "@platform/overlay/ModalBox";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { unchanged } from "@platform/unchanged";
import { AddBuyCarAgain } from "@store/actions/CartActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef, type Ref } from "react";
import { HintDialog, SoldOutGoods } from "./HintDialog";

interface BuyAgainHintProps {
  shoppingType: number;
  ref?: Ref<BuyAgain>;
}

interface Checked {
  available: BuyAgainItem[];
  soldOut: BuyAgainItem[];
}

/**
 * Only the last kind carries goods; it stands for the question whether to buy what is left.
 */
type Hint = "waiting" | "failed" | "allSoldOut" | Checked;

const OPEN_CART_MS = 20;

const itemsOf = (groups: BuyAgainValidation["isAddCartSku"]) =>
  listOf(groups).flatMap(({ addItems }) => listOf(addItems));

async function check(skuIds: readonly (Id | undefined)[]): Promise<Checked> {
  const { isAddCartSku, isNotAddCartSku } = recordOf(dataOf(await validateGoods(skuIds)));
  return { available: itemsOf(isAddCartSku), soldOut: itemsOf(isNotAddCartSku) };
}

const bind = bindStore([], { AddBuyCarAgain });

/** Puts the goods of an earlier order into the cart, tells which are sold out, and opens the cart. */
export class BuyAgain extends Screen<BuyAgainHintProps & BoundTo<typeof bind>, { hint: Hint }> {
  override state: { hint: Hint } = { hint: "waiting" };
  private readonly box = createRef<ModalBox>();
  /** The request that the dialog stands for. */
  private attempt: symbol | undefined;

  /**
   * Two available and one sold out bring the question, none and three bring "allSoldOut", two and
   * none go to the cart unasked. A failed check becomes undefined and ends in "failed", as do two
   * empty lists.
   */
  toggleBuyAgain = async (skuIds: readonly (Id | undefined)[]): Promise<void> => {
    const outcome = await this.waitFor(() => check(skuIds).catch(() => undefined));
    if (outcome?.soldOut.length) this.show(outcome.available.length > 0 ? outcome : "allSoldOut");
    else if (outcome?.available.length) this.addToBuycar(outcome.available);
    else this.show("failed");
  };

  private async addToBuycar(goods: readonly BuyAgainItem[]): Promise<void> {
    if (!HelperUtils.isLogin()) {
      this.hide();
      openScene("UserLogin");
      return;
    }
    // Name and pictures stay out of the request. The quantity comes after the spread, so it is 1
    // whatever the item itself says.
    const addItems = goods.map(({ name, imageList, ...item }) => ({ ...asSent(item), quantity: 1 }));
    const { AddBuyCarAgain: add, shoppingType } = this.props;
    // The action reports through two callbacks. Wrapped in a promise, either one ends the wait,
    // with true or false.
    const added = await this.waitFor(
      () =>
        new Promise<boolean>((end) =>
          add(
            { addItems },
            shoppingType,
            () => end(true),
            () => end(false),
          ),
        ),
    );
    if (!added) return this.show("failed");
    this.hide();
    showToast("添加购物车成功！");
    this.later(OPEN_CART_MS, () => openScene("BuyCar", { needBack: true }));
  }

  /** Shows the waiting dialog. Nothing follows once that is closed. */
  private waitFor<T>(ask: () => Promise<T>): Promise<T> {
    // Set before `isOpen` is made, so that this wait is measured against its own symbol and a
    // later wait outdates it.
    this.attempt = Symbol("attempt");
    const isOpen = unchanged(() => this.attempt);
    this.show("waiting");
    return new Promise((goOn) =>
      this.whenIdle(async () => {
        const outcome = await this.answer(ask());
        // For an outdated answer the promise stays pending for good, so the lines after the
        // `await` in the callers never run.
        if (isOpen()) goOn(outcome);
      }),
    );
  }

  private show(hint: Hint): void {
    this.setState({ hint });
    this.box.current?.open();
  }

  private hide = (): void => this.box.current?.close();

  private giveUp = (): void => {
    this.attempt = undefined;
  };

  private dialogOf(hint: Hint) {
    if (hint === "waiting") return <HintDialog dialogWidth={584} lines={["正在为您准备购物车…"]} />;
    if (hint === "allSoldOut")
      return <HintDialog dialogWidth={836} lines={["施主，商品都卖光啦"]} onConfirm={this.hide} />;
    if (hint === "failed") {
      const lines = ["服务器开小差了", "请稍后尝试…"];
      return (
        <HintDialog
          dialogWidth={716}
          image={orderPictures.od_hint_buy_failed}
          lines={lines}
          onConfirm={this.hide}
        />
      );
    }
    // The three strings have returned above, so `hint` holds the two lists here.
    return (
      <HintDialog
        dialogWidth={836}
        dismiss={{ text: "我再想想", onPress: this.hide }}
        confirmString="加购物车"
        onConfirm={() => HelperUtils.checkQuick() && this.addToBuycar(hint.available)}
      >
        <SoldOutGoods goods={hint.soldOut} />
      </HintDialog>
    );
  }

  override render() {
    return (
      <ModalBox ref={this.box} closable="byBackKey" onClosing={this.giveUp}>
        {this.dialogOf(this.state.hint)}
      </ModalBox>
    );
  }
}

export const BuyAgainHint = bind<BuyAgainHintProps>(BuyAgain);
