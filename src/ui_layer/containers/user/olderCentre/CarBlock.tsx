/*
 * Chooses between two blocks: the car with its mileage if the user is signed in and the car has a
 * serial id, otherwise an offer whose tap depends on what is known so far. The car and the saving
 * of it belong to the caller, which also hands in the ref and the handlers of the mileage editor.
 */
import { carNameOf } from "@app/services/user/carNameOf";
import { userIcons } from "@assets/user";
import { MileageEditor } from "@components/myCar/MileageEditor";
import type { MileageField, MileageProps } from "@components/myCar/MileageField";
import { f40, f48, fc1, HelperUtils, ink, openScene, scale, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { NewCar } from "@store/actions/MyCarActions";
import type { MyCar } from "@store/slices/mycar";
import type { RefObject } from "react";

interface CarBlockProps {
  car: Partial<MyCar>;
  /** The service has said whether there is a car. */
  known: boolean;
  openCars: () => void;
  saveMyCar: (car: NewCar) => void;
  /**
   * Has nothing to point to while the offer is drawn, because the editor is not mounted then.
   */
  mileage: RefObject<MileageField | null>;
  editor: Pick<MileageProps, "showKeyboard" | "callback">;
}

/** The user's car with its mileage, or the offer to add one. */
export function CarBlock({ car, known, openCars, saveMyCar, mileage, editor }: CarBlockProps) {
  const signedIn = HelperUtils.isLogin();
  // The car may be an empty object, so its serial id is what tells whether there is one.
  if (!signedIn || !car.carSerialId) {
    const addCar = () => {
      // The order matters. A guest is sent to sign in first. A signed-in user who surely has no
      // car picks a brand, with saveMyCar handed along as the callback. While the service has not
      // answered there may be a car after all, so openCars runs instead of the offer to add one.
      if (!signedIn) openScene("UserLogin");
      else if (known) openScene("SelectBrands", { from: "CarLiveHome", callBack: saveMyCar });
      else openCars();
    };
    return (
      <Touch style={[look.block, look.empty]} onPress={addCar}>
        <Icon source={userIcons.addCar} size={scale(70)} color={themeColor} />
        <Text style={look.name}>{known ? "添加您的爱车" : "--"}</Text>
      </Touch>
    );
  }
  return (
    <Touch style={look.block} feedback="none" onPress={openCars}>
      <Box style={look.line}>
        <Text style={look.label}>我的爱车</Text>
        <Text style={look.label}>行驶里程</Text>
      </Box>
      <Box style={look.line}>
        <Text style={look.name} lines={1}>
          {carNameOf(car, "-")}
        </Text>
        <MileageEditor ref={mileage} mileage={car.mileage || 0} textStyle={look.name} {...editor} />
      </Box>
    </Touch>
  );
}

const look = styles({
  block: {
    height: scale(240),
    padding: `0 ${scale(50)}px`,
    justifyContent: "center",
    gap: scale(16),
    background: "#fff",
  },
  empty: inRow,
  line: { ...inRow, justifyContent: "space-between", gap: scale(40) },
  label: { fontSize: f40, color: ink.note },
  name: { flexShrink: 1, fontSize: f48, color: fc1 },
});
