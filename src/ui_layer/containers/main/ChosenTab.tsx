import { LoadingPage } from "@components/states/LoadingPage";
import { Screen } from "@platform/Screen";
import type { ReactNode } from "react";

interface ChosenTabProps {
  index: number;
  children: ReactNode;
}

/** The page of a tab that stays empty until the tab is first chosen. */
export class ChosenTab extends Screen<ChosenTabProps, { isInit: boolean }> {
  override state = { isInit: false };

  override componentDidMount() {
    this.listen("tabInitClick", (index) => {
      if (index === this.props.index) this.setState({ isInit: true });
    });
  }

  override render() {
    return this.state.isInit ? this.props.children : <LoadingPage />;
  }
}
