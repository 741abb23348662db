/*
 * Shows the flagship stores of all brands as a paged list of floors, with advert cards and
 * headlines above it and a side menu of brands over it. The list asks for its own pages through
 * `loadFloors`, while the three other parts are loaded once the screen is idle. Each part fails by
 * itself: the floors still show when the cards or headlines are missing.
 */
import { catalogueIcons } from "@assets/qijiandian";
import { BarButton } from "@components/bars/BarButton";
import { TitleBar } from "@components/bars/TitleBar";
import { PagedList } from "@components/lists/PagedList";
import { ShareButton } from "@components/share/ShareButton";
import { Coming } from "@components/states/Coming";
import { givenList, ground } from "@globals";
import { inTime } from "@platform/patience";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { sharedPage } from "../catalogue";
import { BrandAreaSlide } from "./BrandAreaSlide";
import { BrandFloor } from "./BrandFloor";
import { brandShareOf } from "./brandAreas";
import {
  askForCards,
  askForFloors,
  askForHeadlines,
  askWhetherShared,
  type FlagshipFloor,
  type FloorPage,
} from "./channel";
import { AdvertCards, EndLine, FlagshipHeadlines } from "./channelParts";

/**
 * A page with fewer than two floors ends the list, whatever the total says. The comparison is
 * negated on purpose: a missing `totalPage` becomes NaN, every comparison with NaN is false, and
 * the list ends instead of asking on forever. With a total of "3" and full pages, page 2 is not
 * the last and page 3 is.
 */
const isLast = ({ flagShipList, totalPage }: FloorPage, page: number) =>
  givenList(flagShipList).length < 2 || !(page < Number(totalPage));

/** The entrance to the pages of all brands. */
export default class BrandAreaPage extends Screen {
  /**
   * The header's waiting sign looks only at the cards and headlines, so this answer may come late
   * without holding anything up; the share button just appears then.
   */
  private readonly isShared = this.loads(askWhetherShared);
  private readonly cards = this.loads(() => inTime(askForCards()));
  private readonly headlines = this.loads(() => inTime(askForHeadlines()));
  /**
   * The menu keeps its own open state, and the bar button reaches it through this reference.
   */
  private readonly menu = createRef<BrandAreaSlide>();

  override componentDidMount() {
    this.whenIdle(() => {
      for (const part of [this.isShared, this.cards, this.headlines]) part.load();
    });
  }

  /** Whoever tries the floors again gets the other parts that are missing too. */
  private loadFloors = (page: number) => {
    // Runs for every page of floors asked for, but touches only parts that have failed. Parts that
    // are still loading or already there are not asked for again.
    for (const part of [this.isShared, this.cards, this.headlines]) if (part.failure) part.load();
    return askForFloors(page);
  };

  override render() {
    const shareObj = brandShareOf("davo品牌旗舰店", "看你所想看 品牌优惠尽掌眼前", sharedPage("brand_list"));
    const buttons = (
      <Box style={look.buttons}>
        {this.isShared.data && <ShareButton type="fixedPrice" shareObj={shareObj} />}
        <BarButton icon={catalogueIcons.menu} label="全部品牌" onPress={() => this.menu.current?.toggle()} />
      </Box>
    );
    // Cards and headlines without data are handed on as empty lists. A floor's key joins brand and
    // name, so two floors of one brand stay apart as long as their names differ.
    return (
      <>
        <TitleBar title="品牌旗舰店" rightButton={buttons} />
        <Box style={look.body}>
          <PagedList<FlagshipFloor, FloorPage>
            load={this.loadFloors}
            rows={({ flagShipList }) => flagShipList}
            isLast={isLast}
            rowKey={({ brandId, name }) => `${brandId}/${name}`}
            rowHeight={210}
            row={(floor) => <BrandFloor {...floor} />}
            header={
              <>
                {(this.cards.awaited || this.headlines.awaited) && <Coming />}
                <AdvertCards adverts={this.cards.data ?? []} />
                <FlagshipHeadlines data={this.headlines.data ?? []} />
              </>
            }
            empty="暂无相关车型"
            end={<EndLine />}
          />
          <BrandAreaSlide ref={this.menu} />
        </Box>
      </>
    );
  }
}

const look = styles({ buttons: { flexDirection: "row" }, body: { flex: 1, background: ground.page } });
