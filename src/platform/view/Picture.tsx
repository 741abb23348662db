import { type ReactNode, useContext, useEffect, useState } from "react";
import { LostThings } from "../askingAgain";
import { clock } from "../clock";
import { isSeen, SceneContext } from "../router/SceneContext";
import { type Stop, stopAll } from "../stop";
import { Box } from "./Box";
import { draw, type Style, styles } from "./styles";

/** A picture of the app (its built address) or of a service. */
export type PictureSource = string | { uri?: string | null } | null | undefined;

export interface PictureProps {
  source: PictureSource;
  style?: Style;
  fit?: "cover" | "contain" | "stretch";
  /** Drawn while the picture can't be loaded. */
  standIn?: string;
  /** The load has ended, well or badly. */
  onLoadEnd?: (loaded: boolean) => void;
  /** What the picture shows, for a screen reader; ornaments need none. */
  label?: string;
  /** Drawn over the picture. */
  children?: ReactNode;
}

export function Picture(props: PictureProps) {
  const { source, style, fit = "cover", standIn, onLoadEnd, label = "", children } = props;
  const address = pictureAddress(source);
  const [broken, setBroken] = useState<string>();
  const end = (loaded: boolean) => {
    if (!loaded) setBroken(address);
    // The app's own pictures, which stand in for lost ones too, tell nothing of a server.
    else if (address.startsWith("http")) lostPictures.countArrival();
    onLoadEnd?.(loaded);
  };
  if (children !== undefined) {
    return (
      <Box style={style}>
        <Picture {...props} style={behind.all}>
          {undefined}
        </Picture>
        {children}
      </Box>
    );
  }
  if (!address) return <Box style={style} label={label || undefined} />;
  if (broken === address || isGone(address)) {
    const tell = broken === address ? undefined : () => end(false);
    const found = () => setBroken(undefined);
    return <Missing {...props} source={standIn} address={address} onMissing={tell} onFound={found} />;
  }
  return (
    <img
      src={address}
      alt={label}
      draggable={false}
      decoding="async"
      onLoad={() => end(true)}
      onError={() => end(false)}
      {...draw(fit === "cover" ? "picture" : `picture ${fit}`, style)}
    />
  );
}

/** What could not be loaded. */
const lostPictures = new LostThings();
/** The addresses of pictures that don't exist. A browser tells it of some hosts alone. */
const gone = new Set<string>();
new PerformanceObserver((loads) => {
  for (const load of loads.getEntries())
    if ("responseStatus" in load && (load.responseStatus === 404 || load.responseStatus === 410))
      gone.add(load.name);
}).observe({ type: "resource" });

const isGone = (address: string): boolean =>
  gone.size > 0 && gone.has(Object.assign(document.createElement("a"), { href: address }).href);

/** Most lost pictures come at a second try. */
const SOON_MS = 5000;

interface MissingProps extends PictureProps {
  address: string;
  onMissing: (() => void) | undefined;
  onFound: () => void;
}

/** Stands in for a picture until that can be had. */
function Missing({ source, style, fit, label, address, onMissing, onFound }: MissingProps) {
  const scene = useContext(SceneContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the tries are the address's
  useEffect(() => {
    const picture = {
      isDue: () => !isGone(address) && isSeen(scene),
      async ask() {
        if (!(await prefetchPicture(address)) || !isDrawn) return;
        lostPictures.remove(picture);
        onFound();
      },
    };
    let isDrawn = true;
    onMissing?.();
    lostPictures.add(picture);
    return stopAll(
      () => (isDrawn = false),
      () => lostPictures.remove(picture),
      clock.after(SOON_MS, () => lostPictures.look()),
    );
  }, [address]);
  return <Picture source={source} style={style} fit={fit} label={label} />;
}

const behind = styles({
  all: { position: "absolute", inset: 0, width: "100%", height: "100%", borderRadius: "inherit" },
});

export const pictureAddress = (source: PictureSource): string =>
  (typeof source === "string" ? source : source?.uri) ?? "";

const comingPictures = () => [...document.querySelectorAll("img")].filter(({ complete }) => !complete);

/** Waits until the pictures drawn so far are there, or can't be had: further ones leave the line to them. */
export async function picturesCome(): Promise<void> {
  const end = (picture: HTMLImageElement) =>
    new Promise((done) => {
      for (const event of ["load", "error"]) picture.addEventListener(event, done, { once: true });
    });
  await Promise.all(comingPictures().map(end));
}

/** Takes the pictures that are on their way off the line, for something that the user waits for, until it has come. */
export function holdPictures(): Stop {
  const held = new Map(comingPictures().map((picture) => [picture, picture.src]));
  for (const picture of held.keys()) picture.removeAttribute("src");
  return () => {
    for (const [picture, address] of held) if (!picture.hasAttribute("src")) picture.src = address;
    held.clear();
  };
}

/** Loads a picture ahead of its first drawing; answers whether it could be loaded. */
export const prefetchPicture = async (address: string): Promise<boolean> =>
  (await loadPicture(address)) !== undefined;

/** A picture's own size in pixels; nothing when it can't be loaded. */
export async function pictureSize(address: string): Promise<{ width: number; height: number } | undefined> {
  const picture = await loadPicture(address);
  return picture && { width: picture.naturalWidth, height: picture.naturalHeight };
}

function loadPicture(address: string): Promise<HTMLImageElement | undefined> {
  return new Promise((done) => {
    const picture = new Image();
    picture.onload = () => done(picture);
    picture.onerror = () => done(undefined);
    picture.src = address;
  });
}
