import drop from "@tabler/icons/filled/caret-down.svg?raw";
import pin from "@tabler/icons/filled/map-pin.svg?raw";
import navigation from "@tabler/icons/filled/navigation.svg?raw";
import shop from "@tabler/icons/outline/building-store.svg?raw";
import up from "@tabler/icons/outline/chevron-up.svg?raw";
import location from "@tabler/icons/outline/current-location.svg?raw";
import phone from "@tabler/icons/outline/phone.svg?raw";

/** One-colour drawings of the city labels, pickers and maps. */
export const cityIcons = { drop, pin, up, location, navigation, phone, shop } as const;
