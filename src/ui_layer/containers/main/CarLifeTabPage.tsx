import { CityFloors } from "@components/floors/CityFloors";
import { ChosenTab } from "./ChosenTab";

export default function CarLifeTabPage() {
  return (
    <ChosenTab index={3}>
      <CityFloors pageId={1003} cityType={2} />
    </ChosenTab>
  );
}
