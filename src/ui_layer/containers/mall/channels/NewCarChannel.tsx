/*
 * Switches between the mall's channel pages and keeps the bar above them in step. The index comes
 * from the params at first and from the bar afterwards, each time through `pageIndexOf`, and picks
 * the page out of `mallPages`. A visit is counted on mounting and on every choice, so choosing the
 * open page again counts it without remounting it.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { LoadingPage } from "@components/states/LoadingPage";
import { HelperUtils, prepareScenes } from "@globals";
import { bringAhead } from "@platform/ahead";
import { Screen } from "@platform/Screen";
import { Suspense } from "react";
import { mallPages, type NewCarChannelIndex, pageIndexOf } from "./mallPages";
import { NewCarChannelBar } from "./NewCarChannelBar";

interface NewCarChannelParams {
  /** The page shown first. */
  index?: NewCarChannelIndex | `${NewCarChannelIndex}`;
}

/** The new-car mall: one channel for each way to buy, under a bar that changes them. */
export default class NewCarChannel extends Screen<NewCarChannelParams, { index: NewCarChannelIndex }> {
  override state = { index: pageIndexOf(this.props.index) };

  override componentDidMount() {
    countVisit(this.state.index);
    this.until(prepareScenes("SearchCarList"));
    this.until(bringAhead(...Object.values(mallPages).map(({ bring }) => bring)));
  }

  private setIndex = (id: number) => {
    const index = pageIndexOf(id);
    countVisit(index);
    this.setState({ index });
  };

  override render() {
    const { index } = this.state;
    const { Page } = mallPages[index];
    return (
      <TitledPage title="新车商城">
        <NewCarChannelBar selectId={index} setIndex={this.setIndex} />
        <Suspense fallback={<LoadingPage />}>
          <Page key={index} />
        </Suspense>
      </TitledPage>
    );
  }
}

function countVisit(index: NewCarChannelIndex): void {
  const { statistic } = mallPages[index];
  // A page without a statistic is not counted; the test is against undefined, so a 0 would be
  // sent.
  if (statistic !== undefined) HelperUtils.uploadAction(statistic);
}
