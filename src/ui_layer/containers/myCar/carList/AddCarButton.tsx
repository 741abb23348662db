import { carIcons } from "@assets/myCar";
import { RedButton, type RedButtonProps } from "@components/buttons/RedButton";

export const AddCarButton = (props: Omit<RedButtonProps, "text" | "icon">) => (
  <RedButton text="添加爱车" icon={carIcons.plus} {...props} />
);
