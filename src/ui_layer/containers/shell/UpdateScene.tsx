import { UpdateModal, type UpdateModalProps } from "@components/shell/UpdateModal";
import { Screen } from "@platform/Screen";
import { createRef } from "react";

/** The update dialog as a scene of its own, which closes together with the dialog. */
export default class UpdateScene extends Screen<Omit<UpdateModalProps, "onClosed">> {
  private readonly dialog = createRef<UpdateModal>();

  override componentDidMount() {
    this.dialog.current?.setModalVisible(true);
  }

  override render() {
    return <UpdateModal ref={this.dialog} {...this.props} onClosed={this.closeScene} />;
  }
}
