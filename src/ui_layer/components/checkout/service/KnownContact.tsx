import { fetchCustomerInfo } from "@app/services/user/customer";
import { forThisUser } from "@app/services/user/forThisUser";
import { followOwnContact } from "@app/services/user/ownContact";
import type { Form } from "@components/forms/Form";
import { givenText } from "@globals";
import { isSuccess } from "@network/envelope";
import { Screen } from "@platform/Screen";
import type { ServiceUserInfoValues } from "./contact";

/** Offers a form the name and the number that the user is known by. It draws nothing. */
export class KnownContact extends Screen<{ form: Form<ServiceUserInfoValues> }> {
  override componentDidMount() {
    this.until(followOwnContact(({ name }) => this.props.form.fill({ contact: name })));
    this.forUser(() => this.getPhoneNum());
  }

  private async getPhoneNum() {
    const answer = await this.latest("phone", forThisUser(fetchCustomerInfo));
    if (answer && isSuccess(answer)) this.props.form.fill({ phoneNum: givenText(answer.data?.mobile) ?? "" });
  }

  override render() {
    return null;
  }
}
