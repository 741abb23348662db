import { givenId, givenText, HelperUtils } from "@globals";
import { Refusal } from "@network/read";
import { failureOf, LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import type { ServicedCar } from "../car";
import { cityToStartIn, type MaintenanceEntryParams } from "../entry";
import { getCouponData, type ReceivableCoupon } from "./coupons";
import {
  getMainTainItems,
  getSelectItems,
  type ItemOffer,
  type MaintenanceOption,
  partGroupIdsOf,
} from "./options";

export interface ItemsParams extends MaintenanceEntryParams {
  /** The page stands in the maintenance centre. */
  noTitleBar?: boolean;
  hasYearCard?: boolean;
}

interface State {
  /** Always of the current car, mileage and city. */
  offer?: ItemOffer | undefined;
  errorText?: string | undefined;
  /** The service has not said no: asking again may help. */
  unanswered?: boolean;
  coupons: readonly ReceivableCoupon[];
  busy: boolean;
}

export const Refresh = { CAR: 1, CITY: 2, OPTION: 3 } as const;
export const NOTHING_CHOSEN = "暂无支持的保养项";

const ERROR_TEXTS: Readonly<Record<string, string>> = {
  CLMAINT4001: "所选城市不支持保养项",
  CLMAINT4002: "所选商家不支持保养项",
  CLMAINT4004: "所选车型暂无保养项",
};

/** What the item selection asks the service, and when. */
export abstract class ItemsScreen extends Screen<ItemsParams, State> {
  override state: State = { coupons: [], busy: false };
  protected car: ServicedCar | undefined;
  protected cityName = cityToStartIn(this.props.cityName);
  /** On its way to be priced: a further tap builds on it. */
  private asked: MaintenanceOption[] | undefined;

  /** Another car, mileage or city lets the service choose anew. */
  chooseForRefresh = (
    kind: number,
    car?: ServicedCar | null,
    cityName?: string | null,
    option?: MaintenanceOption,
    wanted = false,
  ): void => {
    this.loadCoupons();
    if (kind === Refresh.CAR && car) this.car = car;
    if (kind === Refresh.CITY && cityName) this.cityName = cityName;
    if (kind !== Refresh.OPTION) this.reload();
    else if (option) this.choose(option, wanted);
  };

  protected reload = (): void => {
    this.setState({ offer: undefined, errorText: undefined, unanswered: false });
    if (this.car) this.load(undefined);
  };

  private choose(option: MaintenanceOption, wanted: boolean): void {
    const { offer } = this.state;
    if (!offer) return;
    const selection = getSelectItems(
      { ...offer, selectItems: this.asked ?? offer.selectItems },
      option,
      wanted,
    );
    if (selection.length > 0) return void this.load(selection);
    // What is on its way would bring the dropped option back.
    this.latest("items", Promise.resolve());
    this.asked = undefined;
    this.setState({ offer: { ...offer, selectItems: [] }, errorText: NOTHING_CHOSEN, busy: false });
  }

  private async load(selection: MaintenanceOption[] | undefined) {
    this.asked = selection;
    this.setState({ busy: true });
    const question = {
      merchantId: givenId(this.props.merchantId) ?? null,
      ...{ carModelId: this.car?.carModelId, mileage: this.car?.mileage, cityName: this.cityName },
      partGroupIds: selection ? partGroupIdsOf(selection) : null,
    };
    const offer = await this.latest("items", getMainTainItems(question).catch(failureOf));
    this.asked = undefined;
    this.show(offer);
  }

  private show(offer: ItemOffer | LoadFailure) {
    if (!(offer instanceof LoadFailure)) return this.setState({ offer, errorText: undefined, busy: false });
    const { code, msg } = offer instanceof Refusal ? offer.answer : { code: -1, msg: undefined };
    const message = givenText(msg) || "暂无支持保养项";
    const unanswered = typeof code === "number";
    this.setState({ offer: undefined, errorText: ERROR_TEXTS[code] ?? message, unanswered, busy: false });
    HelperUtils.alert(message);
  }

  private async loadCoupons() {
    const coupons = await this.latest("coupons", getCouponData());
    if (coupons.length > 0) this.setState({ coupons });
  }
}
