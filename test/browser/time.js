import { moveAhead, now, readTimeFrom } from "@service/clock.ts";

/** The phone is abroad: whoever reads its own calendar is wrong by most of a day. */
export const TIME_ZONE = "America/Los_Angeles";
/** Sales sell and stores are open for hours to come. */
const MORNING = Date.parse("2026-06-10T10:30:00+08:00");
const SLOWED_BY = 100;

/**
 * Every run begins at the same moment, and the service's clock all but stands: nothing ships or runs out while a
 * slow machine taps. It creeps, so that what happens later is still newer.
 */
export function windUpService() {
  const began = performance.now();
  readTimeFrom(() => MORNING + Math.floor((performance.now() - began) / SLOWED_BY));
}

/** Starts the phone's clock at the service's time. It runs as usual from there. */
export const keepServiceTime = (page) => page.context().addInitScript(shiftDate, now() - Date.now());

/** Moves the phone's and the service's clock to one moment. */
export async function goTo(page, moment) {
  moveAhead(moment - now());
  await page.evaluate((moment) => {
    window.aheadMs += moment - Date.now();
  }, moment);
}

/** Runs on the page. */
function shiftDate(aheadMs) {
  const MachineDate = Date;
  window.aheadMs = aheadMs;
  window.Date = class extends MachineDate {
    static now = () => MachineDate.now() + window.aheadMs;
    constructor(...given) {
      super(...(given.length > 0 ? given : [Date.now()]));
    }
  };
}
