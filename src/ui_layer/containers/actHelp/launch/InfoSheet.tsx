/*
 * Joins InfoConfirmPop to the store. The store gives the address list and the car, and the default
 * address is looked up in that list at each render. After mounting, the list is loaded at an idle
 * moment, and what arrives comes back through the props. The caller's ref goes straight on to the
 * popup.
 */
import { InfoConfirmPop, type InfoConfirmPopProps } from "@components/actHelp/InfoConfirmPop";
import { HelperUtils } from "@globals";
import { dataOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { fetchAddressList } from "@store/actions/fetchAddressList";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { Ref } from "react";

interface InfoSheetProps extends Pick<InfoConfirmPopProps, "infoCallBack"> {
  sheetRef: Ref<InfoConfirmPop>;
}

const bind = bindStore(["addresslist", "mycar"], { fetchAddressList });

class BoundSheet extends Screen<InfoSheetProps & BoundTo<typeof bind>> {
  private readonly book = this.loads(async () => this.props.fetchAddressList({})?.then(dataOf));

  override componentDidMount() {
    // Login and default are asked inside the idle callback, so what counts is how things stand
    // then, not at mounting.
    this.forUser(() =>
      this.whenIdle(() => HelperUtils.isLogin() && !this.defaultAddress && this.book.load()),
    );
  }

  private get defaultAddress() {
    return this.props.addresslist.data.find((address) => address.default === true);
  }

  override render() {
    // `book` stays undefined until the list is known, so an unloaded book differs from an empty
    // one.
    const { sheetRef, addresslist, mycar, infoCallBack } = this.props;
    return (
      <InfoConfirmPop
        ref={sheetRef}
        address={this.defaultAddress}
        myCar={mycar.data}
        book={addresslist.known ? addresslist.data : undefined}
        infoCallBack={infoCallBack}
      />
    );
  }
}

/** The information sheet, with the user's default address and his car. */
export const InfoSheet = bind<InfoSheetProps>(BoundSheet);
