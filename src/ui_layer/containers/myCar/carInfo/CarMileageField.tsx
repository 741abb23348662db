import { icons } from "@assets/icons";
import { MileageField, type MileageProps } from "@components/myCar/MileageField";
import { f48 } from "@globals";
import { styles } from "@platform/view/styles";
import type { Ref } from "react";

/** The mileage of the edited car. An empty entry changes nothing. */
export const CarMileageField = (props: MileageProps & { ref?: Ref<MileageField> }) => (
  <MileageField {...props} quiet picture={icons.mileage} textStyle={look.reading} />
);

const look = styles({ reading: { fontSize: f48 } });
