/*
 * Shows a series' pictures in one long scroll of categories under a tab strip. Scrolling moves the
 * limit down to which thumbnails are fetched and, once it rests, chooses the tab; tapping a tab
 * scrolls the other way round. Positions are calculated from picture counts, not measured, so they
 * hold only while PictureBlock's heights match its styles.
 */
import { TitleBar } from "@components/bars/TitleBar";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { TabStrip } from "@components/tabs/TabStrip";
import { deviceHeight, givenId, ground, type Id, openScene, scale } from "@globals";
import { dataOf, recordOf } from "@network/read";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Scroll, type ScrollPlace } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { blockHeight, jumpHeight, PictureBlock } from "./PictureBlock";
import {
  addressesOf,
  askForPictures,
  groupsOf,
  type PictureGroup,
  type SeriesPictureSet,
} from "./seriesPictures";

interface State {
  category: number;
  /** Pictures are fetched down to here. */
  reach: number;
}

const SAMPLE_SERIES = 1;
const REST_MS = 150;
const SCREENFUL = deviceHeight;

/** What the groups before one add up to. */
const sumBefore = (groups: readonly PictureGroup[], index: number, measure: (count: number) => number) =>
  groups.slice(0, index).reduce((sum, group) => sum + measure(addressesOf(group).length), 0);

/** All pictures of a series, by category. */
export default class AssemPicsView extends Screen<{ carSerialId?: Id | undefined }, State> {
  override state: State = { category: 0, reach: 2 * SCREENFUL };
  private readonly list = createRef<Scroll>();
  private readonly groups = this.opensWith(
    async () => {
      // Without a usable id the scene shows series 1.
      const answer = await askForPictures(givenId(this.props.carSerialId) ?? SAMPLE_SERIES);
      const set = recordOf<SeriesPictureSet>(dataOf(answer) ?? {});
      // A missing or failed answer has no size, and NaN > 0 is false, so it ends as an empty list
      // here unless dataOf throws first.
      return Number(set.size) > 0 ? groupsOf(set) : [];
    },
    { whenIdle: true },
  );
  private stopWaiting: Stop | undefined;
  /** A jump keeps its tab, also where the list ends before the category's start. */
  private isJumping = false;

  /**
   * After groups of 7 and 0 pictures the third starts at 1118 + 206 = 1324 design pixels, which
   * are then scaled to the screen.
   */
  private startOf = (category: number) => scale(sumBefore(this.groups.data ?? [], category, jumpHeight));

  private jump = (category: number) => {
    this.isJumping = true;
    this.setState({ category });
    this.list.current?.scrollTo(this.startOf(category));
    // Starts the wait even if the list is already there and no scroll event follows; otherwise the
    // flag would stay set and swallow the next real scroll's tab. The 0 is not used, as a jump
    // skips the choice.
    this.atRest(0);
  };

  private scrolled = ({ offset }: ScrollPlace) => {
    // The limit only grows. On a screen of 800 it starts at 1600, and an offset of 401 moves it to
    // 2001.
    if (offset + 1.5 * SCREENFUL > this.state.reach) this.setState({ reach: offset + 2 * SCREENFUL });
    this.atRest(offset);
  };

  private atRest(offset: number) {
    // Each scroll event restarts the wait, so only the last offset counts and a jump's flag lasts
    // until its movement ends.
    this.stopWaiting?.();
    this.stopWaiting = this.later(REST_MS, () => {
      // Starts are rounded down because the scroll may report an offset slightly below a
      // fractional start.
      const passed = this.groups.data?.findLastIndex((_, index) => Math.floor(this.startOf(index)) <= offset);
      if (!this.isJumping) this.setState({ category: Math.max(passed ?? 0, 0) });
      this.isJumping = false;
    });
  }

  /**
   * Each block gets the limit relative to its own top. A tapped place becomes an index through all
   * groups, with Number as the measure that returns the plain count: after 7 and 0 pictures, place
   * 0 of the third group is index 7.
   */
  private renderGroups = (datas: PictureGroup[]) => {
    if (datas.length === 0) return <EmptyListView contextText="该车型暂无相关图片!" />;
    const { category, reach } = this.state;
    const { refresh, refreshing } = this.groups;
    return (
      <>
        <TabStrip
          large
          fullLine
          titles={datas.map(({ title }) => title)}
          chosen={category}
          onChoose={this.jump}
        />
        <Scroll
          ref={this.list}
          style={look.list}
          onScroll={this.scrolled}
          onRefresh={refresh}
          refreshing={refreshing}
        >
          {datas.map((group, index) => (
            <PictureBlock
              key={group.title}
              title={group.title}
              pictures={addressesOf(group)}
              reach={reach - scale(sumBefore(datas, index, blockHeight))}
              onPress={(place) =>
                openScene("ImageZoomViewer", { datas, index: sumBefore(datas, index, Number) + place })
              }
            />
          ))}
        </Scroll>
      </>
    );
  };

  override render() {
    return (
      <>
        <TitleBar title="图片" />
        <Loaded from={this.groups}>{this.renderGroups}</Loaded>
      </>
    );
  }
}

const look = styles({ list: { background: ground.page } });
