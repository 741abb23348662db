import type { ServiceStore } from "@app/services/city/ServiceStore";
import { toastRefusal } from "@app/services/refusals";
import {
  addCar,
  askDefaultCar,
  carOfModel,
  hasRecord,
  isModel,
  type PickedCar,
  type ServicedCar,
} from "@components/maintenance/car";
import {
  askPackages,
  type MaintenanceItem,
  type MaintenanceRecommend,
} from "@components/maintenance/packages";
import { storesOfKind } from "@components/maintenance/StoreTiles";
import { givenList, type Id } from "@globals";
import { isDone } from "@network/envelope";
import type { Load } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { updateMyCar } from "@store/actions/MyCarActions";
import { withAnswer } from "@store/actions/withAnswer";
import { type BoundTo, bindStore } from "@store/bindStore";
import {
  type ChosenPackage,
  getLocalCityName,
  isSamePackage,
  type Plan,
  pricedAs,
  takeWashShopDetail,
} from "./plan";

interface StoreChoice {
  dealers: boolean;
  /** The first of its kind where none is named. */
  storeId: Id | undefined;
}

interface State extends StoreChoice {
  /** The detail list, in the order of choosing. */
  chosen: readonly ChosenPackage[];
  stores: readonly ServiceStore[];
  /** Its part is being replaced. */
  item?: MaintenanceItem | undefined;
  busy: boolean;
}

type CarFacts = Partial<Pick<Plan["myCarDetail"], "mileage" | "purchaseTime">>;

export const bind = bindStore([], { updateMyCar: withAnswer(updateMyCar) });

/** What the page of packages asks the service, and when. The prices shown are those of the store shown. */
export abstract class PlanScreen extends Screen<BoundTo<typeof bind>, State> {
  override state: State = { chosen: [], stores: [], dealers: true, storeId: undefined, busy: false };
  private picked: ServicedCar | undefined;

  protected readonly plan: Load<Plan & { record: ServicedCar | null }> = this.loads(
    async () => {
      const plan = await takeWashShopDetail(await getLocalCityName(), 1, this.picked?.id);
      return { ...plan, record: this.picked ?? (await askDefaultCar()) };
    },
    { onData: (plan) => this.begin(plan) },
  );

  protected get store(): ServiceStore | undefined {
    const shown = storesOfKind(this.state.stores, this.state.dealers);
    return shown.find(({ id }) => id === this.state.storeId) ?? shown[0];
  }

  override componentDidMount() {
    this.listen("userChanged", () => {
      this.picked = undefined;
    });
    this.forUser(this.plan);
  }

  private begin({ cityName, recommendArr, stores }: Plan) {
    const chosen = recommendArr.map((one) => ({ ...one, select: true }));
    // What is on its way was asked for the former car.
    for (const question of ["packages", "stores"]) this.latest(question, Promise.resolve());
    this.setState(
      { chosen, stores, dealers: true, storeId: undefined, busy: false },
      () => stores.length > 0 && this.addStores(cityName, 2),
    );
  }

  /** Until a page brings nothing new. The service refuses the one after its last. */
  private async addStores(cityName: string, page: number) {
    const more = await this.latest(
      "stores",
      takeWashShopDetail(cityName, page, this.picked?.id).catch(() => undefined),
    );
    const held = this.state.stores;
    const added = more?.stores.filter(({ id }) => !held.some((store) => store.id === id)) ?? [];
    if (added.length > 0)
      this.setState({ stores: [...held, ...added] }, () => this.addStores(cityName, page + 1));
  }

  protected addOrDelAllRecommendArr = (one: MaintenanceRecommend) => {
    const { chosen: former } = this.state;
    const others = former.filter((own) => !isSamePackage(own, one));
    if (others.length < former.length) this.setState({ chosen: others }, () => this.getSKUList(null));
    else
      this.setState({ chosen: [...former, { ...one, select: true }] }, () =>
        this.getSKUList(null, { chosen: former }),
      );
  };

  protected touch4SItem = () => {
    const { stores, dealers } = this.state;
    if (storesOfKind(stores, false).length > 0) this.changeStore({ dealers: !dealers, storeId: undefined });
  };

  protected touch4SAdrssItem = ({ id }: ServiceStore) =>
    this.changeStore({ dealers: this.state.dealers, storeId: id });

  private changeStore(choice: StoreChoice) {
    const { dealers, storeId } = this.state;
    this.setState(choice, () => this.getSKUList(this.store?.id ?? null, { dealers, storeId }));
  }

  /** Without a store the service prices for its first one. A failure brings the former choice back. */
  private async getSKUList(merchantId: Id | null, former?: StoreChoice | Pick<State, "chosen">) {
    const plan = this.plan.data;
    const maintenanceTemplateIds = this.state.chosen.map(({ maintenanceModelId }) => maintenanceModelId);
    if (!plan || maintenanceTemplateIds.length === 0) return;
    this.setState({ busy: true });
    const question = { cityName: plan.cityName, carSeriesId: plan.myCarDetail.carSerialId };
    const answer = await this.latest(
      "packages",
      askPackages({ ...question, merchantId, maintenanceTemplateIds }),
    );
    if (!isDone(answer)) {
      toastRefusal(answer);
      return this.setState((state) => ({ ...state, ...former, busy: false }));
    }
    const { maintenanceRecommends, merchants } = answer.data ?? {};
    this.setState(
      ({ chosen, storeId }) => ({
        chosen: pricedAs(chosen, givenList(maintenanceRecommends)),
        ...{ stores: givenList(merchants), storeId: merchantId === null ? undefined : storeId, busy: false },
      }),
      () => merchantId === null && !this.state.dealers && this.store?.id && this.getSKUList(this.store.id),
    );
  }

  /** The service replaces the whole car, so the change is laid over its record. */
  protected save(facts: CarFacts) {
    const { record, myCarDetail } = this.plan.data ?? {};
    if (!record || !myCarDetail || !hasRecord(record)) return showToast("请选择您的爱车");
    const show = (shown: CarFacts) =>
      this.plan.change((plan) =>
        plan.record?.id === record.id
          ? { ...plan, myCarDetail: { ...plan.myCarDetail, ...shown }, record: { ...plan.record, ...shown } }
          : plan,
      );
    show(facts);
    this.props.updateMyCar({ ...record, ...facts }, (answer) => {
      if (isDone(answer)) return;
      toastRefusal(answer);
      show({ mileage: myCarDetail.mileage, purchaseTime: myCarDetail.purchaseTime });
    });
  }

  protected takeCar = async (...[picked]: [car: PickedCar, isExisting?: true]) => {
    const former = this.plan.data?.record;
    const car = isModel(picked) ? await this.answer(addCar(carOfModel(picked))) : picked;
    if (!car) return;
    if (former && hasRecord(former) && former.id !== car.id) {
      this.props.updateMyCar({ ...former, myDefault: false }, () => {});
    }
    this.picked = car;
    this.plan.restart();
  };
}
