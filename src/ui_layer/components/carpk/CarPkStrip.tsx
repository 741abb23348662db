/*
 * Shows the ticked cars as a row of cards to sort, delete and add to, with the comparison of the
 * two in view below. The strip copies the host's ticked cars once, then works on its own list and
 * reports through `setIds`, `addCarPk` and `selectCarPk`. Scrolling and touching both restart a
 * short wait; when the row is still and no finger is on it, `rest` works out the first card in
 * view and snaps the row to a card. The sorting grid knows only keys, which `carOf` turns back
 * into cars.
 */
import { idsOf, tickedEntry, tickedOf } from "@app/services/carpk/entries";
import { f48, ground, type Id, ink, LogInfo, openScene, scale, space } from "@globals";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { Scroll, type ScrollPlace } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type CarPkEntry, holds, MOST_COMPARED } from "@store/slices/carpk";
import { createRef } from "react";
import { CarPkPairPanel } from "./CarPkPairPanel";
import { type BlockProps, DragSortGrid, type OrderEntry } from "./DragSortGrid";
import { CARD, firstInView, largestOffset, snapOf } from "./stripRow";

export interface CarPkStripProps {
  /** The host's list. The strip starts from its ticked cars, and follows it no further. */
  blockData: readonly CarPkEntry[];
  addCarPk: (cars: readonly CarPkEntry[]) => void;
  selectCarPk: (id: Id, checked: boolean) => void;
  setIds?: (ids: Id[]) => void;
  showModal?: (data: unknown) => void;
}

interface State {
  cars: readonly CarPkEntry[];
  /** The grid puts a new key last, so the add tile takes one after each new card. */
  added: number;
  /**
   * Place in `cars` of the left card in view; the panel takes this one and the next as its pair.
   */
  first: number;
  scrollEnabled: boolean;
  /**
   * Opacity of the PK badge: 0 from the touch of a finger until the row has come to rest.
   */
  pkOpcity: 0 | 1;
}

/** A fling has ended when the row has been still for so long. */
const REST_MS = 120;
/**
 * The add tile uses the same prefix with a negative number. `carOf` compares these keys, so cards
 * and lookup must both build them here.
 */
const keyOf = ({ id }: CarPkEntry) => `block_v_${id}`;

/** The compared cars as a row of cards to sort, delete and add to, over a page on the two in view. */
export class CarPkStrip extends Screen<CarPkStripProps, State> {
  override state: State = {
    cars: tickedOf(this.props.blockData),
    added: 0,
    first: 0,
    scrollEnabled: true,
    pkOpcity: 1,
  };
  private readonly row = createRef<Scroll>();
  /**
   * Where the row stands. It changes with every scroll event and nothing drawn reads it directly,
   * so it is kept out of the state.
   */
  private offset = 0;
  /**
   * Whether the last real movement went towards the start; `snapOf` takes it into account.
   */
  private isBack = false;
  /**
   * Undefined once `rest` has dealt with the touch. The snap causes scroll events and so another
   * `rest`, which finds no finger here and does not snap again.
   */
  private finger: "down" | "lifted" | undefined;
  private stopWaiting: Stop | undefined;

  getSelectIds = (): Id[] => idsOf(this.state.cars);

  override componentDidMount() {
    this.props.setIds?.(this.getSelectIds());
  }

  /**
   * The one way to change the list after the start, so that state and host hear of it together. A
   * shorter list may end before the present offset, so the offset is limited to the new end before
   * the first card is worked out.
   */
  private setCars(cars: readonly CarPkEntry[]) {
    this.setState({ cars, first: firstInView(Math.min(this.offset, largestOffset(cars.length))) });
    this.props.setIds?.(idsOf(cars));
  }

  /**
   * An event with an unchanged offset says nothing about direction and leaves `isBack` as it was.
   */
  private onScroll = ({ offset }: ScrollPlace) => {
    if (offset !== this.offset) this.isBack = offset < this.offset;
    this.offset = offset;
    this.awaitRest();
  };

  /**
   * Lifting the finger starts the wait even if the row never moved, so the badge also comes back
   * after a mere tap.
   */
  private onFinger = (isDown: boolean) => {
    this.finger = isDown ? "down" : "lifted";
    if (isDown) this.setState({ pkOpcity: 0 });
    this.awaitRest();
  };

  /**
   * A finger that holds the row still is no rest: while it is down the old wait is stopped and no
   * new one starts.
   */
  private awaitRest() {
    this.stopWaiting?.();
    if (this.finger !== "down") this.stopWaiting = this.later(REST_MS, this.rest);
  }

  /**
   * Without cars there is no pair to compare, so the badge is not brought back and nothing snaps.
   */
  private rest = () => {
    const { length } = this.state.cars;
    if (length === 0) return;
    this.setState({ pkOpcity: 1, first: firstInView(this.offset) });
    if (this.finger) this.row.current?.scrollTo(snapOf(this.offset, this.isBack, length));
    this.finger = undefined;
  };

  /**
   * Moves the row by a step, within its ends: at offset 100 a step of -150 leads to 0. The offset
   * is stored at once, so quick steps add up without waiting for scroll events.
   */
  private scrollToX = (step: number) => {
    this.offset = Math.min(Math.max(this.offset + step, 0), largestOffset(this.state.cars.length));
    this.row.current?.scrollTo(this.offset, false);
  };

  private onAddCar = () => {
    // Counts the host's whole list, so unticked cars that the strip does not show use up places
    // too.
    if (this.props.blockData.length >= MOST_COMPARED) {
      showAlert({ title: "提示", message: "添加已满" });
      return;
    }
    openScene("SelectBrands", {
      from: "CarPkMain",
      callBack: (model) => {
        // Read when a model comes back, not when the scene opens, as the list may have changed in
        // between.
        const { cars, added } = this.state;
        const entry = tickedEntry(model);
        this.props.addCarPk([entry]);
        // The host is told of the car in any case, but a second card for the same id would have
        // the same key as the first.
        if (holds(cars, entry.id)) return;
        // The add tile's key goes from `block_v_-1` to `block_v_-2`, so the grid takes it for a
        // new block and sets it behind the new card.
        this.setState({ added: added + 1 });
        this.setCars([...cars, entry]);
      },
    });
  };

  /**
   * Finds nothing for the add tile, which belongs to no car. The release handler then drops it
   * from the order, and deleting ignores it.
   */
  private carOf = ({ key }: OrderEntry) => this.state.cars.find((car) => keyOf(car) === key);

  /**
   * Unticks the car at the host and does not ask for its removal from the host's list.
   */
  private onDeleteItem = ({ item }: { item: OrderEntry }) => {
    const car = this.carOf(item);
    if (car) this.props.selectCarPk(car.id, false);
  };

  /**
   * The grid is one card wider than the list, for the add tile, and at least two cards wide: no
   * cars still give `2 * CARD`. While the grid has scrolling switched off, `held` hides the
   * overflow so that the row stays put under the dragged card.
   */
  override render() {
    const { cars, added, first, scrollEnabled, pkOpcity } = this.state;
    return (
      <Box style={look.strip}>
        <Scroll
          ref={this.row}
          horizontal
          style={[look.row, !scrollEnabled && look.held]}
          scrollEvery={15}
          onScroll={this.onScroll}
          onFinger={this.onFinger}
        >
          <DragSortGrid
            style={{ width: CARD * Math.max(cars.length + 1, 2) }}
            itemWidth={CARD}
            itemsPerRow={999}
            blockTransitionDuration={400}
            activeBlockCenteringDuration={200}
            dragActivationTreshold={200}
            scrollToX={this.scrollToX}
            onBlockDragSetScrollEanble={(enabled) => this.setState({ scrollEnabled: enabled })}
            onPressAddView={this.onAddCar}
            onDragStart={({ key }) => LogInfo("CarPkStrip lifts", key)}
            onDragRelease={({ itemOrder }) =>
              this.setCars(itemOrder.flatMap((item) => this.carOf(item) ?? []))
            }
            onDeleteItem={this.onDeleteItem}
          >
            {[
              ...cars.map((car) => <Card key={keyOf(car)} car={car} />),
              <Card key={`block_v_${-1 - added}`} inactive />,
            ]}
          </DragSortGrid>
        </Scroll>
        <Text style={[look.badge, { opacity: pkOpcity }]}>PK</Text>
        <CarPkPairPanel ids={idsOf(cars)} first={first} showModal={this.props.showModal} />
      </Box>
    );
  }
}

/**
 * Without a car it is an empty card of the same size, which serves as the add tile. `inactive` is
 * not read here; it is one of the grid's `BlockProps`.
 */
const Card = ({ car }: BlockProps & { car?: CarPkEntry }) => (
  <Box style={look.card}>
    <Picture source={car?.brandImgUrl} fit="contain" style={look.picture} />
    <Text lines={1} style={look.brand}>
      {car?.brandName}
    </Text>
    <Text lines={2} style={look.name}>
      {car?.name}
    </Text>
  </Box>
);

/**
 * The badge lies over the cards, and `pointerEvents: "none"` lets touches through to them. The row
 * is exactly `CARD` high, the same measure as a block's width.
 */
const look = styles({
  strip: { flex: 1, background: "#f5f5f5" },
  row: { height: CARD, margin: `${scale(20)}px 0` },
  held: { overflow: "hidden" },
  card: {
    flex: 1,
    margin: `0 ${space.tight}px`,
    padding: `${scale(80)}px ${space.block}px 0`,
    alignItems: "center",
    borderRadius: 10,
    background: ground.card,
  },
  picture: { width: scale(360), height: scale(270) },
  brand: { fontSize: f48, color: ink.main },
  name: { fontSize: scale(42), textAlign: "center", color: ink.second },
  badge: {
    position: "absolute",
    top: scale(290),
    alignSelf: "center",
    width: scale(114),
    borderRadius: scale(35),
    fontSize: scale(44),
    fontWeight: 800,
    fontStyle: "italic",
    lineHeight: scale(70),
    textAlign: "center",
    color: ink.onColour,
    background: ground.red,
    pointerEvents: "none",
    transition: "opacity .2s",
  },
});
