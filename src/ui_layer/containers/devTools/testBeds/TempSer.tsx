/*
 * Walks a choice of goods through two sheets: AttributePop reports what was picked, then
 * InfoConfirmPop opens with that same choice, and its answer is logged. The sheets are driven
 * through refs and not through props, so this component isn't drawn anew between the steps.
 */
import { AttributePop } from "@components/actHelp/AttributePop";
import type { HelpSkuChoice } from "@components/actHelp/helpGoods";
import { InfoConfirmPop } from "@components/actHelp/InfoConfirmPop";
import { TitledPage } from "@components/bars/TitledPage";
import { LogInfo } from "@globals";
import type { GoodsSku } from "@store/GoodsDetail";
import { Component, createRef } from "react";

/** Hosts the two sheets of a help task. They stay closed until someone hands `open` goods to try. */
export default class TempSer extends Component {
  private readonly attributes = createRef<AttributePop>();
  private readonly confirmation = createRef<InfoConfirmPop>();
  skuData: GoodsSku | undefined;

  /**
   * The refs are set by the time React calls this.
   */
  override componentDidMount() {
    this.attributes.current?.open();
  }

  /**
   * One sheet is closed before the next opens. Being an arrow field, it keeps its this when the
   * sheet calls it back.
   */
  private serviceCallback = (choice: HelpSkuChoice) => {
    LogInfo("serviceCallback===", choice);
    this.attributes.current?.close();
    this.confirmation.current?.open(choice);
  };

  private skuDataCallback = (sku: GoodsSku) => {
    LogInfo("skuDataCallback===", sku);
    this.skuData = sku;
  };

  override render() {
    return (
      <TitledPage title="商品详情" white>
        <AttributePop
          ref={this.attributes}
          serviceCallback={this.serviceCallback}
          skuDataCallback={this.skuDataCallback}
        />
        <InfoConfirmPop ref={this.confirmation} infoCallBack={(info) => LogInfo("infoCallBack===", info)} />
      </TitledPage>
    );
  }
}
