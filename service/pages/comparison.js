/*
 * Compares cars side by side with cards, bars for what can be measured and lines for plain facts.
 * `ids` holds which cars are wanted and `cars` the records last loaded; `load` turns the first
 * into the second and `draw` rebuilds the whole of `main` from it. Messages from the app change
 * `ids` and load again, while `remove` trims both and redraws without asking. Inside the app,
 * `tell` reports removals, the page's height and the list back.
 */
import { element, wan } from "/parts.js";

const MOST = 10;
const main = document.querySelector("main");
const inApp = window.APP_PARAMS !== undefined;
/**
 * Outside the app this does nothing, so callers needn't check `inApp` themselves.
 */
const tell = (type, id) =>
  inApp && window.postMessage(JSON.stringify({ actionName: "CarCompare", type, id }));
const priceText = (yuan) => `${wan(yuan)}万`;

/** What can be measured, which end of it is better, and what the best car is praised for. */
const MEASURES = [
  { title: "厂商指导价", read: (car) => car.price, write: priceText, best: Math.min, praise: "价格更低" },
  {
    title: "车身长度",
    read: (car) => car.length,
    write: (mm) => `${mm}mm`,
    best: Math.max,
    praise: "车身更长",
  },
  {
    title: "车身宽度",
    read: (car) => car.width,
    write: (mm) => `${mm}mm`,
    best: Math.max,
    praise: "车身更宽",
  },
  {
    title: "座位数",
    read: (car) => car.seats,
    write: (count) => `${count}座`,
    best: Math.max,
    praise: "座位更多",
  },
  {
    title: "舒适配置",
    read: (car) => car.extras.length,
    write: (count) => `${count}项`,
    best: Math.max,
    praise: "配置更全",
  },
];
/**
 * Plain texts with no better end, so they carry no `read` or `best` and never take part in the
 * praise.
 */
const FACTS = [
  { title: "动力", write: (car) => `${car.engine} ${car.gearbox}` },
  { title: "级别", write: (car) => car.level },
];

/**
 * Splitting an empty text gives one empty entry; the filter drops it, so no ids means an empty
 * list.
 */
let ids = (new URLSearchParams(location.search).get("carModelIds") ?? "").split("-").filter(Boolean);
let cars = [];

/** Where all are alike, none is the best. */
function isBest(car, { read, best }) {
  // Ties share the title: for prices 20, 25 and 20 both cars at 20 are best. A car on its own has
  // one distinct value and gets no praise.
  const values = cars.map(read);
  return new Set(values).size > 1 && read(car) === best(...values);
}

/**
 * The tags come from the same `isBest` that marks the bars, so a card's praise and the highlighted
 * lines agree.
 */
function card(car) {
  const praises = MEASURES.filter((measure) => isBest(car, measure)).map(({ praise }) =>
    element("span", {}, praise),
  );
  return element(
    "section",
    { className: "car" },
    element("img", { src: car.carModelImageUrl, alt: "" }),
    element("h2", {}, car.carSerialName),
    element("p", { className: "trim" }, car.trim),
    element("p", { className: "price" }, priceText(car.price)),
    element("div", { className: "tags" }, ...praises),
    inApp &&
      element(
        "button",
        { className: "remove", ariaLabel: `移除${car.carSerialName}`, onclick: () => remove(car) },
        "×",
      ),
  );
}

/** Two trims of one series are told apart. */
function nameOf(car) {
  // For a twin the first word standing between two spaces is left out of the trim: "2023款 1.5T
  // 豪华版" becomes "2023款 豪华版". The comparison by `other !== car` relies on both being objects of
  // the same `cars` list.
  const hasTwin = cars.some((other) => other !== car && other.carSerialName === car.carSerialName);
  return element(
    "span",
    {},
    car.carSerialName,
    hasTwin && element("small", {}, car.trim.replace(/ \S+ /, " ")),
  );
}

function bars(measure) {
  const { title, read, write } = measure;
  // The 1 keeps the division sound when every car reads 0, as with no extras at all. Otherwise the
  // longest bar fills the width: of 4800mm and 4600mm the second gets about 95.8%.
  const longest = Math.max(1, ...cars.map(read));
  const line = (car) =>
    element(
      "div",
      { className: isBest(car, measure) ? "line best" : "line" },
      nameOf(car),
      element("div", { className: "bar", style: `width:${(100 * read(car)) / longest}%` }),
      element("span", {}, write(read(car))),
    );
  return element("section", {}, element("h2", {}, title), ...cars.map(line));
}

function facts({ title, write }) {
  const line = (car) =>
    element("div", { className: "line words" }, nameOf(car), element("span", {}, write(car)));
  return element("section", {}, element("h2", {}, title), ...cars.map(line));
}

function draw() {
  const add =
    inApp &&
    cars.length < MOST &&
    element("button", { className: "add", onclick: () => tell("add") }, "＋ 添加车型");
  const shot =
    inApp &&
    element(
      "button",
      { className: "main", onclick: () => tell("screenshot", main.offsetHeight) },
      "生成长图",
    );
  // A single car has nothing to be measured against, so bars, facts and the screenshot button wait
  // for the second one.
  const below =
    cars.length < 2
      ? [element("p", { className: "note" }, "至少两款车型才能对比")]
      : [...MEASURES.map(bars), ...FACTS.map(facts), shot];
  main.replaceChildren(
    element("div", { className: "cars" }, ...cars.map(card), add),
    ...below.filter(Boolean),
  );
  // Measured after the new content is in place; before that it would report the height of the old
  // drawing.
  tell("setHeight", main.offsetHeight);
  if (cars.length > 0) tell("pkCarModelListData", JSON.stringify(cars));
}

function remove(car) {
  cars = cars.filter((other) => other !== car);
  // Assigning a new array also outdates a `load` still under way, whose late answer would
  // otherwise bring the removed car back.
  ids = cars.map(({ id }) => String(id));
  tell("del", car.id);
  draw();
}

async function load() {
  // Kept to be compared by identity, not by content: whoever changes the list must assign a new
  // array rather than push to this one, or the check below misses the change.
  const asked = ids;
  const answer = await fetch(
    `/ncar-flagship-mapp/carCompApi/getComparedCars?carModelIds=${encodeURIComponent(ids.join("-"))}`,
  )
    .then((response) => response.json())
    .catch(() => undefined);
  if (asked !== ids) return;
  // A failed request or unreadable JSON gives `undefined` and lands in the other branch, whose
  // button calls `load` again with the current ids.
  if (Array.isArray(answer?.data)) {
    cars = answer.data;
    draw();
  } else {
    const again = element("button", { className: "main", onclick: load }, "重新加载");
    main.replaceChildren(element("p", { className: "note" }, "加载失败，请稍后重试"), again);
  }
}

window.addEventListener("message", ({ data }) => {
  if (typeof data !== "string") return;
  // The strip of cars names its pair in a text that is encoded twice.
  const isPair = data.startsWith('"');
  // A text that starts with a quote is JSON within JSON and is parsed twice. Its pair replaces the
  // whole list, whereas a lone `carModelId` is added to it; other notices are passed over.
  const { carModelId, paraml, paramr } = JSON.parse(isPair ? JSON.parse(data) : data);
  if (!isPair && carModelId === undefined) return;
  const named = isPair ? [paraml, paramr] : [...ids, carModelId];
  // Made strings first, since a `Set` would keep 12 and "12" as two cars. The filter drops a side
  // of the pair that is missing.
  ids = [...new Set(named.filter(Boolean).map(String))];
  load();
});

load();
