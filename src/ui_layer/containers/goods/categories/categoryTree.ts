/*
 * Fetches the category tree and brings it into the form that the page draws, with a stored copy to
 * show first.
 */
import { storedFirst } from "@components/states/storedFirst";
import { Cnf } from "@globals";
import { HttpClient } from "@network/HttpClient";
import { listOf, type SentList } from "@network/read";
import { LoadFailure } from "@platform/Load";

export interface SubCategory {
  code: string;
  name: string;
  imageUrl?: string;
}

export interface GoodsCategory {
  name: string;
  categorys: SubCategory[];
}

type SentTree = SentList<{ name: string; categorys?: SentList<SubCategory> }>;

/** A tree with nothing to choose from must not take the place of the stored one. */
function formatData(sent: SentTree): GoodsCategory[] {
  // Missing lists are made empty first and then dropped: of A without subcategories and B with
  // one, only B stays, while A alone leaves nothing and throws.
  const tree = listOf(sent)
    .map(({ name, categorys }) => ({ name, categorys: listOf(categorys) }))
    .filter(({ categorys }) => categorys.length > 0);
  if (tree.length === 0) throw new LoadFailure("暂无商品分类");
  return tree;
}

export const readCategoryTree = storedFirst({
  key: "CommodityClassify",
  ask: () => HttpClient.get<SentTree>(`${Cnf.API_DOMAIN}/life-main-mapp/category-mapi/treeCategories`),
  read: formatData,
});
