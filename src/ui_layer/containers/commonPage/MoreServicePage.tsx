/*
 * Shows the entrances of three advert positions as titled sections. The screen opens with
 * storedFirst, which gets getAdData to ask the service and readSections to bring a grid into
 * shape. On the way in, position codes are exchanged for titles, so the kept grid and the drawing
 * know titles only.
 */
import type { AdItem, AdPositionData } from "@app/services/adverts/adverts";
import { askForAds } from "@app/services/adverts/adverts";
import { TitledPage } from "@components/bars/TitledPage";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { storedFirst } from "@components/states/storedFirst";
import { isRecord } from "@globals";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { listOf, recordOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { ServiceSection } from "./ServiceSection";

/** The entrances by the title of their section, in the order of display. */
type Sections = Record<string, readonly AdItem[]>;

/**
 * The keys are the headings on screen, and their order is the order of the sections. A renamed key
 * also no longer matches the grids already kept.
 */
const POSITIONS = { 新车: "MA-GDF-01", 车生活: "MA-GDF-02", 合作伙伴: "MA-GDF-03" } as const;
const STORED_AS = "MORESEVKEY";

/** Every service of the app in one grid. */
export default class MoreServicePage extends Screen {
  private readonly sections = this.opensWith(
    storedFirst({ key: STORED_AS, ask: getAdData, read: readSections }),
  );

  override render() {
    return (
      <TitledPage title="更多服务" white>
        <Loaded from={this.sections}>{this.renderSections}</Loaded>
      </TitledPage>
    );
  }

  private renderSections(sections: Sections) {
    // A section without entrances is left out, heading included; the empty view appears only when
    // none is left.
    const filled = Object.entries(sections).filter(([, items]) => items.length > 0);
    if (filled.length === 0) return <EmptyListView contextText="暂无更多服务" />;
    return (
      <Scroll>
        {filled.map(([title, items]) => (
          <ServiceSection key={title} title={title} items={items} parted={title !== "新车"} />
        ))}
      </Scroll>
    );
  }
}

/**
 * A failed answer passes through unchanged, so that the caller still sees the failure. A success
 * without data stays undefined, which readSections turns into no sections.
 */
async function getAdData(): Promise<ApiEnvelope<Sections | undefined>> {
  const answer = await askForAds(Object.values(POSITIONS));
  return isSuccess(answer) ? { ...answer, data: answer.data && changeDataArr(answer.data) } : answer;
}

/** A position without adverts was once kept as an empty record. */
function readSections(sent: Sections | undefined): Sections {
  const sections = Object.entries(recordOf(sent ?? {}));
  return Object.fromEntries(sections.map(([title, items]) => [title, isRecord(items) ? [] : listOf(items)]));
}

/**
 * Goes by the known positions, not by the answer: a position that is missing there still gets its
 * title, with an empty list.
 */
const changeDataArr = (ads: AdPositionData): Sections =>
  Object.fromEntries(Object.entries(POSITIONS).map(([title, code]) => [title, listOf(ads[code]?.items)]));
