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
  const loose = inline(records.slice(place));
  return { className: loose.position ? `${className} placed` : className, style: loose };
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

function inline(records: StyleRecord[]): CSSProperties {
  const merged: CSSProperties = Object.assign({}, ...records);
  if (typeof merged.lineHeight === "number") merged.lineHeight = `${merged.lineHeight}px`;
  return merged;
}

const PLAIN_NUMBERS =
  /^(opacity|zIndex|order|fontWeight|flex|flexGrow|flexShrink|aspectRatio|zoom|lineClamp|gridRow|gridColumn|columnCount|scale|fillOpacity|strokeOpacity)$/;

function classFor(record: StyleRecord): string {
  const text = Object.entries(record)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(
      ([name, value]) =>
        `${kebab(name)}:${typeof value === "number" && !PLAIN_NUMBERS.test(name) ? `${value}px` : value}`,
    )
    .join(";");
  let names = classes.get(text);
  if (!names) {
    const name = `s${classes.size}`;
    const rules = sheet();
    rules.insertRule(`.${name}{${text}}`, rules.cssRules.length);
    names = /(^|;)(position|top|left|right|bottom|inset|z-index):/.test(text) ? `${name} placed` : name;
    classes.set(text, names);
  }
  return names;
}

const kebab = (name: string) =>
  name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`).replace(/^webkit-/, "-webkit-");

let own: CSSStyleSheet | undefined;
function sheet(): CSSStyleSheet {
  if (!own) {
    const element = document.head.appendChild(document.createElement("style"));
    own = element.sheet as CSSStyleSheet;
  }
  return own;
}
