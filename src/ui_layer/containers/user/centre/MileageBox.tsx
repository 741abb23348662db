import { MileageField, type MileageProps } from "@components/myCar/MileageField";
import type { Ref } from "react";

/** The mileage alone: a tap on it edits it. */
export const MileageBox = (props: MileageProps & { ref?: Ref<MileageField> }) => <MileageField {...props} />;
