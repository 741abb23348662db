import type { ServiceStore } from "@app/services/city/ServiceStore";
import {
  addCar,
  askCarOfModel,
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
import { toastRefusal } from "@network/refusals";
import type { Load } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { updateMyCar } from "@store/actions/MyCarActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import {
  type ChosenPackage,
  getLocalCityName,
  isSamePackage,
  type Plan,
  pricedAs,
  takeWashShopDetail,
} from "./plan";

interface Choice {
  /** The detail list, in the order of choosing. */
  chosen: readonly ChosenPackage[];
  /** The kind of stores that is shown. */
  dealers: boolean;
}

interface State extends Choice {
  stores: readonly ServiceStore[];
  /** Null: the first of the shown kind. */
  storeId: Id | null;
  /** Its part is being replaced. */
  item?: MaintenanceItem | undefined;
  /** A choice is being priced: nothing else can be chosen meanwhile. */
  busy: boolean;
}

type CarFacts = Partial<Pick<Plan["myCarDetail"], "mileage" | "purchaseTime">>;

export const bind = bindStore([], { updateMyCar });

/** What the page of packages asks the service, and when. The prices shown are those of the store shown. */
export abstract class PlanScreen extends Screen<BoundTo<typeof bind>, State> {
  override state: State = { chosen: [], stores: [], dealers: true, storeId: null, busy: false };
  private pickedId: Id | undefined;

  protected readonly plan: Load<Plan & { record: ServicedCar | null }> = this.opensWith(
    async () => {
      const plan = await takeWashShopDetail(await getLocalCityName(), 1, this.pickedId);
      return { ...plan, record: await askCarOfModel(plan.myCarDetail.id) };
    },
    {
      ofUser: true,
      onData: (plan) => {
        const former = this.plan.data;
        // The same user is back: what he has chosen for this car stays.
        if (!former || former.myCarDetail.id !== plan.myCarDetail.id) this.begin(plan);
      },
    },
  );

  protected get store(): ServiceStore | undefined {
    const shown = storesOfKind(this.state.stores, this.state.dealers);
    return shown.find(({ id }) => id === this.state.storeId) ?? shown[0];
  }

  override componentDidMount() {
    this.listen("userChanged", ({ formerLeft }) => {
      if (formerLeft) this.pickedId = undefined;
    });
  }

  private begin({ cityName, recommendArr, stores }: Plan) {
    const chosen = recommendArr.map((one) => ({ ...one, select: true }));
    // What is on its way was asked for the former car.
    for (const question of ["packages", "stores"]) this.latest(question, Promise.resolve());
    this.setState(
      { chosen, stores, dealers: true, storeId: null, busy: false },
      () => stores.length > 0 && this.addStores(cityName, 2),
    );
  }

  /** Until a page brings nothing new. The service refuses the one after its last. */
  private async addStores(cityName: string, page: number) {
    const more = await this.latest(
      "stores",
      takeWashShopDetail(cityName, page, this.pickedId).catch(() => undefined),
    );
    const held = this.state.stores;
    const added = more?.stores.filter(({ id }) => !held.some((store) => store.id === id)) ?? [];
    if (added.length > 0)
      this.setState({ stores: [...held, ...added] }, () => this.addStores(cityName, page + 1));
  }

  protected addOrDelAllRecommendArr = (one: MaintenanceRecommend) => {
    const { chosen } = this.state;
    const others = chosen.filter((own) => !isSamePackage(own, one));
    if (others.length < chosen.length) this.setState({ chosen: others }, () => this.getSKUList(null));
    else this.getSKUList(null, { chosen: [...chosen, { ...one, select: true }] });
  };

  protected touch4SItem = () => {
    const { stores } = this.state;
    const dealers = !this.state.dealers;
    if (storesOfKind(stores, false).length > 0)
      this.getSKUList(storesOfKind(stores, dealers)[0]?.id ?? null, { dealers });
  };

  protected touch4SAdrssItem = ({ id }: ServiceStore) => this.getSKUList(id ?? null);

  /** Takes a choice once it is priced for the store shown; without one the service prices for its first 4S store. */
  private async getSKUList(merchantId: Id | null, changed: Partial<Choice> = {}): Promise<void> {
    const choice = { chosen: this.state.chosen, dealers: this.state.dealers, ...changed };
    const plan = this.plan.data;
    if (!plan || choice.chosen.length === 0) return this.setState({ ...choice, storeId: merchantId });
    this.setState({ busy: true });
    const answer = await this.latest(
      "packages",
      askPackages({
        cityName: plan.cityName,
        carSeriesId: plan.myCarDetail.carSerialId,
        merchantId,
        maintenanceTemplateIds: choice.chosen.map(({ maintenanceModelId }) => maintenanceModelId),
      }),
    );
    this.setState({ busy: false });
    if (!isDone(answer)) return toastRefusal(answer);
    const stores = givenList(answer.data?.merchants);
    const [first] = storesOfKind(stores, choice.dealers);
    if (merchantId === null && !choice.dealers && first?.id) return this.getSKUList(first.id, choice);
    const chosen = pricedAs(choice.chosen, givenList(answer.data?.maintenanceRecommends));
    this.setState({ ...choice, chosen, stores, storeId: merchantId });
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
    this.props.updateMyCar(record, facts, (answer) => {
      if (isDone(answer)) return;
      toastRefusal(answer);
      show({ mileage: myCarDetail.mileage, purchaseTime: myCarDetail.purchaseTime });
    });
  }

  protected takeCar = async (...[picked]: [car: PickedCar, isExisting?: true]) => {
    const car = isModel(picked) ? await this.answer(addCar(carOfModel(picked))) : picked;
    if (!car) return;
    this.pickedId = car.id;
    this.plan.restart();
  };
}
