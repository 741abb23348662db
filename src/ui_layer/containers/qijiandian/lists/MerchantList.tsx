/*
 * Lists the dealers of one car model with their prices, as a full screen or as the first rows
 * within another page. The car is settled once on creation, and the request, the inquiry and the
 * full list all draw on it. `renderRow` serves both layouts and leads on to the dealer's page, a
 * phone call or an inquiry.
 */
import { callPhone } from "@app/services/openAddress";
import { checkoutIcons } from "@assets/checkout";
import { TitleBar } from "@components/bars/TitleBar";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { DealerRow } from "@components/lead/DealerRow";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { f48, givenId, givenText, ground, ink, openScene, stroke } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getList } from "@network/getList";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type Named, newCarCity } from "../catalogue";
import { openDealer } from "../dealers";
import { InquiryButton, rowButton } from "../parts";
import { EmbeddedList } from "./EmbeddedList";

interface MerchantListParams {
  carBrand?: Named | undefined;
  carSerial?: Named | undefined;
  carModel?: Named | undefined;
  /** False: the first rows only, within the model page. */
  displayTitle?: boolean;
}

/**
 * The prices arrive as ready texts and are shown as they are.
 */
interface QuotingDealer extends AgencyInfo {
  hasQuotedPrice?: boolean;
  quotedPriceVo?: { barePriceStr?: string };
  officialPriceAmountStr?: string;
}

const SAMPLE_CAR = {
  carBrand: { id: 3, name: "驰岳" },
  carSerial: { id: 301, name: "驰岳X5" },
  carModel: { id: 30102 },
};
const NO_DEALERS = "该车型暂无在售经销商！";

/** Who sells a model in the new-car city, and at what price. */
export default class MerchantList extends Screen<MerchantListParams> {
  /**
   * The sample is taken whole, and only when brand and model are both missing; a series alone
   * doesn't prevent it. With a brand but no model the props are used, and the model id falls back
   * to 0.
   */
  private readonly car: MerchantListParams =
    this.props.carBrand || this.props.carModel ? this.props : SAMPLE_CAR;
  /**
   * Must stand below `car`, since fields are set in the order they are written.
   */
  private readonly brandId = givenId(this.car.carBrand?.id) ?? 0;
  /**
   * The city is read when the request is made, not when the screen is created.
   */
  private readonly dealers = this.opensWith(() =>
    getList<QuotingDealer>(ApiEndpoints.PRICE_MERCHANT_LIST_2, {
      carModelId: givenId(this.car.carModel?.id) ?? 0,
      cityId: newCarCity().id,
      brandId: this.brandId,
    }),
  );

  /**
   * Copies only the four fields that the inquiry takes, so the prices of the row don't travel
   * along. `isChangeMerchant` is false because the dealer has been picked here already.
   */
  private inquire({ id, name, address, merchantType }: AgencyInfo) {
    const { carSerial, carBrand } = this.car;
    openScene("CarSeriesInquiry", {
      merchant: { id, name, address, merchantType },
      carSerialId: givenId(carSerial?.id) ?? 0,
      carSerialName: givenText(carSerial?.name),
      brandId: this.brandId,
      brandName: givenText(carBrand?.name) ?? "",
      isChangeMerchant: false,
    });
  }

  /**
   * An arrow field keeps `this`, as it is handed to `map` and to `EmbeddedList` without its
   * object.
   */
  private renderRow = (dealer: QuotingDealer) => {
    const { id, mobile, hasQuotedPrice, quotedPriceVo, officialPriceAmountStr } = dealer;
    // The flag decides, not the presence of a text: a dealer with a quote shows its bare price,
    // the others the official one.
    const price = hasQuotedPrice ? quotedPriceVo?.barePriceStr : officialPriceAmountStr;
    return (
      <Box key={id} style={look.dealer}>
        <DealerRow
          dealer={dealer}
          tone="grey"
          addressIcon={checkoutIcons.place}
          end={<Text style={look.price}>{price}</Text>}
          style={look.row}
          onPress={() => openDealer(dealer, this.brandId)}
        />
        <Box style={rowButton.row}>
          <Touch
            style={rowButton.button}
            label="拨打电话"
            disabled={!mobile}
            onPress={() => callPhone(mobile)}
          >
            <Icon source={checkoutIcons.phone} size={18} color={mobile ? ink.orange : stroke.outline} />
          </Touch>
          <InquiryButton onPress={() => this.inquire(dealer)} />
        </Box>
      </Box>
    );
  };

  override render() {
    if (this.props.displayTitle === false) {
      const { carBrand, carSerial, carModel } = this.car;
      // Hands on `car` instead of the props, so the full list shows the same car, even when that
      // is the sample. Without `displayTitle` it opens with its title bar.
      const openAll = () => openScene("MerchantList", { carBrand, carSerial, carModel });
      return <EmbeddedList from={this.dealers} row={this.renderRow} empty={NO_DEALERS} onMore={openAll} />;
    }
    // All dealers come in one answer, so the full list needs no paging.
    return (
      <>
        <TitleBar title="经销商列表" />
        <Loaded from={this.dealers}>
          {(dealers) =>
            dealers.length > 0 ? (
              <Scroll>{dealers.map(this.renderRow)}</Scroll>
            ) : (
              <EmptyListView contextText={NO_DEALERS} />
            )
          }
        </Loaded>
      </>
    );
  }
}

const look = styles({
  dealer: { borderBottom: `1px solid ${stroke.divider}`, background: ground.card },
  row: { marginBottom: 10, paddingBottom: 4, borderTop: "none" },
  price: { fontSize: f48, fontWeight: "bold", whiteSpace: "nowrap", color: ink.red },
});
