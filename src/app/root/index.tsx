// biome-ignore-all assist/source/organizeImports: the globals load before all that reads them
import "@platform/ownWindow";
import "@globals";
import "./readAhead";
import { registerRoot } from "@platform/launch";
import { AppRoot } from "./AppRoot";

registerRoot("YunjuChefu", AppRoot);
