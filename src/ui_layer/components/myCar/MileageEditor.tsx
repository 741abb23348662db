import type { Ref } from "react";
import { MileageField, type MileageProps } from "./MileageField";

/** The mileage with a pen after it. */
export const MileageEditor = (props: MileageProps & { ref?: Ref<MileageField> }) => (
  <MileageField {...props} pen />
);
