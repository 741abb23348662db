import "leaflet/dist/leaflet.css";
import {
  control,
  divIcon,
  type FitBoundsOptions,
  type LatLngTuple,
  type Map as LeafletMap,
  map,
  marker,
  polyline,
  tileLayer,
} from "leaflet";
import { Component, createRef, type ReactNode } from "react";
import { createPortal } from "react-dom";
import { clock } from "../clock";
import type { Coordinates } from "../position";
import { draw, type Style, styles } from "../view/styles";
import { convert } from "./coordinates";

export interface MapMarker extends Coordinates {
  id: string;
  title?: string;
  /** Its foot stands on the place. */
  view: ReactNode;
}

interface MapViewProps {
  /** All positions are in BD-09. Another record, even of the same place, brings the map back there. */
  center: Coordinates;
  zoom?: number;
  /** Places that it brings into view at first, from no nearer than `zoom`. */
  frame?: readonly Coordinates[];
  markers: readonly MapMarker[];
  /** Places to join by a line. */
  route?: readonly Coordinates[];
  /** Address of the map's pictures with {z}, {x} and {y}; empty: a plain ground. */
  tiles: string;
  tileCoordinates: "WGS84" | "GCJ02";
  onMarkerPress?: (id: string) => void;
  style?: Style;
}

const LONGEST_ZOOM_MS = 1000;
/** Room for the markers, which stand above their places. */
const MARGIN: FitBoundsOptions = { paddingTopLeft: [40, 64], paddingBottomRight: [56, 24] };

/** A map with views as markers. */
export class MapView extends Component<MapViewProps> {
  private readonly area = createRef<HTMLDivElement>();
  private readonly pins = new Map<string, ReturnType<MapView["makePin"]>>();
  private readonly line = polyline([], { color: "#4bbfed", weight: 4, dashArray: "2 8" });
  private chart: LeafletMap | undefined;

  override componentDidMount() {
    if (!this.area.current) return;
    const { center, zoom = 14, frame, tiles } = this.props;
    const chart = map(this.area.current, { zoomControl: false, attributionControl: false });
    chart.setView(this.placeOf(center), zoom);
    if (frame?.length) chart.fitBounds(frame.map(this.placeOf), { ...MARGIN, maxZoom: zoom, animate: false });
    control.zoom({ position: "topright", zoomInTitle: "放大", zoomOutTitle: "缩小" }).addTo(chart);
    if (tiles) tileLayer(tiles).addTo(chart);
    this.line.addTo(chart);
    this.chart = chart;
    this.place();
  }

  override componentDidUpdate(before: MapViewProps) {
    if (before.center !== this.props.center) this.chart?.setView(this.placeOf(this.props.center));
    this.place();
  }

  override componentWillUnmount() {
    // A zoom can't be called off, and its last step breaks on a map that has been removed.
    clock.after(LONGEST_ZOOM_MS, () => this.chart?.remove());
  }

  private place() {
    const { markers, route = [] } = this.props;
    if (!this.chart) return;
    for (const one of markers) this.pinOf(one).pin.setLatLng(this.placeOf(one)).addTo(this.chart);
    for (const [id, { pin }] of this.pins) {
      if (markers.some((one) => one.id === id)) continue;
      pin.remove();
      this.pins.delete(id);
    }
    this.line.setLatLngs(route.map(this.placeOf));
  }

  private placeOf = (point: Coordinates): LatLngTuple => {
    const { latitude, longitude } = convert(point, "BD09", this.props.tileCoordinates);
    return [latitude, longitude];
  };

  private pinOf(one: MapMarker) {
    const pin = this.pins.get(one.id) ?? this.makePin(one);
    this.pins.set(one.id, pin);
    return pin;
  }

  private makePin({ id, title }: MapMarker) {
    const element = document.createElement("div");
    element.className = draw("", look.pin).className;
    const icon = divIcon({ html: element, className: draw("", look.place).className, iconSize: [0, 0] });
    const pin = marker([0, 0], { icon, title });
    pin.on("click", () => this.props.onMarkerPress?.(id));
    return { element, pin };
  }

  override render() {
    return (
      <div {...draw("box", [look.frame, this.props.style])}>
        <div ref={this.area} {...draw("", CHART)} />
        {this.props.markers.map((one) => createPortal(one.view, this.pinOf(one).element, one.id))}
      </div>
    );
  }
}

const look = styles({
  // The map's own layers must not rise above what lies over the screen.
  frame: { flex: 1, minHeight: 0, isolation: "isolate" },
  // The map moves the place by a transform of its own.
  place: { position: "absolute" },
  pin: { position: "absolute", bottom: 0, width: "max-content", transform: "translateX(-50%)" },
});
/** In line, as the map's style sheet comes later and sets the same. */
const CHART: Style = { flex: 1, background: "#eef0ec", font: "inherit", outline: "none" };
