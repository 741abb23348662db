/*
 * Lets the buyer choose a paint and an interior, and reports the pair to the owner. The state
 * holds two indexes into the lists that `colorLists` makes; `report` turns them into colours
 * through `colorsAt`, once on mounting and again after each choice.
 */
import { Component } from "react";
import { ColorRow } from "./ColorRow";
import { type ColorIndexes, colorLists, colorsAt } from "./colors";
import type { ColorValue, NewCarProduct } from "./NewCarProduct";
import { sampleColors } from "./samples";

export type ColorReport = (
  exterior: ColorValue,
  interior: ColorValue,
  exteriorIndex: number,
  interiorIndex: number,
  initial?: boolean,
) => void;

/** The indexes are those to start with: afterwards the picker holds the choice. */
interface BuyColorPickerProps extends Pick<NewCarProduct, "specifications">, Partial<ColorIndexes> {
  /** Hears the colours it starts with, and each change. */
  callBack?: ColorReport;
}

/** A car's paint and interior. */
export class BuyColorPicker extends Component<BuyColorPickerProps, ColorIndexes> {
  override state: ColorIndexes = {
    exteriorColorIndex: this.props.exteriorColorIndex ?? 0,
    interiorsColorIndex: this.props.interiorsColorIndex ?? 0,
  };

  /**
   * The sample takes the place of undefined alone. Both the rows and the reports read this getter,
   * so an index means the same colour in each.
   */
  private get product() {
    const { specifications = sampleColors } = this.props;
    return { specifications };
  }

  override componentDidMount() {
    this.report(this.state, true);
  }

  /**
   * The rest parameter leaves the fifth argument out of later reports altogether, instead of
   * passing false. An index without a colour, such as -1, is reported as an empty record.
   */
  private report(indexes: ColorIndexes, ...initial: [] | [true]) {
    const { exterior = {}, interior = {} } = colorsAt(this.product, indexes);
    const { exteriorColorIndex, interiorsColorIndex } = indexes;
    this.props.callBack?.(exterior, interior, exteriorColorIndex, interiorsColorIndex, ...initial);
  }

  private onSelectColor(change: Partial<ColorIndexes>) {
    const indexes = { ...this.state, ...change };
    this.setState(indexes);
    // Passes the new indexes on directly, since `this.state` may still hold the old ones after
    // `setState`. From 0 and 0, choosing paint 2 reports 2 and 0.
    this.report(indexes);
  }

  override render() {
    const { exterior, interior } = colorLists(this.product);
    return (
      <>
        <ColorRow
          title="外观颜色"
          colors={exterior}
          chosen={this.state.exteriorColorIndex}
          onChoose={(exteriorColorIndex) => this.onSelectColor({ exteriorColorIndex })}
        />
        <ColorRow
          title="内饰颜色"
          colors={interior}
          chosen={this.state.interiorsColorIndex}
          onChoose={(interiorsColorIndex) => this.onSelectColor({ interiorsColorIndex })}
        />
      </>
    );
  }
}
/**
 * Both names stand for the same class.
 */
export { BuyColorPicker as CarColorPicker };
