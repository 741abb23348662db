/*
 * Lists stores for pickup and hands the picked one back to the scene that opened it. The
 * parameters decide which of three services is asked, the answer is drawn as cards through
 * `Loaded`, and a pick calls `commitFun` and then closes the scene. The request is set up once as
 * the screen is created, so later changes of the parameters are not followed here.
 */
import { callPhone } from "@app/services/openAddress";
import { TitledPage } from "@components/bars/TitledPage";
import { askForStores } from "@components/buyOptions/places";
import { StoreCard, StoreCards } from "@components/rows/StoreCard";
import { Loaded } from "@components/states/Loaded";
import { callGiven, givenId, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import type { PickupStore } from "@store/slices/fourShop";

export interface ShoppeListParams {
  cityId?: Id | undefined;
  mid?: Id | undefined;
  brandId?: Id | undefined;
  productId?: Id | undefined;
  /** The seller's stores for a brand; wins over `isFloor`. */
  isGroup?: boolean;
  /** The dealers that quote for a product. */
  isFloor?: boolean;
  commitFun?: (store: Pick<PickupStore, "id" | "name" | "address">) => void;
}

function addressFor(params: ShoppeListParams): string {
  // The names on the left must keep the order of the array, in which the product comes before the
  // brand.
  const [cityId, mid, productId, brandId] = [params.cityId, params.mid, params.productId, params.brandId].map(
    givenId,
  );
  // This test comes first, so with both flags set the group's stores are asked for and `productId`
  // is not sent.
  if (params.isGroup) return addressOf(ApiEndpoints.GROUP_GET_SHOP, { cityId, mid, brandId });
  // Here the city is an argument of its own, ahead of the query fields, and "" takes its place
  // when there is none.
  if (params.isFloor) return addressOf(ApiEndpoints.GET_FOUR_SHOP, cityId ?? "", { productId, brandId });
  return addressOf(ApiEndpoints.CITY_URL, { cityId });
}

/** The stores of a city that hand a new car over. */
export default class ShoppeList extends Screen<ShoppeListParams> {
  private readonly stores = this.opensWith(() => askForStores(addressFor(this.props)));

  private pressAdd({ id, name, address }: PickupStore) {
    // The caller gets just these three fields, before the scene closes; phone and other details
    // stay behind.
    callGiven(this.props.commitFun, { id, name, address });
    this.closeScene();
  }

  override render() {
    return (
      <TitledPage title="门店列表">
        <Loaded from={this.stores}>
          {() => (
            <Scroll>
              <StoreCards from={this.stores}>{this.renderRow}</StoreCards>
            </Scroll>
          )}
        </Loaded>
      </TitledPage>
    );
  }

  /**
   * An arrow property keeps `this` bound when the function is passed to `StoreCards` as its child.
   */
  private renderRow = (store: PickupStore) => {
    const phone = givenText(store.basic?.contactPhone) || undefined;
    // `join` writes nothing for a missing address, where a template string would print
    // "undefined".
    return (
      <StoreCard
        key={store.id}
        name={store.name}
        address={[store.address?.address, store.name].join("")}
        phone={phone}
        onPick={() => this.pressAdd(store)}
        onPhone={() => callPhone(phone)}
      />
    );
  };
}
