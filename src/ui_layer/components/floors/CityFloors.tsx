import { type CityType, cityKinds } from "@app/services/city/cities";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { CCommonPage, type CCommonPageProps } from "./CCommonPage";

interface CityFloorsProps extends Pick<CCommonPageProps, "onScroll" | "covered" | "footRoom"> {
  pageId: number;
  /** 1: the new-car city; 2: the car-life city. */
  cityType: CityType;
}

/** The content page of a tab, which follows the user's city. */
export class CityFloors extends Screen<CityFloorsProps> {
  private readonly page = createRef<CCommonPage>();

  override componentDidMount() {
    this.listen(cityKinds[this.props.cityType].changed, ({ name }) => this.page.current?.refresh(name));
  }

  override render() {
    const { cityType, ...page } = this.props;
    return <CCommonPage ref={this.page} isNewCar={cityType === 1} {...page} />;
  }
}
