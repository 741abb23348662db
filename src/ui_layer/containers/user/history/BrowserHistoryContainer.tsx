/*
 * Shows the visited new cars and goods on two tabs, where visits can be opened and removed, and
 * goods put into the cart. Both lists are read together from the history store, grouped by day and
 * held by the screen's loader, while the state has just the tab and the edit mode. A removal goes
 * to the history store first and then loads the lists anew; lists that arrive pass through follow,
 * which settles the edit mode and saves the count.
 */
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import {
  type BrowseHistoryRecord,
  BrowseHistoryStore,
  type HistoryList,
} from "@app/services/user/BrowseHistoryStore";
import { userPictures } from "@assets/user";
import { TitleBar } from "@components/bars/TitleBar";
import { EditableList } from "@components/shelf/EditableList";
import { EditButton } from "@components/shelf/EditButton";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { HalfTabs } from "@components/tabs/HalfTabs";
import { f40, fc2, globalstyles, HelperUtils, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { AddBuyCar } from "@store/actions/CartActions";
import { saveBrowseCount } from "@store/actions/FavoriteCountActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { CarVisit, GoodsVisit } from "./visits";

type Visits = readonly BrowseHistoryRecord[];
type Lists = Readonly<Record<HistoryList, Visits>>;

interface State {
  shown: HistoryList;
  editing: boolean;
}

/**
 * The order here is the order of the tabs, and the index of a chosen tab is turned back into its
 * list through it.
 */
const tabs: readonly { title: string; list: HistoryList }[] = [
  { title: "新车", list: "NEWCAR" },
  { title: "车生活", list: "CARLIFE" },
];
const words = { bar: "删 除", swipe: "删除", question: "确定要删除这条记录吗？" };
/** Taken from the history into the cart. */
const FROM_HISTORY = 1;

/** The days, and the visits of each day, newest first. Days of different years may share a name. */
function byDay(visits: Visits): Visits {
  // A visit without a time counts as 0 and sinks to the end. The copy is needed because sort works
  // in place and visits is readonly.
  const newest = [...visits].sort((one, other) => (other.timeStamp || 0) - (one.timeStamp || 0));
  // A Set keeps the order of first insertion, so the days come out newest first. Visits with the
  // same day name form one group even when others lie between them: 5月9日, 5月8日 and a 5月9日 of the
  // year before give two groups, not three.
  const days = new Set(newest.map(({ date }) => date));
  return [...days].flatMap((day) => newest.filter(({ date }) => date === day));
}

async function readLists(): Promise<Lists> {
  const { getNewCarList, getCarLifeList } = BrowseHistoryStore;
  // The two reads run side by side, and if either fails, the whole load fails.
  const [cars, goods] = await Promise.all([getNewCarList(), getCarLifeList()]);
  return { NEWCAR: byDay(cars), CARLIFE: byDay(goods) };
}

const bind = bindStore([], { AddBuyCar, saveBrowseCount });

/** The new cars and goods that the user has looked at, by day. */
class BrowserHistoryContainer extends Screen<BoundTo<typeof bind>, State> {
  override state: State = { shown: "NEWCAR", editing: false };
  private readonly lists = this.opensWith(readLists, { ofUser: true, onData: (lists) => this.follow(lists) });

  /**
   * Edit mode ends when the shown tab has run empty, as the edit button goes with the last row.
   * The count takes in both tabs: 3 cars and 1 piece of goods give 4.
   */
  private follow(lists: Lists) {
    this.setState(({ shown, editing }) => ({ editing: editing && lists[shown].length > 0 }));
    this.props.saveBrowseCount(lists.NEWCAR.length + lists.CARLIFE.length);
  }

  /** The pages that were opened from here have added visits since the lists were read. */
  private remove = (visits: Visits) => {
    // Names the ids to drop rather than writing back the rows on show, which would lose the visits
    // added since.
    BrowseHistoryStore.removeList(this.state.shown, ...visits.map(({ id }) => id));
    this.lists.load();
  };

  /**
   * The removal waits in the callback of setState, so it starts once edit mode has ended.
   */
  private removeTicked = (visits: Visits) => this.setState({ editing: false }, () => this.remove(visits));

  /**
   * A tap is dropped while the request before it is unanswered. After the answer the next one goes
   * through, even if that request failed.
   */
  private addToCart = this.once(async ({ skuId = "", merchantId = "" }: BrowseHistoryRecord) => {
    if (!HelperUtils.checkQuick("history_cart")) return;
    await this.props.AddBuyCar({ addItems: [{ itemType: FROM_HISTORY, skuId, merchantId, quantity: 1 }] });
  });

  private row = (visit: BrowseHistoryRecord) =>
    this.state.shown === "NEWCAR" ? (
      <CarVisit {...visit} />
    ) : (
      <GoodsVisit visit={visit} onAddToCart={() => this.addToCart(visit)} />
    );

  override render() {
    const { shown, editing } = this.state;
    // Until the lists have arrived there are no visits, and so the title bar offers no editing.
    const visits = this.lists.data?.[shown] ?? [];
    // The key gives each tab a list instance of its own, so ticks do not outlive a change of tab.
    // A day stands above a row just where its date differs from the row before, which relies on
    // the grouping by byDay: C of 5月10日, then B and A of 5月9日, get two headings.
    return (
      <Box style={look.page}>
        <TitleBar
          title="浏览历史"
          rightButton={
            visits.length > 0 && (
              <EditButton
                text={editing ? "完成" : "编辑"}
                onPress={() => this.setState({ editing: !editing })}
              />
            )
          }
        />
        <HalfTabs
          titles={tabs.map(({ title }) => title)}
          chosen={tabs.findIndex(({ list }) => list === shown)}
          onChoose={(index) => this.setState({ shown: tabs[index]?.list ?? "NEWCAR", editing: false })}
        />
        <Loaded from={this.lists}>
          {() => (
            <EditableList
              key={shown}
              items={visits}
              editing={editing}
              row={this.row}
              above={({ date }, index) =>
                date !== visits[index - 1]?.date && <Text style={look.day}>{date}</Text>
              }
              onOpen={(visit) => jumpTo({ ...visit })}
              words={words}
              onRemove={(visit) => this.remove([visit])}
              onRemoveTicked={this.removeTicked}
              empty={<EmptyListView picture={userPictures.emptyHistory} contextText="您暂无商品浏览记录" />}
            />
          )}
        </Loaded>
      </Box>
    );
  }
}
export default bind(BrowserHistoryContainer);

const { sc7 } = globalstyles;
const look = styles({
  page: { flex: 1, background: sc7 },
  day: { padding: `${scale(44)}px ${scale(40)}px ${scale(24)}px`, fontSize: f40, color: fc2 },
});
