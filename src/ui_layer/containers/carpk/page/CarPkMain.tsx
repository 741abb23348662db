/*
 * Chooses the cars to compare, opens the comparison web page with their ids, and answers the
 * messages that the page sends. The list is restored first, and Loaded draws the page from the ids
 * found then. Later messages go through one handler, which changes the list, passes heights and
 * picture requests to LongShot, or builds the share card. Replies to the page go through its
 * reference, as its address isn't drawn anew.
 */
import { postComparison, restoreComparison } from "@app/services/carpk/comparison";
import { idsIn, idsOf, tickedEntry, tickedOf } from "@app/services/carpk/entries";
import type { ShareObject } from "@app/services/ShareService";
import type { PageMessage } from "@app/services/web/readMessage";
import { icons } from "@assets/icons";
import { TitleBar } from "@components/bars/TitleBar";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { Loaded } from "@components/states/Loaded";
import { CommonWebView2 } from "@components/web/CommonWebView2";
import { f44, givenText, type Id, ink, openScene, sameId, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { addCarPk, selectCarPk } from "@store/actions/CarPkActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { CarPkEntry } from "@store/slices/carpk";
import { createRef } from "react";
import { carPkUrl, pageParams, shareCardOf } from "./comparisonPage";
import { LongShot } from "./LongShot";

export interface CarPkMainParams {
  /** The cars to compare; else the ticked ones of the list. */
  ids?: readonly Id[];
  blockData?: readonly CarPkEntry[];
  /** In place of changing the list here. */
  addCarPk?: (cars: readonly CarPkEntry[]) => void;
  /**
   * Gets the entry's own id, and false when the page removes a car.
   */
  selectCarPk?: (id: Id, checked: boolean) => void;
  loadingColor?: string;
  /** Whether anybody's link has opened it. */
  byLink?: boolean;
}

/**
 * The list actions are bound under other names because addCarPk and selectCarPk are already
 * parameters of the scene.
 */
const bind = bindStore(["carpk"], {
  restoreComparison,
  postComparison,
  addToList: addCarPk,
  tickInList: selectCarPk,
});

/** Compares cars on a web page, and does for that page what it can't do itself. */
class CarPkMain extends Screen<CarPkMainParams & BoundTo<typeof bind>, { shareObj?: ShareObject }> {
  /**
   * Empty until the page has told of its cars; until then there is neither a share button nor a
   * panel.
   */
  override state: { shareObj?: ShareObject } = {};
  private readonly page = createRef<CommonWebView2>();
  private readonly shot = createRef<LongShot>();
  private readonly sharePanel = createRef<SharePopupHandle>();
  /** The page's address is fixed once it is drawn. Just then the screen may not have been given the list yet. */
  private readonly opening = this.loads(async () => this.getSelectIds(await this.props.restoreComparison()));

  override async componentDidMount() {
    await this.opening.load();
    // Must follow the load: posted earlier, the list would lack what restoring adds to it. A scene
    // opened by a link posts nothing.
    if (!this.props.byLink) this.props.postComparison();
  }

  /**
   * On opening, the restored list is passed in, as the props may lag behind. Later callers leave
   * it out and get the list as it stands now.
   */
  private getSelectIds(cars = this.props.carpk.data): Id[] {
    const { ids } = this.props;
    // Given ids win over the ticks, even when they are an empty list. Ticking or unticking then
    // has no effect on the result.
    return ids ? idsIn(ids) : idsOf(tickedOf(cars));
  }

  /**
   * The field id carries whatever belongs to the type: a car's id, a height, or the JSON text
   * about the cars. Other types are ignored.
   */
  private onMessageCarCompare = ({ type, id }: PageMessage) => {
    if (type === "add") this.onMessageCarCompareAddCar();
    else if (type === "del") this.untick(id);
    else if (type === "setHeight") this.shot.current?.setHeight(id);
    else if (type === "screenshot") this.shot.current?.snapshot(id);
    else if (type === "pkCarModelListData") this.setState({ shareObj: shareCardOf(id, this.getSelectIds()) });
  };

  private onMessageCarCompareAddCar() {
    const { addCarPk, addToList } = this.props;
    openScene("SelectBrands", {
      from: "CarPkMain",
      // First the list takes the car, already ticked, then the page is told its id. Without the
      // message the page would go on showing the old comparison, since its address stays the same.
      callBack: (model) => {
        (typeof addCarPk === "function" ? addCarPk : addToList)([tickedEntry(model)]);
        this.page.current?.sendMessage({ carModelId: model.id });
      },
    });
  }

  /** The list knows an entry only by its own id, and takes none for all. */
  private untick(id: unknown) {
    const { carpk, selectCarPk, tickInList } = this.props;
    // The page may send "39401" where the list holds 39401. From here on the entry's own id is
    // used, and an id that fits no entry changes nothing.
    const entry = carpk.data.find((car) => sameId(car.id, givenText(id)));
    if (entry) (typeof selectCarPk === "function" ? selectCarPk : tickInList)(entry.id, false);
  }

  override render() {
    const { shareObj } = this.state;
    return (
      <>
        <TitleBar title="车型对比" rightButton={this.renderButtons()} />
        <Loaded from={this.opening}>{this.renderPage}</Loaded>
        {shareObj && <SharePopup ref={this.sharePanel} shareObj={shareObj} />}
      </>
    );
  }

  /**
   * The ids come from the finished load, not from the current ticks. While a picture is taken,
   * isscroll is false and the page is laid out at its full height. The end is reported to the page
   * after a failed attempt too, so it isn't left waiting.
   */
  private renderPage = (ids: Id[]) => (
    <LongShot
      ref={this.shot}
      loadingColor={givenText(this.props.loadingColor) ?? "#f32e37"}
      onEnd={() => this.page.current?.sendMessage({ screenshot: true })}
    >
      {(isscroll) => (
        <CommonWebView2
          ref={this.page}
          sourceUrl={carPkUrl()}
          params={pageParams(ids)}
          autoHeight
          scrollEnabled={isscroll}
          onMessageCarCompare={this.onMessageCarCompare}
        />
      )}
    </LongShot>
  );

  private renderButtons() {
    // The ids are gathered on the press and not on drawing, so the table opens with the cars
    // ticked at that moment.
    return (
      <Box style={look.buttons}>
        <Touch style={look.button} onPress={() => openScene("CarPkRes", { ids: this.getSelectIds() })}>
          <Text style={look.text}>参数对比</Text>
        </Touch>
        {this.state.shareObj && (
          <Touch style={look.button} label="分享" onPress={() => this.sharePanel.current?.show()}>
            <Icon source={icons.share} size={20} color={ink.main} />
          </Touch>
        )}
      </Box>
    );
  }
}
export default bind(CarPkMain);

const look = styles({
  buttons: { paddingRight: space.tight, flexDirection: "row" },
  button: { minWidth: 44, height: 44, padding: `0 ${space.tight}px`, ...centred },
  text: { fontSize: f44, color: ink.main, whiteSpace: "nowrap" },
});
