/*
 * Draws the bar at the top of a screen: a left side, a title area and a right side. The title
 * comes from the properties but can be replaced through the handle, and `useFromProps` holds
 * whichever came last. `Left` chooses between the screen's own button, an empty space and the back
 * button, whose press goes to `pressLeft` or else to `goBack`. `Title` is used unless the screen
 * gives a `titleView`, and outside production it also leads to the request log.
 */
import { widgetPictures } from "@assets/widgets";
import { useFromProps } from "@components/forms/useFromProps";
import { back, borderColor, globalstyles, isAndroid, phoneBars, RunEnvironment, scale } from "@globals";
import { hairline } from "@platform/device";
import { router } from "@platform/router/Router";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { Icon } from "@platform/view/Icon";
import { centred, inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type ReactNode, type Ref, useImperativeHandle } from "react";

export interface TitleBarProps {
  title?: string | undefined;
  /**
   * Counts only where there is no `leftButton`. False leaves an empty box of the same width, so
   * the title keeps its place.
   */
  needLeftButton?: boolean;
  /** In place of the back button; what a function returns stands without a box around it. */
  leftButton?: ReactNode | (() => ReactNode);
  /** In place of going back. */
  pressLeft?: (() => void) | undefined;
  rightButton?: ReactNode;
  /** In place of the whole title area. */
  titleView?: ReactNode;
  noLine?: boolean;
  /**
   * Also turns the title and the back arrow white, for use over a dark picture or colour.
   */
  bgTransparent?: boolean;
  style?: Style;
  ref?: Ref<TitleBarHandle>;
}

export interface TitleBarHandle {
  /** Replaces the title until the screen hands the bar properties again. */
  setTitle: (title: string) => void;
}

/** The bar at the top of every screen. */
export function TitleBar(props: TitleBarProps) {
  const { rightButton, titleView, noLine = false, bgTransparent = false, style, ref } = props;
  // The whole `props` object is handed over, not just the title. That is why a redraw with an
  // unchanged title still replaces one set through the handle.
  const [title, setTitle] = useFromProps(props, (given) => given.title ?? "");
  useImperativeHandle(ref, () => ({ setTitle }), [setTitle]);
  // The caller's `style` comes last, so it can override the line and the background.
  return (
    <Box style={[look.bar, !noLine && look.line, bgTransparent && look.clear, style]}>
      <Left {...props} />
      {titleView || <Title text={title} white={bgTransparent} />}
      <Box style={[look.side, look.right]}>{rightButton}</Box>
    </Box>
  );
}
/** @public */
export default TitleBar;

/**
 * The order of the cases matters: a function is called even if `needLeftButton` is false, and any
 * `leftButton` makes `pressLeft` unused.
 */
function Left({ leftButton, needLeftButton = true, pressLeft, bgTransparent }: TitleBarProps) {
  if (typeof leftButton === "function") return leftButton();
  if (leftButton || !needLeftButton) return <Box style={look.side}>{leftButton}</Box>;
  // `pressLeft` is wrapped so that it gets no press event as an argument.
  return (
    <Touch style={look.side} label="返回" onPress={pressLeft ? () => pressLeft() : goBack}>
      <Icon
        source={widgetPictures.backIcon}
        size={scale(58)}
        color={bgTransparent ? "white" : globalstyles.fColorNormal}
        style={look.back}
      />
    </Touch>
  );
}

/**
 * An error thrown while going back is logged and goes no further, so the press handler does not
 * fail. What was thrown need not be an `Error`, hence the two ways of printing it.
 */
function goBack(): void {
  try {
    back();
  } catch (error) {
    console.log("TitleBar", `onPressLeft();${error instanceof Error ? error.message : error}`);
  }
}

/** Outside production the title of every screen opens the request log. */
function Title({ text, white }: { text: string; white: boolean }) {
  const words = (
    <Text lines={1} style={[look.text, white && look.white]}>
      {text}
    </Text>
  );
  // Without a text a plain box is used, which avoids an empty heading. The log button then has no
  // words to name it and gets a label instead.
  const Place = text ? Heading : Box;
  return (
    <Place style={look.title}>
      {RunEnvironment.mode === "prod" ? (
        words
      ) : (
        <Touch
          style={look.logButton}
          label={text ? undefined : "请求日志"}
          onPress={() => router.push("RequestLog")}
        >
          {words}
        </Touch>
      )}
    </Place>
  );
}

const { ibl, fColorNormal } = globalstyles;
/**
 * Both sides are 80 wide and the title takes the rest, which keeps it in the middle whatever
 * buttons there are. On Android the height is fixed and includes `phoneBars.top`, matching the
 * padding; elsewhere the content sets it.
 */
const look = styles({
  bar: {
    width: "100%",
    ...inRow,
    justifyContent: "space-between",
    background: "white",
    paddingTop: phoneBars.top,
    ...(isAndroid && { height: `calc(${scale(130)}px + ${phoneBars.top})`, marginTop: ibl ? 25 : 0 }),
  },
  line: { borderBottom: `${hairline}px solid ${borderColor}` },
  clear: { background: "transparent" },
  side: { width: 80, height: 40, justifyContent: "center", alignItems: "flex-start" },
  right: { alignItems: "flex-end" },
  back: { marginLeft: scale(50) },
  title: { flex: 1, height: 40, ...centred },
  logButton: { width: "100%", height: "100%", ...centred },
  text: { fontSize: scale(58), fontWeight: "bold", color: fColorNormal },
  white: { color: "white" },
});
