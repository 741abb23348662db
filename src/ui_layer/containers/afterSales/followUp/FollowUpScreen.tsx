import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import type { Form } from "@components/forms/Form";
import { callGiven, type Id } from "@globals";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Scroll } from "@platform/view/Scroll";
import type { ReactNode } from "react";

export interface FollowUpParams {
  returnId: Id;
  /** Hears that the refund has changed. */
  callBack?: () => void;
}

/** A short form that takes a refund to its next stage, and then closes. */
export abstract class FollowUpScreen<Params extends FollowUpParams, V extends object> extends Screen<Params> {
  protected abstract readonly title: string;
  protected abstract readonly form: Form<V>;
  protected abstract fields(): ReactNode;
  /** Answers whether it was done; the user is told. */
  protected abstract send(entries: Readonly<V>): Promise<boolean>;

  private submit = () =>
    this.form.submit(async (entries) => {
      if (!(await this.send(entries))) return undefined;
      callGiven(this.props.callBack);
      this.closeScene();
      return STAY_BUSY;
    });

  override render() {
    return (
      <TitledPage title={this.title}>
        <Scroll dragClosesKeyboard>{this.fields()}</Scroll>
        <MainButton pinned text="提交" busy={this.form.busy} onPress={this.submit} />
      </TitledPage>
    );
  }
}
