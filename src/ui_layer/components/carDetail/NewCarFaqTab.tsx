import type { RefreshControl, Scroll } from "@platform/view/Scroll";
import { Component, createRef } from "react";
import { newCarQuestions } from "./newCarQuestions";
import { QuestionList } from "./QuestionList";

/** The first one that is set tells how the page sells its car; none means at a fixed price. */
const saleModes = ["isGroupBuy", "isFloor", "isSecKill", "isAuction"] as const;

export type NewCarFaqTabProps = { [mode in (typeof saleModes)[number]]?: boolean } & {
  refreshView?: RefreshControl | undefined;
};

/** The tab "常见问题" of the new-car detail pages. */
export class NewCarFaqTab extends Component<NewCarFaqTabProps> {
  private readonly list = createRef<Scroll>();

  scrollToTop = (): void => this.list.current?.scrollTo(0);

  override render() {
    const mode = saleModes.find((one) => this.props[one]) ?? "isFixedPrice";
    return (
      <QuestionList ref={this.list} questions={newCarQuestions[mode]} refreshView={this.props.refreshView} />
    );
  }
}
