/*
 * Puts a shop and the user on one map and hands the shop to a navigation app. On mounting it asks
 * for two things that arrive independently: the shop's place, by geocoding its address, and the
 * user's position, whose address is then looked up. Both geocoder answers come back as events and
 * land in the state, from which the markers, the route and the launch options are made. Either may
 * fail to come: the map then stays at the start point, and navigation goes by address alone.
 */
import {
  BaiduGeocodeEventReceiveGeoCode,
  BaiduGeocodeEventReceiveReverseGeoCode,
  GeoCode,
} from "@app/services/city/GeoCode";
import { cityIcons } from "@assets/city";
import { TitledPage } from "@components/bars/TitledPage";
import { BottomChoiceSheet } from "@components/dialogs/BottomChoiceSheet";
import { fc2, givenText, isAndroid, scale, settings } from "@globals";
import { convert } from "@platform/map/coordinates";
import { MapView } from "@platform/map/MapView";
import { standInMapApps } from "@platform/native/MapApps";
import { nativeModule } from "@platform/native/registry";
import { type Coordinates, currentPosition } from "@platform/position";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { type ComponentType, createRef, type ReactNode } from "react";
import { OwnMarker, ShopBubble, type ShopMarkerProps } from "./MapMarkers";

const { startPoint, startLabel, shopAddress, tiles, tileCoordinates, routePage } = settings.map;
// Runs once, as the module loads, and so before a press can ask for MapApps.
standInMapApps(routePage);

export interface ShopMapParams {
  shopName?: string;
  /** Helps to find the address. */
  city?: string;
  address?: string;
}

/** What tells the shop maps apart. */
interface ShopMapScreenProps extends ShopMapParams {
  title: string;
  ShopMarker: ComponentType<ShopMarkerProps>;
  /** Whether a navigation app can be opened from here. */
  navigates: boolean;
  /** A button that brings the map back to the user. */
  ownPositionButton?: boolean;
  /** Stands below the map. */
  children?: ReactNode;
}

interface State {
  own: Coordinates;
  ownAddress: string;
  /** Nothing until the shop's address is found. */
  shop: Coordinates | undefined;
  /**
   * Moves to the shop when that is found and to the user only on a press of the button; the
   * arrival of the user's position alone doesn't shift the map.
   */
  center: Coordinates;
}

/** A shop and the user on a map, and the way to a navigation app. Positions are in BD-09. */
export class ShopMapScreen extends Screen<ShopMapScreenProps, State> {
  /**
   * `own` is the very `startPoint` object until a position arrives. renderMap tells the two cases
   * apart by identity, so don't copy it here.
   */
  override state: State = { own: startPoint, ownAddress: startLabel, shop: undefined, center: startPoint };
  private readonly sheet = createRef<BottomChoiceSheet>();
  /**
   * The names last offered in the sheet, kept because the sheet reports only an index.
   */
  private apps: readonly string[] = [];

  private get shopName(): string {
    return givenText(this.props.shopName) || "店名";
  }
  /**
   * `??` replaces only a missing text, whereas the `||` in `shopName` replaces an empty one too.
   */
  private get address(): string {
    return givenText(this.props.address) ?? shopAddress;
  }
  private get city(): string {
    return givenText(this.props.city) ?? "";
  }

  /**
   * The listeners are in place before anything is asked, so no answer can be missed. An answer
   * without an address is taken as this shop's, through the default in the parameter.
   */
  override componentDidMount() {
    this.listen(BaiduGeocodeEventReceiveReverseGeoCode, ({ address }) =>
      this.setState({ ownAddress: address ?? "" }),
    );
    this.listen(BaiduGeocodeEventReceiveGeoCode, ({ address = this.address, latitude, longitude }) => {
      // The answer for a shop whose map was closed before it came.
      if (address !== this.address) return;
      const shop = { latitude, longitude };
      this.setState({ shop, center: shop });
    });
    if (this.address) GeoCode.geocode(this.city, this.address);
    this.getCurrentLocation();
  }

  /**
   * A refused or failed position ends quietly, leaving `startPoint` and `startLabel` in the state.
   * The marker needs the converted point, but the geocoder is given the point as it came; its
   * answer arrives at the first listener in componentDidMount.
   */
  private async getCurrentLocation() {
    const point = await this.latest("position", currentPosition()).catch(() => undefined);
    if (!point) return;
    this.setState({ own: convert(point, "WGS84", "BD09") });
    GeoCode.reverseGeocode(point);
  }

  /**
   * The copy makes `center` a new object on each press, even when the coordinates are the same as
   * before.
   */
  private touchLocalItem = () => this.setState(({ own }) => ({ center: { ...own } }));

  /**
   * Asks for the installed apps on each press, so a newly installed one counts. With two or more
   * the sheet asks which; a single one opens at once; with none, launch gets an empty name and
   * leaves the rest to the module.
   */
  private startMapNav = () => {
    nativeModule("MapApps")?.installed((apps) => {
      this.apps = apps;
      if (apps.length > 1) this.sheet.current?.show(apps);
      else this.launch(apps[0] ?? "");
    });
  };

  private touchMapAlertItem = (index: number) => {
    const app = this.apps[index];
    if (app) this.launch(app);
  };

  /**
   * Spreading `shop` adds latitude and longitude once it is found. Until then it adds nothing, and
   * the two keys are absent rather than undefined.
   */
  private launch(mapName: string) {
    const { own, ownAddress, shop } = this.state;
    nativeModule("MapApps")?.open({
      mapName,
      shopName: this.shopName,
      address: this.address,
      province: "",
      city: this.city,
      district: "",
      startAddress: ownAddress,
      startLatitude: own.latitude,
      startLongitude: own.longitude,
      ...shop,
    });
  }

  override render() {
    const { title, navigates, ownPositionButton, children } = this.props;
    return (
      <TitledPage title={title} white>
        <Box style={look.map}>
          {this.renderMap()}
          {navigates && !this.state.shop && (
            <Box style={look.unplaced}>
              <ShopBubble {...this.shopMarker} />
            </Box>
          )}
          {ownPositionButton && (
            <Touch style={look.own} label="我的位置" onPress={this.touchLocalItem}>
              <Icon source={cityIcons.location} size={scale(70)} color={fc2} />
            </Touch>
          )}
        </Box>
        {children}
        <BottomChoiceSheet ref={this.sheet} touchMapApp={this.touchMapAlertItem} />
      </TitledPage>
    );
  }

  private get shopMarker(): ShopMarkerProps {
    return { shopName: this.shopName, address: this.address, onNavigate: this.startMapNav };
  }

  /**
   * The id "endPoint" links the shop's marker to onMarkerPress: on Android a press on that marker
   * starts navigation, which is the way there for a marker without a 导航 button.
   */
  private renderMap() {
    const { ShopMarker } = this.props;
    const { own, ownAddress, shop, center } = this.state;
    return (
      <MapView
        center={center}
        tiles={tiles}
        tileCoordinates={tileCoordinates}
        markers={[
          { id: "startPoint", ...own, view: <OwnMarker address={ownAddress} /> },
          ...(shop ? [{ id: "endPoint", ...shop, view: <ShopMarker {...this.shopMarker} /> }] : []),
        ]}
        // There is no way from a place where nobody knows the user to be.
        route={shop && own !== startPoint ? [own, shop] : undefined}
        onMarkerPress={(id) => isAndroid && id === "endPoint" && this.startMapNav()}
      />
    );
  }
}

/**
 * The 2s in `animation` is a delay, so a shop found sooner takes the bubble away before it has
 * played.
 */
const look = styles({
  map: { flex: 1, minHeight: 0 },
  // Where the shop can't be shown, or not yet, it can still be driven to.
  unplaced: {
    position: "absolute",
    bottom: scale(60),
    right: scale(40),
    maxWidth: scale(1000),
    animation: "appear .2s 2s backwards",
  },
  own: {
    position: "absolute",
    left: scale(40),
    bottom: scale(60),
    width: scale(130),
    height: scale(130),
    ...centred,
    borderRadius: 4,
    background: "#fff",
    boxShadow: "0 1px 5px rgba(0,0,0,.25)",
  },
});
