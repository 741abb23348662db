/*
 * The home page of one brand, loaded in two stages. First the brand's area is asked for; when it
 * arrives, `open` stores it and starts the load of the advert sections, which is built on it. The
 * header and the tab bar are drawn from the start, and only the body between them waits. A brand
 * without an area gets an alert and an empty view instead of adverts.
 */
import { BrandTabBar } from "@components/newCar/BrandTabBar";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { givenId, HelperUtils, type Id, prepareScenes } from "@globals";
import { clock } from "@platform/clock";
import { LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { SAMPLE_BRAND, sharedPage } from "../catalogue";
import { forgetOldForm } from "../leads/testDriveForm";
import { BrandAdverts } from "./BrandAdverts";
import { BrandDetailsHeader } from "./BrandDetailsHeader";
import { askForAreas, askForSections, type BrandArea, brandShareOf } from "./brandAreas";

const NO_AREA = "没有该品牌的车系";
/** An alert at once would come up over the opening screen. */
const NO_AREA_MS = 1000;

/** Null: the brand has none. */
async function loadData(brandId: Id): Promise<BrandArea | null> {
  // Only the first area counts. An empty list is a valid answer and gives null after a second's
  // wait, while an area whose `adPositionModel` is no list is treated as a failed load.
  const [area] = await askForAreas(brandId);
  if (!area) return clock.wait(NO_AREA_MS).then(() => null);
  if (!Array.isArray(area.adPositionModel)) throw new LoadFailure("请求失败");
  return area;
}

/** The home of a brand: its fans, its adverts, and the ways to its models, dealers and test drives. */
export default class BrandDetailsList extends Screen<{ brandId?: Id | undefined }> {
  private readonly brandId = givenId(this.props.brandId) ?? SAMPLE_BRAND;
  private readonly area = this.opensWith(() => loadData(this.brandId), {
    whenIdle: true,
    onData: (area): void => this.open(area),
  });
  /**
   * Filled by `open` and read by the load of the sections, which takes no argument of its own.
   */
  private opened: BrandArea = {};
  private readonly sections = this.loads(() => askForSections(this.opened));

  override componentDidMount() {
    // Loads the area again after a login; its `onData` then brings the sections up to date too.
    this.listen("HAS_LOGIN_NOTIFY", this.area.load);
    this.until(prepareScenes("CarSeriesMain"));
    forgetOldForm();
  }

  private open(area: BrandArea | null) {
    if (!area) return this.whenShown(() => HelperUtils.alert(NO_AREA));
    // Must be set before the load below, which reads it.
    this.opened = area;
    this.sections.load();
  }

  override render() {
    const { brandId } = this;
    // Both "not loaded yet" and "the brand has none" reach the header as undefined, and it then
    // shows its general title without fans.
    const area = this.area.data ?? undefined;
    const url = sharedPage("brand_details", { brandId });
    return (
      <>
        <BrandDetailsHeader
          key={area?.id}
          area={area}
          shareObj={brandShareOf(area?.brandName ?? "", area?.describe ?? "", url)}
        />
        <Box style={look.body}>
          <Loaded from={this.area}>{this.renderArea}</Loaded>
        </Box>
        <BrandTabBar brandId={brandId} />
      </>
    );
  }

  /**
   * The two loads are nested, so the sections are looked at only once there is an area. Without
   * one they are never started, and waiting for them would not end.
   */
  private renderArea = (area: BrandArea | null) =>
    area ? (
      <Loaded from={this.sections}>
        {(sections) => <BrandAdverts sections={sections} brandId={this.brandId} areaName={area.name} />}
      </Loaded>
    ) : (
      <EmptyListView contextText={NO_AREA} />
    );
}

const look = styles({ body: { flex: 1 } });
