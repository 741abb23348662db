/*
 * Draws a count in a red bubble sized to its text. The prop only seeds the count in state; an
 * owner changes it later through a ref. After each commit the text is measured and a new size goes
 * back into state, which renders once more. At a count of 0 both the content and the red are gone.
 */
import { ground } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef, isValidElement, type ReactNode } from "react";

interface BadgeProps {
  /** The first count; later ones come through `setNativeState`. */
  count?: number;
  extraPaddingHorizontal?: number;
  minWidth?: number;
  minHeight?: number;
  style?: Style;
  textStyle?: Style;
  /** Shown in place of the count. */
  children?: ReactNode;
}

interface State {
  count: number;
  width: number;
  height: number;
}

/**
 * The 30 drives the first curve far past its end: the scale peaks near 1.68 before it comes back
 * to 1.05.
 */
const PULSE: Keyframe[] = [
  { transform: "scale(1)", easing: "cubic-bezier(0, 0, 0.2, 30)" },
  { transform: "scale(1.05)", easing: "ease-out" },
  { transform: "scale(1)" },
];

/** A red bubble with a count. */
export class Badge extends Component<BadgeProps, State> {
  override state: State = { count: this.props.count ?? 0, width: 0, height: 0 };
  private readonly bubble = createRef<HTMLDivElement>();
  private readonly text = createRef<HTMLDivElement>();

  setNativeState = (count: number): void => this.setState({ count });

  pulse = (): void => {
    this.bubble.current?.animate(PULSE, { duration: 1000, iterations: 2 });
  };

  override componentDidMount() {
    this.fit();
    this.pulse();
  }

  override componentDidUpdate() {
    this.fit();
  }

  /** Round for one digit, longer for more. */
  private fit(): void {
    const text = this.text.current;
    // There is no text to measure at a count of 0 or when a child element stands in for it; the
    // last size then stays.
    if (!text) return;
    const { extraPaddingHorizontal = 10, minWidth = 0, minHeight = 0 } = this.props;
    const { offsetWidth, offsetHeight } = text;
    // By default, text 12 wide and 20 high gives 20, a circle; text 30 wide gives 40.
    const wanted = offsetWidth > offsetHeight ? offsetWidth + extraPaddingHorizontal : offsetHeight;
    const width = Math.max(wanted, minWidth);
    // Without this check each update would set state again and cause the next one, without end.
    if (width !== this.state.width) this.setState({ width, height: Math.max(offsetHeight, minHeight) });
  }

  private get content(): ReactNode {
    const { children, textStyle } = this.props;
    const { count } = this.state;
    // Only an element replaces the count; a plain string or number as child does not.
    if (isValidElement(children)) return children;
    return (
      <Box ref={this.text}>
        <Text style={[look.text, textStyle]}>{count > 99 ? "99+" : count}</Text>
      </Box>
    );
  }

  override render() {
    const { count, width, height } = this.state;
    const size = width > 0 && { width, height, borderRadius: height / 2 };
    return (
      <Box ref={this.bubble} style={[look.bubble, count !== 0 && look.red, this.props.style, size]}>
        {count !== 0 && this.content}
      </Box>
    );
  }
}

const look = styles({
  bubble: { ...inRow, justifyContent: "center" },
  red: { background: ground.red },
  text: { padding: "2px 4px", fontSize: 14, color: "white", textAlign: "center", whiteSpace: "nowrap" },
});
