/*
 * Collects a written reason and sends it with the refund's id as a request for arbitration. The
 * form holds the text and checks that it is filled in; the base class submits it, and on a true
 * answer tells the opener and closes the screen.
 */
import { filled } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import { Section } from "@components/rows/Section";
import { showToast } from "@platform/overlay/toast";
import { styles } from "@platform/view/styles";
import { DescriptionInput } from "../DescriptionInput";
import { askForArbitration } from "../refundApi";
import { type FollowUpParams, FollowUpScreen } from "./FollowUpScreen";

interface Entries {
  applyReason: string;
}

/** Asks the platform to decide on a refund that the shop has refused. */
export default class CarLifeGoodsApplyArbitrate extends FollowUpScreen<FollowUpParams, Entries> {
  protected readonly title = "申请仲裁";
  protected readonly form = new Form<Entries>(this, {
    start: { applyReason: "" },
    checks: [{ field: "applyReason", test: filled, message: "申请原因不能为空" }],
    tell: showToast,
  });

  protected send = ({ applyReason }: Entries) => askForArbitration(this.props.returnId, applyReason);

  /**
   * The count spreads the text into code points, so an emoji such as 😀 counts as 1 where `length`
   * alone would give 2.
   */
  protected fields() {
    return (
      <Section title="申请原因">
        <DescriptionInput
          placeholder="请填写具体申请原因"
          submitKey="done"
          count={[...this.form.values.applyReason].length}
          style={look.reason}
          onChangeText={(text) => this.form.set("applyReason", text)}
        />
      </Section>
    );
  }
}

const look = styles({ reason: { minHeight: "9em" } });
