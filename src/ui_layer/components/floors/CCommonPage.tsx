import { cityRobot } from "@app/services/city/CityRobot";
import { TitleBar } from "@components/bars/TitleBar";
import { EmptyListView } from "@components/states/EmptyListView";
import { LoadingErrorView } from "@components/states/LoadingErrorView";
import { givenId, givenText, LogErr, STORAGE } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf } from "@network/read";
import { type Load, LoadFailure } from "@platform/Load";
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

/** The floors that have come so far. */
interface Shown {
  floors: readonly CmsFloor[];
  /** Whose offers these are. The stored copy doesn't tell. */
  cityName: string | undefined;
  /** The last page among them, from 1; 0 is the stored copy. */
  last: number;
  ended: boolean;
}

const HOME_PAGE = 1001;

/** A page that the service builds of floors. */
export class CCommonPage extends Screen<CCommonPageProps> {
  /** Links open this scene, and the id becomes part of a path and a storage key. */
  private readonly pageId = pageIdOf(this.props.pageId);
  /** The city that the page is to be for. */
  private cityName: string | undefined;
  /** The last question came from the end of the list, else from its top. */
  private goesOn = false;
  private readonly page: Load<Shown> = this.opensWith((preview) => this.ask(preview), {
    onData: ({ last, floors }) => {
      if (last > 1) return;
      STORAGE.save({ key: String(this.pageId), data: floors }).catch((error) => LogErr("CCommonPage", error));
    },
  });

  /** Shows the page as it is in a city. */
  refresh = (cityName: string): void => {
    this.cityName = cityName;
    this.startOver();
  };

  private startOver = () => {
    this.goesOn = false;
    this.page.refresh();
  };

  private onLoadMore = () => {
    if (this.page.busy || (this.page.data?.ended && !this.isOfOtherCity)) return;
    this.goesOn = true;
    this.page.load();
  };

  /** The chosen city's page could not be had: what is shown must not go on with its floors. */
  private get isOfOtherCity(): boolean {
    const { cityName = this.cityName } = this.page.data ?? {};
    return cityName !== this.cityName;
  }

  private async ask(preview: (stored: Shown) => void): Promise<Shown> {
    const shown = this.page.data;
    const former = this.goesOn && !this.isOfOtherCity && shown?.last ? shown : undefined;
    const number = (former?.last ?? 0) + 1;
    const copy = shown ? undefined : this.showStored(preview);
    const city = await this.latest("city", cityRobot.loadCity(this.props.isNewCar === false ? 2 : 1));
    this.cityName ??= city.name;
    const { cityName } = this;
    const address = addressOf(ApiEndpoints.CMain_TEMPLATES, this.pageId, number, {
      cityName,
      channel: "DODU_DIZ",
    });
    const {
      pageSize = 0,
      currPage = 0,
      floors,
    } = await fetchPage(address)
      .finally(() => copy)
      .catch((cause) => {
        throw this.isOfOtherCity
          ? new LoadFailure(`${cityName}的内容加载失败，请下拉重试`, { cause })
          : cause;
      });
    // The same city's offers don't all end at once: the service has lost them.
    if (!former && floors.length === 0 && shown?.cityName === cityName) return { ...shown, ended: true };
    const above = former?.floors ?? [];
    return {
      floors: [...above, ...readFloors(floors, above)],
      cityName,
      last: number,
      ended: pageSize <= currPage,
    };
  }

  private async showStored(preview: (stored: Shown) => void) {
    const stored = STORAGE.load<SentFloors>({ key: String(this.pageId) }).catch(() => undefined);
    const floors = readFloors(await stored);
    if (floors.length > 0) preview({ floors, cityName: undefined, last: 0, ended: false });
  }

  private get more(): FloorListProps["more"] {
    const { data, busy, failure } = this.page;
    if (this.goesOn && busy) return "loading";
    if (this.goesOn && failure) return "error";
    return data?.ended ? "noMore" : "idle";
  }

  private get content(): ReactNode {
    const { data, busy, refreshing, load } = this.page;
    const { onScroll, covered, footRoom } = this.props;
    if (!data) {
      return (
        <Box style={[look.waiting, busy && look.patient]}>
          <LoadingErrorView loading={busy} iserror={!busy} reLoad={load} />
        </Box>
      );
    }
    if (data.floors.length === 0) return <EmptyListView contextText="暂无内容" />;
    return (
      <FloorList
        onScroll={onScroll}
        covered={covered}
        footRoom={footRoom}
        refreshing={refreshing}
        floors={data.floors}
        cityName={data.cityName}
        pageId={this.pageId}
        isCache={data.last === 0}
        more={this.more}
        onLoadMore={this.onLoadMore}
        onRefresh={this.startOver}
      />
    );
  }

  override render() {
    const title = givenText(this.props.title);
    const hasFloors = !!this.page.data?.floors.length;
    return (
      <Box style={[look.page, hasFloors && look.ground]}>
        {title && <TitleBar title={title} />}
        {this.content}
      </Box>
    );
  }
}
export default CCommonPage;

async function fetchPage(address: string) {
  const page = recordOf<CmsPage>(dataOf(await HttpClient.get<CmsPage | undefined>(address)) ?? {});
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
