import { fetchCustomerInfo } from "@app/services/user/customer";
import { forThisUser } from "@app/services/user/forThisUser";
import type { Form } from "@components/forms/Form";
import { givenText } from "@globals";
import { isSuccess } from "@network/envelope";
import { UserAddressService } from "@network/UserAddressService";
import { Screen } from "@platform/Screen";
import type { ServiceUserInfoValues } from "./contact";

/** Offers a form the name and the number that the user is known by. It draws nothing. */
export class KnownContact extends Screen<{ form: Form<ServiceUserInfoValues> }> {
  override componentDidMount() {
    this.forUser(() => {
      this.getContact();
      this.getPhoneNum();
    });
  }

  private async getContact() {
    const address = await this.latest("contact", UserAddressService.getAddress());
    this.props.form.fill({ contact: address.code === 0 ? givenText(address.data.name) : "" });
  }

  private async getPhoneNum() {
    const answer = await this.latest("phone", forThisUser(fetchCustomerInfo));
    if (answer && isSuccess(answer)) this.props.form.fill({ phoneNum: givenText(answer.data?.mobile) ?? "" });
  }

  override render() {
    return null;
  }
}
