import { givenId, givenText, HelperUtils } from "@globals";
import { Refusal } from "@network/read";
import type { Load } from "@platform/Load";
import { Screen } from "@platform/Screen";
import type { ServicedCar } from "../car";
import { cityToStartIn, type MaintenanceEntryParams } from "../entry";
import { getCouponData } from "./coupons";
import {
  getMainTainItems,
  getSelectItems,
  type ItemOffer,
  type MaintenanceOption,
  partGroupIdsOf,
} from "./options";

interface ItemsParams extends MaintenanceEntryParams {
  /** The page stands in the maintenance centre. */
  noTitleBar?: boolean;
  hasYearCard?: boolean;
}

/** Without an offer the service has said no. */
interface Items {
  offer?: ItemOffer;
  /** Stands in place of the totals. */
  errorText?: string;
  alert?: string;
}

export const Refresh = { CAR: 1, CITY: 2, OPTION: 3 } as const;
export const NOTHING_CHOSEN = "暂无支持的保养项";

/** Of the refusals that say what there are no items for. Any other may pass. */
const ERROR_TEXTS: Readonly<Record<string, string>> = {
  CLMAINT4001: "所选城市不支持保养项",
  CLMAINT4002: "所选商家不支持保养项",
  CLMAINT4004: "所选车型暂无保养项",
};

function refusedItems(error: unknown): Items {
  const errorText = error instanceof Refusal && ERROR_TEXTS[error.answer.code];
  if (!errorText) throw error;
  return { errorText, alert: givenText(error.answer.msg) || errorText };
}

/** What the item selection asks the service, and when. */
export abstract class ItemsScreen extends Screen<ItemsParams> {
  protected readonly coupons = this.loads(getCouponData);
  protected car: ServicedCar | undefined;
  protected cityName = cityToStartIn(this.props.cityName);
  /** Follows with the answer. */
  protected shownCity = this.cityName;
  /** Not priced yet: a further tap builds on it, and it is what is asked again after a failure. */
  private asked: MaintenanceOption[] | undefined;

  /** Always of the current car, mileage and city. */
  protected readonly items: Load<Items> = this.loads(() => this.askItems(), {
    onData: ({ alert }) => {
      this.asked = undefined;
      this.shownCity = this.cityName;
      if (alert) this.whenShown(() => HelperUtils.alert(alert));
    },
    onFailure: ({ message }) => {
      this.shownCity = this.cityName;
      // The choice shown still holds, and the failure stands in place of its price.
      if (this.items.data && !this.asked) return;
      this.items.data = undefined;
      if (message) this.whenShown(() => HelperUtils.alert(message));
    },
  });

  protected get errorText(): string | undefined {
    const { data, failure } = this.items;
    return this.car && failure ? failure.message || "保养项加载失败" : data?.errorText;
  }

  /** Another car, mileage or city lets the service choose anew. */
  chooseForRefresh = (
    kind: number,
    car?: ServicedCar,
    cityName?: string,
    option?: MaintenanceOption,
    wanted = false,
  ): void => {
    this.coupons.load();
    if (kind === Refresh.CAR) this.car = car;
    if (kind === Refresh.CITY && cityName) this.cityName = cityName;
    if (kind !== Refresh.OPTION) this.reload();
    else if (option) this.choose(option, wanted);
  };

  private reload(): void {
    this.asked = undefined;
    if (this.car) return void this.items.restart();
    this.shownCity = this.cityName;
    this.items.drop("");
  }

  protected reprice = (): void => {
    if (this.items.data?.offer?.selectItems.length) this.items.load();
  };

  private choose(option: MaintenanceOption, wanted: boolean): void {
    const offer = this.items.data?.offer;
    if (!offer) return;
    this.asked = getSelectItems({ ...offer, selectItems: this.asked ?? offer.selectItems }, option, wanted);
    this.items.load();
  }

  private async askItems(): Promise<Items> {
    const { car, cityName } = this;
    const offer = this.items.data?.offer;
    const asked = this.asked ?? offer?.selectItems;
    if (offer && asked?.length === 0)
      return { offer: { ...offer, selectItems: [] }, errorText: NOTHING_CHOSEN };
    return getMainTainItems({
      merchantId: givenId(this.props.merchantId) ?? null,
      carModelId: car?.carModelId,
      mileage: car?.mileage,
      partGroupIds: asked ? partGroupIdsOf(asked) : null,
      cityName,
    }).then((offer) => ({ offer }), refusedItems);
  }
}
