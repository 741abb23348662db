/*
 * Lists the cars a dealer sells online on a screen of their own. The dealer comes from the params,
 * the cars are asked for without a limit, and Loaded hands them to the list, which can also
 * refresh them.
 */
import { widgetPictures } from "@assets/widgets";
import { TitleBar } from "@components/bars/TitleBar";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { Screen } from "@platform/Screen";
import { List } from "@platform/view/List";
import { AgencyController } from "../AgencyController";
import { givenOrSample } from "../dealerRecord";
import { OnlineBuyRow } from "./OnlineBuyRow";

/** All cars that a dealer sells online. */
export default class AgencyOnlineBuyMoreCarList extends Screen<{ agencyInfo?: AgencyInfo }> {
  /**
   * Stands above `cars` because fields are set in the order they are written, and the request
   * there reads it.
   */
  private readonly dealer = givenOrSample(this.props.agencyInfo);
  private readonly cars = this.opensWith(() => AgencyController.getOnlineBuyCars(this.dealer), {
    whenIdle: true,
  });

  /**
   * Rows are keyed by place, as an item's id may be missing.
   */
  override render() {
    return (
      <>
        <TitleBar title="在线购车列表" noLine />
        <Loaded from={this.cars}>
          {(cars) => (
            <List
              items={cars}
              rowKey={(_, place) => place}
              row={(item) => <OnlineBuyRow item={item} merchantId={this.dealer.id} />}
              empty={<EmptyListView picture={widgetPictures.emptySearch} contextText="无更多车型!" />}
              refreshing={this.cars.refreshing}
              onRefresh={this.cars.refresh}
            />
          )}
        </Loaded>
      </>
    );
  }
}
