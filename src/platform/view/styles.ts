import type { CSSProperties } from "react";

declare module "react" {
  interface CSSProperties {
    [variable: `--${string}`]: string | number | undefined;
  }
}

/** Sizes are CSS pixels, also for line heights. */
export type StyleRecord = Readonly<CSSProperties>;
/** Records are merged from left to right; what is false or missing is skipped. */
export type Style = StyleRecord | false | null | undefined | readonly Style[];

/**
 * A merged run of registered records: one CSS class, made when it is first drawn. The runs that
 * continue it hang below it, so that drawing again costs one look-up a record.
 */
interface Run {
  record: StyleRecord;
  className: string;
  longer: WeakMap<StyleRecord, Run>;
}

const registered = new WeakSet<StyleRecord>();
const runs = new WeakMap<StyleRecord, Run>();
const classes = new Map<string, string>();

/** For records: children side by side, on one middle line. */
export const inRow = { flexDirection: "row", alignItems: "center" } as const;
/** For records: children in the middle, both ways. */
export const centred = { alignItems: "center", justifyContent: "center" } as const;

/** Declares a module's style records. Each becomes a CSS class once. */
export function styles<K extends string>(records: Record<K, StyleRecord>): Record<K, StyleRecord> {
  for (const record of Object.values<StyleRecord>(records)) registered.add(record);
  return records;
}

/** How one element is drawn: registered records as a class, loose ones (and all after them) inline. */
export function draw(base: string, style: Style): { className: string; style?: CSSProperties } {
  if (!style) return { className: base };
  const records = Array.isArray(style) ? flatten(style, []) : [style as StyleRecord];
  let run: Run | undefined;
  let place = 0;
  for (; place < records.length; place++) {
    const record = records[place] as StyleRecord;
    if (!registered.has(record)) break;
    run = continueRun(run, record);
  }
  const className = run ? `${base} ${run.className}` : base;
  if (place === records.length) return { className };
  const loose: StyleRecord = Object.assign({}, ...records.slice(place));
  return { className: isPlaced(loose) ? `${className} placed` : className, style: withUnits(loose) };
}

/** One plain record of all given ones, for callers that must read a size out of a style. */
export const flat = (style: Style): StyleRecord => Object.assign({}, ...flatten([style], []));

function flatten(style: readonly Style[], into: StyleRecord[]): StyleRecord[] {
  for (const part of style) {
    if (Array.isArray(part)) flatten(part, into);
    else if (part) into.push(part as StyleRecord);
  }
  return into;
}

function continueRun(run: Run | undefined, record: StyleRecord): Run {
  const next = run ? run.longer : runs;
  let found = next.get(record);
  if (!found) {
    const merged = run ? { ...run.record, ...record } : record;
    found = { record: merged, className: classFor(merged), longer: new WeakMap() };
    next.set(record, found);
  }
  return found;
}

/** No text is drawn smaller, whatever a design size comes to on a narrow phone. */
const SMALLEST_TEXT = 11;
const SMALLEST_LINE = 13;

const PLAIN_NUMBERS =
  /^(--.*|flex(Grow|Shrink)?|order|zIndex|fontWeight|aspectRatio|zoom|scale|tabSize|columns|grid(Area|(Row|Column)(Start|End)?)|.*([oO]pacity|[lL]ineClamp|Count))$/;

/** A record as CSS takes it. Classes and inline styles both come this way, so that they mean the same. */
function withUnits(record: StyleRecord): Record<string, string> {
  const css: Record<string, string> = {};
  for (const [name, value] of Object.entries(readable(record))) {
    if (value === undefined || value === null) continue;
    css[name] = typeof value === "number" && !PLAIN_NUMBERS.test(name) ? `${value}px` : String(value);
  }
  return css;
}

function readable(record: StyleRecord): StyleRecord {
  const { fontSize, lineHeight } = record;
  if (typeof fontSize !== "number" || fontSize >= SMALLEST_TEXT) return record;
  return {
    ...record,
    fontSize: SMALLEST_TEXT,
    lineHeight: typeof lineHeight === "number" ? Math.max(lineHeight, SMALLEST_LINE) : lineHeight,
  };
}

const PLACES = ["position", "top", "left", "right", "bottom", "inset", "zIndex"] as const;
/** List rows drop the positioning of their boxes unless one of them is marked as placed. */
const isPlaced = (record: StyleRecord) => PLACES.some((name) => record[name] !== undefined);

function classFor(record: StyleRecord): string {
  const text = Object.entries(withUnits(record))
    .map(([name, value]) => `${kebab(name)}:${value}`)
    .join(";");
  let names = classes.get(text);
  if (!names) {
    const name = `s${classes.size}`;
    const rules = sheet();
    rules.insertRule(`.${name}{${text}}`, rules.cssRules.length);
    names = isPlaced(record) ? `${name} placed` : name;
    classes.set(text, names);
  }
  return names;
}

const kebab = (name: string) =>
  name.startsWith("--") ? name : name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

let own: CSSStyleSheet | undefined;
function sheet(): CSSStyleSheet {
  if (!own) {
    const element = document.head.appendChild(document.createElement("style"));
    own = element.sheet as CSSStyleSheet;
  }
  return own;
}
