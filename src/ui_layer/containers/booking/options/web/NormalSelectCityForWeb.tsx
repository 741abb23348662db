/*
 * Shows the buying options for an offer that a web page names by its ids. The parameters are first
 * turned into a complete request, whose buytype picks the function that asks the service for the
 * offer. The loaded offer fills the sheet, and the sheet reports each selection back, where the
 * latest is kept. On booking, that selection is laid over the request and handed to the offer,
 * which answers with the step to take next.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import type { BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import {
  buyTypeFixPriceFromWeb,
  buyTypeFloorPrice,
  buyTypeGroupPriceFromWeb,
  buyTypeSkillPriceFromWeb,
} from "@components/buyOptions/BuyType";
import { BusyIndicator } from "@components/states/BusyIndicator";
import { Loaded } from "@components/states/Loaded";
import { LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { fetchFourShopList } from "@store/actions/fetchFourShopList";
import { type BoundTo, bindStore } from "@store/bindStore";
import NormalSelectCity, { OPTIONS_TITLE } from "../NormalSelectCity";
import { getFixPriceData, getFloorPriceData } from "./productOffers";
import { getGroupDetailData, getSkillDetailData } from "./saleOffers";
import { type BuyOptionsWebParams, requestOf, type WebOffer, type WebRequest } from "./WebOffer";

/**
 * Keyed by buytype, which comes from the page and may be a number without an entry here.
 */
const OFFERS: Readonly<Record<number, (request: WebRequest) => Promise<WebOffer>>> = {
  [buyTypeFixPriceFromWeb]: getFixPriceData,
  [buyTypeSkillPriceFromWeb]: getSkillDetailData,
  [buyTypeGroupPriceFromWeb]: getGroupDetailData,
  [buyTypeFloorPrice]: getFloorPriceData,
};

/**
 * Being async, it turns the throw for an unknown buytype into a rejected promise, so that case
 * reaches the loader the same way as a failed request.
 */
async function askForOffer(request: WebRequest): Promise<WebOffer> {
  const ask = OFFERS[request.buytype];
  if (!ask) throw new LoadFailure("暂不支持该购车方式");
  return ask(request);
}

const bind = bindStore([], { fetchFourShopList });

/** The options of an offer that a web page names. Car and prices are the service's, never the page's. */
class NormalSelectCityForWeb extends Screen<BuyOptionsWebParams & BoundTo<typeof bind>, { busy: boolean }> {
  override state = { busy: false };
  /**
   * Fields are set in the order they are written, and the two below read the request, so it has to
   * stay above them.
   */
  private readonly request = requestOf(this.props);
  private readonly isInquiry = this.request.buytype === buyTypeFloorPrice;
  private readonly offer = this.opensWith(() => askForOffer(this.request));
  private selection: BuyOptionsSelection | undefined;

  override componentDidMount() {
    if (!this.isInquiry) return;
    // The free chances are the user's, and an inquiry takes one.
    this.listen("userChanged", this.offer.load);
    this.listen("inquirySubmitted", this.offer.load);
  }

  /**
   * For an inquiry the stores depend on the city, so each reported selection asks for them again,
   * with 0 where no city is chosen.
   */
  private keep = (selection: BuyOptionsSelection) => {
    this.selection = selection;
    if (this.isInquiry) this.props.fetchFourShopList(selection.currentCityId ?? 0, this.request.productId);
  };

  private jumpToBook = this.once(async (offer: WebOffer) => {
    // Checked before anything is asked for: a guest's tap ends here without the busy sign, and the
    // booking has to be tapped again after signing in.
    if (!demandSignIn()) return;
    this.setState({ busy: true });
    // The selection is spread last, so the buyer's colours replace the preselected ones; before
    // the first report it is undefined and the request's values stand. An offer may return its
    // step directly or as a promise, and Promise.resolve accepts both.
    const step = await this.answer(Promise.resolve(offer.stepAfter({ ...this.request, ...this.selection })));
    this.setState({ busy: false });
    // The step runs after the busy sign is taken down, so it is not left standing under the scene
    // or message that follows.
    return step();
  });

  override render() {
    const { merchantId, selectPayIndex, exteriorColorIndex, interiorsColorIndex, currentCityId } =
      this.request;
    return (
      <Box style={look.page}>
        <Loaded from={this.offer} title={OPTIONS_TITLE}>
          {(offer) => (
            <NormalSelectCity
              {...offer.options}
              merchantId={merchantId}
              selectPayIndex={selectPayIndex}
              exteriorColorIndex={exteriorColorIndex}
              interiorsColorIndex={interiorsColorIndex}
              currentCityId={currentCityId}
              callback={this.keep}
              jumpToBook={() => this.jumpToBook(offer)}
            />
          )}
        </Loaded>
        <BusyIndicator busy={this.state.busy} />
      </Box>
    );
  }
}

export default bind<BuyOptionsWebParams>(NormalSelectCityForWeb);

const look = styles({ page: { flex: 1, minHeight: 0 } });
