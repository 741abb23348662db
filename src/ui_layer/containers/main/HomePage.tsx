/*
 * Lays the search header over the scrolling city floors of the home page. LiveEntrance calls
 * renderPage with the foot room, and the floors report each scroll to the header through a ref.
 */
import { CityFloors } from "@components/floors/CityFloors";
import { HomeSearchHeader } from "@components/home/HomeSearchHeader";
import { LiveEntrance } from "@components/home/LiveEntrance";
import { globalstyles, naviBarHeight, phoneBars } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Component, createRef } from "react";

export default class HomePage extends Component {
  private readonly header = createRef<HomeSearchHeader>();

  override render() {
    return (
      <Box style={look.page}>
        <LiveEntrance>{this.renderPage}</LiveEntrance>
      </Box>
    );
  }

  /**
   * An arrow field, since LiveEntrance calls it without the instance; it also stays the same
   * function from render to render.
   */
  private renderPage = (footRoom: number | undefined) => (
    <>
      <CityFloors
        pageId={1001}
        cityType={1}
        covered={HEADER_HEIGHT}
        footRoom={footRoom}
        onScroll={(place) => this.header.current?.scrollviewOnScroll(place)}
      />
      <HomeSearchHeader ref={this.header} keySearchWord="请输入品牌、商品名称" />
    </>
  );
}

/**
 * Read at render time, after the module has run, so HEADER_HEIGHT may stand below the class that
 * uses it.
 */
const { XPaddingTopHeight } = globalstyles;
const HEADER_HEIGHT = naviBarHeight + XPaddingTopHeight;
const look = styles({
  // The header lies over the first picture, but an island must not push it further down there.
  page: { flex: 1, paddingTop: `calc(${phoneBars.top} - ${XPaddingTopHeight}px)` },
});
