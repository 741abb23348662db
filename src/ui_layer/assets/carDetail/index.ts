import carFront from "./car-front.svg";
import carSide from "./car-side.svg";

/** Any car, to show where its sizes are taken. */
export const carDetailPictures = { carFront, carSide } as const;
