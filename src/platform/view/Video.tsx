/*
 * Ties a browser video element to the scene around it: whenever the router reports a change, a
 * scene that is no longer shown pauses it. Nothing here starts it again.
 */
import { useContext, useEffect, useRef } from "react";
import { router } from "../router/Router";
import { SceneContext } from "../router/SceneContext";
import { draw, type Style } from "./styles";

interface VideoProps {
  address: string;
  onFailed?: () => void;
  style?: Style;
}

/** Plays a video file at once, and falls silent when another scene covers it. */
export function Video({ address, onFailed, style }: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  const scene = useContext(SceneContext);
  // Without a scene the comparison gets undefined, not false, and the video plays on.
  useEffect(() => router.watch(() => scene?.isShown() === false && video.current?.pause()), [scene]);
  return (
    <video
      ref={video}
      src={address}
      autoPlay
      controls
      playsInline
      controlsList="nofullscreen nodownload"
      onError={onFailed}
      {...draw("box", style)}
    />
  );
}
