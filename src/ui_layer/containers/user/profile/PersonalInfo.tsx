/*
 * Shows the user's profile and saves each edit as soon as it is made. The record is loaded when
 * the screen opens, and the page is drawn from it. Name and birthday share one save step, which
 * merges a change into the shown record only after the service has taken it; a new picture is
 * merged after its upload. Cars go another way: the car list calls back and store actions do the
 * saving.
 */
import { keep } from "@app/services/keptValues";
import { maskPhone } from "@network/secrets";
import "@app/services/user/notices";
import { carNameOf } from "@app/services/user/carNameOf";
import type { CustomerInfo } from "@app/services/user/customer";
import { userIcons } from "@assets/user";
import { WheelPicker } from "@components/forms/WheelPicker";
import { PhotoPickerModal, type PickedImage } from "@components/pictures/PhotoPickerModal";
import { LinkRow, RowGroup } from "@components/rows/LinkRow";
import { Loaded } from "@components/states/Loaded";
import { openScene, sc9, scale } from "@globals";
import { isDone, isLost, messageOf } from "@network/envelope";
import { events } from "@platform/events";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { type NewCar, saveMyCar, updateMyCar } from "@store/actions/MyCarActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef } from "react";
import { type Birthday, birthdayWheels, readBirthday, withoutZeros, writeBirthday } from "./birthdays";
import { ProfileHeader } from "./ProfileHeader";
import { fetchProfile, updateProfile, uploadHead } from "./profileApi";

function keepId({ customerId }: CustomerInfo) {
  // An answer without an id leaves the id kept earlier as it is.
  if (customerId) keep("CUSTOMERID", customerId);
}

/**
 * Gives the screen the car state and two store actions as props. The props type is derived from
 * this binding, so the two stay in step.
 */
const bind = bindStore(["mycar"], { updateMyCar, saveMyCar });

/** The user's own record. Each change is saved as it is made. */
class PersonalInfo extends Screen<BoundTo<typeof bind>> {
  /**
   * The one copy of the record that the page is drawn from; saved edits are merged into it, so
   * they show without a new load.
   */
  private readonly customer = this.opensWith(fetchProfile, { ofUser: true, onData: keepId });
  private readonly photos = createRef<PhotoPickerModal>();
  private readonly wheels = createRef<WheelPicker>();

  /**
   * Sent at every closing, edited or not, besides the event that profileApi sends after each saved
   * change.
   */
  override componentWillUnmount() {
    super.componentWillUnmount();
    events.emit("YJ_UPDATE_USER_INFO_NOTIFY", {});
  }

  /**
   * Merges into the record as it is at that moment, so a saved name leaves the birthday and other
   * fields alone, even when two saves end close together.
   */
  private show(saved: CustomerInfo) {
    this.customer.change((customer) => ({ ...customer, ...saved }));
  }

  /**
   * The first argument goes to the service, the second onto the page; they differ only for the
   * birthday. A done answer shows the change. A lost one does not tell whether the change was
   * stored, so the record is loaded again. After a plain refusal the page stays as it was. The
   * result is true only for a done answer.
   */
  private async save(change: Parameters<typeof updateProfile>[0], shown = change): Promise<boolean> {
    const answer = await this.answer(updateProfile(change));
    // False for a done answer, so a success raises no toast here, and neither does a failure
    // without a text.
    const message = !isDone(answer) && messageOf(answer);
    if (message) showToast(message);
    if (isDone(answer)) this.show(shown);
    else if (isLost(answer)) this.customer.load();
    return isDone(answer);
  }

  private uploadHeadImg = async ({ file, uri }: PickedImage) => {
    // The upload answers only true or false and gives no address, so the page shows the picked
    // image by its own uri.
    if (await this.answer(uploadHead(file))) this.show({ imageUrl: uri });
  };

  private changeName = () =>
    openScene("ChangeName", { username: this.customer.data?.nickName, changeNameFun: this.changeNameFun });

  private changeNameFun = async (nickName: string) => {
    // Compared before saving, because the save writes the new name into the record and the two
    // would then be equal. An unchanged name is still sent, but brings no success toast.
    const isNew = nickName !== this.customer.data?.nickName;
    if ((await this.save({ nickName })) && isNew) showToast("修改昵称成功!");
  };

  /**
   * For 2001, 2 and 10 the service gets 2001-02-10, while the record on the page gets 2001-2-10
   * and is shown as 2001 / 2 / 10.
   */
  private updateBirthday = (birthday: Birthday) =>
    this.save({ birthday: writeBirthday(birthday) }, { birthday: birthday.join("-") });

  private pickCar = () => {
    // When the car list leaves out isOwnCar, the car is saved like one the user does not own yet.
    const callBack = (car: NewCar, isOwnCar?: boolean) => {
      if (isOwnCar) this.props.updateMyCar(car, { myDefault: true });
      else this.props.saveMyCar(car);
    };
    openScene("MyCarList", { from: "PersonalInfo", callBack });
  };

  override render() {
    return (
      <Loaded from={this.customer} title="个人资料">
        {(customer) => this.renderProfile(customer)}
      </Loaded>
    );
  }

  private renderProfile({ nickName, mobile, imageUrl, birthday: written }: CustomerInfo) {
    // A user without a birthday gets the default date here; the row shows it and the wheels open
    // on it.
    const birthday = readBirthday(written);
    const { data, known } = this.props.mycar;
    // Without a serial id there is no name to show. The row then says that no car was added if the
    // car state is known, and -- if it is not.
    const car = data.carSerialId ? carNameOf(data, " ") : "";
    return (
      <Box style={look.page}>
        <Scroll contentStyle={look.content}>
          <ProfileHeader
            picture={imageUrl}
            name={nickName}
            car={car}
            onPicture={() => this.photos.current?.open()}
          />
          <RowGroup>
            <LinkRow
              icon={userIcons.nickName}
              label="昵称"
              value={nickName || "请填写用户昵称"}
              onPress={this.changeName}
            />
            <LinkRow
              icon={userIcons.birthday}
              label="生日"
              value={birthday.join(" / ")}
              onPress={() => this.wheels.current?.open(withoutZeros(birthday))}
            />
            <LinkRow
              icon={userIcons.car}
              label="我的爱车"
              value={car || (known ? "未添加车辆" : "--")}
              onPress={this.pickCar}
            />
          </RowGroup>
          <RowGroup>
            <LinkRow icon={userIcons.phone} label="手机号码" value={mobile ? maskPhone(mobile) : "未绑定"} />
            <LinkRow
              icon={userIcons.address}
              label="收货地址"
              value="管理您的收货地址"
              onPress={() => openScene("AddressListPage")}
            />
          </RowGroup>
        </Scroll>
        <PhotoPickerModal ref={this.photos} onGetImage={this.uploadHeadImg} />
        <WheelPicker ref={this.wheels} title="生日" wheels={birthdayWheels} onDone={this.updateBirthday} />
      </Box>
    );
  }
}
export default bind(PersonalInfo);

const look = styles({
  page: { flex: 1, background: sc9 },
  content: { gap: scale(40), paddingBottom: scale(160) },
});
