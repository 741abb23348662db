import "@app/services/user/notices";
import { ChatService } from "@app/services/ChatService";
import { addMyFavoriteCar } from "@app/services/user/addMyFavoriteCar";
import { BrowseHistoryStore } from "@app/services/user/BrowseHistoryStore";
import { announceCartCount } from "@app/services/user/cartCount";
import type { CustomerInfo } from "@app/services/user/customer";
import { bindAppDevice, unbindAppDevice } from "@app/services/user/pushBinding";
import { fetchSummary, type UserCentreSummary } from "@app/services/user/summary";
import { askYearCard, outdateYearCards, type UserYearCardStatus } from "@app/services/user/yearCard";
import type { MileageField } from "@components/myCar/MileageField";
import { givenText, HelperUtils, openScene, sameId } from "@globals";
import { isDone } from "@network/envelope";
import { dataOf, recordOf } from "@network/read";
import { toastRefusal } from "@network/refusals";
import { SessionStore } from "@network/SessionStore";
import { LostThings, lostData } from "@platform/askingAgain";
import { clock } from "@platform/clock";
import { appState } from "@platform/device";
import { type EventName, events } from "@platform/events";
import { failureOf, type Load } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { saveBrowseCount } from "@store/actions/FavoriteCountActions";
import { changeMyDefaultCar, type NewCar, saveMyCar, updateMyCar } from "@store/actions/MyCarActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef } from "react";

const actions = { changeMyDefaultCar, saveMyCar, updateMyCar, saveBrowseCount };
export const bindUserCentre = bindStore(["mycar", "getcount"], actions);
type UserCentreProps = BoundTo<typeof bindUserCentre>;

interface ShownUser {
  summary: UserCentreSummary;
  /** False until the service has answered: the summary holds no more than the last known name. */
  known: boolean;
  /** Undefined until the service has answered. */
  yearCard: UserYearCardStatus | undefined;
}

/** What a notice makes the page load, so much later: by then the services know of it too. */
const RELOADS: readonly [notice: EventName, delayMs: number, load: "summary" | "yearCard" | "visits"][] = [
  ["HAS_LOGIN_NOTIFY", 1000, "visits"],
  ["HAS_LOGOUT_NOTIFY", 0, "visits"],
  ["YJ_UPDATE_USER_INFO_NOTIFY", 500, "summary"],
  ["GftWebViewDidUnmount", 500, "summary"],
  ["UPDATE_YEARCARD", 0, "yearCard"],
  ["YJ_YJB", 500, "summary"],
  ["YJ_USER_MSG_PUSH_RECEIVE", 0, "summary"],
  ["messagesRead", 0, "summary"],
  ["couponsChanged", 500, "summary"],
  ["YJ_ORDER_CONFIRM_CONPLETE", 500, "summary"],
  ["OrderDeviceEventKey", 500, "summary"],
];
const GUEST: ShownUser = { summary: {}, known: true, yearCard: {} };
const CARD_ORDER = 14;
const PAID_MS = 500;
const UNBIND_MS = 500;
const START_MS = 3000;
/** Apart from what the tabs miss themselves, which would wait for it. */
const lostElsewhere = new LostThings();

async function fetchYearCard(): Promise<UserYearCardStatus | null> {
  const answer = await askYearCard();
  return answer ? recordOf(dataOf(answer) ?? {}) : null;
}

/** What both user centres know of the user, and what keeps it fresh while he comes, goes and buys. */
export abstract class UserCentrePage extends Screen<UserCentreProps> {
  protected readonly mileage = createRef<MileageField>();
  protected readonly summary: Load<UserCentreSummary | null> = this.loads(
    this.everywhere(fetchSummary, () => this.summary),
    {
      onData: (summary) => summary && this.meet(summary),
    },
  );
  protected readonly yearCard: Load<UserYearCardStatus | null> = this.loads(
    this.everywhere(fetchYearCard, () => this.yearCard),
  );
  /** Greets the user before his summary is there, or without it. */
  private readonly lastKnown = this.loads(() => SessionStore.getCustInfo<CustomerInfo>());
  private readonly visits = this.opensWith(() => BrowseHistoryStore.getAllBrowseCount(), {
    onData: (count) => this.props.saveBrowseCount(count),
  });

  override componentDidMount() {
    for (const [notice, delayMs, load] of RELOADS) {
      this.listen(notice, () => this.later(delayMs, this[load].load));
    }
    this.listen("YJ_ORDER_CONFIRM_CONPLETE", ({ order, payStatus }) => {
      if (!payStatus || !sameId(order.type, CARD_ORDER)) return;
      outdateYearCards();
      this.later(PAID_MS, this.yearCard.restart);
    });
    this.listen("HAS_LOGOUT_NOTIFY", () => this.later(UNBIND_MS, unbindAppDevice));
    // A refused token has made the user a guest.
    this.listen("USER_LOGIN_NOTIFY", () => this.forceUpdate());

    for (const load of [this.lastKnown, this.summary, this.yearCard]) this.forUser(load);
    this.whenIdle(() =>
      this.later(START_MS, () => {
        bindAppDevice(this.summary.data?.customerId);
        announceCartCount();
      }),
    );
  }

  /** The whole app lives on the car and the card: what is lost of them is also due while he looks at other tabs. */
  private everywhere<T>(read: () => Promise<T>, load: () => Load<T>): () => Promise<T> {
    let restsUntil = 0;
    const lost = {
      /** A service that fails as a whole is asked for what he looks at alone. */
      get restsUntil() {
        return Math.max(restsUntil, lostData.restsUntil);
      },
      isDue: () => !this.isSeen && appState() === "active" && clock.now() >= lost.restsUntil,
      ask: () => load().load(),
    };
    this.until(() => lostElsewhere.remove(lost));
    return async () => {
      try {
        const data = await read();
        lostElsewhere.remove(lost);
        return data;
      } catch (error) {
        const { needsUser, restMs = 0 } = failureOf(error);
        restsUntil = clock.now() + restMs;
        if (!needsUser) lostElsewhere.add(lost);
        throw error;
      }
    };
  }

  /** What to show of the user. Nothing as soon as his token was refused, though he may well come back. */
  protected get user(): ShownUser {
    if (!HelperUtils.isLogin()) return GUEST;
    const yearCard = this.yearCard.data ?? undefined;
    if (this.summary.data) return { summary: this.summary.data, known: true, yearCard };
    const { nickName, imageUrl } = this.lastKnown.data ?? {};
    return {
      summary: { customerName: givenText(nickName), customerImgUrl: imageUrl },
      known: false,
      yearCard,
    };
  }

  protected pullDown = (): void => {
    this.summary.refresh();
    this.yearCard.load();
  };

  private meet({ customerId, customerName, levelId, myCar }: UserCentreSummary) {
    this.props.changeMyDefaultCar(myCar);
    if (customerId && customerName && levelId) {
      ChatService.login(String(customerId), customerName, String(levelId));
    }
    if (customerId) bindAppDevice(customerId);
  }

  /** Tells the app of a new default car, so that the summary is loaded again. */
  protected tellOfNewCar = (): void => events.emit("GftWebViewDidUnmount", {});

  /** Lets the user pick one of his cars; a model that he adds there becomes the default car. */
  protected openCars = (): void => {
    const callBack = async (car: NewCar, isOwnCar?: boolean) => {
      if (isOwnCar) return;
      await addMyFavoriteCar(car);
      // Also after a refusal: the service may have taken the car all the same.
      this.tellOfNewCar();
      events.emit("UPDATE_MY_FAVORITE_CAR_LIST_NOTIFY", {});
    };
    openScene("MyCarList", { from: "UserCenter", bottomShow: "1", callBack });
  };

  /** Without a car there is nothing to save, and the field is empty again. */
  protected updateMyCarInfoWithMileage = async (mileage: number | string): Promise<void> => {
    const { id, ...car } = this.props.mycar.data;
    if (id === undefined) return;
    await this.props.updateMyCar({ ...car, id }, { mileage }, (answer) => {
      if (!isDone(answer)) toastRefusal(answer, "保存失败，请检查网络");
    });
  };
}
