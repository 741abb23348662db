/*
 * Shows a car's maintenance plan, lets packages, parts and a store be chosen, and puts the ticked
 * packages into that store's cart. Loading, pricing and saving the car are inherited from
 * `PlanScreen`; what is here draws that state and hands its actions to the blocks. Ticks and
 * replaced parts change the state at once, without a request, and the total is summed anew at each
 * drawing. Booking sends the ticked packages and opens the choice of a time with the cart that
 * comes back.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { TotalBar } from "@components/bars/TotalBar";
import { cartLinesOf, putInCart } from "@components/maintenance/packages";
import { StoreTiles } from "@components/maintenance/StoreTiles";
import { Section } from "@components/rows/Section";
import ChangeParts from "@components/serviceStore/ChangeParts";
import { Loaded } from "@components/states/Loaded";
import { SpinnerOverlay } from "@components/states/SpinnerOverlay";
import { ground, openScene, space } from "@globals";
import { isDone } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import { showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import { Sending } from "@platform/Sending";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { CarBlock } from "./CarBlock";
import { bind, PlanScreen } from "./PlanScreen";
import { DeepPackageGrid, DuePackages, PackageDetail } from "./packageViews";
import { type ChosenPackage, needDrawPriceNum, type Plan, withPart } from "./plan";

/** The older way to a maintenance: packages go into the cart of one store. */
class SelfSeverWash extends PlanScreen {
  private readonly sending = new Sending(this);

  private pickCar = () => openScene("MyCarList", { from: "SelfSeverWash", callBack: this.takeCar });

  /**
   * Turns one tick over without asking for prices. An unticked package stays in the list and is
   * still priced with the others when the store changes, so ticking it again brings a current
   * price. The entry is found by identity, so `one` has to be the object from the list as drawn.
   */
  private selectWashItem(one: ChosenPackage) {
    this.setState(({ chosen }) => ({
      chosen: chosen.map((own) => (own === one ? { ...own, select: !own.select } : own)),
    }));
  }

  /**
   * Needs a ticked package and a store, and asks for them in that order before anything is sent.
   * The store is the one shown as chosen, which is the first of its kind until another is tapped.
   */
  private async bookOrder({ cityName, myCarDetail: car }: Plan) {
    const packages = this.state.chosen.filter(({ select }) => select);
    const merchantId = this.store?.id;
    if (packages.length === 0) return showAlert({ title: "提示", message: "请选择保养项或者勾选保养项" });
    if (merchantId === undefined) return showAlert({ title: "提示", message: "请选择保养门店" });
    const answer = await this.unlessReplaced(putInCart(cityName, car.id, cartLinesOf(packages, merchantId)));
    // Without an answer it ends silently; a refusal and an answer without data each show their own
    // message.
    if (!answer) return;
    if (!isDone(answer)) return toastRefusal(answer);
    // The next scene is built on this data, so a successful answer that lacks it must not open it.
    if (!answer.data) return showToast("返回数据为空");
    return openScene("SelectTime", {
      sever: true,
      data: answer.data,
      carModeId: car.id,
      carlogo: car.logo,
      carName: car.carName,
    });
  }

  override render() {
    // `item` decides whether the choice of another part is open. The 更换 of a card sets it, and
    // both cancelling and confirming clear it. Confirming puts the part in and closes the choice
    // in one update.
    const { item, busy } = this.state;
    return (
      <TitledPage title="自助保养">
        <Loaded from={this.plan}>{this.renderPlan}</Loaded>
        {item && (
          <ChangeParts
            itemDetail={item}
            merchantId={this.store?.id}
            carModelId={this.plan.data?.myCarDetail.id}
            cancleAction={() => this.setState({ item: undefined })}
            sureAction={(part) =>
              this.setState(({ chosen }) => ({ chosen: withPart(chosen, item, part), item: undefined }))
            }
          />
        )}
        <SpinnerOverlay visible={busy || this.sending.busy} titleHeight={0} />
      </TitledPage>
    );
  }

  /**
   * An arrow function, because `Loaded` receives it as a bare value and it still needs `this`.
   */
  private renderPlan = (plan: Plan) => {
    const { chosen, stores, dealers, busy } = this.state;
    // Both groups of tiles share one list and one action, so a deep package lands among the due
    // ones and is priced together with them.
    const choosing = { chosen, touchItem: this.addOrDelAllRecommendArr };
    return (
      <>
        <Scroll contentStyle={look.content} dragClosesKeyboard>
          <CarBlock car={plan.myCarDetail} onChangeCar={this.pickCar} save={(facts) => this.save(facts)} />
          <DuePackages packages={plan.recommendArr} {...choosing} />
          {plan.addRecommendArr.length > 0 && (
            <DeepPackageGrid packages={plan.addRecommendArr} {...choosing} />
          )}
          <Section>
            <StoreTiles
              stores={stores}
              dealers={dealers}
              chosen={this.store}
              unit="KM"
              note="95% 好评"
              onKind={this.touch4SItem}
              onPick={this.touch4SAdrssItem}
            />
          </Section>
          {chosen.map((one) => (
            <PackageDetail
              key={one.maintenanceModelId}
              one={one}
              onTick={() => this.selectWashItem(one)}
              onChangePart={(item) => this.setState({ item })}
            />
          ))}
        </Scroll>
        <TotalBar
          label="实付款： "
          sign="￥"
          total={needDrawPriceNum(chosen)}
          text="选择时段"
          busy={busy}
          onPress={() => void this.sending.run(() => this.bookOrder(plan))}
        />
      </>
    );
  };
}
export default bind(SelfSeverWash);

const look = styles({ page: { flex: 1, background: ground.page }, content: { paddingBottom: space.block } });
