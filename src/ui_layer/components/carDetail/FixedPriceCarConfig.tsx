/*
 * Loads and draws the parameters of a new car. Two loads start from the props: the highlights of a
 * model, if an id is known, and the parameter table, which `getSections` turns into sections of
 * name and value rows. `render` then picks the view: a model at a glance when `carInfo` is given,
 * else the list, whose empty slot reports on the load.
 */
import {
  type CarHighlights,
  type CarParamTable,
  getCarHighlights,
  getCarParams,
  type ParamTabCar,
} from "@app/services/carDetail/carParams";
import { Loaded } from "@components/states/Loaded";
import { givenId, givenText } from "@globals";
import { dataOf, recordOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { List, type Section } from "@platform/view/List";
import type { RefreshControl } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { CarOverview, type CarOverviewInfo } from "./CarOverview";
import { NoParams, PARAM_ROW_HEIGHT, ParamHeader, ParamRow } from "./ParamParts";

export interface FixedPriceCarConfigProps {
  car?: ParamTabCar | undefined;
  carModelId?: string | number | undefined;
  /** Shows the model at a glance in place of its parameters. */
  carInfo?: CarOverviewInfo | undefined;
  refreshView?: RefreshControl | undefined;
}

interface CarParam {
  name: string;
  value: string;
}

interface ParamSection extends Section<CarParam> {
  icon: string | undefined;
}

/** The tab "参数配置" of the new-car detail pages. It loads its car once. */
export class FixedPriceCarConfig extends Screen<FixedPriceCarConfigProps> {
  private readonly list = createRef<List<CarParam>>();
  private readonly highlights = this.opensWith(async (): Promise<CarHighlights> => {
    // The page's own id goes first: 30102 there beats a 9 in `carInfo`. Without either, no request
    // is sent and the highlights stay empty.
    const modelId = givenId(this.props.carModelId) || givenId(this.props.carInfo?.carModelId);
    return modelId ? recordOf(await getCarHighlights(modelId)) : {};
  });
  /**
   * `getSections` does not read `carInfo`, so a model id given just there leaves the table that of
   * the product.
   */
  private readonly sections = this.opensWith(() => getSections(this.props));

  scrollToTop = (): void => this.list.current?.scrollTo(0);

  override render() {
    const { carInfo, refreshView } = this.props;
    // Returns before the list, so a failure of the parameters does not disturb this view.
    if (carInfo) return <CarOverview {...carInfo} highlights={this.highlights.data ?? {}} />;
    const sections = this.sections.data ?? [];
    return (
      <List
        ref={this.list}
        {...refreshView}
        sections={sections}
        stickyHeaders
        sectionHeader={({ key }) => (
          <ParamHeader title={key} icon={sections.find((one) => one.key === key)?.icon} />
        )}
        rowKey={({ name }) => name}
        row={(param) => <ParamRow {...param} />}
        watch={[]}
        rowHeight={PARAM_ROW_HEIGHT}
        empty={<Loaded from={this.sections}>{(found) => !found && <NoParams />}</Loaded>}
        contentStyle={sections.length === 0 && look.whole}
      />
    );
  }
}

/** Shown by pages that name no car. */
const SAMPLE_CAR: ParamTabCar = { goodsId: "30101", merchantId: "5430000" };

/** Null: the car has no key, or the service knows nothing of it. */
async function getSections({ car, carModelId }: FixedPriceCarConfigProps): Promise<ParamSection[] | null> {
  // The sample stands in for a missing `car` alone. An empty object keeps its lack of keys and
  // ends in null.
  const { productId, goodsId, merchantId } = car ?? SAMPLE_CAR;
  const keys = { productId: givenId(productId), goodsId: givenId(goodsId), merchantId: givenId(merchantId) };
  const asked = getCarParams(keys, givenId(carModelId));
  if (!asked) return null;
  const table = recordOf<CarParamTable>(dataOf(await asked) ?? {});
  // Null brings up the notice, whereas a table that has a name but no `params` goes on to an empty
  // array and shows nothing.
  if (Object.keys(table).length === 0) return null;
  return Object.entries(recordOf(table.params ?? {})).map(([key, section]) => {
    // There is no fallback for the section itself: a null one is a broken answer and fails the
    // load, while missing `data` gives a section without rows.
    const { iconUrl, data } = recordOf(section);
    const items = Object.entries(recordOf(data ?? {})).map(([name, value]) => ({
      name,
      value: String(value ?? ""),
    }));
    return { key, icon: givenText(iconUrl), items };
  });
}

const look = styles({ whole: { flexGrow: 1 } });
