import { LogErr } from "@globals";
import { clock } from "@platform/clock";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Box } from "@platform/view/Box";
import { picturesCome } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";
import type { EmblaCarouselType, EmblaOptionsType } from "embla-carousel";
import { createRef, type ReactNode } from "react";
import { CarouselDots } from "./CarouselDots";

declare global {
  interface Element {
    /** Only newer browsers have it. */
    checkVisibility?(options: { contentVisibilityAuto: boolean }): boolean;
  }
}

interface CarouselProps<T> {
  items: readonly T[];
  page: (item: T, index: number) => ReactNode;
  /** The last page leads on to the first. */
  loop?: boolean | undefined;
  /** Turns by itself, every three seconds or every so many milliseconds. */
  autoPlay?: boolean | number | undefined;
  /** Pages follow each other upwards; a finger on them scrolls the screen, not the pages. */
  vertical?: boolean;
  /** The usual dots, or others. */
  dots?: boolean | ((shown: number, count: number) => ReactNode) | undefined;
  /** Hears which page is shown, whenever that changes. */
  onPage?: (index: number) => void;
  firstPage?: number;
  /** A page's share of the width: below 1 its neighbours show beside it. */
  pageShare?: number;
  /** Room between two pages. */
  gap?: number;
  /** The size of the neighbours beside the shown page's. */
  besideScale?: number;
  style?: Style;
}

const TURN_MS = 3000;
/** The first pictures have the line to themselves for so long. */
const PICTURES_FIRST_MS = 600;

let pagerCode: Promise<typeof import("embla-carousel")> | undefined;

/** What turns the pages comes once, after the pictures of the first ones. */
function loadPager() {
  pagerCode ??= clock.wait(PICTURES_FIRST_MS).then(() => import("embla-carousel"));
  return pagerCode.catch((error) => {
    pagerCode = undefined;
    throw error;
  });
}

const isHeld = (pager: EmblaCarouselType) => pager.internalEngine().dragHandler.pointerDown();
/** For the last half pixel the motion would keep the phone drawing another second. */
function endTurn(pager: EmblaCarouselType): void {
  const { target, location } = pager.internalEngine();
  const isThere = Math.abs(target.get() - location.get()) < 0.5;
  if (isThere && !isHeld(pager)) pager.scrollTo(pager.selectedScrollSnap(), true);
}
const markTurning = (pager: EmblaCarouselType) => pager.rootNode().classList.toggle("turning", isHeld(pager));

/** Pages that a finger turns, or time. What is seen is drawn first, far pages when the reader comes near. */
export class Carousel<T> extends Screen<CarouselProps<T>, { place: number; ahead: boolean }> {
  override state = { place: this.props.firstPage ?? 0, ahead: false };
  private readonly frame = createRef<HTMLDivElement>();
  private readonly drawn = new Set<number>();
  private pager: EmblaCarouselType | undefined;
  private stopTurning: Stop | undefined;

  override componentDidMount() {
    this.beginPaging().catch((error) => LogErr("Carousel", error));
    this.later(PICTURES_FIRST_MS, () => this.answer(picturesCome()).then(this.drawAhead));
  }

  private drawAhead = () => {
    if (!this.state.ahead) this.setState({ ahead: true });
  };

  private async beginPaging() {
    const { default: EmblaCarousel } = await this.latest("pager", loadPager());
    // A first page that fills the frame lies right without the pager, whose measuring would hold it up.
    if (this.state.place === 0 && !this.props.pageShare) await new Promise<void>((go) => this.afterFrame(go));
    if (!this.frame.current) return;
    const pager = EmblaCarousel(this.frame.current, { ...this.options, startIndex: this.state.place });
    pager.on("select", this.report).on("reInit", this.report);
    pager
      .on("scroll", markTurning)
      .on("scroll", endTurn)
      .on("pointerUp", markTurning)
      .on("pointerUp", this.startTurning);
    this.until(pager.destroy);
    this.pager = pager;
    this.startTurning();
  }

  override componentDidUpdate(before: CarouselProps<T>) {
    const { loop, autoPlay } = this.props;
    if (before.loop !== loop) this.pager?.reInit(this.options);
    if (before.autoPlay !== autoPlay) this.startTurning();
  }

  private get options(): EmblaOptionsType {
    const { loop = false, vertical = false } = this.props;
    return { loop, axis: vertical ? "y" : "x", containScroll: false, watchDrag: this.touched };
  }

  private touched = (): boolean => {
    this.drawAhead();
    this.startTurning();
    return !this.props.vertical;
  };

  /** The next turn comes a whole interval from now. */
  private startTurning = () => {
    this.stopTurning?.();
    const { autoPlay } = this.props;
    if (autoPlay) this.stopTurning = this.every(autoPlay === true ? TURN_MS : autoPlay, this.turn);
  };

  private turn = () => {
    const { pager } = this;
    if (!pager || isHeld(pager)) return;
    // A tab that is put away, and what is scrolled out of view, is not drawn.
    const away = pager.containerNode().checkVisibility?.({ contentVisibilityAuto: true }) === false;
    if (!away && this.isSeen) pager.scrollNext();
  };

  private report = (pager: EmblaCarouselType) => {
    const place = pager.selectedScrollSnap();
    const before = this.state.place;
    const count = this.props.items.length;
    if (place === before || count === 0) return;
    this.setState({ place });
    if (place % count !== before % count) this.props.onPage?.(place % count);
  };

  /** Cards of an endless row must fill it, so a short list is laid out more than once. */
  private get places(): readonly T[] {
    const { items, loop, pageShare = 1 } = this.props;
    const rounds = loop && items.length > 1 ? Math.ceil((1 / pageShare + 1) / items.length) : 1;
    return Array.from({ length: rounds }, () => items).flat();
  }

  private isDrawn(place: number, count: number): boolean {
    const { loop, pageShare = 1 } = this.props;
    const away = Math.abs(place - this.state.place);
    const near = Math.ceil(1 / pageShare) - (this.state.ahead ? 0 : 1);
    if (away <= near || (loop && count - away <= near)) this.drawn.add(place);
    return this.drawn.has(place);
  }

  override render() {
    const { items, page, vertical, dots, pageShare, gap, besideScale, style } = this.props;
    const { place: shown } = this.state;
    const { places } = this;
    const size = (pageShare !== undefined || gap !== undefined) && {
      flexBasis: `${(pageShare ?? 1) * 100}%`,
      marginRight: gap,
    };
    const beside = besideScale !== undefined && { transform: `scale(${besideScale})` };
    return (
      <Box style={style}>
        <Box ref={this.frame} style={[look.frame, !vertical && look.sideways]}>
          <Box style={[look.track, !vertical && look.row]}>
            {places.map((item, place) => (
              <Box key={place} style={[look.place, size]}>
                <Box style={[look.page, place !== shown && beside]}>
                  {this.isDrawn(place, places.length) && page(item, place % items.length)}
                </Box>
              </Box>
            ))}
          </Box>
        </Box>
        {dots === true && <CarouselDots shown={shown % items.length} count={items.length} />}
        {typeof dots === "function" && dots(shown % items.length, items.length)}
      </Box>
    );
  }
}

const look = styles({
  frame: { flex: "1 1 auto", overflow: "hidden" },
  sideways: { touchAction: "pan-y pinch-zoom" },
  track: { height: "100%" },
  row: { flexDirection: "row" },
  place: { flex: "0 0 100%" },
  page: { flex: "1 1 auto", transition: "transform .3s" },
});
