/*
 * Fetches the details of two car models in one request and turns them into sections whose rows
 * hold both cars' values. The left car's groups decide which sections there are, and entries are
 * paired by name, so the two cars may list them in different orders. A failed answer, or one
 * without either car, gives an empty list.
 */
import { Cnf, givenList, givenText, type Id } from "@globals";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";

interface Entry {
  paramsChiName?: string;
  attr?: string;
  unit?: string;
}

interface ParamsConfigGroup {
  paramsChiName?: string;
  listType?: number;
  carParamsConfigSubModels?: SentList<Entry>;
}

interface CarDetail {
  paramsChiName?: string;
  configMap?: Record<string, ParamsConfigGroup | undefined>;
}

/** By car model. */
export type ParamsConfigDetail = Record<Id, CarDetail | undefined>;

export interface PairedRow {
  name: string;
  left?: string;
  right?: string;
}

export interface DetailSection {
  key: string;
  /** Options are drawn as chips, values as a table. */
  kind: "options" | "values";
  title: string | undefined;
  groupName?: string | undefined;
  rows: PairedRow[];
}

const OPTIONS = 2;

/** Nothing when it can't be had. */
export async function askForParamDetail(left: Id, right: Id, parentConfigId: Id): Promise<DetailSection[]> {
  const answer = await HttpClient.get<ParamsConfigDetail | undefined>(
    `${Cnf.API_DOMAIN}/ncar-flagship-mapp/carCompApi/getParamsConfigDetail`,
    { carModelIds: `${left},${right}`, parentConfigId },
  );
  const [one, other] = isSuccess(answer) ? [answer.data?.[left], answer.data?.[right]] : [];
  return one && other ? sectionsOf(one, other) : [];
}

function sectionsOf(left: CarDetail, right: CarDetail): DetailSection[] {
  const title = givenText(left.paramsChiName);
  // A group that returns [] leaves no section behind. `place` counts the left car's groups, and
  // only an options section at place 0 carries the title.
  return Object.entries(left.configMap ?? {}).flatMap(([key, group], place): DetailSection | [] => {
    if (group?.listType === OPTIONS) {
      // The right car's group is found under the same key. If it has none, the rows hold only the
      // left side.
      const rows = paired(group, right.configMap?.[key], ({ attr }) => givenText(attr) ?? "");
      return {
        key,
        kind: "options",
        title: place === 0 ? title : undefined,
        groupName: givenText(group.paramsChiName),
        rows,
      };
    }
    // Value rows come from the group that bears its car's own title. Both cars need such a group
    // and the same title.
    const [one, other] = [left, right].map(ownGroupOf);
    if (!title || title !== right.paramsChiName || !one || !other) return [];
    return {
      key,
      kind: "values",
      title,
      rows: paired(one, other, ({ attr, unit }) => `${attr ?? ""}${unit ?? ""}`),
    };
  });
}

const ownGroupOf = ({ paramsChiName, configMap }: CarDetail) =>
  Object.values(configMap ?? {}).find((group) => group?.paramsChiName === paramsChiName);

/** A row for each name that either car has. */
function paired(
  left: ParamsConfigGroup,
  right: ParamsConfigGroup | undefined,
  read: (entry: Entry) => string,
): PairedRow[] {
  const rows = new Map<string, PairedRow>();
  for (const [side, group] of Object.entries({ left, right })) {
    for (const entry of givenList(group?.carParamsConfigSubModels)) {
      const name = givenText(entry.paramsChiName) ?? "";
      // Spreading the row found so far keeps the left value when the right one arrives: 长度 with
      // 4695mm, then 4868mm, ends as one row with both. Names that only the right car has come
      // last.
      rows.set(name, { ...rows.get(name), name, [side]: read(entry) });
    }
  }
  return [...rows.values()];
}
