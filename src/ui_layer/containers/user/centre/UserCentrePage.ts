import "@app/services/user/notices";
import { ChatService } from "@app/services/ChatService";
import { addMyFavoriteCar } from "@app/services/user/addMyFavoriteCar";
import { BrowseHistoryStore } from "@app/services/user/BrowseHistoryStore";
import {
  type CustomerInfo,
  cacheCustomerInfo,
  fetchSummary,
  type UserCentreSummary,
} from "@app/services/user/customer";
import { forThisUser } from "@app/services/user/forThisUser";
import { bindAppDevice, unbindAppDevice } from "@app/services/user/pushBinding";
import { askYearCard, forgetYearCards, type UserYearCardStatus } from "@app/services/user/yearCard";
import type { MileageField } from "@components/myCar/MileageField";
import { currentCityName, HelperUtils, openScene, STORAGE } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SessionStore } from "@network/SessionStore";
import { UserAddressService } from "@network/UserAddressService";
import { type EventName, events } from "@platform/events";
import { Screen } from "@platform/Screen";
import { saveBrowseCount } from "@store/actions/FavoriteCountActions";
import { changeMyDefaultCar, type NewCar, saveMyCar, updateMyCar } from "@store/actions/MyCarActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef } from "react";

const actions = { changeMyDefaultCar, saveMyCar, updateMyCar, saveBrowseCount };
export const bindUserCentre = bindStore(["mycar", "getcount", "mainScreenRedu"], actions);
export type UserCentreProps = BoundTo<typeof bindUserCentre>;

interface UserCentreState {
  summary: UserCentreSummary;
  yearCard: UserYearCardStatus;
  /** The page was pulled down, and its answer is on the way. */
  refreshing: boolean;
}

type Load =
  "getUserInfo" | "checkYearCard" | "getBrowseCount" | "fetchUserInfo" | "fetchBuyCar" | "fetchAddresses";

/** What a notice makes the page load, so much later: by then the services know of it too. */
const RELOADS: readonly [notice: EventName, delayMs: number, loads: readonly Load[]][] = [
  [
    "HAS_LOGIN_NOTIFY",
    1000,
    ["getUserInfo", "checkYearCard", "getBrowseCount", "fetchUserInfo", "fetchBuyCar", "fetchAddresses"],
  ],
  ["YJ_UPDATE_USER_INFO_NOTIFY", 500, ["getUserInfo", "fetchUserInfo"]],
  ["GftWebViewDidUnmount", 500, ["getUserInfo"]],
  ["UPDATE_YEARCARD", 0, ["checkYearCard"]],
  ["YJ_YJB", 500, ["getUserInfo"]],
  ["YJ_USER_MSG_PUSH_RECEIVE", 0, ["getUserInfo"]],
];
const GUEST: Pick<UserCentreState, "summary" | "yearCard"> = { summary: {}, yearCard: {} };
const CARD_ORDER = 14;
const PAID_MS = 500;
const UNBIND_MS = 500;
const START_MS = 3000;

/** What both user centres know of the user, and what keeps it fresh while he comes, goes and buys. */
export abstract class UserCentrePage extends Screen<UserCentreProps, UserCentreState> {
  override state: UserCentreState = { ...GUEST, refreshing: false };
  protected readonly mileage = createRef<MileageField>();

  override componentDidMount() {
    for (const [notice, delayMs, loads] of RELOADS) {
      this.listen(notice, () => this.later(delayMs, () => loads.forEach((load) => void this[load]())));
    }
    this.listen("YJ_ORDER_CONFIRM_CONPLETE", ({ order, payStatus }) => {
      if (payStatus && order.type === CARD_ORDER) this.later(PAID_MS, this.checkYearCard);
    });
    this.listen("HAS_LOGIN_NOTIFY", this.forgetUser);
    this.listen("HAS_LOGOUT_NOTIFY", () => {
      this.forgetUser();
      this.getBrowseCount();
      this.later(UNBIND_MS, unbindAppDevice);
    });
    // A refused token has made the user a guest.
    this.listen("USER_LOGIN_NOTIFY", () => this.forceUpdate());

    this.showLastKnown();
    this.refreshData();
    this.getBrowseCount();
    this.whenIdle(() =>
      this.later(START_MS, () => {
        bindAppDevice(this.state.summary.customerId);
        this.fetchBuyCar();
      }),
    );
  }

  /** Greets the user before his summary is there, or without it. */
  private async showLastKnown() {
    const known = await this.latest("known", SessionStore.getCustInfo<CustomerInfo>());
    if (!known || this.state.summary !== GUEST.summary) return;
    this.setState({ summary: { customerName: known.nickName, customerImgUrl: known.imageUrl } });
  }

  /** The next user must find nothing of this one. The store empties its slices itself. */
  private forgetUser = () => {
    this.setState(GUEST);
    forgetYearCards();
    events.emit("YJ_CART_COUNT_CHANGED", 0);
    STORAGE.remove({ key: "CartCount" }).catch(() => {});
  };

  /** What to show of the user. Nothing as soon as his token was refused, though he may well come back. */
  protected get user(): typeof GUEST {
    return HelperUtils.isLogin() ? this.state : GUEST;
  }

  refreshData = (): void => {
    this.getUserInfo();
    this.checkYearCard();
  };
  protected pullDown = (): void => this.setState({ refreshing: true }, this.refreshData);

  getUserInfo = async (): Promise<void> => {
    const summary = await this.latest("summary", fetchSummary());
    this.setState({ refreshing: false });
    if (!summary) return;
    this.setState({ summary });
    this.props.changeMyDefaultCar(summary.myCar);
    const { customerId, customerName, levelId } = summary;
    if (customerId && customerName && levelId) {
      ChatService.login(String(customerId), customerName, String(levelId));
    }
    if (customerId) bindAppDevice(customerId);
  };

  checkYearCard = async (): Promise<void> => {
    const answer = await this.latest("card", askYearCard());
    if (answer && isSuccess(answer) && answer.data) this.setState({ yearCard: answer.data });
  };

  getBrowseCount = async (): Promise<void> => {
    this.props.saveBrowseCount(await this.latest("history", BrowseHistoryStore.getAllBrowseCount()));
  };

  fetchUserInfo = async (): Promise<void> => {
    await cacheCustomerInfo();
    this.showLastKnown();
  };
  fetchAddresses = UserAddressService.updateCacheAddressList;

  fetchBuyCar = async (): Promise<void> => {
    const query = { shoppingType: 1, cityName: currentCityName };
    const answer = await forThisUser(() => HttpClient.get<number>(ApiEndpoints.BUYCAR_COUNT, query));
    if (answer?.success) events.emit("YJ_CART_COUNT_CHANGED", answer.data);
  };

  /** Tells the app of a new default car, so that the summary is loaded again. */
  protected tellOfNewCar = (): void => events.emit("GftWebViewDidUnmount", {});

  /** Lets the user pick one of his cars; a model that he adds there becomes the default car. */
  protected openCars = (): void => {
    const callBack = async (car: NewCar, isOwnCar?: boolean) => {
      if (isOwnCar || !(await addMyFavoriteCar(car))) return;
      this.tellOfNewCar();
      events.emit("UPDATE_MY_FAVORITE_CAR_LIST_NOTIFY", {});
    };
    openScene("MyCarList", { from: "UserCenter", bottomShow: "1", callBack });
  };

  /** Without a car there is nothing to save, and the field is empty again. */
  protected updateMyCarInfoWithMileage = async (mileage: number | string): Promise<void> => {
    const { id, ...car } = this.props.mycar.data;
    if (id !== undefined) await this.props.updateMyCar({ ...car, id, mileage });
  };
}
