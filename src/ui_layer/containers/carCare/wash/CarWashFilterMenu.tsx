/*
 * Shows four drop-down filters above the store list and reports each choice to the page. One table
 * describes the menus, and the loaded options are kept in the same order, so a menu's position
 * finds its options. The component remembers what was chosen only to draw it; the search itself is
 * left to the callback. The page's content is passed through as children of the drop-downs.
 */
import { DropDownFilters, type Filter } from "@components/filters/DropDownFilters";
import { OptionList } from "@components/filters/OptionList";
import { givenText, type Id } from "@globals";
import { listOf, recordOf } from "@network/read";
import { LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import type { ReactNode } from "react";
import { askForConditions, NEARBY, type StoreFilters, type StoreSearchConditions } from "./washes";

type Field = keyof StoreFilters;
/**
 * The first part is shown, the second is sent as the filter's value. Either may be missing in the
 * service's answer.
 */
type Option = [name: string | undefined, value: Id | undefined];

/**
 * The order here sets the order on screen and the position of the options in loadMenuData's
 * result. The title is the label until something is chosen.
 */
const MENUS: readonly { field: Field; title: string; optionsIn: (all: StoreSearchConditions) => Option[] }[] =
  [
    {
      field: "selectNearID",
      title: NEARBY,
      // For places the name is also the value, whereas the other menus send a code or an id.
      optionsIn: ({ cityList }) => listOf(cityList).map(({ name }) => [name, name]),
    },
    {
      field: "selectServiceID",
      title: "全部服务",
      optionsIn: ({ serviceList }) =>
        listOf(serviceList?.merchantCategoryList).map(({ name, code }) => [name, code]),
    },
    {
      field: "selectShopID",
      title: "全部店铺",
      optionsIn: ({ typeList }) => listOf(typeList).map(({ name, id }) => [name, id]),
    },
    {
      field: "selectSortID",
      title: "距离近到远",
      optionsIn: ({ orderList }) => listOf(orderList).map(({ orderName, id }) => [orderName, id]),
    },
  ];

const nameOf = ([name]: Option) => givenText(name) ?? "";

async function loadMenuData(cityName: string): Promise<Option[][]> {
  const { data } = await askForConditions(cityName);
  // An answer without data becomes a failure here, so the options are never built from nothing.
  if (!data) throw new LoadFailure();
  // One list of options per menu, in the order of MENUS. A list that the answer lacks comes out
  // empty, which touchType takes as a reason to load again.
  return MENUS.map(({ optionsIn }) => optionsIn(recordOf(data)));
}

interface CarWashFilterMenuProps {
  cityName: string;
  /** Hears each choice, as a record with its one field. */
  callback: (report: StoreFilters) => void;
  children: ReactNode;
}

interface State {
  /**
   * The place marks the row in the option list, and the name replaces the menu's title. A field
   * that is absent has not been chosen yet.
   */
  chosen: Partial<Record<Field, { place: number; name: string }>>;
  /**
   * Marks the menu drawn as active. It stays set after a choice and moves only when another menu
   * is tapped.
   */
  lastTapped?: Field;
}

/** Where, which service, which kind of store, in which order. */
export class CarWashFilterMenu extends Screen<CarWashFilterMenuProps, State> {
  override state: State = { chosen: {} };
  private readonly options = this.opensWith(() => loadMenuData(this.props.cityName));

  private touchType(field: Field) {
    // Loads again if the options are missing or if one of the lists is empty: lengths of 5, 3, 0
    // and 4 ask again, 5, 3, 2 and 4 don't. This gives a failed first load another chance at the
    // next tap.
    if (!this.options.data?.every((list) => list.length > 0)) this.options.load();
    this.setState({ lastTapped: field });
  }

  private touMenuType(field: Field, option: Option, place: number) {
    // Built from the previous state, so the choices in the other menus are kept.
    this.setState(({ chosen }) => ({ chosen: { ...chosen, [field]: { place, name: nameOf(option) } } }));
    // The field is sent even when its value is undefined. Merged by the page, it then overwrites
    // the earlier value and so lifts that filter.
    this.props.callback({ [field]: option[1] });
  }

  override render() {
    const { chosen, lastTapped } = this.state;
    // The index in MENUS also picks the options. Until they have loaded the panel gets an empty
    // list, and -1 stands for no chosen row. A pick is reported first, and then the panel closes.
    const filters = MENUS.map(
      ({ field, title }, menu): Filter => ({
        label: chosen[field]?.name ?? title,
        active: field === lastTapped,
        onPress: () => this.touchType(field),
        panel: (close) => (
          <OptionList
            options={this.options.data?.[menu] ?? []}
            nameOf={nameOf}
            chosen={chosen[field]?.place ?? -1}
            onPick={(option, place) => {
              this.touMenuType(field, option, place);
              close();
            }}
          />
        ),
      }),
    );
    return <DropDownFilters filters={filters}>{this.props.children}</DropDownFilters>;
  }
}
