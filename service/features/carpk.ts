import type { CarPkResult } from "@store/slices/carpkres";
import { type CarModel, carModelById, priceText } from "../cars";
import { ofEachUser } from "../state";
import { ok, type Routes, signedIn } from "../types";

/** The model ids that each user compares. */
const compared = ofEachUser<string[]>(
  () => ["30102", "30201"],
  () => [],
);

const modelsOf = (ids: string[]): CarModel[] => ids.flatMap((id) => carModelById(id) ?? []);

type Parameter = readonly [title: string, read: (model: CarModel) => string];
const fitted =
  (extra: string): Parameter[1] =>
  ({ extras }) =>
    extras.includes(extra) ? "标配" : "";

const CATEGORIES: Record<string, Parameter[]> = {
  基本参数: [
    ["厂商指导价", ({ price }) => priceText(price)],
    ["级别", ({ level }) => level],
    ["发动机", ({ engine }) => engine],
    ["变速箱", ({ gearbox }) => gearbox],
  ],
  车身: [
    ["长×宽×高(mm)", ({ size }) => size],
    ["座位数", ({ seats }) => String(seats)],
  ],
  配置: ["倒车影像", "自适应巡航", "全景天窗", "座椅加热"].map((extra) => [extra, fitted(extra)]),
};

function compare(models: CarModel[]): CarPkResult {
  const rowsOf = (parameters: Parameter[]) => ({
    iconUrl: "",
    titles: parameters.map(([title]) => title),
    data: parameters.map(([, read]) => {
      const data = models.map(read);
      return { isDifferent: new Set(data).size > 1, data };
    }),
  });
  return {
    cars: models.map(({ id, name }) => ({ id, name })),
    items: Object.fromEntries(
      Object.entries(CATEGORIES).map(([category, parameters]) => [category, { rows: rowsOf(parameters) }]),
    ),
  };
}

export const routes: Routes = {
  "GET /ncar-flagship-mapp/verify/carCompApi/getCarModelInfo": signedIn(({ user }) =>
    ok(modelsOf(compared.get(user)).map(({ id, name }) => ({ carModelId: id, carModelName: name }))),
  ),
  "POST /ncar-flagship-mapp/verify/carCompApi/storeCarModelInfo": signedIn(({ user, body }) => {
    compared.set(
      user,
      String(body.carModelIds ?? "")
        .split(",")
        .filter(Boolean),
    );
    return ok();
  }),
  "GET /ncar-main-mapp/car-mapi/goods/carmodels": ({ query }) => ok(compare(modelsOf(query.getAll("id")))),
};
