import { cityRobot } from "@app/services/city/CityRobot";
import { TitleBar } from "@components/bars/TitleBar";
import { EmptyListView } from "@components/states/EmptyListView";
import { LoadingErrorView } from "@components/states/LoadingErrorView";
import { givenId, givenText, LogErr, STORAGE } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf } from "@network/read";
import { failureOf, LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import { type CmsFloor, type CmsPage, readFloors, type SentFloors } from "./CmsPage";
import { FloorList, type FloorListProps } from "./FloorList";

export interface CCommonPageProps extends Pick<FloorListProps, "onScroll" | "covered" | "footRoom"> {
  pageId?: number | string;
  title?: string;
  /** The page is for the new-car city, else for the car-life city. */
  isNewCar?: boolean;
}

interface State extends Pick<FloorListProps, "more" | "cityName"> {
  floors: readonly CmsFloor[];
  /** The floors come from the stored copy. */
  isCache: boolean | undefined;
  pullRefresh: boolean;
  loading: boolean;
  isneterror: boolean;
}

const HOME_PAGE = 1001;

/** A page that the service builds of floors. */
export class CCommonPage extends Screen<CCommonPageProps, State> {
  override state: State = {
    floors: [],
    isCache: undefined,
    pullRefresh: false,
    loading: true,
    isneterror: false,
    more: "idle",
    cityName: undefined,
  };
  /** Links open this scene, and the id becomes part of a path and a storage key. */
  private readonly pageId = pageIdOf(this.props.pageId);
  private cityName: string | undefined;
  /** The last page that the service has answered. */
  private pageNum = 0;
  private asking = false;

  override componentDidMount() {
    this.start();
    this.showStored();
  }

  /** Shows the page as it is in a city. */
  refresh = (cityName: string): void => {
    this.cityName = cityName;
    this.getData(true);
  };

  private async start() {
    const city = await this.latest("city", cityRobot.loadCity(this.props.isNewCar === false ? 2 : 1));
    // A change of city may have come first.
    if (this.cityName !== undefined) return;
    this.cityName = city.name;
    this.getData();
  }

  private async showStored() {
    const stored = STORAGE.load<SentFloors>({ key: String(this.pageId) }).catch(() => null);
    const floors = readFloors(await this.latest("stored", stored));
    // The service may have been quicker than the device.
    if (floors.length === 0 || this.pageNum > 0) return;
    this.setState({ floors, isCache: true, loading: false, isneterror: false });
  }

  /** Asks for the next page, or for the first one anew. Only the newest question is answered. */
  private async getData(refresh = false): Promise<void> {
    const page = refresh || this.isOfOtherCity ? 1 : this.pageNum + 1;
    this.asking = true;
    if (refresh)
      this.setState(({ more }) => ({ pullRefresh: true, more: more === "loading" ? "idle" : more }));
    const query = { cityName: this.cityName, channel: "DODU_DIZ" };
    const address = addressOf(ApiEndpoints.CMain_TEMPLATES, this.pageId, page, query);
    const answer = await this.latest("page", fetchPage(address).catch(failureOf));
    this.asking = false;
    if (answer instanceof LoadFailure) this.hideLoading(refresh ? answer.message : undefined);
    else if (page === 1 && answer.floors.length === 0) this.keepShown();
    else this.show(page, answer);
  }

  /** The chosen city's page could not be had: what is shown must not go on with its floors. */
  private get isOfOtherCity(): boolean {
    const { cityName = this.cityName } = this.state;
    return cityName !== this.cityName;
  }

  private show(page: number, { pageSize = 0, currPage = 0, floors }: CmsPage) {
    this.pageNum = page;
    this.setState((now) => ({
      floors: page === 1 ? readFloors(floors) : [...now.floors, ...readFloors(floors, now.floors)],
      isCache: false,
      pullRefresh: false,
      loading: false,
      isneterror: false,
      more: pageSize <= currPage ? "noMore" : "idle",
      cityName: this.cityName,
    }));
    if (page > 1) return;
    const copy = { key: String(this.pageId), data: floors ?? [] };
    STORAGE.save(copy).catch((error) => LogErr("CCommonPage", error));
  }

  /** An empty first page takes the place neither of the shown floors nor of the stored ones. */
  private keepShown() {
    this.setState({ pullRefresh: false, loading: false, isneterror: false, more: "noMore" });
  }

  /** After a failure: what is shown stays. */
  private hideLoading(message: string | undefined) {
    if (message && this.state.floors.length > 0) {
      showToast(this.isOfOtherCity ? `${this.cityName}的内容加载失败，请下拉重试` : message);
    }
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

  private onLoadMore = () => {
    if (this.asking || (this.state.more === "noMore" && !this.isOfOtherCity)) return;
    this.setState({ more: "loading" });
    this.getData();
  };

  private get content(): ReactNode {
    const { floors, cityName, isCache, pullRefresh, loading, isneterror, more } = this.state;
    const { onScroll, covered, footRoom } = this.props;
    if (floors.length > 0) {
      return (
        <FloorList
          floors={floors}
          cityName={cityName}
          pageId={this.pageId}
          isCache={isCache}
          more={more}
          onLoadMore={this.onLoadMore}
          refreshing={pullRefresh}
          onRefresh={() => this.getData(true)}
          onScroll={onScroll}
          covered={covered}
          footRoom={footRoom}
        />
      );
    }
    if (!loading && !isneterror) return <EmptyListView contextText="暂无内容" />;
    return (
      <Box style={[look.waiting, loading && look.patient]}>
        <LoadingErrorView loading={loading} iserror={isneterror} reLoad={this.reload} />
      </Box>
    );
  }

  override render() {
    const title = givenText(this.props.title);
    return (
      <Box style={[look.page, this.state.floors.length > 0 && look.ground]}>
        {title && <TitleBar title={title} />}
        {this.content}
      </Box>
    );
  }
}
export default CCommonPage;

async function fetchPage(address: string) {
  const page = recordOf<CmsPage>(dataOf(await HttpClient.get<CmsPage | null>(address)) ?? {});
  return { ...page, floors: listOf(page.floors) };
}

function pageIdOf(given: unknown): number | string {
  const id = givenId(given) ?? "";
  return /^\d+$/.test(String(id)) ? id : HOME_PAGE;
}

const look = styles({
  page: { flex: 1, background: "#fff" },
  /** Shows in the gaps between floors. */
  ground: { background: "#eee" },
  waiting: { flex: 1 },
  /** The stored page is there within this time. */
  patient: { animation: "appear .2s .3s both" },
});
