/*
 * Extends the enquiry to several dealers: it loads the 4S shops of one city, ticks the first few
 * and lets the buyer change the ticks. The city selector starts it all, by locating the buyer or
 * by a pick; either sets the city, clears the ticks and restarts the load. The ticked shops are
 * what the inherited submit sends to. City, position and ticks are plain fields, so changing them
 * doesn't redraw the screen by itself.
 */
import { AgencyCitySelector } from "@components/city/AgencyCitySelector";
import { type AgencyInfo, is4S } from "@components/lead/AgencyInfo";
import { DealerRow } from "@components/lead/DealerRow";
import { LeadNote } from "@components/lead/LeadPage";
import { FooterRow } from "@components/lists/FooterRow";
import { Tick } from "@components/shelf/Tick";
import { givenList, openScene, settings, space } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { Refusal, type SentList } from "@network/read";
import { LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { findBuyer, positionOr } from "../positionOr";
import type { Named } from "../records";
import AgencyEnquiryContainer from "./AgencyEnquiryContainer";

const TICKED_AT_FIRST = 3;

/** Asks several of a brand's 4S shops in one city for the price of a model. */
export default class CarModelEnquiryContainer extends AgencyEnquiryContainer {
  /** Until the buyer is located or picks one there is none. */
  private cityId: number | undefined;
  private location = settings.dealers.position;
  /** Always among the rows shown, in the order in which they were ticked. */
  private ticked: readonly AgencyInfo[] = [];

  /**
   * Each successful load ticks afresh, so ticks made on an earlier list don't outlive it.
   */
  private readonly shops = this.loads(() => this.fetchAgencyListFromNetwork(), {
    onData: (shops) => this.tickFirst(shops),
    onFailure: ({ message }) => this.whenShown(() => showToast(message)),
  });

  private async fetchAgencyListFromNetwork(): Promise<AgencyInfo[]> {
    // Read before the wait for the position, so the request is for the city that was set when the
    // load began.
    const regionId = this.cityId;
    this.location = await positionOr(this.location, this.answer(findBuyer()));
    const { longitude: lng, latitude: lat } = this.location;
    const query = { brandId: this.brand.id, regionId, lng, lat };
    const answer = await HttpClient.get<SentList<AgencyInfo>>(ApiEndpoints.AGENCY_SHOP_LIST, query);
    if (!isDone(answer)) throw new LoadFailure("数据异常，请联系客服", { cause: new Refusal(answer) });
    // A successful answer without a list counts as a failure that can be retried, not as a city
    // without shops.
    if (!Array.isArray(answer.data)) throw new LoadFailure("网络异常，请重试");
    return givenList<AgencyInfo>(answer.data).filter(is4S);
  }

  private getAgencyList(cityId: number) {
    this.cityId = cityId;
    // The former city's shops must go at once. Until the new ones have come there are no
    // recipients, and submitting only asks the buyer to choose a dealer.
    this.ticked = [];
    // Comes last, since the load reads the city.
    this.shops.restart();
  }

  private onLocated = (cityId: number, longitude: number, latitude: number) => {
    this.location = { longitude, latitude };
    // The position is stored in any case, but a location found late must not replace a city that
    // the buyer has already picked.
    if (this.cityId === undefined) this.getAgencyList(cityId);
  };

  private tickFirst(shops: readonly AgencyInfo[] = []) {
    // Of five shops the first three are ticked, of two both, and none while no list is there.
    this.ticked = shops.slice(0, TICKED_AT_FIRST);
  }

  private changeSelectState(shop: AgencyInfo) {
    const { ticked } = this;
    // Shops are compared as objects, not by id, so ticks must come from the list on show. With A,
    // B and C ticked, tapping B leaves A, C; tapping it again gives A, C, B.
    this.ticked = ticked.includes(shop) ? ticked.filter((other) => other !== shop) : [...ticked, shop];
    this.forceUpdate();
  }

  protected override recipients() {
    return this.ticked;
  }

  /**
   * Sends no merchantId, unlike the one-dealer screen, since the choice here isn't bound to one
   * shop.
   */
  protected override onSelectCarBrand() {
    openScene("SelectCarModels", {
      serialId: this.series.id,
      brandId: this.brand.id,
      callback: (model) => this.takeModel(model),
    });
  }

  protected override takeModel(model: Named) {
    // Another model brings back the first three ticks and drops the buyer's own. It is done before
    // the inherited method because that one redraws.
    this.tickFirst(this.shops.data);
    super.takeModel(model);
  }

  protected override renderTitleRight() {
    return (
      <AgencyCitySelector
        brandId={this.brand.id}
        TextColorWhite
        style={look.city}
        onLocated={this.onLocated}
        onCityChanged={({ id }) => this.getAgencyList(id)}
      />
    );
  }

  protected override renderResultList() {
    const { data, busy, failure, restart } = this.shops;
    return (
      <>
        <LeadNote>可选择多家经销商，得到更多的报价做对比</LeadNote>
        {data?.map((shop) => (
          <AgencyCheckItem
            key={shop.id}
            data={shop}
            isSelected={this.ticked.includes(shop)}
            onSelectChange={() => this.changeSelectState(shop)}
          />
        ))}
        {(busy || this.cityId === undefined) && <FooterRow style={look.foot} busy text="正在加载中..." />}
        {failure && (
          <Touch onPress={restart}>
            <FooterRow style={look.foot} text="加载出错，点击重试" />
          </Touch>
        )}
      </>
    );
  }
}

interface AgencyCheckItemProps {
  data: AgencyInfo;
  isSelected: boolean;
  onSelectChange: () => void;
}

/**
 * The tick and the row's checked state come from the same flag, so they can't disagree.
 */
const AgencyCheckItem = ({ data, isSelected, onSelectChange }: AgencyCheckItemProps) => (
  <DealerRow dealer={data} lead={<Tick on={isSelected} />} checked={isSelected} onPress={onSelectChange} />
);

const look = styles({ city: { marginRight: space.edge }, foot: { height: 44 } });
