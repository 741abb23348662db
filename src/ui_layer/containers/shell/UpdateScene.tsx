import { UpdateModal, type UpdateModalProps } from "@components/shell/UpdateModal";
import { givenText } from "@globals";
import { Screen } from "@platform/Screen";
import { createRef } from "react";

/** The update dialog as a scene of its own, which closes together with the dialog. */
export default class UpdateScene extends Screen<Omit<UpdateModalProps, "onClosed">> {
  private readonly dialog = createRef<UpdateModal>();

  override componentDidMount() {
    if (givenText(this.props.context)) this.dialog.current?.setModalVisible(true);
    else this.closeScene();
  }

  override render() {
    return <UpdateModal ref={this.dialog} {...this.props} onClosed={this.closeScene} />;
  }
}
