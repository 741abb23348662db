import { askForCustomer } from "@app/services/user/customer";
import { followOwnContact } from "@app/services/user/ownContact";
import type { Form } from "@components/forms/Form";
import { givenText } from "@globals";
import { Screen } from "@platform/Screen";
import type { ServiceUserInfoValues } from "./contact";

/** Offers a form the name and the number that the user is known by. It draws nothing. */
export class KnownContact extends Screen<{ form: Form<ServiceUserInfoValues> }> {
  private readonly customer = this.loads(askForCustomer, {
    onData: ({ mobile }) => this.props.form.fill({ phoneNum: givenText(mobile) ?? "" }),
  });

  override componentDidMount() {
    this.until(followOwnContact(({ name }) => this.props.form.fill({ contact: name })));
    this.forUser(this.customer);
  }

  override render() {
    return null;
  }
}
