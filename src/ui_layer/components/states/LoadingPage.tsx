/*
 * Draws a pale page with a spinner in the space left under an optional title bar.
 */
import { TitleBar } from "@components/bars/TitleBar";
import { CommonStyleConstants } from "@components/basics/CommonStyleConstants";
import { Box } from "@platform/view/Box";
import { Spinner } from "@platform/view/Spinner";
import { type Style, styles } from "@platform/view/styles";

interface LoadingPageProps {
  needTitle?: boolean;
  /**
   * Used only with `needTitle`; an empty text gets the default title too.
   */
  titleText?: string | undefined;
  containerStyle?: Style;
}

/** Stands in for a whole screen while it loads. */
export function LoadingPage({ needTitle = false, titleText, containerStyle }: LoadingPageProps) {
  // `containerStyle` comes last so that it can override the page's own style.
  return (
    <Box style={[look.page, containerStyle]}>
      {needTitle && <TitleBar title={titleText || "正在加载"} />}
      <Box style={look.rest}>
        <Spinner size="large" color={CommonStyleConstants.themeColor} />
      </Box>
    </Box>
  );
}

/**
 * The rest takes the height below the title bar, so the spinner is centred there and not on the
 * whole page.
 */
const look = styles({
  page: { flex: 1, alignItems: "center", background: "rgba(255,255,255,0.8)" },
  rest: { flex: 1, justifyContent: "center" },
});
