/*
 * Shows the address book from the store and carries out what is tapped in its rows. Setting a
 * default and deleting go through `change`, which reloads the list afterwards; adding and editing
 * open a form whose callback reloads it after a delay. `editedId` links an edit to the reload that
 * brings its new form, which is then handed to the caller. Because a later choice clears that id,
 * every address given to the caller from a tap passes through `handBack`.
 */
import { addressPictures } from "@assets/address";
import type { AddressPickParams } from "@components/address/addressParams";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { CustomAlert } from "@components/dialogs/CustomAlert";
import { BusyIndicator } from "@components/states/BusyIndicator";
import { EmptyListView } from "@components/states/EmptyListView";
import { callGiven, HelperUtils, type Id, openScene, prepareScenes } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isLost, isSuccess, messageOf } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { type DeliveryAddress, UserAddressService } from "@network/UserAddressService";
import { clock } from "@platform/clock";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { fetchAddressList } from "@store/actions/fetchAddressList";
import { withAnswer } from "@store/actions/withAnswer";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef } from "react";
import type { RowPress } from "../lists/RowActions";
import { fillSlice, SliceList } from "../lists/SliceList";
import { AddressRow } from "./AddressRow";

interface State {
  /** Stands for the default until the next list comes, whose rows are other records. */
  ticked?: DeliveryAddress | undefined;
}

/** By then the service lists what a form has saved. */
const SAVED_MS = 1000;
const bind = bindStore(["addresslist"], { fetchAddressList: withAnswer(fetchAddressList) });

/** The user's delivery addresses: to manage them, or to pick one for the caller. */
class AddressListPage extends Screen<AddressPickParams & BoundTo<typeof bind>, State> {
  override state: State = {};
  private readonly busy = createRef<BusyIndicator>();
  private readonly question = createRef<CustomAlert>();
  /** The address that was edited, until the caller has it in its new form. */
  private editedId: Id | undefined;
  private readonly book = this.opensWith(() => this.fetchBook(), {
    ofUser: true,
    // A toast appears only where rows are already on show, and waits until the page is the one
    // shown.
    onFailure: ({ message }) =>
      message && this.props.addresslist.data.length > 0 && this.whenShown(() => showToast(message)),
  });

  override componentDidMount() {
    this.until(prepareScenes("AddressAddPage", "AddressEditPage"));
  }

  private async fetchBook(): Promise<DeliveryAddress[]> {
    // Kept from before the wait and compared after it. If 502 was edited and 501 is tapped while
    // the list is on its way, the id is gone by then and 502 is not handed back.
    const { editedId } = this;
    UserAddressService.updateCacheAddressList();
    const addresses = await fillSlice(this.props.fetchAddressList);
    if (editedId !== undefined && editedId === this.editedId) {
      // Cleared before the callback runs, so another reload cannot hand the same edit back twice.
      // It is cleared even if the address is no longer in the list.
      this.editedId = undefined;
      const edited = addresses.find(({ id }) => id === editedId);
      if (edited) callGiven(this.props.callback, edited);
    }
    return addresses;
  }

  /** Runs when the book has closed too: the checkout below reads the same list. */
  private followChange = () => {
    // The timer may fire after the user has logged out, when there is no book to ask for.
    if (HelperUtils.isLogin()) this.fetchBook().catch(this.book.restart);
  };

  private haveSaved(editedId?: Id): void {
    // Adding gives no id, so an edit that still waits for its reload is kept.
    this.editedId = editedId ?? this.editedId;
    clock.after(SAVED_MS, this.followChange);
  }

  /** What the user has chosen last must not be overtaken by an earlier edit. */
  private handBack(to: AddressPickParams["callback"], address: DeliveryAddress): void {
    // Without a callback nothing is handed over, so the edit stays pending. It also stays if the
    // edited address itself is chosen: the caller gets it now, and again in its new form after the
    // reload.
    if (to && address.id !== this.editedId) this.editedId = undefined;
    callGiven(to, address);
  }

  private async change(endpoint: string, { id }: DeliveryAddress, doneText: string): Promise<boolean> {
    this.busy.current?.showBusy();
    const answer = await HttpClient.get(addressOf(endpoint, id));
    this.busy.current?.hideBusy();
    const message = isSuccess(answer) ? doneText : messageOf(answer);
    if (message) showToast(message);
    // A lost answer leaves open whether the service made the change, so the list is asked for
    // again then too. After a plain refusal nothing has changed.
    if (isSuccess(answer) || isLost(answer)) this.followChange();
    return isSuccess(answer);
  }

  private setDefaultAddress = this.once(async (address: DeliveryAddress) => {
    // Moves the tick before the service has answered; a refusal takes it back below.
    this.setState({ ticked: address });
    const change = this.change(ApiEndpoints.ADDRESS_DEFAULT, address, "设置成功!");
    // Only an outright `false` takes the tick back, so a result that is neither true nor false
    // touches nothing.
    const isSet = await this.unlessReplaced(change);
    if (isSet) this.handBack(this.props.haveSetDefaultAddr, address);
    else if (isSet === false) this.setState({ ticked: undefined });
  });

  private deleteAddress = this.once((address: DeliveryAddress) =>
    this.change(ApiEndpoints.ADDRESS_DELETE, address, "删除成功!"),
  );

  private onSelectAddress = (address: DeliveryAddress) => {
    // Handed back before the scene closes, and any edit of another address is dropped with it.
    this.handBack(this.props.callback, address);
    this.closeScene();
  };

  /**
   * Must stay below `setDefaultAddress`, which is read as this field is set up. The arrow
   * functions look up their members only when pressed.
   */
  private readonly presses: Record<RowPress, (address: DeliveryAddress) => void> = {
    k_press_default: this.setDefaultAddress,
    // Nothing is deleted until the question is confirmed.
    k_press_delete: (address) =>
      this.question.current?.showWithParams({ submit: () => this.deleteAddress(address) }),
    k_press_edit: (address) =>
      openScene("AddressEditPage", {
        // The service takes the whole record, so an older one would undo the tick.
        addressData: { ...address, default: this.isDefault(address) },
        callback: () => this.haveSaved(address.id),
      }),
  };

  private isDefault(address: DeliveryAddress): boolean {
    // Compares records, not ids. Ticking the second of two rows makes the first false and the
    // second true, whatever their `default` says. Once a new list has replaced the records,
    // nothing matches and `default` decides again.
    const ticked = this.props.addresslist.data.find((row) => row === this.state.ticked);
    return ticked ? address === ticked : address.default === true;
  }

  private add = () => openScene("AddressAddPage", { callback: () => this.haveSaved() });

  override render() {
    return (
      <TitledPage title="地址管理">
        <SliceList
          slice={this.props.addresslist}
          from={this.book}
          row={this.renderRow}
          empty={<EmptyListView picture={addressPictures.emptyBook} contextText="您还没有收货地址哦！" />}
        />
        <MainButton pinned text="+ 新建地址" onPress={this.add} />
        <BusyIndicator ref={this.busy} />
        <CustomAlert ref={this.question} context="确定删除该地址?" />
      </TitledPage>
    );
  }

  /**
   * Without a callback the book is only for managing, so its rows cannot be chosen.
   */
  private renderRow = (address: DeliveryAddress) => (
    <AddressRow
      addressRow={address}
      isDefault={this.isDefault(address)}
      onPress={(kind) => this.presses[kind](address)}
      onSelect={typeof this.props.callback === "function" ? this.onSelectAddress : undefined}
    />
  );
}
export default bind(AddressListPage);
