import { type ReactNode, useContext, useEffect, useState } from "react";
import { clock } from "../clock";
import { SceneContext } from "../router/SceneContext";
import { whenSeenAgain } from "../seenAgain";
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
  if (broken === address) {
    return <Missing {...props} source={standIn} address={address} onFound={() => setBroken(undefined)} />;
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

const SOON_MS = 5000;

interface MissingProps extends PictureProps {
  address: string;
  onFound: () => void;
}

/**
 * Most lost pictures come at a second try. One that doesn't exist must not be asked for without end: there is one try
 * by itself, and one whenever the user looks again.
 */
function Missing({ source, style, fit, label, address, onFound }: MissingProps) {
  const scene = useContext(SceneContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the tries are the address's
  useEffect(() => {
    let isDrawn = true;
    const ask = async () => (await prefetchPicture(address)) && isDrawn && onFound();
    return stopAll(
      () => (isDrawn = false),
      clock.after(SOON_MS, ask),
      whenSeenAgain(() => scene, ask),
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
