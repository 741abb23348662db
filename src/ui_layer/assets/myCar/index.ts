import pen from "@tabler/icons/outline/pencil.svg";

/** One-colour drawings of the user's cars and the car picker. */
export const carIcons = { pen } as const;
