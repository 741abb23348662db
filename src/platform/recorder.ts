export interface Recording {
  /** Ends the recording and frees the microphone. Rejects when it had ended before. */
  stop: () => Promise<Blob>;
}

/** Records with the device's microphone, in the browser's format. Rejects when the user refuses. */
export async function startRecording(): Promise<Recording> {
  const sound = await navigator.mediaDevices.getUserMedia({
    audio: { channelCount: 2, sampleRate: 44_100 },
  });
  const recorder = new MediaRecorder(sound, { audioBitsPerSecond: 256_000 });
  const pieces: Blob[] = [];
  recorder.ondataavailable = ({ data }) => pieces.push(data);
  const ended = new Promise<Blob>((done) => {
    recorder.onstop = () => done(new Blob(pieces, { type: recorder.mimeType }));
  });
  recorder.start();
  return {
    async stop() {
      recorder.stop();
      for (const track of sound.getTracks()) track.stop();
      return ended;
    },
  };
}
