/*
 * Fills in the shared tab header for the new-car tab. The left side opens the "SelectCarCore"
 * scene. The right side opens the keyword page and gives it a callback; the keyword that comes
 * back through it becomes the `defaultValue` of the results scene.
 */
import { headerIcons } from "@assets/home/headerPictures";
import { icons } from "@assets/icons";
import { SelectCityV2Drop } from "@components/city/SelectCityV2Drop";
import { fc2, openScene, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { Touch } from "@platform/view/Touch";
import { TabHeader } from "./TabHeader";

const NEW_CARS = 1;
/** The keyword page closes itself when it has handed over its keyword. */
const AFTER_CLOSING_MS = 10;

const compareModels = {
  icon: headerIcons.compare,
  text: "车型PK",
  open: () => openScene("SelectCarCore"),
};

export class NewCarTabHeader extends Screen {
  search = (): void => {
    openScene("SearchReact", { searchType: NEW_CARS, callBack: this.showResults });
  };

  private showResults = (keyword: string) => {
    // The wait belongs to this header: if the header is closed before the time is up, the results
    // scene doesn't open.
    this.later(AFTER_CLOSING_MS, () => openScene("SearchCarBrandResult", { defaultValue: keyword }));
  };

  override render() {
    return (
      <TabHeader
        entry={compareModels}
        title="vu新车"
        besideTitle={<SelectCityV2Drop cityType={1} />}
        right={
          <Touch label="搜索" hitSlop={12} onPress={this.search}>
            <Icon source={icons.search} size={scale(58)} color={fc2} />
          </Touch>
        }
      />
    );
  }
}
