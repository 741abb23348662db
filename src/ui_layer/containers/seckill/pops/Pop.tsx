/*
 * Turns a modal box that is opened and closed by calls into one that follows a `show` prop, and
 * can lift content into a layer above the scenes. The failure tip and the shared styles serve the
 * windows built on it. The owner keeps the flag: a close by the user is only reported, and the
 * owner has to set `show` to false.
 */
import { seckillPictures } from "@assets/seckill";
import { MainButton } from "@components/buttons/MainButton";
import { f40, f48, f50, ground, ink, openScene, scale, space, stroke } from "@globals";
import { ModalBox, type ModalBoxProps } from "@platform/overlay/ModalBox";
import { type Shown, showAbove } from "@platform/overlay/rootLayer";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type ReactNode, useLayoutEffect, useRef } from "react";

interface PopProps extends Pick<ModalBoxProps, "closable" | "children"> {
  show: boolean;
  /** The user has closed it. */
  onDismiss: () => void;
}

/** A window that is open while its page says so. */
export function Pop({ show, onDismiss, closable, children }: PopProps) {
  const box = useRef<ModalBox>(null);
  // It fades out with the face that it had.
  const face = useRef(children);
  // Not updated while `show` is false, so children that the owner changes in the very render that
  // closes the window are not mounted during the fade.
  if (show) face.current = children;
  useLayoutEffect(() => (show ? box.current?.open() : box.current?.close()), [show]);
  // `show` is still true only when the user closes the box. A close that came from the prop finds
  // it false and isn't reported back.
  return (
    <ModalBox ref={box} closable={closable} style={look.box} onClosing={() => show && onDismiss()}>
      {face.current}
    </ModalBox>
  );
}

/** Lifts its children over the scenes that cover their own. */
export function Above({ children }: { children: ReactNode }) {
  const shown = useRef<Shown>(undefined);
  // This effect must stand before the next one. Effects run in order, so the layer exists, still
  // empty, when the next one fills it in the same commit. The cleanup takes the layer away with
  // the component.
  useLayoutEffect(() => {
    shown.current = showAbove(null);
    return shown.current.close;
  }, []);
  // Has no dependency list on purpose: the layer is outside this component's own output, so every
  // render must hand it the new children.
  useLayoutEffect(() => shown.current?.update(children));
  return null;
}

/** Why the user can't buy this car, and the way to others. */
export function FailureTip({ text, onLeave }: { text: string; onLeave: () => void }) {
  const showOtherCars = () => {
    // Dismisses the window first, so that it isn't left open behind the new scene.
    onLeave();
    openScene("NewCarChannel", { index: 1 });
  };
  return (
    <Box style={popLook.body}>
      <Picture source={seckillPictures.failed} fit="contain" style={popLook.picture} />
      <Text style={popLook.title}>{text}</Text>
      <MainButton text="不妨看看其它好车" style={popLook.button} onPress={showOtherCars} />
    </Box>
  );
}

const look = styles({
  box: { width: scale(1000), borderRadius: 12, background: ground.card, overflow: "hidden" },
});

/**
 * `minWidth: 0` lets the field shrink beside a code button or picture; a flex item otherwise keeps
 * at least the width of its content.
 */
export const popLook = styles({
  body: { padding: scale(60), gap: space.block },
  picture: { width: "100%", height: scale(320) },
  title: { fontSize: f50, fontWeight: 600, textAlign: "center", color: ink.main },
  note: { fontSize: f40, textAlign: "center", color: ink.note },
  red: { color: ink.red },
  row: { ...inRow, gap: space.near },
  field: {
    flex: 1,
    minWidth: 0,
    height: 44,
    padding: `0 ${space.block}px`,
    border: `1px solid ${stroke.outline}`,
    borderRadius: 6,
    fontSize: f48,
    color: ink.main,
  },
  button: { marginLeft: 0, marginRight: 0 },
});
