import { demandSignIn } from "@app/services/account/demandSignIn";
import type { PickUpChoice } from "@components/seckill/draftOf";
import type { FlashSale } from "@components/seckill/flashSale";
import { SecKillSaleStatus } from "@components/seckill/saleStates";
import { codeOf, HelperUtils, openScene, prepareScenes } from "@globals";
import { toastRefusal } from "@network/refusals";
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

interface State {
  /** The answer that `status` began with. */
  sale: FlashSale;
  status: number | undefined;
  subscribingIsOver: boolean;
  hasPlace: boolean;
  /** "missing": the service has said that the user isn't among the subscribers. */
  subscription: "unknown" | "missing" | "taken";
  /** Which opening of the picture code's window is shown. */
  codeWindow: number | undefined;
}

const NEW_USER = { hasPlace: false, subscription: "unknown" } as const;

const phaseOf = (sale: FlashSale) => ({
  sale,
  status: codeOf(sale.activity.status),
  subscribingIsOver: false,
});

/** A sale that has loaded: its phase, the buyer's place in it, and the roads to a booking and a loan. */
export class SaleOnOffer extends Screen<{ sale: FlashSale }, State> {
  static getDerivedStateFromProps = ({ sale }: { sale: FlashSale }, state: State) =>
    sale === state.sale ? null : phaseOf(sale);

  override state: State = { ...phaseOf(this.props.sale), ...NEW_USER, codeWindow: undefined };
  private readonly subscription = createRef<Subscription>();
  private callbackData: PickUpChoice = {};
  /** What the buyer wants a place for, and the scene where he last said so. */
  private errand = { goOn: () => {}, from: router.shown?.id };
  private windows = 0;

  override componentDidMount() {
    this.until(prepareScenes("NormalSelectCity", "BookOrder"));
    this.listen("userChanged", ({ formerLeft }) => formerLeft && this.setState(NEW_USER));
    this.listen("HAS_LOGIN_NOTIFY", this.checkQualification);
    this.checkIfRunning();
  }

  override componentDidUpdate(before: { sale: FlashSale }) {
    if (before.sale !== this.props.sale) this.checkIfRunning();
  }

  /** Nothing loads the page again after a subscription: without this step its buyer would miss the start. */
  private get status(): number | undefined {
    const { status, subscribingIsOver, subscription } = this.state;
    return status === BookStarted && subscribingIsOver && subscription === "taken" ? SalNotStarted : status;
  }

  private checkIfRunning = () => {
    if (this.status === SaleStarted && HelperUtils.isLogin()) this.checkQualification();
  };

  private checkQualification = async () => {
    const { data, code } = await this.latest("place", SaleApi.holdsPlace(this.props.sale.sku));
    this.setState({ hasPlace: data === true });
    // A lost answer tells nothing, and one that was asked for before the subscription nothing new.
    if (typeof code !== "string" || this.state.subscription === "taken") return;
    this.setState({ subscription: code === SaleCode.NOT_SUBSCRIBED ? "missing" : "unknown" });
  };

  private timeIsUp = () => {
    if (this.status === BookStarted) this.setState({ subscribingIsOver: true });
    if (this.status === SalNotStarted) this.setState({ status: SaleStarted }, this.checkIfRunning);
  };

  private get isShutOut(): boolean {
    return !!this.props.sale.activity.isSubScribe && this.state.subscription === "missing";
  }

  private doOrder = () => {
    HelperUtils.uploadAction(CLICKS.main);
    if (this.status !== BookStarted) return this.setOut(() => this.chooseOptions(false));
    HelperUtils.uploadAction(CLICKS.subscribe);
    this.subscription.current?.begin();
  };

  private chooseCity = () => {
    HelperUtils.uploadAction(CLICKS.city);
    this.chooseOptions(true);
  };

  private setOut(goOn: () => void): void {
    if (!demandSignIn()) return;
    if (this.isShutOut) this.subscription.current?.tellSubscribersOnly();
    else this.withPlace(goOn);
  }

  private withPlace(goOn: () => void): void {
    this.errand = { goOn, from: router.shown?.id };
    if (this.state.hasPlace) goOn();
    else if (this.props.sale.activity.isNeedVerifyCode) this.setState({ codeWindow: ++this.windows });
    else this.winPlace();
  }

  /** One place is won for whatever the buyer has turned to meanwhile. */
  private winPlace = this.once(async () => {
    const answer = await this.answer(SaleApi.winPlace(this.props.sale.sku));
    const { goOn, from } = this.errand;
    if (router.shown?.id !== from) return;
    if (answer.data === true) goOn();
    else toastRefusal(answer, TRY_AGAIN);
  });

  /** A buyer who has closed the window meanwhile keeps his place, and stays where he is. */
  private placeWon = () => {
    const isOpen = this.state.codeWindow !== undefined;
    this.setState({ codeWindow: undefined, hasPlace: true }, () => isOpen && this.errand.goOn());
  };

  /** From the city's row the buyer may look on without a place, and needs one to go on. */
  private chooseOptions(fromCity: boolean): void {
    if (!HelperUtils.checkQuick()) return;
    if (this.isShutOut) this.subscription.current?.tellSubscribersOnly();
    const goOn = (step: () => void) => {
      if (!demandSignIn()) return;
      if (fromCity) this.withPlace(step);
      else step();
    };
    openScene("NormalSelectCity", {
      ...optionsOf(this.props.sale, this.callbackData),
      qualification: this.state.hasPlace,
      callback: (choice) => {
        this.callbackData = choice;
      },
      jumpToBook: (choice) => goOn(() => this.jumpToBook(choice === true ? this.callbackData : choice)),
      goloan: () => goOn(() => this.goloan(false)),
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
    const { sale, hasPlace, codeWindow } = this.state;
    return (
      <>
        <SalePage
          sale={sale}
          status={this.status}
          hasPlace={hasPlace}
          onTimeEnd={this.timeIsUp}
          onCity={this.chooseCity}
          onLoan={() => this.setOut(() => this.goloan(true))}
          onMain={this.doOrder}
        />
        <Subscription
          ref={this.subscription}
          sale={sale}
          onSubscribed={() => this.setState({ subscription: "taken" })}
        />
        <SecKillQualificationPop
          opening={codeWindow}
          applyId={sale.sku.applyId}
          goodsSkuId={sale.sku.goodsSkuId}
          callFun={this.placeWon}
          changeBtnStatus={() => this.setState({ status: SaleStartedEnd })}
          onDismiss={() => this.setState({ codeWindow: undefined })}
        />
      </>
    );
  }
}
