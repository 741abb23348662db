import drop from "@tabler/icons/filled/caret-down.svg";
import pin from "@tabler/icons/filled/map-pin.svg";
import navigation from "@tabler/icons/filled/navigation.svg";
import shop from "@tabler/icons/outline/building-store.svg";
import up from "@tabler/icons/outline/chevron-up.svg";
import location from "@tabler/icons/outline/current-location.svg";
import phone from "@tabler/icons/outline/phone.svg";

/** One-colour drawings of the city labels, pickers and maps. */
export const cityIcons = { drop, pin, up, location, navigation, phone, shop } as const;
