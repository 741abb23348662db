import { CityFloors } from "@components/floors/CityFloors";
import { ChosenTab } from "./ChosenTab";

export default function NewCarTabPage() {
  return (
    <ChosenTab index={1}>
      <CityFloors pageId={1002} cityType={1} />
    </ChosenTab>
  );
}
