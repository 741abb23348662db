/*
 * Lists the brands and opens a drawer with the series of the tapped one. The brands arrive with
 * their series, so the drawer needs no request of its own. From there the panel leads on to the
 * models, unless actType is 1 and the series only tell their prices.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { SlideInDrawer } from "@components/dialogs/SlideInDrawer";
import { givenText, type Id, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { createRef } from "react";
import { pageLook } from "../pageLook";
import { CoveredBrands } from "./CoveredBrands";
import { askForSubCardBrands, type SubCardBrand } from "./coveredCars";
import { SubCardSeriesPanel } from "./SubCardSeriesPanel";

interface SubCardBrandsParams {
  /** 1: only to look prices up. */
  actType?: Id;
}

/** Picks a car for the web page that offers the sub card. */
export default class SubCardBrands extends Screen<SubCardBrandsParams, { brand?: SubCardBrand }> {
  /**
   * Without a brand until the first tap, and the drawer has no content till then.
   */
  override state: { brand?: SubCardBrand } = {};
  private readonly brands = this.opensWith(askForSubCardBrands);
  private readonly drawer = createRef<SlideInDrawer>();

  /**
   * Sets the brand and then opens the drawer on it. Closing does not clear the brand, so the panel
   * keeps its content while the drawer goes away.
   */
  private showCars = (brand: SubCardBrand) => {
    this.setState({ brand });
    this.drawer.current?.open();
  };

  override render() {
    const { brand } = this.state;
    return (
      <TitledPage title="请选择车品牌" white>
        <Box style={pageLook.white}>
          <CoveredBrands cardName="超值小保养" brands={this.brands} onPick={this.showCars} />
          <SlideInDrawer ref={this.drawer} width={scale(970)}>
            {brand && (
              <SubCardSeriesPanel
                brand={brand}
                onlyPrices={givenText(this.props.actType) === "1"}
                close={() => this.drawer.current?.close()}
              />
            )}
          </SlideInDrawer>
        </Box>
      </TitledPage>
    );
  }
}
