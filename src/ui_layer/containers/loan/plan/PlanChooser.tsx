import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { isOffered, type LoanCar, type OfferedPlan, type Plan, type Terms } from "./product";
import { ChoiceSlider } from "./widgets/ChoiceSlider";
import { NOBODY_OFFERS, Notice } from "./widgets/companyRows";

const PAUSE_MS = 500;

export interface Choosing {
  /** The last answer. */
  plan: Plan;
  /** The sliders have moved on since. */
  stale: boolean;
  /** The same plan, while it can be applied for. */
  offered: OfferedPlan | undefined;
  sliders: ReactNode;
  /** Why there is nothing to apply for. */
  notice: ReactNode;
}

interface PlanChooserProps {
  car: LoanCar;
  /** Another model is on its way. */
  leaving: boolean;
  termTitle: string;
  /** The product's own plan, and how to get what it lacks. */
  first: Plan;
  complete?: (first: Plan) => Promise<Plan>;
  ask: (terms: Terms) => Promise<Plan>;
  children: (choosing: Choosing) => ReactNode;
}

/** Holds the terms that the sliders stand on, and the plan that the service has answered to them. */
export class PlanChooser extends Screen<PlanChooserProps> {
  private readonly first = this.props.first;
  private terms = this.first.terms;
  private stopPause: Stop | undefined;

  private readonly plan = this.opensWith(async () => {
    const { terms, first } = this;
    if (terms === first.terms) return this.props.complete?.(first) ?? first;
    await this.pause();
    return this.props.ask(terms);
  });

  /** A pause that the next one cuts short never ends. */
  private pause = () =>
    new Promise<void>((done) => {
      this.stopPause?.();
      this.stopPause = this.later(PAUSE_MS, done);
    });

  private move(change: Terms) {
    this.terms = { ...this.terms, ...change };
    this.plan.load();
  }

  private sliders() {
    const { car, termTitle } = this.props;
    const { scale, life } = this.terms;
    return (
      <>
        <ChoiceSlider
          title="首付"
          choices={car.scales}
          chosen={scale}
          onChoose={(scale) => this.move({ scale })}
        />
        <ChoiceSlider
          title={termTitle}
          choices={car.lives}
          chosen={life}
          onChoose={(life) => this.move({ life })}
        />
      </>
    );
  }

  private notice({ figures }: Plan) {
    if (!this.plan.failure) return !figures && !this.plan.busy && <Notice>{NOBODY_OFFERS}</Notice>;
    return (
      <Touch onPress={this.plan.load}>
        <Notice>分期方案加载失败，点击重试</Notice>
      </Touch>
    );
  }

  override render() {
    const { car, leaving, children } = this.props;
    const { data: answer } = this.plan;
    const plan = answer ?? this.first;
    const stale = leaving || plan.terms !== this.terms;
    // The product's own figures name no company to apply to until the answer has completed them.
    const offered = !stale && car.model && answer && isOffered(answer) ? answer : undefined;
    return children({ plan, stale, offered, sliders: this.sliders(), notice: this.notice(plan) });
  }
}
