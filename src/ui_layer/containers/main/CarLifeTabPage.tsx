/*
 * Shows the car-life tab's header, city floors and cart button, which ChosenTab holds back until a
 * tabInitClick event brings index 3.
 */
import { CityFloors } from "@components/floors/CityFloors";
import { CarLifeTabHeader } from "@components/home/CarLifeTabHeader";
import { FloatingCartButton } from "@components/main/FloatingCartButton";
import { scale } from "@globals";
import { ChosenTab } from "./ChosenTab";

export default function CarLifeTabPage() {
  return (
    <ChosenTab index={3}>
      <CarLifeTabHeader />
      <CityFloors pageId={1003} cityType={2} footRoom={scale(130)} />
      <FloatingCartButton />
    </ChosenTab>
  );
}
