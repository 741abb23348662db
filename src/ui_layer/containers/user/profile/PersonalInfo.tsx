import { maskPhone } from "@network/secrets";
import "@app/services/user/notices";
import { carNameOf } from "@app/services/user/carNameOf";
import { type CustomerInfo, fetchCustomerInfo } from "@app/services/user/customer";
import { userIcons } from "@assets/user";
import { TitleBar } from "@components/bars/TitleBar";
import { WheelPicker } from "@components/forms/WheelPicker";
import { PhotoPickerModal, type PickedImage } from "@components/pictures/PhotoPickerModal";
import { LinkRow, RowGroup } from "@components/rows/LinkRow";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { globalstyles, openFromOutside, openScene, STORAGE, scale } from "@globals";
import { isDone, messageOf } from "@network/envelope";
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
import { updateProfile, uploadHead } from "./profileApi";

interface State {
  /** Nothing: not loaded. */
  customer: CustomerInfo | undefined;
  failed: boolean;
  birthday: Birthday;
  picture: string | undefined;
}

const bind = bindStore(["mycar"], { updateMyCar, saveMyCar });

/** The user's own record. Each change is saved as it is made. */
class PersonalInfo extends Screen<BoundTo<typeof bind>, State> {
  override state: State = { customer: undefined, failed: false, birthday: [], picture: undefined };
  private readonly photos = createRef<PhotoPickerModal>();
  private readonly wheels = createRef<WheelPicker>();

  override componentDidMount() {
    this.listen("HAS_LOGIN_NOTIFY", () => this.setState({ customer: undefined }, this.getData));
    this.getData();
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    events.emit("YJ_UPDATE_USER_INFO_NOTIFY", {});
  }

  private getData = async () => {
    this.setState({ failed: false });
    const answer = await this.latest("customer", fetchCustomerInfo());
    if (!isDone(answer) || !answer.data) {
      this.setState({ failed: true });
      return;
    }
    const customer = answer.data;
    if (customer.customerId) {
      STORAGE.save({ key: "CUSTOMERID", data: customer.customerId }).catch(() => {});
    }
    const { birthday, imageUrl } = customer;
    this.whenIdle(() => this.setState({ customer, birthday: readBirthday(birthday), picture: imageUrl }));
  };

  private uploadHeadImg = async ({ file, uri }: PickedImage) => {
    if (await this.latest("picture", uploadHead(file))) this.setState({ picture: uri });
  };

  private changeName = () =>
    openScene("ChangeName", {
      username: this.state.customer?.nickName,
      changeNameFun: this.changeNameFun,
    });

  private changeNameFun = async (nickName: string) => {
    const answer = await this.latest("name", updateProfile({ nickName }));
    if (isDone(answer)) {
      if (nickName !== this.state.customer?.nickName) showToast("修改昵称成功!");
      this.setState(({ customer }) => ({ customer: { ...customer, nickName } }));
      return;
    }
    const message = messageOf(answer);
    if (message) showToast(message);
  };

  private updateBirthday = async (birthday: Birthday) => {
    const answer = await this.latest("birthday", updateProfile({ birthday: writeBirthday(birthday) }));
    if (isDone(answer)) this.setState({ birthday });
  };

  private pickCar = () => {
    const callBack = (car: NewCar, isOwnCar?: boolean) => {
      if (isOwnCar) this.props.updateMyCar(car);
      else this.props.saveMyCar(car);
    };
    openScene("MyCarList", { from: "PersonalInfo", callBack });
  };

  override render() {
    const { customer, failed } = this.state;
    if (customer) return this.renderProfile(customer);
    if (!failed) return <LoadingPage needTitle titleText="个人资料" />;
    return (
      <>
        <TitleBar title="个人资料" />
        <NetFailure onReload={this.getData} />
      </>
    );
  }

  private renderProfile({ nickName, mobile }: CustomerInfo) {
    const { birthday, picture } = this.state;
    const { data } = this.props.mycar;
    const car = data.carSerialId ? carNameOf(data, " ") : "";
    return (
      <Box style={look.page}>
        <Scroll contentStyle={look.content}>
          <ProfileHeader
            picture={picture}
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
              value={car || "未添加车辆"}
              onPress={this.pickCar}
            />
          </RowGroup>
          <RowGroup>
            <LinkRow icon={userIcons.phone} label="手机号码" value={mobile ? maskPhone(mobile) : "未绑定"} />
            <LinkRow
              icon={userIcons.address}
              label="收货地址"
              value="管理您的收货地址"
              onPress={() => openFromOutside("AddressListPage", { fromUserCenter: true })}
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
  page: { flex: 1, background: globalstyles.sc9 },
  content: { gap: scale(40), paddingBottom: scale(160) },
});
