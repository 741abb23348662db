import type { CarModel } from "@components/myCar/carPicker";
import { isReading, MileageField } from "@components/myCar/MileageField";
import { callGiven, givenText, HelperUtils, openScene } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { CarStrip, NoCarStrip, readingLook } from "./CarStrip";
import {
  addCar,
  askDefaultCar,
  carOfModel,
  givenCar,
  hasRecord,
  isModel,
  mileageOf,
  type ServicedCar,
  saveMileage,
} from "./car";
import { CarChange, type MaintenanceEntryParams } from "./entry";

interface MaintainCarHeaderProps
  extends Pick<MaintenanceEntryParams, "from" | "jumpType" | "beforMainteCallback"> {
  /** Read once. Without it the header looks for the user's default car. */
  carInfo?: ServicedCar | undefined;
  /** The car is a card's: it can't be changed, and the mileage is only held for `getMileage`. */
  isYearCard?: boolean;
  /** Hears of every car and every mileage that the header takes up; of none when the next user has none. */
  refreshFun?: (kind: 1, car: ServicedCar | undefined) => void;
  /** The keypad is the page's, which passes its text and its closing on to `setText` and `closeEdit`. */
  showKeyboard: (text: string) => void;
}

interface State {
  car: ServicedCar | undefined;
  /** As shown: it may be on its way to the service. */
  mileage: string;
}

/** The car that is to be maintained, with its mileage. */
export class MaintainCarHeader extends Screen<MaintainCarHeaderProps, State> {
  private readonly given = this.props.isYearCard ? this.props.carInfo : givenCar(this.props.carInfo);
  override state: State = { car: this.given, mileage: mileageOf(this.given) };
  private readonly field = createRef<MileageField>();
  private readonly defaultCar = this.loads(askDefaultCar, {
    onData: (car) => car?.id !== this.state.car?.id && this.take(car ?? undefined),
    onFailure: ({ message }) => message && showToast(message === "网络异常" ? "请检查网络" : message),
  });

  getMileage = (): string => this.field.current?.reading ?? "";
  setText = (text: string): void => this.field.current?.setText(text);
  closeEdit = (): void => void this.field.current?.closeEdit();

  /** A later page has saved the car shown, or its plate. What it needs stays the same. */
  takeRecord(car: ServicedCar): void {
    this.setState({ car });
    callGiven(this.props.beforMainteCallback, car, CarChange.ADDED);
  }

  override componentDidMount() {
    if (this.props.isYearCard) return;
    this.listen("ON_EXCHANGE_CAR", this.changeCar);
    this.listen("userChanged", ({ signedIn, formerLeft }) => {
      const { car } = this.state;
      if (signedIn && (!car || (formerLeft && hasRecord(car)))) this.defaultCar.load();
    });
    if (this.given) this.callPropsRefresh(this.given);
    else if (HelperUtils.isLogin()) this.defaultCar.load();
  }

  private take(car: ServicedCar | undefined) {
    this.setState({ car, mileage: mileageOf(car) });
    this.callPropsRefresh(car);
  }

  private callPropsRefresh(car: ServicedCar | undefined) {
    this.props.refreshFun?.(1, car && { ...car, mileage: mileageOf(car) || 0 });
  }

  private changeCar = () => {
    const from = givenText(this.props.from) || "NSelfMainTainPage";
    if (!HelperUtils.isLogin()) return openScene("SelectBrands", { from, callBack: this.takeModel });
    return openScene("MyCarList", {
      from,
      jumpType: this.props.jumpType,
      callBack: (...[car]) => (isModel(car) ? this.addModel(car) : this.takeOwnCar(car)),
    });
  };

  private takeModel = (model: CarModel) => {
    const { beforMainteCallback } = this.props;
    if (typeof beforMainteCallback === "function") beforMainteCallback(model, CarChange.PICKED);
    else this.take(carOfModel(model));
  };

  private takeOwnCar(car: ServicedCar) {
    this.take(car);
    callGiven(this.props.beforMainteCallback, car, CarChange.PICKED);
  }

  /** The picker may have closed this page on its way back: the caller is told all the same. */
  private async addModel(model: CarModel) {
    const car = await addCar(carOfModel(model));
    if (!car) return;
    callGiven(this.props.beforMainteCallback, car, CarChange.ADDED);
    this.take(await this.answer(Promise.resolve(car)));
  }

  private takeMileage = (entry: number | string) => {
    const { car } = this.state;
    const mileage = String(entry).trim();
    if (!car) return;
    // The back key closes an emptied keypad: the field then shows the car's mileage again.
    if (mileage === "" && !this.props.isYearCard) return Promise.resolve();
    const isNew = mileage !== mileageOf(car);
    const isTaken = !isNew || isReading(mileage);
    this.setState({ mileage: isTaken ? mileage : "" });
    return isNew && isTaken && !this.props.isYearCard ? this.save(car, mileage) : undefined;
  };

  private async save(car: ServicedCar, mileage: string) {
    const changed = await this.latest("mileage", saveMileage(car, mileage));
    const shown = this.state.car;
    if (shown?.id !== car.id || shown?.carModelId !== car.carModelId) return;
    if (!changed) return this.setState({ mileage: mileageOf(shown) });
    this.take(changed);
    if (changed.id === car.id) callGiven(this.props.beforMainteCallback, mileage, CarChange.MILEAGE);
    else callGiven(this.props.beforMainteCallback, changed, CarChange.ADDED);
  }

  override render() {
    const { isYearCard, showKeyboard } = this.props;
    const { car, mileage } = this.state;
    if (!car) return <NoCarStrip busy={this.defaultCar.busy} onPress={this.changeCar} />;
    return (
      <CarStrip car={car} onChange={isYearCard ? undefined : this.changeCar}>
        <MileageField
          ref={this.field}
          mileage={mileage}
          quiet={isYearCard === true}
          textStyle={readingLook}
          showKeyboard={showKeyboard}
          callback={this.takeMileage}
        />
      </CarStrip>
    );
  }
}
