import { SelectCityV2Drop } from "@components/city/SelectCityV2Drop";
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import type { ScrollPlace } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Component } from "react";
import { HomeHeaderBar } from "./HomeHeaderBar";

interface HomeSearchHeaderProps {
  keySearchWord: string;
}

/** The page's first picture has left the header when it is scrolled so far. */
const LEFT_TOP = scale(200);

/** The header of the home tab. Its page tells it how far it is scrolled. */
export class HomeSearchHeader extends Component<HomeSearchHeaderProps, { isTop: boolean }> {
  override state = { isTop: true };

  scrollviewOnScroll = ({ offset }: Pick<ScrollPlace, "offset">): void => {
    const isTop = offset <= LEFT_TOP;
    if (isTop !== this.state.isTop) this.setState({ isTop });
  };

  override render() {
    const { isTop } = this.state;
    return (
      <Box style={look.over}>
        <HomeHeaderBar
          keySearchWord={this.props.keySearchWord}
          isTop={isTop}
          city={<SelectCityV2Drop cityType={1} TextColorWhite={isTop} />}
        />
      </Box>
    );
  }
}

const look = styles({ over: { position: "absolute", top: 0, left: 0, right: 0 } });
