/*
 * Shows the maintenance handbook of one car model under the lines of the car. The model id from
 * the params goes into the request when the scene opens, and the answer is brought into two plain
 * lists. `Loaded` hands these to the table, or to an empty view if there are no items.
 */
import { TitledPage } from "@components/bars/TitledPage";
import type { ServicedCar } from "@components/maintenance/car";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { givenId, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";
import { CarLines } from "../CarLines";
import { type HandbookItem, type HandbookRule, ManualTable } from "./ManualTable";

type Params = Pick<ServicedCar, "carModelId" | "mileage" | "brandImgUrl" | "brandName" | "carModelName">;

interface SentHandbook {
  items?: SentList<HandbookItem>;
  rules?: SentList<HandbookRule>;
}

async function askHandbook(carModelId: Id) {
  const answer = await HttpClient.get<SentHandbook | undefined>(
    addressOf(ApiEndpoints.GETHANDBOOKRULES, carModelId),
  );
  // An answer without data is read as an empty record, so the page ends in its empty view instead
  // of failing on a missing field.
  const { items, rules } = recordOf(dataOf(answer) ?? {});
  return { items: listOf(items), rules: listOf(rules) };
}

/** What a model needs at which mileage. */
export default class NSelfMainTainManual extends Screen<Params> {
  /**
   * Without a usable model id the question is still asked, with 0 in its place.
   */
  private readonly handbook = this.opensWith(() => askHandbook(givenId(this.props.carModelId) ?? 0));

  override render() {
    const { brandImgUrl, brandName, carModelName } = this.props;
    // A missing mileage becomes 0, which the note shows and which makes a band starting at 0 the
    // current one.
    const mileage = givenId(this.props.mileage) || 0;
    return (
      <TitledPage title="保养手册">
        <CarLines
          logo={brandImgUrl}
          title={[brandName, carModelName].map(givenText).join(" ")}
          note={`${mileage} KM里程数`}
        />
        <Loaded from={this.handbook}>
          {({ items, rules }) =>
            items.length > 0 ? (
              <ManualTable items={items} rules={rules} mileage={Number(mileage)} />
            ) : (
              <EmptyListView contextText="暂无该车型的保养手册" />
            )
          }
        </Loaded>
      </TitledPage>
    );
  }
}
