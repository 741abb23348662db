/*
 * Loads the parameters of the given cars and shows them as a table with a bar of buttons beneath.
 * The answer passes through matrixOf into a Matrix, which Loaded hands to renderMatrix. There the
 * flag needHide from the store decides whether the rows are filtered first. The table and the
 * category panel are both fed from that one filtered list, and the two references let a button
 * open the panel and a picked name scroll the table.
 */
import { idsIn } from "@app/services/carpk/entries";
import { carpkIcons } from "@assets/carpk";
import { TitleBar } from "@components/bars/TitleBar";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { f46, type Id, ink, phoneBars, scale, space, stroke } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { dataOf } from "@network/read";
import { os } from "@platform/device";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import type { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { fetchCarPkRes, hideSameCarPkRes } from "@store/actions/CarPkActions";
import { withAnswer } from "@store/actions/withAnswer";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { CarPkResult } from "@store/slices/carpkres";
import { createRef } from "react";
import { CarPkResCategoryNav } from "./CarPkResCategoryNav";
import { MatrixView, offsetOf } from "./MatrixView";
import { differencesOf, type Matrix, matrixOf } from "./matrix";

interface CarPkResParams {
  ids: readonly Id[];
}

const ASK_AFTER_MS = 200;
const bind = bindStore(["carpkres"], { fetchCarPkRes: withAnswer(fetchCarPkRes), hideSameCarPkRes });

/** The parameters of the compared cars, side by side. */
class CarPkRes extends Screen<CarPkResParams & BoundTo<typeof bind>> {
  /**
   * Wrapped in an arrow so that getMatrix reads the props at the time of each load, a repeated one
   * included.
   */
  private readonly matrix = this.loads(() => this.getMatrix());
  private readonly area = createRef<Scroll>();
  private readonly nav = createRef<CarPkResCategoryNav>();

  override componentDidMount() {
    // The first request waits 200 ms after mounting; until then nothing has been asked for.
    this.later(ASK_AFTER_MS, this.matrix.load);
  }

  /** Read from the answer: after a refusal the store still holds other cars' figures. */
  private async getMatrix(): Promise<Matrix> {
    const id = idsIn(this.props.ids);
    // Without a usable id no request goes out, and the empty cars lead renderMatrix to its empty
    // view.
    if (id.length === 0) return { cars: [], categories: [] };
    let answer: ApiEnvelope<CarPkResult> | undefined;
    // The callback fills the variable while the action is awaited, so it may be read only after
    // the await.
    await this.props.fetchCarPkRes({ id }, (heard) => {
      answer = heard;
    });
    return matrixOf(answer && dataOf(answer));
  }

  override render() {
    return (
      <>
        <TitleBar title="车型对比" />
        <Loaded from={this.matrix}>{this.renderMatrix}</Loaded>
      </>
    );
  }

  private renderMatrix = ({ cars, categories }: Matrix) => {
    if (cars.length === 0) return <EmptyListView contextText="没有可对比的车型" />;
    const { needHide } = this.props.carpkres;
    // Filtering happens on drawing, from the loaded matrix, so switching back and forth needs no
    // new request and loses no rows.
    const shown = needHide ? differencesOf(categories) : categories;
    // Same order and length as the shown categories, so the place of a name here is also its place
    // for offsetOf. Taking the names from the unfiltered list would be no different today, but the
    // offsets must come from the filtered rows.
    const names = shown.map(({ name }) => name);
    return (
      <>
        <MatrixView area={this.area} cars={cars} categories={shown} />
        <Box style={look.bar}>
          <BarButton
            icon={needHide ? carpkIcons.show : carpkIcons.hide}
            text={needHide ? "显示相同项" : "隐藏相同项"}
            onPress={() => this.props.hideSameCarPkRes()}
          />
          {os === "ios" && (
            <BarButton icon={carpkIcons.categories} text="分类" onPress={() => this.nav.current?.open()} />
          )}
        </Box>
        <CarPkResCategoryNav
          ref={this.nav}
          navData={names}
          onPress={(name) => this.area.current?.scrollTo(offsetOf(shown, names.indexOf(name)))}
        />
      </>
    );
  };
}
export default bind(CarPkRes);

const BarButton = ({ icon, text, onPress }: { icon: string; text: string; onPress: () => void }) => (
  <Touch style={look.button} onPress={onPress}>
    <Icon source={icon} size={18} color={ink.main} />
    <Text style={look.text}>{text}</Text>
  </Touch>
);

/**
 * A button is never lower than 44, however small scale(160) gets on a narrow screen.
 */
const look = styles({
  bar: { paddingBottom: phoneBars.bottom, flexDirection: "row", borderTop: `1px solid ${stroke.divider}` },
  button: {
    flex: 1,
    height: Math.max(scale(160), 44),
    ...inRow,
    justifyContent: "center",
    gap: space.near,
  },
  text: { fontSize: f46, color: ink.main },
});
