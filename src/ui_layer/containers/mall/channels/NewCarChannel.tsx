import { readKept } from "@app/services/keptValues";
import { TitleBar } from "@components/bars/TitleBar";
import { ground, HelperUtils, prepareScenes } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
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
    this.whenIdle(readStoredPages);
    this.until(prepareScenes("SearchCarList"));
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
      <Box style={look.page}>
        <TitleBar title="新车商城" />
        <NewCarChannelBar selectId={index} setIndex={this.setIndex} />
        <Page key={index} />
      </Box>
    );
  }
}

function countVisit(index: NewCarChannelIndex): void {
  const { statistic } = mallPages[index];
  if (statistic !== undefined) HelperUtils.uploadAction(statistic);
}

/** A copy that has been read once lies in memory, so its page stands in the very frame in which it is chosen. */
function readStoredPages(): void {
  for (const { Page } of Object.values(mallPages)) {
    if (Page.storedAs) readKept(Page.storedAs);
  }
}

const look = styles({ page: { flex: 1, background: ground.page } });
