/*
 * Puts two drop-down filters, district and order, above a list that is passed in as children. The
 * choice itself is not kept here: it comes in as `filter`, and a pick goes out through `onChange`
 * as a complete new filter, which the parent has to hand back. The districts are the one thing
 * loaded here, once for each city.
 */
import { DropDownFilters, type Filter } from "@components/filters/DropDownFilters";
import { OptionList } from "@components/filters/OptionList";
import { givenText, type Id } from "@globals";
import { Screen } from "@platform/Screen";
import { createRef, type ReactNode } from "react";
import { AgencyController } from "../AgencyController";

export interface DealerFilterOption {
  text: string;
  /** The id of a city or district, or the code of an order. */
  id: Id;
}

export interface DealerFilter {
  area: DealerFilterOption;
  sort: DealerFilterOption;
}

/**
 * Shared by the options and by `firstFilter`, so the starting order is found among the options by
 * its id.
 */
const NEAREST = { text: "距离最近", id: "distance" };
const SORTS = [NEAREST, { text: "评价最高", id: "positive" }];

/** A whole city, the nearest dealer first. */
export const firstFilter = (cityId: Id): DealerFilter => ({
  area: { text: "不限区域", id: cityId },
  sort: NEAREST,
});

interface AgencyListHeaderProps {
  cityId: Id;
  filter: DealerFilter;
  onChange: (filter: DealerFilter) => void;
  children: ReactNode;
}

/** The district and the order of a list of dealers. */
export class AgencyListHeader extends Screen<AgencyListHeaderProps> {
  private readonly bar = createRef<DropDownFilters>();
  private readonly districts = this.opensWith(() => AgencyController.getDistricts(this.props.cityId), {
    whenIdle: true,
  });

  override componentDidUpdate({ cityId }: AgencyListHeaderProps) {
    // Just a new city needs other districts; a change of filter leaves the loaded ones in place.
    if (cityId !== this.props.cityId) this.districts.restart();
  }

  /**
   * For the parent, which calls it through a ref when the city changes from outside the panels.
   */
  close = (): void => this.bar.current?.close();

  /**
   * `side` selects the half that is shown and replaced. A pick under "sort" gives a filter with
   * the new order and the same area.
   */
  private half(side: keyof DealerFilter, options: readonly DealerFilterOption[]): Filter {
    const { filter, onChange } = this.props;
    return {
      label: filter[side].text,
      panel: (close) => (
        <OptionList
          options={options}
          nameOf={({ text }) => text}
          chosen={options.findIndex(({ id }) => id === filter[side].id)}
          onPick={(option) => {
            // Closed first, so the panel is on its way out before the parent starts a new load.
            close();
            onChange({ ...filter, [side]: option });
          }}
        />
      ),
    };
  }

  override render() {
    const { cityId, children } = this.props;
    // A district without an id is left out, because the id is what a pick sends to the service.
    // One without a name stays, with an empty text.
    const districts = (this.districts.data ?? []).flatMap(({ id, name }) =>
      id === undefined ? [] : { id, text: givenText(name) ?? "" },
    );
    // The whole city leads the options under the city's own id, so an area's id can be sent alike
    // for a city and for a district.
    const filters = [this.half("area", [firstFilter(cityId).area, ...districts]), this.half("sort", SORTS)];
    return (
      <DropDownFilters ref={this.bar} filters={filters}>
        {children}
      </DropDownFilters>
    );
  }
}
