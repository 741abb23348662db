import { demandSignIn } from "@app/services/account/demandSignIn";
import { toastRefusal } from "@app/services/refusals";
import type { PickUpChoice } from "@components/seckill/draftOf";
import type { FlashSale } from "@components/seckill/flashSale";
import { SecKillSaleStatus } from "@components/seckill/saleStates";
import { HelperUtils, openScene, prepareScenes } from "@globals";
import { router } from "@platform/router/Router";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { SecKillQualificationPop } from "../pops/SecKillQualificationPop";
import { SaleApi, SaleCode, TRY_AGAIN } from "../requests";
import { bookingOf, loanPlansOf, optionsOf } from "./handOvers";
import { SalePage } from "./SalePage";
import { Subscription } from "./Subscription";

const { BookStarted, SalNotStarted, SaleStarted, SaleStartedEnd } = SecKillSaleStatus;
const CLICKS = { city: 59, main: 67, subscribe: 68 };

/** What a buyer is on his way to. */
const SecKillJumpCode = {
  SELECTCITY: 0,
  GOLOAN: 1,
  TOBUY: 2,
  SELECTCITY_GOLOAN: 3,
  SELECTCITY_TOBUY: 4,
} as const;
type JumpCode = (typeof SecKillJumpCode)[keyof typeof SecKillJumpCode];
const { SELECTCITY, GOLOAN, TOBUY, SELECTCITY_GOLOAN, SELECTCITY_TOBUY } = SecKillJumpCode;

interface State {
  /** The answer that `status` began with. */
  sale: FlashSale;
  status: number | undefined;
  subscribingIsOver: boolean;
  /** The user holds a place. */
  qualification: boolean;
  hasSubScribe: boolean;
  /** The user has subscribed while this page was open. */
  subscribedHere: boolean;
  showGraphicsVer: boolean;
  jumpFrom: JumpCode;
  /** How often the picture code was asked for. */
  opening: number;
}

const NEW_USER = { qualification: false, hasSubScribe: true, subscribedHere: false };

const phaseOf = (sale: FlashSale) => ({
  sale,
  status: Number(sale.activity.status),
  subscribingIsOver: false,
});

/** A sale that has loaded: its phase, the buyer's place in it, and the roads to a booking and a loan. */
export class SaleOnOffer extends Screen<{ sale: FlashSale }, State> {
  static getDerivedStateFromProps = ({ sale }: { sale: FlashSale }, state: State) =>
    sale === state.sale ? null : phaseOf(sale);

  override state: State = {
    ...phaseOf(this.props.sale),
    ...{ ...NEW_USER, showGraphicsVer: false, jumpFrom: TOBUY, opening: 0 },
  };
  private readonly subscription = createRef<Subscription>();
  private callbackData: PickUpChoice = {};

  override componentDidMount() {
    this.until(prepareScenes("NormalSelectCity", "BookOrder"));
    this.listen("userChanged", () => this.setState(NEW_USER));
    this.listen("HAS_LOGIN_NOTIFY", this.checkQualification);
    this.checkIfRunning();
  }

  override componentDidUpdate(before: { sale: FlashSale }) {
    if (before.sale !== this.props.sale) this.checkIfRunning();
    // Nothing loads the page again after a subscription: without this step its buyer would miss the start.
    const { status, subscribedHere, subscribingIsOver } = this.state;
    if (status === BookStarted && subscribedHere && subscribingIsOver)
      this.setState({ status: SalNotStarted });
  }

  private checkIfRunning = () => {
    if (this.state.status === SaleStarted && HelperUtils.isLogin()) this.checkQualification();
  };

  private checkQualification = async () => {
    const { data, code } = await this.latest("place", SaleApi.holdsPlace(this.props.sale.sku));
    this.setState({ qualification: data === true });
    const answered = typeof code === "string";
    if (answered) this.setState({ hasSubScribe: code !== SaleCode.NOT_SUBSCRIBED });
  };

  private timeIsUp = () => {
    const { status } = this.state;
    if (status === BookStarted) this.setState({ subscribingIsOver: true });
    if (status === SalNotStarted) this.setState({ status: SaleStarted }, this.checkIfRunning);
  };

  private get isShutOut(): boolean {
    return !!this.props.sale.activity.isSubScribe && !this.state.hasSubScribe;
  }

  private doOrder = () => {
    HelperUtils.uploadAction(CLICKS.main);
    if (this.state.status !== BookStarted) return this.setOut(TOBUY);
    HelperUtils.uploadAction(CLICKS.subscribe);
    this.subscription.current?.begin();
  };

  private chooseCity = () => {
    HelperUtils.uploadAction(CLICKS.city);
    this.jumpToNewCar(SELECTCITY);
  };

  private setOut(code: JumpCode): void {
    if (!demandSignIn()) return;
    if (this.isShutOut) this.subscription.current?.tellSubscribersOnly();
    else this.withPlace(code);
  }

  private withPlace(code: JumpCode): void {
    this.setState({ jumpFrom: code });
    if (this.state.qualification) this.onPressBottomBtn(code);
    else if (!this.props.sale.activity.isNeedVerifyCode) this.getQualification();
    else this.setState(({ opening }) => ({ showGraphicsVer: true, opening: opening + 1 }));
  }

  /** One place is won for whatever the buyer has turned to meanwhile. */
  private getQualification = this.once(async () => {
    const askedFrom = router.shown?.id;
    const answer = await this.answer(SaleApi.winPlace(this.props.sale.sku));
    if (router.shown?.id !== askedFrom) return;
    if (answer.data === true) return this.onPressBottomBtn(this.state.jumpFrom);
    toastRefusal(answer, TRY_AGAIN);
  });

  /** A buyer who has closed the window meanwhile keeps his place, and stays where he is. */
  private placeWon = () => {
    const { showGraphicsVer, jumpFrom } = this.state;
    this.setState({ showGraphicsVer: false, qualification: true }, () => {
      if (showGraphicsVer) this.onPressBottomBtn(jumpFrom);
    });
  };

  private onPressBottomBtn(code: JumpCode): void {
    if (code === TOBUY) this.jumpToNewCar(code);
    else if (code === SELECTCITY_TOBUY) this.jumpToBook(this.callbackData);
    else if (code !== SELECTCITY) this.goloan(code === GOLOAN);
  }

  private jumpToNewCar(from: JumpCode): void {
    if (!HelperUtils.checkQuick()) return;
    if (this.isShutOut) this.subscription.current?.tellSubscribersOnly();
    const goOn = (code: JumpCode, step: () => void) => {
      if (!demandSignIn()) return;
      if (from === SELECTCITY && !this.state.qualification) this.withPlace(code);
      else step();
    };
    openScene("NormalSelectCity", {
      ...optionsOf(this.props.sale, this.callbackData),
      qualification: this.state.qualification,
      callback: (choice) => {
        this.callbackData = choice;
      },
      jumpToBook: (choice) =>
        goOn(SELECTCITY_TOBUY, () => this.jumpToBook(choice === true ? this.callbackData : choice)),
      goloan: () => goOn(SELECTCITY_GOLOAN, () => this.goloan(false)),
    });
  }

  private jumpToBook(choice: PickUpChoice): void {
    if (!demandSignIn()) return;
    openScene("BookOrder", bookingOf(this.props.sale, { ...choice, shop: this.callbackData.shop }));
  }

  private goloan(fromDetail: boolean): void {
    openScene("CommonLoanPageOld", loanPlansOf(this.props.sale, this.callbackData, fromDetail));
  }

  override render() {
    const { sale, status, qualification, showGraphicsVer, opening } = this.state;
    return (
      <>
        <SalePage
          {...{ sale, status, qualification }}
          onTimeEnd={this.timeIsUp}
          onCity={this.chooseCity}
          onLoan={() => this.setOut(GOLOAN)}
          onMain={this.doOrder}
        />
        <Subscription
          ref={this.subscription}
          sale={sale}
          onSubscribed={() => this.setState({ subscribedHere: true })}
        />
        <SecKillQualificationPop
          show={showGraphicsVer}
          opening={opening}
          applyId={sale.sku.applyId}
          goodsSkuId={sale.sku.goodsSkuId}
          callFun={this.placeWon}
          changeBtnStatus={() => this.setState({ status: SaleStartedEnd })}
          onDismiss={() => this.setState({ showGraphicsVer: false })}
        />
      </>
    );
  }
}
