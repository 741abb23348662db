export interface Coordinates {
  latitude: number;
  longitude: number;
}

const PATIENCE_MS = 15_000;

/** The device's position in WGS-84; rejects when the user refuses or nothing answers. */
export function currentPosition(): Promise<Coordinates> {
  return new Promise((found, missed) => {
    if (!navigator.geolocation) {
      missed(new Error("no position service"));
      return;
    }
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => found({ latitude: coords.latitude, longitude: coords.longitude }),
      missed,
      { timeout: PATIENCE_MS, maximumAge: 60_000 },
    );
  });
}
