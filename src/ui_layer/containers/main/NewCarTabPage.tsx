/*
 * Shows the new-car tab's header and city floors once the tab with index 1 is first chosen.
 */
import { CityFloors } from "@components/floors/CityFloors";
import { NewCarTabHeader } from "@components/home/NewCarTabHeader";
import { ChosenTab } from "./ChosenTab";

export default function NewCarTabPage() {
  return (
    <ChosenTab index={1}>
      <NewCarTabHeader />
      <CityFloors pageId={1002} cityType={1} />
    </ChosenTab>
  );
}
