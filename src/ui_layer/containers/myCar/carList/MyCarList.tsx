import { TitledPage } from "@components/bars/TitledPage";
import { ConfirmModal } from "@components/dialogs/ConfirmModal";
import { ResultDialog } from "@components/dialogs/ResultDialog";
import type { CarModel } from "@components/myCar/carPicker";
import { Loaded } from "@components/states/Loaded";
import { callGiven, f46, HelperUtils, openScene, sameId, scale, textNormal } from "@globals";
import type { Load } from "@platform/Load";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { changeMyDefaultCar, saveMyCar } from "@store/actions/MyCarActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { MyCar } from "@store/slices/mycar";
import { createRef } from "react";
import { AddCarButton } from "./AddCarButton";
import { leaveCarList } from "./leaveCarList";
import { MyCarRow } from "./MyCarRow";
import { deleteCar, getMyCarList, setDefaultCar } from "./myCars";
import { NoCars } from "./NoCars";

/** One of the user's cars, or a model that the caller is to add to them. */
type PickedCar = [car: MyCar, isExisting: true] | [car: CarModel];

export interface MyCarListParams {
  /** Who asks for a car; the user centre manages them. */
  from?: string;
  /** 1 or 2: a car with a known mileage leads on to a maintenance page. */
  jumpType?: number | string;
  /** "1": what can be done with each car shows from the start. */
  bottomShow?: string;
  callBack?: (...picked: PickedCar) => void;
}

interface State {
  managed: boolean;
  /** The car that the service is dealing with. */
  busy?: MyCar["id"] | undefined;
}

const MOST_CARS = 10;
const bind = bindStore(["mycar"], { changeMyDefaultCar, saveMyCar });

/** The user's cars: to manage them, or to pick one for the caller. */
class MyCarList extends Screen<MyCarListParams & BoundTo<typeof bind>, State> {
  override state: State = { managed: this.props.bottomShow === "1" };
  private readonly cars: Load<readonly MyCar[]> = this.opensWith<readonly MyCar[]>(
    () => getMyCarList(this.cars.data),
    {
      ofUser: true,
      onData: (cars) => {
        const current = cars.find(({ id }) => sameId(id, this.props.mycar.data.id));
        if (current) this.props.changeMyDefaultCar({ ...current });
      },
      tell: () => HelperUtils.alert("服务异常，请重试！"),
    },
  );
  private readonly result = createRef<ResultDialog>();
  private readonly question = createRef<ConfirmModal>();
  /** The car that the question is about. */
  private doomed: MyCar | undefined;

  private get picks(): boolean {
    const { from } = this.props;
    return Boolean(from) && from !== "UserCenter";
  }

  override componentDidMount() {
    this.listen("UPDATE_MY_FAVORITE_CAR_LIST_NOTIFY", () => this.cars.load());
  }

  /** One lock for all changes: a car that is deleted must not become the current one meanwhile. */
  private changeCar = this.onceFor([], async (car: MyCar, change: (car: MyCar) => Promise<void>) => {
    this.setState({ busy: car.id });
    await change(car);
    this.setState({ busy: undefined });
  });

  /** The caller has its car at once; the service may still be making it the default one. */
  private pick = async (car: MyCar) => {
    const { from, jumpType, callBack, changeMyDefaultCar } = this.props;
    this.whenIdle(() => {
      callGiven(callBack, { ...car, myDefault: true }, true);
      leaveCarList(from, jumpType, car);
    });
    if (!(await setDefaultCar(car, changeMyDefaultCar))) return;
    // The records stay the same ones: the editor may have one of them open.
    this.cars.change((cars) => cars.map((one) => Object.assign(one, { myDefault: one.id === car.id })));
  };

  private askToDelete = (car: MyCar) => {
    this.doomed = car;
    this.question.current?.open("删除车型后，车型数据将不再保留，您确认删除吗？");
  };

  private remove = async (car: MyCar) => {
    const { mycar, changeMyDefaultCar } = this.props;
    const cars = this.cars.data ?? [];
    const isCurrent = car.myDefault || sameId(car.id, mycar.data.id);
    if (cars.length <= 1 || isCurrent) return HelperUtils.alert("无法删除使用中的车辆");
    const left = await this.answer(deleteCar(car, cars, changeMyDefaultCar));
    if (!left) return;
    this.cars.change(() => left);
    this.result.current?.open("删除成功");
  };

  private add = () => {
    if ((this.cars.data?.length ?? 0) >= MOST_CARS) {
      showAlert({ title: "提示", message: "您的爱车数量已超过10辆，如需添加请删除" });
      return;
    }
    const { from, callBack } = this.props;
    openScene("SelectBrands", {
      from,
      callBack: typeof callBack === "function" ? callBack : this.saveNewCar,
    });
    HelperUtils.uploadAction(146);
  };

  /** For callers that don't add the car themselves. */
  private saveNewCar = async (car: CarModel) => {
    await this.props.saveMyCar(car);
    this.cars.load();
  };

  override render() {
    const { managed } = this.state;
    const manage = (
      <Touch style={look.manage} onPress={() => this.setState({ managed: !managed })}>
        <Text style={look.manageText}>{managed ? "完成" : "管理"}</Text>
      </Touch>
    );
    return (
      <TitledPage title="我的爱车" rightButton={this.picks && manage}>
        <Loaded from={this.cars}>{this.renderCars}</Loaded>
        <ConfirmModal
          ref={this.question}
          leftButtonText="我再想想"
          rightButtonText="确定删除"
          confirm={() => this.doomed && this.changeCar(this.doomed, this.remove)}
        />
        <ResultDialog ref={this.result} />
      </TitledPage>
    );
  }

  private renderCars = (cars: readonly MyCar[]) => {
    if (cars.length === 0) return <NoCars onAdd={this.add} />;
    return (
      <>
        <List items={cars} rowKey={({ id }) => id} row={(car) => this.renderCar(car)} />
        <AddCarButton pinned onPress={this.add} />
      </>
    );
  };

  private renderCar = (car: MyCar) => (
    <MyCarRow
      car={car}
      picks={this.picks}
      managed={this.state.managed}
      busy={car.id === this.state.busy}
      onPick={() => this.changeCar(car, this.pick)}
      onEdit={() => openScene("CarInfo", { carInfo: car })}
      onDelete={() => this.askToDelete(car)}
      onSwipeDelete={() => this.changeCar(car, this.remove)}
    />
  );
}
export default bind(MyCarList);

const look = styles({
  manage: { height: "100%", padding: `0 ${scale(50)}px`, justifyContent: "center" },
  manageText: { fontSize: f46, color: textNormal },
});
