import { TitleBar } from "@components/bars/TitleBar";
import { NetFailure, type NetFailureProps } from "@components/states/NetFailure";

/** The failure view as a scene. Without a back key, the bar is the only way out. */
export default function NetFailureScene(props: NetFailureProps) {
  return (
    <>
      <TitleBar />
      <NetFailure {...props} />
    </>
  );
}
