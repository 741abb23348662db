/*
 * Shows one brand's logo and name and, below them, its series that can be bought on a loan. The
 * brand comes wholly from the scene's parameters; the series are asked for with its id and name.
 * The header stands outside Loaded, so it can be seen while the series are awaited or have failed.
 * A tapped row goes on to the loan calculator through BrandSeriesRow.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { Loaded } from "@components/states/Loaded";
import { f40, f50, givenId, givenText, ground, type Id, ink, scale, space, stroke } from "@globals";
import { listOf, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { askFinance } from "../askFinance";
import { BrandSeriesRow, type LoanSeriesItem } from "./seriesRows";

/**
 * Two ids travel side by side: brandId goes into the request for the series, brandNameId to the
 * rows. Neither stands in for the other.
 */
export interface LoanModelSelectParams {
  brandId?: Id;
  brandName?: string | undefined;
  brandLogo?: string | undefined;
  /** Handed on to the calculator; only a jump names it. */
  brandNameId?: Id;
}

/**
 * The brand grid of the loan entrance gives a name and a logo of its own, so the name is sent
 * beside the id.
 */
function askForSeries({ brandId, brandName }: LoanModelSelectParams): Promise<LoanSeriesItem[]> {
  const brand = { id: givenId(brandId), name: givenText(brandName) };
  return askFinance<SentList<LoanSeriesItem>>("index/selectCarSerialByBrand", brand).then(listOf);
}

/** The series of one brand that can be had on a loan. */
export default class BrandSelectForLoanSelectModel extends Screen<LoanModelSelectParams> {
  private readonly series = this.opensWith(() => askForSeries(this.props));

  override render() {
    const name = givenText(this.props.brandName);
    // Handed to the rows because a series item carries no brand id.
    const carBrandId = givenId(this.props.brandNameId);
    return (
      <TitledPage title="选择车型" white>
        <Scroll contentStyle={look.content}>
          <Box style={look.header}>
            <GoodsPicture uri={givenText(this.props.brandLogo)} style={look.logo} />
            <Text style={look.name}>{name}</Text>
          </Box>
          <Text style={look.band}>{name}</Text>
          <Loaded from={this.series}>
            {(all) =>
              all.map((series) => <BrandSeriesRow key={series.id} series={series} carBrandId={carBrandId} />)
            }
          </Loaded>
        </Scroll>
      </TitledPage>
    );
  }
}

const look = styles({
  content: { flexGrow: 1 },
  header: {
    padding: `${scale(40)}px ${space.edge}px`,
    ...inRow,
    gap: space.block,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  logo: { width: scale(130), height: scale(100) },
  name: { flex: 1, fontSize: f50, fontWeight: 600, color: ink.main },
  band: {
    padding: `${space.near}px ${space.edge}px`,
    fontSize: f40,
    color: ink.second,
    background: ground.page,
  },
});
