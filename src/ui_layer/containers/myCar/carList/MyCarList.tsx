import { TitleBar } from "@components/bars/TitleBar";
import { ConfirmModal } from "@components/dialogs/ConfirmModal";
import { ResultDialog } from "@components/dialogs/ResultDialog";
import type { CarModel } from "@components/myCar/carPicker";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { callGiven, globalstyles, HelperUtils, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { type ApiEnvelope, isDone, isSuccess, messageOf } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SessionStore } from "@network/SessionStore";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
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
  /** Null: they could not be had. */
  list: readonly MyCar[] | null | undefined;
  managed: boolean;
  /** The car that the service is dealing with. */
  busy?: MyCar["id"] | undefined;
}

const MOST_CARS = 10;
const bind = bindStore(["mycar"], { changeMyDefaultCar, saveMyCar });

function tell(answer: ApiEnvelope): void {
  const message = messageOf(answer);
  if (message) HelperUtils.alert(message);
}

/** The user's cars: to manage them, or to pick one for the caller. */
class MyCarList extends Screen<MyCarListParams & BoundTo<typeof bind>, State> {
  override state: State = { list: undefined, managed: this.props.bottomShow === "1" };
  private readonly result = createRef<ResultDialog>();
  private readonly question = createRef<ConfirmModal>();
  /** The car that the question is about. */
  private doomed: MyCar | undefined;

  private get picks(): boolean {
    const { from } = this.props;
    return Boolean(from) && from !== "UserCenter";
  }

  override componentDidMount() {
    this.listen("UPDATE_MY_FAVORITE_CAR_LIST_NOTIFY", this.getMyCarList);
    // It may be another user who has signed in over the list.
    this.listen("HAS_LOGIN_NOTIFY", () => this.setState({ list: undefined }, this.getMyCarList));
    this.getMyCarList();
  }

  private getMyCarList = async () => {
    const answer = await this.latest("list", HttpClient.get<MyCar[] | null>(ApiEndpoints.MYCAR_LIST));
    if (isSuccess(answer)) this.setState({ list: answer.data ?? [] });
    else {
      this.setState(({ list }) => ({ list: list ?? null }));
      if (messageOf(answer)) HelperUtils.alert("服务异常，请重试！");
    }
  };

  /** The caller has its car at once; the service may still be making it the default one. */
  private pick = this.once(async (car: MyCar) => {
    const { from, jumpType, callBack } = this.props;
    const changed = this.onSetDefault(car);
    this.whenIdle(() => {
      callGiven(callBack, { ...car, myDefault: true }, true);
      leaveCarList(from, jumpType, car);
    });
    await this.whileBusy(car, changed);
  });

  private async whileBusy<T>({ id }: MyCar, work: Promise<T>): Promise<T> {
    this.setState({ busy: id });
    const result = await work;
    this.setState({ busy: undefined });
    return result;
  }

  /** Goes on when the list has closed: the whole app reads the current car. */
  private async onSetDefault(car: MyCar) {
    const session = SessionStore.session();
    const answer = await HttpClient.post(addressOf(ApiEndpoints.MYCAR_DEFAULT, car.id));
    if (session !== SessionStore.session()) return;
    if (!isDone(answer)) {
      tell(answer);
      return;
    }
    // The records stay the same ones: the editor may have one of them open.
    for (const one of this.state.list ?? []) one.myDefault = one.id === car.id;
    this.forceUpdate();
    this.props.changeMyDefaultCar({ ...car, myDefault: true });
  }

  private askToDelete = (car: MyCar) => {
    this.doomed = car;
    this.question.current?.open("删除车型后，车型数据将不再保留，您确认删除吗？");
  };

  private deleteCar = this.once(async (car: MyCar | undefined) => {
    const { list } = this.state;
    if (!car || !list) return;
    const isCurrent = car.myDefault || String(car.id) === String(this.props.mycar.data.id);
    if (list.length <= 1 || isCurrent) {
      HelperUtils.alert("无法删除使用中的车辆");
      return;
    }
    const address = addressOf(ApiEndpoints.MYCAR_INFO_DEL, { carId: car.id });
    const deleted = this.latest("delete", HttpClient.post<MyCar[] | null>(address));
    const answer = await this.whileBusy(car, deleted);
    if (!isDone(answer)) {
      tell(answer);
      return;
    }
    const left = answer.data ?? [];
    this.setState({ list: left });
    this.props.changeMyDefaultCar(left.find(({ myDefault }) => myDefault));
    this.result.current?.open("删除成功");
  });

  private add = () => {
    if ((this.state.list?.length ?? 0) >= MOST_CARS) {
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
    this.getMyCarList();
  };

  override render() {
    const { list, managed } = this.state;
    const manage = (
      <Touch style={look.manage} onPress={() => this.setState({ managed: !managed })}>
        <Text style={look.manageText}>{managed ? "完成" : "管理"}</Text>
      </Touch>
    );
    return (
      <Box style={look.page}>
        <TitleBar title="我的爱车" rightButton={this.picks && manage} />
        {list?.length === 0 ? <NoCars onAdd={this.add} /> : this.renderCars()}
        <ConfirmModal
          ref={this.question}
          leftButtonText="我再想想"
          rightButtonText="确定删除"
          confirm={() => this.deleteCar(this.doomed)}
        />
        <ResultDialog ref={this.result} />
      </Box>
    );
  }

  private renderCars() {
    const { list, managed } = this.state;
    if (list === null) return <NetFailure onReload={this.getMyCarList} />;
    return (
      <>
        {list ? (
          <List items={list} rowKey={({ id }) => id} row={(car) => this.renderCar(car, managed)} />
        ) : (
          <LoadingPage />
        )}
        <AddCarButton pinned onPress={this.add} />
      </>
    );
  }

  private renderCar = (car: MyCar, managed: boolean) => (
    <MyCarRow
      car={car}
      picks={this.picks}
      managed={managed}
      busy={car.id === this.state.busy}
      onPick={() => this.pick(car)}
      onEdit={() => openScene("CarInfo", { carInfo: car })}
      onDelete={() => this.askToDelete(car)}
      onSwipeDelete={() => this.deleteCar(car)}
    />
  );
}
export default bind(MyCarList);

const { exchange, f46, sc9, textNormal } = globalstyles;
const look = styles({
  page: { flex: 1, minHeight: 0, background: sc9 },
  manage: { height: "100%", padding: `0 ${exchange(50)}px`, justifyContent: "center" },
  manageText: { fontSize: f46, color: textNormal },
});
