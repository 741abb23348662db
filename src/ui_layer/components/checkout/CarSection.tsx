/*
 * Shows the car that an order is for and a field for its mileage, or a single row for adding a car
 * while the form's car gives no text. Car and mileage are kept in the order form, not here. One of
 * the user's own cars goes straight into the form, while a newly picked model goes to the host
 * through `onAdd`.
 */
import { checkoutIcons } from "@assets/checkout";
import { carIcons } from "@assets/myCar";
import type { Form } from "@components/forms/Form";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { HelperUtils, ink, openScene, scale } from "@globals";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import type { NewCar } from "@store/actions/MyCarActions";
import { useRef } from "react";
import { type Buyer, carTextOf, mileageOf } from "./buyer";

interface CarSectionProps {
  form: Form<Buyer>;
  /** The service has said whether the user has a car. */
  known: boolean;
  /** Gets the model that a user without a car has picked. */
  onAdd: (car: NewCar) => void;
}

/** The car that a service is for. The mileage typed here goes with the order only. */
export function CarSection({ form, known, onAdd }: CarSectionProps) {
  const { car } = form.values;
  // Lets a press on the row put the cursor in the field. What is typed is stored with the car's
  // id, which ties the text to that car.
  const mileage = useRef<TextField>(null);
  const pen = <Icon source={carIcons.pen} size={scale(54)} color={ink.note} />;
  // Until the service has answered, a user who is logged in may well have a car, so the row offers
  // his own list instead of the choice of brands.
  const mayHaveOne = !known && HelperUtils.isLogin();
  const pickOwn = () =>
    openScene("MyCarList", {
      from: "VirtualGoodOrderConfirmPage",
      // The number of arguments tells the two cases apart: with two, the first is a car for the
      // form; otherwise it is a new model for the host.
      callBack: (...picked) => (picked.length === 2 ? form.fill({ car: picked[0] }) : onAdd(picked[0])),
    });
  // Without a login the press only opens the login page, and the brands need another press
  // afterwards.
  const add = () =>
    HelperUtils.isLogin()
      ? openScene("SelectBrands", { from: "CarLiveHome", callBack: onAdd })
      : openScene("UserLogin");
  return (
    <Section title="车辆确认" icon={checkoutIcons.car}>
      {carTextOf(car) ? (
        <>
          <InfoRow title="我的爱车" inForm onPress={() => openScene("CarInfo", { carInfo: car })}>
            {carTextOf(car)}
          </InfoRow>
          <InfoRow
            title="行驶里程"
            inForm
            onPress={() => mileage.current?.focus()}
            end={
              <>
                <Text style={rowText.fact}>km</Text>
                {pen}
              </>
            }
          >
            <TextField
              ref={mileage}
              style={look.mileage}
              label="行驶里程"
              placeholder="里程数"
              placeholderColor={ink.note}
              keyboard="number"
              maxLength={15}
              value={mileageOf(form.values)}
              onChangeText={(text) => form.set("typedMileage", { carId: car.id, text })}
            />
          </InfoRow>
        </>
      ) : (
        <InfoRow
          title={mayHaveOne ? "我的爱车" : "添加您的爱车"}
          end={pen}
          onPress={mayHaveOne ? pickOwn : add}
        />
      )}
    </Section>
  );
}

const look = styles({ mileage: { ...rowText.entry, flex: 1, alignSelf: "stretch", textAlign: "right" } });
