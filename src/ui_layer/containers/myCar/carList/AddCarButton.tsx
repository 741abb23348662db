/*
 * Gives MainButton the text and plus icon for adding a car.
 */
import { carIcons } from "@assets/myCar";
import { MainButton, type MainButtonProps } from "@components/buttons/MainButton";

export const AddCarButton = (props: Omit<MainButtonProps, "text" | "icon">) => (
  <MainButton text="添加爱车" icon={carIcons.plus} {...props} />
);
