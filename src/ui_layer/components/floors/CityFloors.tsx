import { type CityType, cityKinds } from "@app/services/city/cities";
import { Screen } from "@platform/Screen";
import type { ScrollPlace } from "@platform/view/Scroll";
import { createRef } from "react";
import { CCommonPage } from "./CCommonPage";

interface CityFloorsProps {
  pageId: number;
  /** 1: the new-car city; 2: the car-life city. */
  cityType: CityType;
  onScroll?: (place: ScrollPlace) => void;
}

/** The content page of a tab, which follows the user's city. */
export class CityFloors extends Screen<CityFloorsProps> {
  private readonly page = createRef<CCommonPage>();

  override componentDidMount() {
    this.listen(cityKinds[this.props.cityType].changed, ({ name }) => this.page.current?.refresh(name));
  }

  override render() {
    const { pageId, cityType, onScroll } = this.props;
    return <CCommonPage ref={this.page} pageId={pageId} isNewCar={cityType === 1} onScroll={onScroll} />;
  }
}
