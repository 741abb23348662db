/*
 * Lets a buyer leave a name and phone number to ask a dealer the price of a car model. The scene's
 * parameters are reduced to ids and names when the screen is created; afterwards only the model
 * can change, through the picker scene. Submitting runs the form's checks, then sends car, contact
 * and recipients together, and closes the scene on success. A subclass changes who is asked and
 * what surrounds the form by overriding the protected methods, while the form and the sending stay
 * private here.
 */
import { MainButton } from "@components/buttons/MainButton";
import { filled, isMobile } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { ContactRows } from "@components/lead/ContactRows";
import { DealerRow } from "@components/lead/DealerRow";
import type { LeadCar, LeadContact } from "@components/lead/enquiry";
import { LeadNote, LeadPage } from "@components/lead/LeadPage";
import { ModelCard } from "@components/lead/ModelCard";
import { givenText, type Id, openScene, space } from "@globals";
import { isSuccess, messageOf } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import { AgencyController } from "../AgencyController";
import { givenDealer, givenNamed } from "../dealerRecord";
import type { Named } from "../records";

interface AgencyEnquiryParams {
  agencyInfo?: AgencyInfo;
  carBrand: Named;
  carSerial: Named;
  carModel: Named & { imageUrl?: string | undefined; productId?: Id | undefined };
}

/** Asks one dealer for the price of a model. The enquiry to several dealers extends it. */
export default class AgencyEnquiryContainer extends Screen<AgencyEnquiryParams> {
  protected readonly brand = givenNamed(this.props.carBrand);
  protected readonly series = givenNamed(this.props.carSerial);
  private readonly dealer = givenDealer(this.props.agencyInfo);
  /**
   * Not part of the React state, so whoever changes it has to ask for a redraw, as takeModel does.
   */
  private selectedCarModel = givenNamed(this.props.carModel);

  private readonly form = new Form<LeadContact>(this, {
    start: { linkman: "", mobile: "" },
    checks: [
      { field: "linkman", test: filled, message: "请输入您的姓名" },
      { field: "mobile", test: filled, message: "请输入您的手机" },
      { field: "mobile", test: isMobile, message: "请输入正确的手机号码" },
    ],
    tell: showToast,
  });

  /** Who gets the buyer's name and phone. */
  protected recipients(): readonly AgencyInfo[] {
    // A dealer without an id can't be asked. The empty list makes submitInfo stop with a message
    // before anything is sent.
    return this.dealer.id === undefined ? [] : [this.dealer];
  }

  protected onSelectCarBrand(): void {
    openScene("SelectCarModels", {
      merchantId: this.dealer.id,
      serialId: this.series.id,
      brandId: this.brand.id,
      carModelId: this.selectedCarModel.id,
      // Goes through this.takeModel, so a subclass's override also runs when the picker returns a
      // model.
      callback: (model) => this.takeModel(model),
    });
  }

  protected takeModel(model: Named): void {
    // Keeps the id and name only, whatever else the picker hands over. Brand and series stay those
    // the scene was opened with.
    this.selectedCarModel = givenNamed(model);
    this.forceUpdate();
  }

  /**
   * Built anew at each reading, so it carries the model picked last. A missing id or name is sent
   * as an empty string, never as undefined.
   */
  private get car(): LeadCar {
    const { brand, series, selectedCarModel: model } = this;
    return {
      brandId: brand.id ?? "",
      brandName: brand.name ?? "",
      carModelId: model.id ?? "",
      carModelName: model.name ?? "",
      carSerialId: series.id ?? "",
      carSerialName: series.name ?? "",
    };
  }

  /**
   * An arrow function because it is handed bare to both the contact rows and the button, and must
   * keep its this.
   */
  private onSubmit = () => this.form.submit((contact) => this.submitInfo(contact));

  /** The outcome is told also when the buyer has left meanwhile: else he would send it again. */
  private async submitInfo(contact: LeadContact) {
    // Read once, before the request: ticks changed while it is under way don't alter who is asked.
    const dealers = this.recipients();
    if (dealers.length === 0) return showToast("请至少选择一个经销商");
    const answer = await AgencyController.enquiryCarModel(this.car, contact, dealers);
    if (!isSuccess(answer)) {
      const message = messageOf(answer);
      return message && showToast(JSON.stringify(message));
    }
    this.closeScene();
    showToast("提交成功");
    // Only success gives this back to the form. Ending for want of a dealer or on a refusal
    // doesn't, as the buyer may then want to try again.
    return STAY_BUSY;
  }

  protected renderTitleRight(): ReactNode {
    return null;
  }

  /**
   * The part below the button. It should show the same dealers that recipients returns, so the two
   * are to be overridden together.
   */
  protected renderResultList(): ReactNode {
    return (
      <>
        <LeadNote>您正在询价的经销商</LeadNote>
        <DealerRow dealer={this.dealer} badge addressLines={2} />
      </>
    );
  }

  override render() {
    return (
      <LeadPage title="询价" titleRight={this.renderTitleRight()}>
        <Scroll>
          <LeadNote>您感兴趣的询价车型：</LeadNote>
          <ModelCard
            picture={givenText(this.props.carModel?.imageUrl)}
            name={this.selectedCarModel.name}
            onPress={() => this.onSelectCarBrand()}
          />
          <ContactRows form={this.form} nameHint="请输入您的姓名" nameLength={11} onDone={this.onSubmit} />
          <LeadNote>提交后工作人员会与您联系</LeadNote>
          <MainButton text={"提\u00a0交"} busy={this.form.busy} style={look.submit} onPress={this.onSubmit} />
          {this.renderResultList()}
        </Scroll>
      </LeadPage>
    );
  }
}

const look = styles({ submit: { margin: `${space.tight}px ${space.edge}px ${space.block}px` } });
