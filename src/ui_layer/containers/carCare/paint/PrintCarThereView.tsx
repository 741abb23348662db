/*
 * Shows the sides of a car as sliding pages on which panels are tapped on and off, and hands the
 * resulting list back to whoever opened it. The params only seed the state: from then on the
 * choice lives here, and the opener learns of it through the callback on leaving. A tap on a
 * diagram goes through a check against the skus before it changes the list, and the same change
 * sets or clears the price bubble. Removing a panel in the list above the diagrams takes the same
 * path as tapping it off.
 */
import type { ServiceSku } from "@app/services/city/ServiceStore";
import { icons } from "@assets/icons";
import { TitledPage } from "@components/bars/TitledPage";
import { callGiven, f40, f48, ground, ink, phoneBars, scale, space, stroke } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { TouchDownView } from "@platform/view/TouchDownView";
import { PanelDiagram, viewsOf } from "../diagrams/PanelDiagram";
import { ChosenPanels } from "./ChosenPanels";
import { PriceBubble } from "./PriceBubble";
import { isSupportSku, NOT_SOLD, shownAs, without } from "./panels";

interface PanelPickerParams {
  /** The first view: 0 the left side, 1 the top, 2 the right side. */
  touchIndex?: number;
  /** The body type. */
  printCarTyp?: unknown;
  /**
   * Codes of the panels that are chosen already; without them the picker starts empty.
   */
  touchCarPrintArr?: readonly string[];
  skus?: readonly ServiceSku[];
  carName?: string;
  carlogo?: string;
  /** Called once, whichever way the picker is left. */
  callback?: (answer: { touchCarPrintArr: readonly string[]; isFullPrint: false }) => void;
}

interface State {
  page: number;
  chosen: readonly string[];
  /**
   * The panel tapped on last and where it was tapped, or undefined while no price is shown. The
   * price itself is looked up at drawing time.
   */
  bubble: { code: string; x: number; y: number } | undefined;
  listOpen: boolean;
}

/** The car at full size, one view at a time: a tap chooses a panel. */
export default class PrintCarThereView extends Screen<PanelPickerParams, State> {
  override state: State = {
    page: this.props.touchIndex ?? 0,
    chosen: this.props.touchCarPrintArr ?? [],
    bubble: undefined,
    listOpen: false,
  };
  private readonly skus = this.props.skus ?? [];
  private readonly views = viewsOf(this.props.printCarTyp);
  private answered = false;

  override componentDidMount() {
    this.until(this.handBack);
    this.onBack(() => {
      this.handBack();
      return false;
    });
  }

  /**
   * Reached from the confirm and back buttons, from the back handler and from the function given
   * to until. The flag is set before the callback runs, so a second way out that follows the
   * first, such as closeScene after leave, finds the answer given and does nothing.
   */
  private handBack = () => {
    if (this.answered) return;
    this.answered = true;
    callGiven(this.props.callback, { touchCarPrintArr: this.state.chosen, isFullPrint: false });
  };

  private leave = () => {
    this.handBack();
    this.closeScene();
  };

  /**
   * A panel that isn't sold leaves both the list and the bubble as they were. A sold one is taken
   * out before it is appended, so it stands in the list once: car_roof followed by a tap on
   * right_front_door gives car_roof, right_front_door. The updater form lets quick taps build on
   * each other instead of on an old list.
   */
  private touchCarPrint = (selected: boolean, code: string, x: number, y: number) => {
    if (!selected) this.deleteSelectItem(code);
    else if (!isSupportSku(code, this.skus)) showToast(NOT_SOLD);
    else
      this.setState(({ chosen }) => ({ chosen: [...without(chosen, code), code], bubble: { code, x, y } }));
  };

  /**
   * Drops the bubble whichever panel it belongs to, since the removal may come from the list as
   * well as from the diagram.
   */
  private deleteSelectItem = (code: string) =>
    this.setState(({ chosen }) => ({ chosen: without(chosen, code), bubble: undefined }));

  private hideBubble = () => this.setState({ bubble: undefined });

  /**
   * Order matters in the pager: the ground comes first and so lies beneath the views. As the views
   * let touches through, a tap beside the panels reaches the ground and hides the price.
   */
  override render() {
    const { chosen, listOpen } = this.state;
    return (
      <TitledPage titleView={this.renderCar()} pressLeft={this.leave} noLine white>
        <ChosenPanels
          chosen={chosen}
          skus={this.skus}
          open={listOpen}
          Button={TouchDownView}
          onToggle={() => this.setState({ listOpen: !listOpen })}
          onClose={() => this.setState({ listOpen: false })}
          onRemove={this.deleteSelectItem}
        />
        <Box style={look.pager}>
          <Touch style={look.ground} feedback="none" label="收起价格" onPress={this.hideBubble} />
          {this.renderViews()}
          {this.renderArrow(-1)}
          {this.renderArrow(1)}
          <TouchDownView style={look.confirm} onPress={this.leave}>
            <Icon source={icons.check} size={18} color={ink.onColour} />
            <Text style={look.confirmText}>确定</Text>
          </TouchDownView>
        </Box>
        {this.renderPrintAlert()}
      </TitledPage>
    );
  }

  private renderCar = () => (
    <Heading style={look.car}>
      <Picture source={this.props.carlogo} fit="contain" style={look.logo} />
      <Text lines={1} style={look.carName}>
        {this.props.carName}
      </Text>
    </Heading>
  );

  private renderViews() {
    const { page, chosen } = this.state;
    // A code for which shownAs has no name, or an empty one, is still labelled, so that it can be
    // tapped and answered with the toast.
    const nameOf = (code: string) => shownAs(code, this.skus).name || "暂不支持的部位";
    // All views stay mounted and are placed relative to the current page. On page 1 of three they
    // stand at -100%, 0% and 100%, so a change of page slides them along together. The hidden
    // style keeps neighbours from being tapped or focused.
    return this.views.map(({ name, layout }, place) => (
      <Box
        key={name}
        style={[
          look.view,
          place !== page && look.away,
          { transform: `translateX(${(place - page) * 100}%)` },
        ]}
      >
        <PanelDiagram layout={layout} showStrArr={chosen} touchBack={this.touchCarPrint} nameOf={nameOf} />
        <Text style={look.caption}>{name}</Text>
      </Box>
    ));
  }

  /**
   * Past either end the index finds no view, and nothing is drawn: on page 2 of three, step 1 asks
   * for views[3]. The bubble goes with the page, because its position belongs to a panel on the
   * view that slides away.
   */
  private renderArrow(step: -1 | 1) {
    const page = this.state.page + step;
    const view = this.views[page];
    return (
      view && (
        <TouchDownView
          style={[look.arrow, step < 0 ? look.left : look.right]}
          label={`查看${view.name}`}
          onPress={() => this.setState({ page, bubble: undefined })}
        >
          <Icon source={step < 0 ? icons.previous : icons.next} size={22} color={ink.main} />
        </TouchDownView>
      )
    );
  }

  /**
   * Drawn outside the pager, since its position is the window's: the pager would shift it by its
   * own offset and clip it at its edge. The key is the panel's code, so the bubble of another
   * panel is mounted afresh and plays its entry animation again.
   */
  private renderPrintAlert() {
    const { bubble } = this.state;
    if (!bubble) return null;
    const { name, price } = shownAs(bubble.code, this.skus);
    return (
      <PriceBubble key={bubble.code} {...bubble} text={`${name} ￥${price}`} onPress={this.hideBubble} />
    );
  }
}

/**
 * The pager's paint containment cuts off the views parked beside the current one. Visibility is in
 * the transition too, so the view that leaves stays visible until its slide has ended.
 */
const look = styles({
  car: { flex: "0 1 auto", ...inRow, gap: space.near },
  logo: { width: scale(80), height: scale(80) },
  carName: { flexShrink: 1, fontSize: f48, fontWeight: 600, color: ink.main },
  pager: {
    position: "relative",
    flex: 1,
    contain: "paint",
    borderTop: `1px solid ${stroke.divider}`,
    background: `radial-gradient(closest-side, ${ground.card}, ${ground.page})`,
  },
  ground: { position: "absolute", inset: 0, cursor: "default" },
  view: {
    position: "absolute",
    inset: 0,
    padding: space.edge,
    ...centred,
    gap: space.edge,
    pointerEvents: "none",
    transition: "transform .25s, visibility .25s",
  },
  away: { visibility: "hidden" },
  caption: { fontSize: f40, color: ink.second },
  arrow: {
    position: "absolute",
    top: "calc(50% - 22px)",
    width: 44,
    height: 44,
    ...centred,
    borderRadius: "50%",
    background: ground.card,
    boxShadow: "0 2px 8px rgba(0,0,0,.15)",
  },
  left: { left: space.near },
  right: { right: space.near },
  confirm: {
    position: "absolute",
    right: space.edge,
    bottom: `calc(${space.edge}px + ${phoneBars.bottom})`,
    height: 44,
    padding: "0 18px 0 14px",
    ...inRow,
    gap: 4,
    borderRadius: 22,
    background: ground.red,
    boxShadow: "0 4px 10px rgba(224,34,44,.3)",
  },
  confirmText: { fontSize: Math.max(15, f48), fontWeight: 500, color: ink.onColour },
});
