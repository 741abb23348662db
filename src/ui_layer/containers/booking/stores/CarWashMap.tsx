/*
 * Shows service stores as map markers and the selected store on a card below. The selection is an
 * index into `stores`, and the same index, as text, is the marker's id; a tap therefore leads
 * straight back to its store. The user's own position is asked for after mounting and adds one
 * more marker when it arrives. Until then, or if it can't be had, the map works with the stores
 * alone.
 */
import type { ServiceStore } from "@app/services/city/ServiceStore";
import { cityIcons } from "@assets/city";
import { TitledPage } from "@components/bars/TitledPage";
import { givenList, givenText, ink, settings } from "@globals";
import { convert } from "@platform/map/coordinates";
import { type MapMarker, MapView } from "@platform/map/MapView";
import { type Coordinates, currentPosition } from "@platform/position";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { ShopInfo } from "./ShopInfo";

const { startPoint, tiles, tileCoordinates } = settings.map;

interface CarWashMapParams {
  shopsArr: readonly ServiceStore[];
}

interface State {
  selected: number;
  own?: Coordinates;
}

/**
 * Text that is no number gives NaN, which becomes 0, and 0 stands for "no position" in `placed`.
 */
const positionOf = ({ latitude, longitude }: ServiceStore): Coordinates => ({
  latitude: Number(latitude) || 0,
  longitude: Number(longitude) || 0,
});

/** Service stores on a map, and the selected one on a card. */
export default class CarWashMap extends Screen<CarWashMapParams, State> {
  override state: State = { selected: 0 };
  private readonly stores = givenList(this.props.shopsArr);
  /**
   * Stores without a position are left out here, so an index into this list need not fit `stores`.
   * Use it for centring and framing, not for selecting.
   */
  private readonly placed = this.stores.map(positionOf).filter((one) => one.latitude && one.longitude);

  override async componentDidMount() {
    // A refused or failed position ends as undefined, which leaves `own` unset and raises no
    // error.
    const point = await this.latest("position", currentPosition()).catch(() => undefined);
    // The device's WGS84 point is converted to BD09 before it is stored, since `own` goes directly
    // into a marker and the map's centre.
    if (point) this.setState({ own: convert(point, "WGS84", "BD09") });
  }

  private didSelectIndex = (id: string) => {
    // The id "own" becomes NaN, which finds no store, so a tap on the user's own marker keeps the
    // selection.
    if (this.stores[Number(id)]) this.setState({ selected: Number(id) });
  };

  private get markers(): MapMarker[] {
    const { selected, own } = this.state;
    const stores = this.stores.map((store, index) => ({
      ...positionOf(store),
      id: String(index),
      title: givenText(store.name),
      view: <Pin selected={index === selected} />,
    }));
    return own ? [...stores, { ...own, id: "own", title: "我的位置", view: <OwnPin /> }] : stores;
  }

  override render() {
    const { selected, own } = this.state;
    const store = this.stores[selected];
    // The centre is the first store with a position, then the user, then the configured start
    // point. With an empty list `store` is undefined and no card is drawn.
    return (
      <TitledPage title="门店分布" white>
        <MapView
          center={this.placed[0] ?? own ?? startPoint}
          frame={this.placed}
          markers={this.markers}
          tiles={tiles}
          tileCoordinates={tileCoordinates}
          onMarkerPress={this.didSelectIndex}
        />
        {store && <ShopInfo store={store} />}
      </TitledPage>
    );
  }
}

const Pin = ({ selected = false }) => (
  <Box style={look.pin}>
    <Icon source={cityIcons.pin} size={selected ? 44 : 30} color={selected ? ink.red : ink.link} />
  </Box>
);

const OwnPin = () => (
  <Box>
    <Box style={look.accuracy} />
    <Pin />
  </Box>
);

/**
 * The pin's box stays 44 high and holds the icon at its bottom edge, so the tip doesn't move when
 * the icon grows from 30 to 44.
 */
const look = styles({
  pin: { width: 44, height: 44, alignItems: "center", justifyContent: "flex-end" },
  accuracy: {
    position: "absolute",
    top: "50%",
    width: 44,
    height: 44,
    borderRadius: "50%",
    border: `1px solid ${ink.red}`,
    background: "rgba(212,28,38,.15)",
  },
});
