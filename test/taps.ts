import { HelperUtils } from "@globals";
import { vi } from "vitest";

/** A test taps faster than the guard against double taps lets a finger. */
export const allowQuickTaps = () => vi.spyOn(HelperUtils, "checkQuick").mockReturnValue(true);
