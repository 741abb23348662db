import { TitledPage } from "@components/bars/TitledPage";
import { MagnetSlider } from "./MagnetSlider";

/** Opened by its key the slider has no choices, and needs a way back. */
export default function SliderScene() {
  return (
    <TitledPage title="分期方案" white>
      <MagnetSlider label="分期方案" />
    </TitledPage>
  );
}
