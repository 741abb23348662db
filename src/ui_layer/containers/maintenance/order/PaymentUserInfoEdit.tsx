/*
 * Edits the contact, phone and plate that belong to an order in one form, filled from the scene's
 * params. Submitting hands the form's values to `handBack`, which starts saving the plate to the
 * user's car where there is one, gives the values to the caller's callback and closes the scene.
 * The three `need…` flags count as true when the caller leaves them out, in the getters as well as
 * in `render`.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import {
  type ContactNeeds,
  contactRules,
  type Plate,
  plateIn,
  type ServiceUserInfoValues,
  updateCarPlateNumber,
} from "@components/checkout/service/contact";
import { ServiceUserInfoForm } from "@components/checkout/service/ServiceUserInfoForm";
import { Form } from "@components/forms/Form";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { callGiven, HelperUtils, type Id, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

export interface EditedUserInfo extends Plate {
  contact?: string;
  phone?: string;
}

interface Params extends ContactNeeds {
  contact?: string;
  phone?: string;
  currentUserInfo?: Partial<Plate>;
  carname?: string | undefined;
  /** The user's car, which learns the plate. */
  id?: Id | undefined;
  onUserInfoSubmit?: (edited: EditedUserInfo) => void;
}

/** Edits who comes with which car. */
export default class PaymentUserInfoEdit extends Screen<Params> {
  /**
   * The initialiser reads `this.props` directly and again through the `start` getter, so it
   * depends on the base constructor having set the props before this field is created.
   */
  private readonly form = new Form(this, { ...contactRules(undefined, this.props), start: this.start });

  /** Only a plate with both its province and its letter counts. */
  private get plate(): Partial<Plate> | undefined {
    const { needCarPlate = true, currentUserInfo: plate } = this.props;
    // With only one of the two parts this gives undefined, so the form starts without that plate
    // and `proposesPlate` is set in `render`.
    return needCarPlate && plate?.plateNumP && plate.plateNumC ? plate : undefined;
  }

  private get start(): ServiceUserInfoValues {
    const { needContact = true, needPhone = true, contact, phone } = this.props;
    // A field that isn't needed starts empty even when the caller passed a value for it.
    return {
      contact: (needContact && contact) || "",
      phoneNum: (needPhone && phone) || "",
      ...plateIn(this.plate),
    };
  }

  private handBack = ({ contact, phoneNum: phone, ...plate }: ServiceUserInfoValues) => {
    const { id, needCarPlate = true, onUserInfoSubmit } = this.props;
    // Nobody waits for this save: the callback runs and the scene closes while it is under way,
    // and the message follows only when it reports success. Without a car id the plate goes to the
    // caller alone.
    if (needCarPlate && id)
      updateCarPlateNumber(id, plate).then((saved) => saved && HelperUtils.alert("修改成功"));
    // An empty contact or phone is left out instead of being passed as "", so the receiver chooses
    // its own default, as `PaymentUserInfo` does.
    callGiven(onUserInfoSubmit, { ...(contact && { contact }), ...(phone && { phone }), ...plate });
    this.closeScene();
    return STAY_BUSY;
  };

  override render() {
    const { needContact = true, needPhone = true, needCarPlate = true, carname } = this.props;
    return (
      <TitledPage title="用户信息">
        <Scroll dragClosesKeyboard>
          <ServiceUserInfoForm
            form={this.form}
            needContact={needContact}
            needPhone={needPhone}
            needCarPlate={needCarPlate}
            longestName={10}
            filledIn
            proposesPlate={!this.plate}
          >
            {carname && (
              <InfoRow title="车型：" inForm>
                <Text lines={1} style={rowText.entry}>
                  {carname}
                </Text>
              </InfoRow>
            )}
          </ServiceUserInfoForm>
        </Scroll>
        <MainButton
          text="提交"
          style={look.button}
          onPress={() => HelperUtils.checkQuick() && this.form.submit(this.handBack)}
        />
      </TitledPage>
    );
  }
}

const look = styles({ button: { marginBottom: scale(90) } });
