/*
 * Drives the loading of a spray-paint offer and leaves the drawing to subclasses. Each change of
 * car, city, store or panels ends in `ask`, which stores the new question and starts the load; the
 * loader reads the question from the field. The answer then goes through `arrived`, which adjusts
 * choice and colour, or `failed`, which restores the last answered question. A guest's car is held
 * in `guestCar` until sign-in.
 */
import type { CarModel } from "@components/myCar/carPicker";
import { currentCityName, HelperUtils, type Id, sameId } from "@globals";
import { Refusal } from "@network/read";
import type { Load, LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { saveMyCar, updateMyCar } from "@store/actions/MyCarActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { MyCar } from "@store/slices/mycar";
import { NoCar, type OfferQuestion, type SprayOffer, takeCarPrintInfo } from "./offer";
import { priceRequestIds } from "./panels";

interface State {
  /** The codes of the chosen panels. */
  chosen: readonly string[];
  color: number;
  unfolded: { colors?: boolean; panels?: boolean };
  /** Something runs that the next load waits for. */
  preparing: boolean;
}

export const bind = bindStore(["mycar"], { saveMyCar, updateMyCar });

/**
 * What the spray-paint home asks the service, and when. Car, city, store and items always come from
 * one answer: what was asked for shows meanwhile, and is taken back when the load fails.
 */
export abstract class OfferScreen extends Screen<BoundTo<typeof bind>, State> {
  override state: State = { chosen: [], color: 0, unfolded: {}, preparing: false };
  /**
   * Set before each load, since the loader takes no argument. `startsAnew` marks questions whose
   * answer empties the choice of panels.
   */
  private question: OfferQuestion & { startsAnew?: boolean } = { cityName: currentCityName, skuIds: [] };
  private guestCar: CarModel | undefined;

  protected readonly offer: Load<SprayOffer> = this.loads(
    () => takeCarPrintInfo(this.question, this.props.mycar.data.carModelId || undefined),
    { onData: (offer) => this.arrived(offer), onFailure: (failure) => this.failed(failure) },
  );

  protected get busy(): boolean {
    return this.offer.busy || this.state.preparing;
  }

  protected get cityName(): string {
    return this.question.cityName;
  }

  /**
   * During a load this is the store that was asked for, afterwards the one that the answer
   * brought.
   */
  protected get storeId(): Id | undefined {
    return this.offer.busy ? this.question.merchantId : this.offer.data?.store?.id;
  }

  private get carModelId(): Id | undefined {
    return this.offer.data?.car.carModelId || this.guestCar?.id;
  }

  private idsOf = (chosen: readonly string[]) => priceRequestIds(chosen, this.offer.data?.skus ?? []);

  override componentDidMount() {
    this.offer.isDrawn = true;
    this.forUser({ load: this.goOn, restart: this.begin, drop: this.begin });
  }

  /**
   * Back to the start: car, question, choice and offer are all cleared. Someone who isn't signed
   * in gets no request here.
   */
  private begin = () => {
    this.guestCar = undefined;
    this.question = { cityName: currentCityName, skuIds: [] };
    this.setState({ chosen: [], color: 0 });
    this.offer.drop("");
    if (HelperUtils.isLogin()) this.whenIdle(() => this.ask(this.question));
  };

  /** Whoever has signed in to book what he has chosen stays with all of it. A guest's model becomes his car. */
  private goOn = async () => {
    const { guestCar } = this;
    // Cleared before the wait, so that a second run in the meantime doesn't save the same car
    // again.
    this.guestCar = undefined;
    if (guestCar) await this.save(this.props.saveMyCar(guestCar));
    // With an offer at hand the present choice is priced again for the signed-in user; otherwise
    // the pending question is asked.
    if (this.offer.data) this.compareSkus();
    else this.ask(this.question);
  };

  /**
   * The question must be in place before `load`. From here on `offer.busy` takes over from
   * `preparing`.
   */
  private ask(question: typeof this.question) {
    this.question = question;
    this.setState({ preparing: false });
    this.offer.load();
  }

  /**
   * `preparing` is still set when this returns; the `ask` that comes after it clears the flag.
   */
  private async save(saving: Promise<unknown> | undefined) {
    this.setState({ preparing: true });
    await this.answer(Promise.resolve(saving));
  }

  /** Prices the choice at every store, and brings the items of one. */
  protected compareSkus(chosen = this.state.chosen, merchantId = this.storeId) {
    // The choice is stored even without an offer, when there are no items to price yet. The ids
    // below are taken from the argument, because the state may not have changed yet.
    this.setState({ chosen });
    if (!this.offer.data) return;
    this.ask({
      cityName: this.cityName,
      merchantId,
      carModelId: this.carModelId,
      skuIds: this.idsOf(chosen),
    });
  }

  protected changeCity(cityName: string) {
    // Stored at once, so that `cityName` shows the new city during the delay. No store is named,
    // as the former one belongs to the former city.
    this.question = { cityName, carModelId: this.carModelId, skuIds: [], startsAnew: true };
    this.setState({ preparing: true });
    // The field is read when the delay ends, so if the city changes twice within 500 ms, the later
    // one is asked for.
    this.later(500, () => this.ask(this.question));
  }

  private changeCar(carModelId: Id) {
    this.whenIdle(() => this.ask({ cityName: this.cityName, carModelId, skuIds: [], startsAnew: true }));
  }

  protected takeOwnCar = async (...[car, isExisting]: [MyCar, true] | [CarModel, undefined?]) => {
    const { updateMyCar, saveMyCar } = this.props;
    await this.save(isExisting ? updateMyCar(car, { myDefault: true }) : saveMyCar(car));
    // A saved car names its model in `carModelId`, while a model from the picker is itself the
    // model, so its `id` is used.
    this.changeCar(isExisting ? car.carModelId : car.id);
  };

  protected brandsCallback = (car: CarModel) => {
    this.guestCar = car;
    this.changeCar(car.id);
  };

  private arrived({ car, stores, store, skus, question }: SprayOffer) {
    // The comparisons below need the former offer, so this has to run before `offer.data` is
    // replaced.
    const former = this.offer.data;
    const chosen = this.question.startsAnew ? [] : this.state.chosen;
    if (chosen !== this.state.chosen) this.setState({ chosen });
    // The colour is an index, which may mean another paint for another model, so it returns to the
    // first.
    if (!sameId(former?.car.carModelId, car.carModelId)) this.setState({ color: 0 });
    if (stores.length === 0) this.later(100, () => HelperUtils.alert("暂无此车辆的门店信息"));
    // The former store had no id for a panel that this one sells: the totals lack it.
    const skuIds = priceRequestIds(chosen, skus);
    // If the question carried the ids [5] and the new store's items give [5, 7] for the same
    // panels, 7 is lacking and the prices are asked for again.
    const isLacking = skuIds.some((id) => !question.skuIds.includes(id));
    // Asking again only after a change of store ends the cycle: the second answer comes from the
    // same store. The zero delay lets the new offer settle first, because `compareSkus` reads its
    // items from `offer.data`.
    if (isLacking && !sameId(former?.store?.id, store?.id)) this.later(0, () => this.compareSkus());
  }

  private failed(failure: LoadFailure) {
    // City and store go back to those of the offer still on show. If none was ever loaded, the
    // failed question stays and can be asked again.
    this.question = this.offer.data?.question ?? this.question;
    // These two kinds carry a message meant for the user; other failures get the general text. An
    // empty message shows no toast.
    const isTold = failure instanceof Refusal || failure instanceof NoCar;
    const message = isTold ? failure.message : "获取车辆信息出错";
    if (message) showToast(message);
  }
}
