import { LogErr } from "@globals";
import { clock } from "@platform/clock";
import { os } from "@platform/device";
import { Player } from "@platform/player";
import { type Recording, startRecording } from "@platform/recorder";
import type { PageMessage } from "./readMessage";

type Tell = (message: PageMessage) => void;

/** The ending that the services know recordings by. Their content keeps its true type. */
export const SOUND_ENDING = os === "ios" ? ".aac" : ".amr";

/** Records and plays sound for one page, and tells it of every step. */
export class CommonWebAudioHandler {
  private recording: Promise<Recording> | undefined;
  private player: { name: string; sound: Player } | undefined;
  private readonly recordings = new Map<string, File>();
  private released = false;

  constructor(private readonly send: Tell) {}

  onHandle({ actionName, fileName }: PageMessage): void {
    if (actionName === "startRecord") this.startRecord();
    if (actionName === "stopRecord") this.stopRecord();
    if (actionName === "startPlay" || actionName === "pausePlay") this.play(actionName, String(fileName));
  }

  /** What this page has recorded, by the address or the name that it was told. */
  recorded(name: unknown): File | undefined {
    return this.recordings.get(String(name));
  }

  /** Frees the microphone and the loudspeaker. */
  release(): void {
    this.released = true;
    this.dropRecording();
    this.player?.sound.release();
  }

  private async startRecord() {
    this.dropRecording();
    const starting = startRecording();
    this.recording = starting;
    try {
      const recording = await starting;
      if (this.released) await recording.stop();
      this.tell("startRecord", 0, "start sccess!");
    } catch (error) {
      LogErr("startRecord", error);
      if (this.recording === starting) this.recording = undefined;
      this.tell("startRecord", -1, "start record failed!");
    }
  }

  private async stopRecord() {
    const { recording } = this;
    this.recording = undefined;
    try {
      if (!recording) throw new Error("nothing is being recorded");
      const content = await (await recording).stop();
      const fileName = clock.now() + SOUND_ENDING;
      const file = new File([content], fileName, { type: content.type });
      const uri = `file:///documents/${fileName}`;
      for (const name of [uri, fileName]) this.recordings.set(name, file);
      this.tell("stopRecord", 0, "stop record sccuess!", { uri, fileName });
    } catch (error) {
      LogErr("stopRecord", error);
      this.tell("stopRecord", -1, "stop record failed!");
    }
  }

  private dropRecording() {
    this.recording?.then((recording) => recording.stop()).catch(() => {});
    this.recording = undefined;
  }

  /** The same sound again plays on or pauses; another one takes its place. */
  private async play(actionName: string, name: string) {
    const again = this.player?.name === name;
    if (!again) {
      this.player?.sound.release();
      this.player = { name, sound: this.load(name) };
    }
    const { player } = this;
    try {
      await player?.sound.toggle();
      this.tell(actionName, 0, again ? "paused play!" : "start play!");
    } catch (error) {
      LogErr("error at reloadPlayer():", error);
      // Another sound has taken its place, or it can be tried once more.
      if (this.player !== player) return;
      this.player = undefined;
      this.tell(actionName, -1, "start play failed!");
    }
  }

  private load(name: string): Player {
    return new Player(this.recorded(name) ?? name, {
      onEnd: () => this.tell("playOnEnd", 0, "on end play"),
      onPause: () => this.tell("playOnPause", 0, "on pause play111"),
    });
  }

  private tell(actionName: string, status: 0 | -1, msg: string, file?: { uri: string; fileName: string }) {
    this.send({ actionName, status, msg, uri: null, ...file });
  }
}
