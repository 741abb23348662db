import { Screen } from "@platform/Screen";
import { Fragment, type ReactNode } from "react";

/** What stands in here starts anew once another user may sign in, and answers on their way to it are lost. */
export class ForEachUser extends Screen<{ children: ReactNode }, { turn: number }> {
  override state = { turn: 0 };

  override componentDidMount() {
    this.listen(
      "userChanged",
      ({ formerLeft }) => formerLeft && this.setState(({ turn }) => ({ turn: turn + 1 })),
    );
  }

  override render() {
    return <Fragment key={this.state.turn}>{this.props.children}</Fragment>;
  }
}
