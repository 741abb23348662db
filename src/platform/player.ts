interface PlayerEvents {
  onEnd: () => void;
  onPause: () => void;
}

/** Plays one sound: a recording, or what stands at an address. */
export class Player {
  private readonly sound: HTMLAudioElement;

  constructor(source: Blob | string, { onEnd, onPause }: PlayerEvents) {
    this.sound = new Audio(typeof source === "string" ? source : URL.createObjectURL(source));
    this.sound.onended = onEnd;
    // The end of a sound is a pause too.
    this.sound.onpause = () => this.sound.ended || onPause();
  }

  /** Plays on, or pauses. Rejects when the sound can't be played. */
  async toggle(): Promise<void> {
    if (this.sound.paused) await this.sound.play();
    else this.sound.pause();
  }

  /** Stops for good, and reports nothing more. */
  release(): void {
    this.sound.onended = null;
    this.sound.onpause = null;
    this.sound.pause();
    URL.revokeObjectURL(this.sound.src);
    this.sound.removeAttribute("src");
  }
}
