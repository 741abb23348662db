/*
 * Shows the user's group buys in two tabs, new cars and car goods, each with a load of its own.
 * Signing in, order events and the rows' `reload` reach only the load of the tab in view; the
 * other is started afresh when the user turns to it. The page also owns the one share panel, which
 * rows open by handing up a card. After a payment for car goods it loads the list again before it
 * opens the group's page.
 */
import { GROUP_SHARE_TYPE } from "@app/services/goods/groupLinks";
import type { ShareObject } from "@app/services/ShareService";
import { orderPictures } from "@assets/order";
import { TitledPage } from "@components/bars/TitledPage";
import { ImageTextFooter } from "@components/lists/ImageTextFooter";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { TitleTypeTabBar } from "@components/tabs/TitleTypeTabBar";
import { f48, givenText, ground, type Id, stroke } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getList } from "@network/getList";
import type { Load } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { createRef, type ReactNode } from "react";
import { GROUP_SHARING } from "../bargaining";
import { type CarLifeGroupOrder, CarLifeRow, showGroup } from "./CarLifeRow";
import { type GroupBuyOrder, NewCarRow } from "./NewCarRow";

/**
 * The order matters: the tab bar reports a place in this list, which is compared with `NEW_CARS`
 * (0) and `CAR_LIFE` (1).
 */
const TABS = ["新车团购", "车生活团购"];
const NEW_CARS = 0;
const CAR_LIFE = 1;

/** There is no further page. */
const askForOrders = <Order extends object>(endpoint: string) =>
  getList<Order>(addressOf(endpoint, { pageNumber: 1, pageSize: 100 }));

/** The user's group buys of new cars, and of car goods. */
export default class MyGroupPurchaseList extends Screen<{ initialIndex?: number }, { tab: number }> {
  /**
   * Compared as text, so 0 and "0" both open the new cars. Any other value, or none, opens the car
   * goods.
   */
  override state = { tab: givenText(this.props.initialIndex) === String(NEW_CARS) ? NEW_CARS : CAR_LIFE };
  private readonly sharePanel = createRef<SharePopupHandle>();
  private readonly cars = this.loads(() => askForOrders<GroupBuyOrder>(ApiEndpoints.MINE_GROUP_LIST));
  private readonly goods = this.loads(() =>
    askForOrders<CarLifeGroupOrder>(ApiEndpoints.CARLIVE_GROUP_PURCHASE_MY_PURCHASE_LIST),
  );

  /**
   * Looked up at each use, so it follows the tab.
   */
  private get shown() {
    return this.state.tab === NEW_CARS ? this.cars : this.goods;
  }

  override componentDidMount() {
    // The functions ask for `shown` when they are called. Handing over a load's own methods would
    // tie them to the tab that was open at mounting.
    this.forUser({
      load: this.getGroupList,
      restart: () => this.shown.restart(),
      drop: (why) => this.shown.drop(why),
    });
    // Either event can mean that an order has changed. The hidden tab can be left alone, as
    // `turnTo` restarts it anyway.
    this.listen("YJ_ORDER_CONFIRM_CONPLETE", this.getGroupList);
    this.listen("OrderDeviceEventKey", this.getGroupList);
  }

  private getGroupList = () => this.shown.load();

  private turnTo = (tab: number) => {
    // Chosen by the argument, because `shown` still answers for the old tab until the new state
    // has been taken in.
    (tab === NEW_CARS ? this.cars : this.goods).restart();
    this.setState({ tab });
  };

  /**
   * The card goes along with the call, as each row has its own; the panel's `type` depends on the
   * tab instead.
   */
  private share = (card: ShareObject) => this.sharePanel.current?.show(0, false, undefined, card);

  /** Who opens a group learns its code with the payment only. */
  private goodsPaid = async (order: CarLifeGroupOrder) => {
    // The order in hand was read before the payment, so the list is loaded first and the same
    // order is looked for by `groupJoinCode`. If it isn't found, the old one is used, and the page
    // opens all the same.
    await this.answer(this.goods.load());
    const paid = this.goods.data?.find(({ groupJoinCode }) => groupJoinCode === order.groupJoinCode);
    showGroup(paid ?? order, true);
  };

  override render() {
    // The tab is also the key of `Orders`, so turning to the other tab mounts a new list instead
    // of carrying over the old one's state.
    const { tab } = this.state;
    const row = { onShare: this.share, reload: this.getGroupList };
    return (
      <TitledPage title="我的团购">
        <TitleTypeTabBar
          types={TABS}
          initIndex={tab}
          touchable={!this.shown.busy}
          callback={this.turnTo}
          viewStyle={look.tabs}
          titleStyle={look.tab}
          renderSeperator={() => <Box style={look.separator} />}
        />
        {tab === NEW_CARS ? (
          <Orders key={tab} from={this.cars} idOf={({ orderId }) => orderId}>
            {(order) => <NewCarRow {...row} order={order} />}
          </Orders>
        ) : (
          <Orders key={tab} from={this.goods} idOf={({ groupJoinCode }) => groupJoinCode}>
            {(order) => <CarLifeRow {...row} order={order} onPaid={this.goodsPaid} />}
          </Orders>
        )}
        <SharePopup
          ref={this.sharePanel}
          type={tab === NEW_CARS ? GROUP_SHARING.type : GROUP_SHARE_TYPE}
          onlyWechatAndWechatTimeline
          shareHint=" "
        />
      </TitledPage>
    );
  }
}

interface OrdersProps<Order> {
  from: Load<Order[]>;
  /**
   * May give nothing; the row's place in the list then serves as its key.
   */
  idOf: (order: Order) => Id | undefined;
  children: (order: Order) => ReactNode;
}

/**
 * Rows, the empty view and the footer are drawn from orders that `Loaded` passes on, so a failed
 * load isn't taken for an empty list. The footer needs at least one order, which keeps it from
 * standing under the empty view. The comma in `<Order,>` keeps TSX from reading the type parameter
 * as a tag.
 */
const Orders = <Order,>({ from, idOf, children }: OrdersProps<Order>) => (
  <Loaded from={from}>
    {(orders) => (
      <List
        items={orders}
        rowKey={(order, place) => idOf(order) ?? place}
        row={children}
        refreshing={from.refreshing}
        onRefresh={from.refresh}
        empty={<EmptyListView contextText="暂时没有团购单哦！" />}
        footer={
          orders.length > 0 && (
            <ImageTextFooter footerImage={orderPictures.emptyOrders} footerText="抱歉,没有更多订单" />
          )
        }
      />
    )}
  </Loaded>
);

const look = styles({
  tabs: { width: "100%", background: ground.card },
  tab: { fontSize: f48 },
  separator: { width: 1, height: 16, background: stroke.divider },
});
