/*
 * Shows the cars collected for comparison, lets the user tick, add and delete them, and opens the
 * comparison with those ticked. The cars live in the store and only the edit mode is kept here.
 * Loading joins the handed cars into the store's list; adding and deleting change the store first
 * and then call setMyCarPk. Ticks serve both modes: they choose what to compare, or what to delete
 * while editing.
 */
import { loadComparison, setMyCarPk, storeComparison } from "@app/services/carpk/comparison";
import { type CarToCompare, entriesIn, idsOf, tickedEntry, tickedOf } from "@app/services/carpk/entries";
import { TitleBar } from "@components/bars/TitleBar";
import { CarPkRow } from "@components/carpk/CarPkRow";
import { ConfirmModal } from "@components/dialogs/ConfirmModal";
import { EditBar } from "@components/shelf/EditBar";
import { EditButton } from "@components/shelf/EditButton";
import { Loaded } from "@components/states/Loaded";
import { openScene } from "@globals";
import { LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { List } from "@platform/view/List";
import { addCarPk, delCarPk, selectCarPk } from "@store/actions/CarPkActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef } from "react";
import { AddCarButton, CompareButton, NoCars } from "./parts";

export interface CarPkParams {
  /** Put at the head of the list, ticked. */
  selectCar?: readonly CarToCompare[] | CarToCompare;
}

const bind = bindStore(["carpk"], { loadComparison, setMyCarPk, addCarPk, delCarPk, selectCarPk });

/** The models that the user has collected. He ticks those to compare. */
class CarPk extends Screen<CarPkParams & BoundTo<typeof bind>, { isEdit: boolean }> {
  override state = { isEdit: false };
  private readonly question = createRef<ConfirmModal>();
  /** They join once, not again for another user. */
  private readonly handed = entriesIn(this.props.selectCar);
  /**
   * Emptying the handed list while passing it on means that a later restart passes none. If
   * loading reports failure but the store has cars, the preview lets them show and be edited; with
   * none, the failure itself is shown. It is thrown in both cases, so the load still counts as
   * failed and can be tried again.
   */
  private readonly opening = this.loads<true>(async (preview) => {
    if (await this.props.loadComparison(this.handed.splice(0))) return true;
    if (this.cars.length > 0) preview(true);
    throw new LoadFailure("网络异常");
  });

  override componentDidMount() {
    // Another user means another list, so the load starts over instead of keeping the former
    // result.
    this.forUser(() => this.opening.restart());
  }

  /**
   * Read from the props at each use, so that code running after an await sees the list as it is
   * then.
   */
  private get cars() {
    return this.props.carpk.data;
  }

  private onAddCar = () =>
    openScene("SelectBrands", {
      from: "CarPk",
      callBack: (model) => {
        // The store must have the car before setMyCarPk, which is given no list of its own. A car
        // just picked arrives ticked.
        this.props.addCarPk([tickedEntry(model)]);
        this.props.setMyCarPk();
      },
    });

  private goCarPkRes = () => {
    const ticked = tickedOf(this.cars);
    // With no tick or a single one the user gets a matching message and stays here.
    if (ticked.length < 2) {
      showToast(ticked.length === 0 ? "请选择车辆" : "请选择至少两款车型进行对比");
      return;
    }
    const { addCarPk, selectCarPk } = this.props;
    // Stores the whole list, not just the ticked cars, so that the others are kept and the ticks
    // are found again.
    storeComparison(this.cars);
    openScene("CarPkMain", { blockData: ticked, ids: idsOf(ticked), addCarPk, selectCarPk });
  };

  private delCarPk = () => {
    // The ids are taken from the ticks at the moment of confirming.
    this.props.delCarPk(idsOf(tickedOf(this.cars)));
    this.props.setMyCarPk();
  };

  override render() {
    const { isEdit } = this.state;
    const edit = (
      <EditButton text={isEdit ? "完成" : "编辑"} onPress={() => this.setState({ isEdit: !isEdit })} />
    );
    // The edit button waits for the load to have data, and the bar at the bottom for at least one
    // car.
    return (
      <>
        <TitleBar title="车型对比" rightButton={this.opening.data && edit} />
        <Loaded from={this.opening}>
          {() => (
            <>
              {!isEdit && <AddCarButton onPress={this.onAddCar} />}
              <List
                items={this.cars}
                rowKey={({ id }) => id}
                row={({ id, name, checked }) => (
                  <CarPkRow
                    name={name}
                    checked={checked}
                    onTick={() => this.props.selectCarPk(id, !checked)}
                  />
                )}
                empty={<NoCars />}
              />
              {this.cars.length > 0 && this.renderBar()}
            </>
          )}
        </Loaded>
        <ConfirmModal ref={this.question} confirm={this.delCarPk} />
      </>
    );
  }

  private renderBar() {
    const ticked = tickedOf(this.cars).length;
    if (!this.state.isEdit) return <CompareButton ready={ticked >= 2} onPress={this.goCarPkRes} />;
    // With two of three ticked this is false and the switch ticks all; with three of three it
    // clears them. An undefined id addresses every car. The caller makes sure that the list isn't
    // empty, so 0 never equals 0 here.
    const all = ticked === this.cars.length;
    return (
      <EditBar
        halves
        all={all}
        onAll={() => this.props.selectCarPk(undefined, !all)}
        removeText="删除"
        onRemove={() => this.question.current?.open("确定删除吗？")}
      />
    );
  }
}
export default bind(CarPk);
