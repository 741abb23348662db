import { TitledPage } from "@components/bars/TitledPage";
import { SlideInDrawer } from "@components/dialogs/SlideInDrawer";
import { Loaded } from "@components/states/Loaded";
import { deviceWidth, HelperUtils, type Id, scale } from "@globals";
import { recordOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { createRef, Fragment, type ReactNode } from "react";
import { ModelPanel } from "./ModelPanel";
import { carOf, type LoanCar, type LoanModel, type LoanProduct } from "./product";

export interface ShownCar<P extends LoanProduct> {
  car: LoanCar<P>;
  /** Another model is on its way. */
  leaving: boolean;
  openModels: () => void;
}

interface LoanCarPageProps<P extends LoanProduct> {
  title: string;
  /** Of the model to begin with. */
  productId: Id;
  ask: (productId: Id) => Promise<P | undefined>;
  /** Made anew for each answer, so that nothing of one model's plan stays with the next. */
  children: (shown: ShownCar<P>) => ReactNode;
}

/** A page about the loans of one model, which another one of its series can replace. */
export class LoanCarPage<P extends LoanProduct> extends Screen<LoanCarPageProps<P>> {
  private readonly drawer = createRef<SlideInDrawer>();
  private productId = this.props.productId;
  private answers = 0;

  private readonly car = this.opensWith(
    async () => {
      const { productId } = this;
      return carOf(productId, recordOf(await this.props.ask(productId)));
    },
    {
      onData: () => {
        this.answers += 1;
      },
      tell: ({ message }) => HelperUtils.alert(message),
    },
  );

  private openModels = () => this.drawer.current?.open();

  private switchTo = ({ productId }: LoanModel) => {
    this.drawer.current?.close();
    if (!productId) return;
    this.productId = productId;
    this.car.load();
  };

  override render() {
    const { title, children } = this.props;
    const { data, busy: leaving } = this.car;
    return (
      <TitledPage title={title}>
        <Loaded from={this.car}>
          {(car) => (
            <Fragment key={this.answers}>{children({ car, leaving, openModels: this.openModels })}</Fragment>
          )}
        </Loaded>
        <SlideInDrawer ref={this.drawer} width={deviceWidth - scale(270)}>
          {data && <ModelPanel car={data} onPick={this.switchTo} />}
        </SlideInDrawer>
      </TitledPage>
    );
  }
}
