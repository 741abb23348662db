import { cityRobot } from "@app/services/CityRobot";
import { EmptyListView } from "@components/EmptyListView";
import { ListStatusFooter } from "@components/ListStatusFooter";
import { LoadingErrorView } from "@components/LoadingErrorView";
import { TitleBar } from "@components/TitleBar";
import { globalstyles, LogErr, STORAGE } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll, type ScrollPlace } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef, type ReactNode } from "react";
import { type CmsFloor, type CmsPage, readFloors, type SentFloors } from "./CmsPage";
import { FloorRow, heightOf } from "./FloorRow";

export interface CCommonPageProps {
  pageId?: number | string;
  title?: string;
  /** The page is for the new-car city, else for the car-life city. */
  isNewCar?: boolean;
  onScroll?: (place: ScrollPlace) => void;
}

interface State {
  floors: readonly CmsFloor[];
  /** The floors come from the stored copy. */
  isCache: boolean | undefined;
  pullRefresh: boolean;
  loading: boolean;
  isneterror: boolean;
  /** What the foot of the list tells of further pages. */
  more: "idle" | "loading" | "noMore" | "error";
  /** Floors are drawn down to here, in screens; those below hold their place. */
  screens: number;
}

const HOME_PAGE = 1001;
const CAR_LIFE_PAGE = "1003";
const SCREENS_AHEAD = 2;

/** A page that the service builds of floors. */
export class CCommonPage extends Screen<CCommonPageProps, State> {
  override state: State = {
    floors: [],
    isCache: undefined,
    pullRefresh: false,
    loading: true,
    isneterror: false,
    more: "idle",
    screens: 1,
  };
  /** Links open this scene, and the id becomes part of a path and a storage key. */
  private readonly pageId = pageIdOf(this.props.pageId);
  private readonly scroll = createRef<Scroll>();
  private cityName: string | undefined;
  /** The last page that the service has answered. */
  private pageNum = 0;
  private asking = false;

  override componentDidMount() {
    this.showStored();
    this.start();
  }

  override componentDidUpdate(_: CCommonPageProps, before: State) {
    if (before.floors === this.state.floors) return;
    this.whenIdle(() => this.follow(this.scroll.current?.place));
  }

  /** Shows the page as it is in a city. */
  refresh = (cityName: string): void => {
    this.cityName = cityName;
    this.getData(true);
  };

  private async start() {
    const city = await this.latest("city", cityRobot.loadCity(this.props.isNewCar === false ? 2 : 1));
    if (this.cityName === undefined) {
      this.cityName = city.name;
      this.getData();
    }
  }

  private async showStored() {
    const stored = STORAGE.load<SentFloors>({ key: String(this.pageId) }).catch(() => null);
    const floors = readFloors(await this.latest("stored", stored));
    // The service may have been quicker than the device.
    if (floors.length === 0 || this.pageNum > 0) return;
    this.setState({ floors, isCache: true, loading: false, isneterror: false });
  }

  /** Asks for the next page, or for the first one anew. Only the newest question is answered. */
  getData = async (refresh = false): Promise<void> => {
    const page = refresh ? 1 : this.pageNum + 1;
    this.asking = true;
    if (refresh)
      this.setState(({ more }) => ({ pullRefresh: true, more: more === "loading" ? "idle" : more }));
    const query = { cityName: this.cityName, channel: "DODU_DIZ" };
    const address = addressOf(ApiEndpoints.CMain_TEMPLATES, this.pageId, page, query);
    const answer = await this.latest("page", HttpClient.get<CmsPage | null>(address));
    this.asking = false;
    if (isSuccess(answer)) this.show(page, answer.data ?? {});
    else this.hideLoading();
  };

  private show(page: number, { pageSize = 0, currPage = 0, floors }: CmsPage) {
    const more = pageSize <= currPage ? "noMore" : "idle";
    this.pageNum = page;
    this.setState((now) => ({
      floors: page === 1 ? readFloors(floors) : [...now.floors, ...readFloors(floors, now.floors)],
      isCache: false,
      pullRefresh: false,
      loading: false,
      isneterror: false,
      more,
    }));
    if (page > 1) return;
    STORAGE.save({ key: String(this.pageId), data: floors ?? [] }).catch((error) =>
      LogErr("CCommonPage", error),
    );
  }

  /** After a failure: what is shown stays. */
  private hideLoading() {
    this.setState(({ floors, more }) => ({
      pullRefresh: false,
      loading: false,
      isneterror: floors.length === 0,
      more: more === "loading" ? "error" : more,
    }));
  }

  private reload = () => {
    this.setState({ loading: true, isneterror: false });
    this.getData();
  };

  private onLoadMore() {
    if (this.asking || this.state.more === "noMore") return;
    this.setState({ more: "loading" });
    this.getData();
  }

  private onScroll = (place: ScrollPlace) => {
    this.follow(place);
    this.props.onScroll?.(place);
  };

  /** Draws floors, and asks for further pages, before the reader is there. */
  private follow({ offset, length, contentLength }: ScrollPlace = NOWHERE) {
    if (length === 0) return;
    const screens = Math.ceil(offset / length) + 1 + SCREENS_AHEAD;
    if (screens > this.state.screens) this.setState({ screens });
    if (contentLength - offset - length <= length) this.onLoadMore();
  }

  private get rows(): ReactNode {
    const { floors, isCache, screens } = this.state;
    const end = screens * globalstyles.deviceHeight;
    const first = floors.find(({ data }) => data.length > 0);
    let top = 0;
    return floors.map((floor, index) => {
      const isDrawn = top < end;
      top += heightOf(floor);
      return (
        <FloorRow
          // biome-ignore lint/suspicious/noArrayIndexKey: a page that comes anew replaces its floors in place
          key={`${index} ${floor.name}`}
          floor={floor}
          pageId={this.pageId}
          isCache={isCache}
          isDrawn={isDrawn}
          hasCar={floor === first && String(this.pageId) === CAR_LIFE_PAGE}
        />
      );
    });
  }

  private get footer(): ReactNode {
    const { more } = this.state;
    return (
      <ListStatusFooter
        key={more}
        loading={more === "loading"}
        noMore={more === "noMore"}
        loadError={more === "error"}
      />
    );
  }

  override render() {
    const { title } = this.props;
    const { floors, pullRefresh, loading, isneterror } = this.state;
    const waiting = loading || isneterror;
    return (
      <Box style={look.page}>
        {title && <TitleBar title={String(title)} />}
        {floors.length > 0 && (
          <Scroll
            ref={this.scroll}
            refreshing={pullRefresh}
            onRefresh={() => this.getData(true)}
            onScroll={this.onScroll}
          >
            {this.rows}
            {this.footer}
          </Scroll>
        )}
        {floors.length === 0 && !waiting && <EmptyListView contextText="暂无内容" />}
        {floors.length === 0 && waiting && (
          <Box style={[look.waiting, loading && look.patient]}>
            <LoadingErrorView loading={loading} iserror={isneterror} reLoad={this.reload} />
          </Box>
        )}
      </Box>
    );
  }
}
export default CCommonPage;

const NOWHERE: ScrollPlace = { offset: 0, length: 0, contentLength: 0 };

const pageIdOf = (given: unknown): number | string =>
  (typeof given === "number" || typeof given === "string") && /^\d+$/.test(String(given)) ? given : HOME_PAGE;

const look = styles({
  page: { flex: 1, background: "#eee" },
  waiting: { flex: 1, background: "#fff" },
  /** The stored page is there within this time. */
  patient: { animation: "appear .2s .3s both" },
});
