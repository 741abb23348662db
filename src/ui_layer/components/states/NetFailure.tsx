import { widgetPictures } from "@assets/widgets";
import { LostConnection } from "@components/pictures/ownPictures";
import { f48, givenText, globalstyles, HelperUtils, ink, m50, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export interface NetFailureProps {
  /** 1: the page itself broke, not its load. 2: the app has a new version, which comes with a fresh start. */
  netFailure?: number;
  /** Why the load has failed. It is said here, so in no alert. */
  cause?: string | undefined;
  onReload?: (() => void) | undefined;
}

/** Stands in for a screen whose load has failed; a tap anywhere loads again. It is a scene too. */
export function NetFailure({ netFailure, cause, onReload }: NetFailureProps) {
  // A link that opens the scene may give anything.
  const reload = () => {
    if (typeof onReload === "function" && HelperUtils.checkQuick()) onReload();
  };
  return (
    <Touch style={look.area} feedback="none" onPress={reload}>
      {netFailure === 1 ? (
        <PageFault />
      ) : (
        <LoadFailure cause={givenText(cause)} advice={netFailure === 2 ? UPDATED : ADVICE} />
      )}
    </Touch>
  );
}
/** @public */
export default NetFailure;

const ADVICE = "请检查您的网络";
const UPDATED = "应用已更新，重新加载后从首页开始";

const LoadFailure = ({ cause, advice }: { cause: string | undefined; advice: string }) => (
  <>
    <LostConnection />
    <Text style={[look.grey, look.headline]}>加载失败</Text>
    {cause && cause !== ADVICE && (
      <Text lines={3} style={look.cause}>
        {cause}
      </Text>
    )}
    <Text style={look.hint}>{advice}</Text>
    <Box style={[look.button, look.outlined]}>
      <Text style={look.grey}>重新加载</Text>
    </Box>
  </>
);

const PageFault = () => (
  <>
    <Picture source={widgetPictures.pageFault} style={look.picture} />
    <Text style={look.grey}>页面崩溃</Text>
    <Box style={look.button}>
      <Text style={[look.grey, look.small]}>点击重新加载</Text>
    </Box>
  </>
);

const { borderWidth } = globalstyles;
const look = styles({
  area: { flex: 1, ...centred, cursor: "default" },
  picture: { width: scale(490), height: scale(300) },
  grey: { fontSize: scale(58), color: "#999999" },
  small: { fontSize: scale(44) },
  headline: { marginTop: m50 },
  cause: {
    margin: `${space.block}px ${space.edge}px 0`,
    fontSize: f48,
    color: ink.main,
    textAlign: "center",
  },
  hint: { marginTop: scale(60), fontSize: f48, color: "#ccc" },
  button: { width: scale(490), height: scale(120), marginTop: scale(60), ...centred },
  outlined: { marginTop: scale(100), border: `${borderWidth}px solid #999`, borderRadius: 2 },
});
