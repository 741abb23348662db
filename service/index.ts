import { bendFor } from "./control";
import { routes as account } from "./features/account";
import { routes as actHelp } from "./features/actHelp";
import { routes as address } from "./features/address";
import { routes as adverts } from "./features/adverts";
import { routes as auction } from "./features/auction";
import { routes as booking } from "./features/booking";
import { routes as brands } from "./features/brands";
import { routes as carCare } from "./features/carCare";
import { routes as carDetail } from "./features/carDetail";
import { routes as carpk } from "./features/carpk";
import { routes as carSearch } from "./features/carSearch";
import { routes as cart } from "./features/cart";
import { routes as cashier } from "./features/cashier";
import { routes as catalogue } from "./features/catalogue";
import { routes as checkout } from "./features/checkout";
import { routes as city } from "./features/city";
import { routes as content } from "./features/content";
import { routes as coupon } from "./features/coupon";
import { routes as dealer } from "./features/dealer";
import { routes as discover } from "./features/discover";
import { routes as duobao } from "./features/duobao";
import { routes as favorites } from "./features/favorites";
import { routes as floorPrice } from "./features/floorPrice";
import { routes as floors } from "./features/floors";
import { routes as goods } from "./features/goods";
import { routes as goodsSales } from "./features/goodsSales";
import { routes as groupBuy } from "./features/groupBuy";
import { routes as invoice } from "./features/invoice";
import { routes as live } from "./features/live";
import { routes as loan } from "./features/loan";
import { routes as maintenance } from "./features/maintenance";
import { routes as mall } from "./features/mall";
import { routes as message } from "./features/message";
import { routes as myCar } from "./features/myCar";
import { routes as order } from "./features/order";
import { routes as partners } from "./features/partners";
import { routes as refund } from "./features/refund";
import { routes as regions } from "./features/regions";
import { routes as review } from "./features/review";
import { routes as search } from "./features/search";
import { routes as seckill } from "./features/seckill";
import { routes as shell } from "./features/shell";
import { routes as user } from "./features/user";
import { routes as webPages } from "./features/webPages";
import { routes as yearcard } from "./features/yearcard";
import { userOfToken } from "./state";
import { type Handler, ok, type Routes, type ServiceRequest } from "./types";

const features: Routes[] = [
  shell,
  account,
  partners,
  live,
  adverts,
  city,
  address,
  brands,
  carDetail,
  carpk,
  cart,
  content,
  favorites,
  floors,
  myCar,
  search,
  user,
  webPages,
  invoice,
  regions,
  coupon,
  goods,
  checkout,
  order,
  cashier,
  refund,
  review,
  mall,
  carSearch,
  booking,
  floorPrice,
  catalogue,
  dealer,
  carCare,
  maintenance,
  yearcard,
  discover,
  message,
  seckill,
  groupBuy,
  duobao,
  auction,
  loan,
  goodsSales,
  actHelp,
];

interface Route {
  method: string;
  parts: string[];
  handler: Handler;
}

const routes: Route[] = features.flatMap((feature) =>
  Object.entries(feature).map(([name, handler]) => {
    const [method = "", path = ""] = name.split(" ");
    return { method, parts: path.split("/"), handler };
  }),
);

const SERVICE_PATH = /^\/+(?:[\w-]+-mapp|[\w-]+-rest-app|customer|api\/deployment)\//;
export const isServicePath = (path: string): boolean => SERVICE_PATH.test(path);

export interface ServiceAnswer {
  status: number;
  body: unknown;
  /** The content type; JSON where none is given. */
  type?: string;
}

/** Answers one request. What no feature knows is answered like an empty page of the real services. */
export async function answer(request: ServiceRequest): Promise<ServiceAnswer> {
  const bent = bendFor(request.path);
  if (bent?.delayMs) await new Promise((done) => setTimeout(done, bent.delayMs));
  if (bent?.status) return { status: bent.status, body: "服务暂不可用" };
  if (bent?.refuse) return { status: 200, body: bent.refuse };
  if (bent && "data" in bent) return { status: 200, body: { ...ok(null, ""), data: bent.data } };

  const parts = request.path.replace(/^\/+/, "/").split("/");
  for (const route of routes) {
    const params = route.method === request.method ? match(route.parts, parts) : undefined;
    if (!params) continue;
    const user = userOfToken(request.headers.token);
    const answered = await route.handler({ ...request, params, user });
    if ("text" in answered) return { status: 200, body: answered.text, type: answered.type };
    return { status: 200, body: answered };
  }
  return { status: 200, body: ok(null) };
}

function match(route: string[], parts: string[]): Record<string, string> | undefined {
  if (route.length !== parts.length) return undefined;
  const params: Record<string, string> = {};
  for (const [place, expected] of route.entries()) {
    const given = parts[place] ?? "";
    if (expected.startsWith(":")) params[expected.slice(1)] = decodeURIComponent(given);
    else if (expected !== given) return undefined;
  }
  return params;
}
