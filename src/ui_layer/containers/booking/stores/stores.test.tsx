/*
 * Checks the two store screens by drawing them and reading what they show. The list is tested for
 * the address it requests in each mode, for what it hands back, and for its failure state; the map
 * is tested for the card that follows a tapped marker.
 */
import { bend } from "@service/control";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { expect, it, vi } from "vitest";
import CarWashMap from "./CarWashMap";
import ShoppeList from "./ShoppeList";

const IDS = { cityId: 27846, mid: 21, brandId: 1, productId: 60201 };

// The first row sets both flags and expects the group address, which pins down that `isGroup`
// wins.
it.each([
  [{ isGroup: true, isFloor: true }, "groupbuy-mapi/goods/buycarMerchant?cityId=27846&mid=21&brandId=1"],
  [{ isFloor: true }, "c2bbuycar-mapi/getMerchantInfos?cityId=27846&productId=60201&brandId=1"],
  [{}, "fixedbuycar-mapi/goods/buycarMerchant?cityId=27846"],
])("lists the stores for %j, and hands one back with its address", async (mode, address) => {
  // Watching has to begin before the screen is drawn, because the list sends its request as it
  // opens.
  const sent = watchRequests();
  const commitFun = vi.fn();
  const list = await drawScreen(<ShoppeList {...IDS} {...mode} commitFun={commitFun} />);
  await list.shows("400-");
  // Comparing the whole array also proves that just one request went out.
  expect(sent.map(({ url }) => url.split("ncar-main-mapp/")[1])).toEqual([address]);
  const name = "广州锦程安澜荔湾店";
  await list.tap(name);
  expect(commitFun.mock.calls).toMatchObject([
    [{ id: 27846110, name, address: { address: expect.stringContaining("广州市荔湾区") } }],
  ]);
  expect(list.closeScene).toHaveBeenCalledOnce();
});

it("offers to ask again under its title bar", async () => {
  // The request is made to answer 500, and the title must still show beside the retry button.
  bend({ path: "buycarMerchant", status: 500 });
  await (await drawScreen(<ShoppeList />)).shows("门店列表", "重新加载");
});

it("shows the store of the tapped marker on the card", async () => {
  const place = { latitude: 23.1, longitude: 113.3, cityName: "广州市", address: "机场路9号" };
  // The second store has no position, distance or review count, so its card must show 0 and no
  // "km".
  const shopsArr = [
    { ...place, name: "净车坊", merchantType: "1", positive: 12, distance: 1.5 },
    { name: "亮车汇", merchantType: "2" },
  ];
  const map = await drawScreen(<CarWashMap shopsArr={shopsArr} />);
  expect(map.text()).toContain("净车坊1.5km4S店12好评广州市机场路9号");
  await settle(() => map.place.querySelector<HTMLElement>("[title=亮车汇]")?.click());
  expect(map.text()).toContain("亮车汇社区店0好评");
});
