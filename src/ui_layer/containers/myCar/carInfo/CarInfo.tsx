/*
 * Lets the user edit one car and sends each accepted change as it is made. Every field reports to
 * change, which merges it into edits, redraws the form and calls save; save writes the edits into
 * record and sends the whole car. What the service has confirmed is kept in held, from which a
 * failed save is undone in the record. A new region also asks for a new rule, which decides
 * whether the engine and frame numbers are shown and how they are checked.
 */
import { carIcons } from "@assets/myCar";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { EntryField } from "@components/forms/EntryField";
import { NumericKeyboard } from "@components/forms/NumericKeyboard";
import type { MileageField } from "@components/myCar/MileageField";
import { OnRoadDatePicker } from "@components/myCar/OnRoadDatePicker";
import type { PlateProvince } from "@components/myCar/Provinces";
import { InfoRow } from "@components/rows/InfoRow";
import { Coming } from "@components/states/Coming";
import { f40, f46, fc2, HelperUtils, ink, isRecord, scale, UserLocation } from "@globals";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { updateMyCar } from "@store/actions/MyCarActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { MyCar } from "@store/slices/mycar";
import { createRef } from "react";
import { CarHead } from "./CarHead";
import { CarMileageField } from "./CarMileageField";
import {
  type CarNumber,
  carNumbers,
  complaintAbout,
  hintFor,
  type PlateRule,
  plateRuleOf,
} from "./carNumbers";
import { MyCarAdGrid } from "./MyCarAdGrid";
import { PlateRow } from "./PlateRow";

interface CarInfoParams {
  /** Takes each change before it is sent, so that whoever picks the car meanwhile has it too. */
  carInfo?: Partial<MyCar>;
}

interface State {
  /** What the plate's region asks for, once that is known. */
  rule: PlateRule | undefined;
}

const bind = bindStore(["mycar"], { updateMyCar });

/** The opener's own record, but never the store's: that one changes by the service's answers alone. */
function ownRecord(given: Partial<MyCar> | undefined, current: Partial<MyCar>): Partial<MyCar> {
  // Such a form can be filled in, but without an id save sends nothing.
  if (!isRecord(given)) return {};
  // Any other record is kept by reference, so that what save writes reaches the opener: the car
  // list, for one, passes the very record that it shows.
  return given === current ? { ...given } : given;
}

/** The data of one of the user's cars. Every accepted change is saved at once. */
class CarInfo extends Screen<CarInfoParams & BoundTo<typeof bind>, State> {
  override state: State = { rule: undefined };
  /**
   * Must stand above held, which is filled from it while the fields are being set up.
   */
  private readonly record: Partial<MyCar> = ownRecord(this.props.carInfo, this.props.mycar.data);
  /** What the user has changed, accepted or not. */
  private edits: Partial<MyCar> = {};
  /** The fields as the service has them. */
  private readonly held = new Map<string, unknown>(Object.entries(this.record));
  private readonly date = createRef<OnRoadDatePicker>();
  /**
   * This field and the keyboard serve each other: the field opens the keyboard through
   * showKeyboard, and the keyboard writes back through setText and closeEdit.
   */
  private readonly mileage = createRef<MileageField>();
  private readonly keyboard = createRef<NumericKeyboard>();
  /** The form has changes that the service hasn't taken. */
  private unsaved = false;

  /**
   * The edits come last, so a change that the service refused stays on the form although the
   * record has its old value again.
   */
  private get car(): Partial<MyCar> {
    return { ...this.record, ...this.edits };
  }
  /**
   * With || an empty string falls back just as a missing field does: a car without a plate is
   * shown as 粤 and A, and its rule is asked for 粤A.
   */
  private get province(): string {
    return this.car.plateNumP || "粤";
  }
  private get letter(): string {
    return this.car.plateNumC || "A";
  }

  override componentDidMount() {
    this.getEnginerInfo();
  }

  private getEnginerInfo = async () => {
    // The old rule stays in force until the new one is here, so the number fields don't vanish
    // while a region is looked up.
    this.setState({ rule: await this.latest("rule", plateRuleOf(this.province, this.letter)) });
  };

  private change = (fields: Partial<MyCar>) => {
    // A new object each time, never a write into the old one: save compares edits by identity to
    // learn whether a newer change has been made. As edits aren't state, the redraw has to be
    // forced.
    this.edits = { ...this.edits, ...fields };
    this.forceUpdate();
    return this.save();
  };

  private save = () => {
    const { record, edits } = this;
    // Cleared before the answer is known, so that further taps on the button don't send the same
    // save again.
    this.unsaved = false;
    if (record.id === undefined) return undefined;
    // Written before the service answers, so the opener sees the change at once; takeBack undoes
    // it on a refusal.
    Object.assign(record, edits);
    return this.props.updateMyCar({ ...record, id: record.id }, edits, (answer) => {
      // Notes the edits that went out with this save, not the current ones. If 8K62Q is taken and
      // a later 9K62Q refused, the record goes back to 8K62Q.
      if (isSuccess(answer)) for (const [field, value] of Object.entries(edits)) this.held.set(field, value);
      // A newer save carries these changes too.
      else if (edits === this.edits) this.takeBack(answer);
    });
  };

  /** A change looks saved as soon as it is made, so the user must learn when it wasn't. */
  private takeBack(answer: ApiEnvelope) {
    this.unsaved = true;
    // Goes through all edits so far, not just the last one. Those that the service has taken get
    // their confirmed value, and a field that the car never had becomes undefined. The edits
    // themselves stay, as the button sends them again.
    for (const field of Object.keys(this.edits))
      Object.assign(this.record, { [field]: this.held.get(field) });
    toastRefusal(answer, "保存失败，请检查网络");
  }

  private changeRegion = (region: Partial<MyCar>) => {
    // Must come before the rule is asked for, which reads the region from the car. With 粤A and 京
    // picked, the rule is asked for 京A; the other way round it would be that of 粤A again.
    this.change(region);
    this.getEnginerInfo();
  };

  /** A car without a plate is taken to be from where the user is. */
  private getDefaultPlateNumP = (provinces: readonly PlateProvince[]) => {
    const { province } = UserLocation.addressDetail;
    // Only an empty province is filled in. One that is undefined is left alone, and so is the car
    // when the user's place isn't known.
    if (this.car.plateNumP !== "" || !province) return;
    // A part of the name is enough: 广东 finds 广东省.
    const here = provinces.find(({ name }) => name?.includes(province));
    if (here) this.change({ plateNumP: here.alias });
  };

  private showDatePicker = () => {
    HelperUtils.uploadAction(139);
    this.date.current?.open();
  };

  private showKeyboard = (text: string) => {
    // Keeps the keyboard from opening beside the date picker.
    this.date.current?.close();
    this.keyboard.current?.show(text);
  };

  override render() {
    const { car } = this;
    return (
      <TitledPage title="我的爱车">
        <Scroll>
          <CarHead car={car} />
          <InfoRow title="上路时间">
            <Touch style={look.date} onPress={this.showDatePicker}>
              <Icon source={carIcons.calendar} size={scale(56)} color={fc2} />
              <Text style={look.text}>{`${car.purchaseTime || "日期"}`.slice(0, 7)}</Text>
            </Touch>
          </InfoRow>
          <InfoRow title="行驶里程">
            <CarMileageField
              ref={this.mileage}
              mileage={car.mileage}
              showKeyboard={this.showKeyboard}
              callback={(mileage) => this.change({ mileage })}
            />
          </InfoRow>
          <PlateRow
            car={car}
            province={this.province}
            letter={this.letter}
            onChange={this.change}
            onRegion={this.changeRegion}
            onLoadProvinces={this.getDefaultPlateNumP}
          />
          {!this.state.rule && <Coming />}
          {carNumbers.map(this.renderNumber)}
          <Text style={look.note}>完善爱车信息，可获得更精确，更便捷的davo服务</Text>
          <MyCarAdGrid />
        </Scroll>
        {/* The tap leaves the field that is being typed in, which saves it. */}
        <MainButton pinned text="保 存" onPress={() => this.unsaved && this.save()} />
        <OnRoadDatePicker ref={this.date} onPick={(purchaseTime) => this.change({ purchaseTime })} />
        <NumericKeyboard
          ref={this.keyboard}
          maxLength={6}
          callbackFun={(text) => this.mileage.current?.setText(text)}
          hideKeyboard={() => this.mileage.current?.closeEdit()}
        />
      </TitledPage>
    );
  }

  private renderNumber = (number: CarNumber) => {
    const { rule } = this.state;
    const length = rule?.[number.length];
    // A length of 0 hides the number, while a missing one keeps it and takes any length. So a
    // failed request, which gives the rule {}, shows both numbers.
    if (!rule || length === 0) return null;
    // A refused text goes back to the field as a complaint and never reaches the edits. With a
    // length of 4, "123" gives 请输入发动机号后4位.
    const take = (text: string) => {
      const complaint = complaintAbout(number, text, length);
      if (!complaint) this.change({ [number.field]: text });
      return complaint;
    };
    return (
      <InfoRow key={number.field} title={number.title}>
        <EntryField
          value={this.car[number.field]}
          take={take}
          placeholder={hintFor(number, length)}
          maxLength={17}
          label={number.title}
          clickCode={number.clickCode}
          selectOnFocus
        />
      </InfoRow>
    );
  };
}
export default bind(CarInfo);

const look = styles({
  date: {
    flex: 1,
    alignSelf: "stretch",
    ...inRow,
    justifyContent: "flex-end",
    gap: scale(16),
  },
  text: { fontSize: f46, color: fc2 },
  note: { padding: `${scale(36)}px ${scale(50)}px`, fontSize: f40, color: ink.note },
});
