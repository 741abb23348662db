/*
 * Loads the brands that can be had on a loan and shows them as an index under their first letters,
 * with a short group of popular ones in front. The answer is one record that holds a list for each
 * letter and one more under "hot", so it is taken apart and put together anew before brandIndexOf
 * gets it. An index without keys leads to the empty page, which brings its own title bar.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { type LoanBrand, shownBrands } from "@components/loan/loanCars";
import { BrandIndexList, type BrandIndexListProps } from "@components/myCar/BrandIndexList";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { recordOf, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";
import { type BrandIndex, brandIndexOf } from "@store/slices/selectbrand";
import { askFinance } from "../askFinance";

const TITLE = "请选择品牌";
/** Two rows of five. */
const HOT_BRANDS = 10;

async function askForBrands(): Promise<BrandIndex> {
  const sent = await askFinance<Record<string, SentList<LoanBrand>>>("index/brandsWithFirstLetter");
  // Without taking "hot" out here it would become a section of its own among the letters.
  const { hot, ...letters } = recordOf(sent);
  const hotBrands = shownBrands(hot).slice(0, HOT_BRANDS);
  // A letter whose brands are all left out by shownBrands gets no heading. With { hot: [], a: [] }
  // nothing remains.
  const sections = Object.entries(letters)
    .map(([letter, brands]) => [letter.toUpperCase(), shownBrands(brands)] as const)
    .filter(([, brands]) => brands.length > 0);
  // The popular group comes first because string keys keep the order in which they are set.
  return brandIndexOf({
    ...(hotBrands.length > 0 && { 热门品牌: [hotBrands] }),
    ...Object.fromEntries(sections),
  });
}

/** The brands that have cars on a loan. One is handed back where the caller asks for that; else its series open. */
export default class BrandSelectForLoan extends Screen<Pick<BrandIndexListProps, "isReturnBrandFun">> {
  private readonly brands = this.opensWith(askForBrands);

  override render() {
    const { isReturnBrandFun } = this.props;
    return (
      <Loaded from={this.brands} title={TITLE}>
        {(brands) =>
          Object.keys(brands).length > 0 ? (
            <BrandIndexList from="SelectCarForLoan" brands={brands} isReturnBrandFun={isReturnBrandFun} />
          ) : (
            <TitledPage title={TITLE} white>
              <EmptyListView contextText="暂无品牌数据" />
            </TitledPage>
          )
        }
      </Loaded>
    );
  }
}
