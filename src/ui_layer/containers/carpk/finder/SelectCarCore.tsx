/*
 * Draws the catalogue's home as one long list with a head of adverts, and slides in a panel of
 * series when a brand is tapped, in the head or in the list. Letters and adverts are asked for in
 * one go but arrive separately, so the list can stand before the head is filled. At first the
 * sections are passed without their rows, which follow after a fixed wait. The search button leads
 * through the keyword page to the results.
 */
import { icons } from "@assets/icons";
import { widgetPictures } from "@assets/widgets";
import { TitleBar } from "@components/bars/TitleBar";
import { AlphabetSectionList } from "@components/lists/AlphabetSectionList";
import { FooterRow } from "@components/lists/FooterRow";
import { BrandRow } from "@components/myCar/BrandRow";
import { Coming } from "@components/states/Coming";
import { Loaded } from "@components/states/Loaded";
import { f40, ground, type Id, ink, openScene, space } from "@globals";
import { inTime } from "@platform/patience";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import type { Section } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { CarBrand } from "@store/slices/selectbrand";
import { createRef } from "react";
import { CatalogueHead, headHeightOf, INDEX_TOP } from "./CatalogueHead";
import { askForCatalogueAds, askForLetters, BRAND_HEIGHT, LETTER_HEIGHT, letterOffset } from "./catalogue";
import { SeriesSlidePanel } from "./SeriesSlidePanel";

const NEW_CARS = 1;
/** The long part of the list waits, so that the head is there sooner. */
const LETTERS_AFTER_MS = 1500;
/** The keyword page closes itself when it has handed over its keyword. */
const AFTER_CLOSING_MS = 10;

/** The catalogue's home: adverts, hot brands and all brands by initial. */
export default class SelectCarCore extends Screen<object, { deferred: boolean }> {
  override state = { deferred: true };
  private readonly ads = this.loads(() => inTime(askForCatalogueAds()));
  /**
   * The adverts are started here but not awaited or returned, so a slow or failed advert request
   * doesn't hold up the letters.
   */
  private readonly letters = this.opensWith(
    () => {
      this.ads.load();
      return askForLetters();
    },
    { whenIdle: true },
  );
  private readonly panel = createRef<SeriesSlidePanel>();

  override componentDidMount() {
    this.later(LETTERS_AFTER_MS, () => this.setState({ deferred: false }));
  }

  /**
   * The keyword comes back through callBack, and the results open from here, after a short wait,
   * not from the keyword page.
   */
  private onPressBarRight = () =>
    openScene("SearchReact", {
      searchType: NEW_CARS,
      callBack: (defaultValue: string) =>
        this.later(AFTER_CLOSING_MS, () => openScene("SearchCarBrandResult", { defaultValue })),
    });

  /**
   * The panel ignores an undefined id, so an advert without a brand may be passed on as it is.
   */
  private carBrandsClick = (brandId: Id | undefined) => this.panel.current?.show(brandId);

  override render() {
    const search = (
      <Touch style={look.search} label="搜索" onPress={this.onPressBarRight}>
        <Icon source={icons.search} size={20} color={ink.main} />
      </Touch>
    );
    return (
      <>
        <TitleBar title="车型PK" rightButton={search} />
        <Box style={look.body}>
          <Loaded from={this.letters}>{this.renderList}</Loaded>
          <SeriesSlidePanel ref={this.panel} />
        </Box>
      </>
    );
  }

  private renderList = (letters: Section<CarBrand>[]) => {
    const { deferred } = this.state;
    const ads = this.ads.data;
    // A key that isn't among the letters, such as that of the hot section, scrolls to 0. The
    // others need the height of the head, which depends on the adverts there are at the moment of
    // the call.
    const offsetOf = (key: string) => {
      const place = letters.findIndex((letter) => letter.key === key);
      return place < 0 ? 0 : letterOffset(letters, place, headHeightOf(ads));
    };
    // While deferred, each section keeps its key but has no rows and no header, and a busy footer
    // stands below. The head shows its own waiting view until the adverts are settled,
    // independently of the rows.
    return (
      <AlphabetSectionList
        hot={{
          key: "热",
          view: this.ads.awaited ? <Coming /> : <CatalogueHead ads={ads} onBrand={this.carBrandsClick} />,
        }}
        data={deferred ? letters.map(({ key }) => ({ key, items: [] })) : letters}
        sectionHeader={({ key }) => !deferred && <Text style={look.letter}>{key}</Text>}
        rowKey={({ id }) => id}
        rowHeight={BRAND_HEIGHT}
        row={({ id, name, logoUrl }, index) => (
          <BrandRow
            carName={name}
            logoUrl={logoUrl || widgetPictures.noPicture}
            index={index}
            style={look.brand}
            onPress={() => this.carBrandsClick(id)}
          />
        )}
        footer={deferred && <FooterRow busy text="正在加载中..." />}
        offsetOf={offsetOf}
        sectionListStyle={look.index}
      />
    );
  };
}

/**
 * Letters and brands take their heights from the constants that letterOffset reckons with; a row
 * of another height would make the jumps miss. The clamp on the index works as a switch: a view
 * 400px high gives a negative width, cut to 0, while one of 800px gives 350 * 99, cut to the full
 * 100%.
 */
const look = styles({
  body: { flex: 1 },
  search: { height: 44, padding: `0 ${space.edge}px`, justifyContent: "center" },
  letter: {
    padding: `0 ${space.edge}px`,
    fontSize: f40,
    lineHeight: LETTER_HEIGHT,
    color: ink.second,
    background: ground.page,
  },
  brand: { height: BRAND_HEIGHT },
  index: {
    top: INDEX_TOP,
    maxHeight: `calc(98% - ${INDEX_TOP}px)`,
    // A phone that lies has no room for the letters.
    maxWidth: "clamp(0px, (100vh - 450px) * 99, 100%)",
    overflow: "hidden",
  },
});
