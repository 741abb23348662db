/*
 * Puts together the entrance to loans: a carousel, the brand grid, the budget rows and several
 * bands of adverts. It starts two loads, one for the budgets and one for the adverts, and reads
 * whatever data they have at each drawing. Neither is wrapped in Loaded, so a failure of one
 * doesn't take the page or the other's sections away. Taps lead on through jumpTo for adverts and
 * openScene for the search, the brands and the finder.
 */
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { TitledPage } from "@components/bars/TitledPage";
import { GoodsImageSwiper } from "@components/goods/page/GoodsImageSwiper";
import { askForLoanOptions } from "@components/loan/loanCars";
import { TitleBand } from "@components/newCar/channel/sections";
import { Coming } from "@components/states/Coming";
import { openScene, prepareScenes, scale } from "@globals";
import { inTime } from "@platform/patience";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { AdvertGrid, AdvertStrip, WideAdvert } from "./advertSections";
import { BrandGrid } from "./BrandGrid";
import { BudgetRows } from "./BudgetRows";
import { askForLoanAdverts } from "./loanAdverts";

/**
 * How long the search results wait after the search scene has called back, so that they aren't
 * opened within its callback.
 */
const AFTER_CLOSING_MS = 10;

/** The entrance to buying a car in instalments. What can't be had stays empty: the ways on still work. */
export default class LoanMainScreen extends Screen {
  private readonly options = this.opensWith(askForLoanOptions);
  private readonly adverts = this.opensWith(() => inTime(askForLoanAdverts()));

  /**
   * The finder is one tap away from the budget rows, and the plans one more.
   */
  override componentDidMount() {
    this.until(prepareScenes("VariedSelectForLoan", "CommonLoanPage"));
  }

  private search = () =>
    openScene("SearchReact", {
      // Gets the text searched for, which goes to the result scene under the same name.
      callBack: (defaultValue: string) =>
        this.later(AFTER_CLOSING_MS, () => openScene("SearchCarBrandResult", { defaultValue })),
    });

  override render() {
    // Before the answer, and after a failure without data, the sections get undefined. The
    // carousel alone needs a list here, because its onPress looks up the tapped place in it.
    const { carousel = [], brands, hot, subsidised, leased, banner, selected } = this.adverts.data ?? {};
    return (
      <TitledPage
        title="分期购车"
        rightButton={<BarButton icon={icons.search} label="搜索" onPress={this.search} />}
      >
        <Scroll>
          {this.adverts.awaited && <Coming />}
          <GoodsImageSwiper
            uri={carousel}
            style={look.carousel}
            onPress={(place) => jumpTo(carousel[place]?.jump)}
          />
          <BrandGrid brands={brands} />
          <BudgetRows lists={this.options.data?.budgets} />
          <TitleBand title="热门车型" />
          <AdvertStrip adverts={hot} />
          <TitleBand title="贴息专区" />
          <AdvertGrid adverts={subsidised} height={340} />
          <TitleBand title="融资租赁" />
          <AdvertGrid adverts={leased} height={340} />
          <WideAdvert advert={banner?.[0]} />
          <TitleBand title="精选好车" />
          <AdvertGrid adverts={selected} height={637} />
        </Scroll>
      </TitledPage>
    );
  }
}

const look = styles({ carousel: { height: scale(700) } });
