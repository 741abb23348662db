import type { Ref } from "react";
import { MileageField, type MileageProps } from "./MileageField";

/** The mileage alone: a tap on it edits it. */
export const MileageBox = (props: MileageProps & { ref?: Ref<MileageField> }) => <MileageField {...props} />;
