import { createRef } from "react";
import { readCode } from "../codes";
import { Screen } from "../Screen";
import { draw, type Style } from "./styles";

declare global {
  interface MediaTrackConstraintSet {
    torch?: boolean;
  }
}

interface CameraViewProps {
  torch: boolean;
  /** Hears a code for as long as it is in view. */
  onCode: (text: string) => void;
  /** Nothing is read any more; the words are for the user. */
  onFailure: (why: string) => void;
  style?: Style;
}

const LOOK_EVERY_MS = 200;
const BACK_CAMERA = { facingMode: "environment", width: { ideal: 1280 } };

/** The live picture of the back camera, in which codes are read. */
export class CameraView extends Screen<CameraViewProps> {
  private readonly video = createRef<HTMLVideoElement>();
  private camera: MediaStreamTrack | undefined;

  override componentDidMount() {
    this.start().catch(() => this.props.onFailure("无法使用相机，可从相册选择图片"));
  }

  override componentDidUpdate(before: CameraViewProps) {
    if (before.torch !== this.props.torch) this.switchTorch();
  }

  private async start(): Promise<void> {
    const opening = navigator.mediaDevices.getUserMedia({ video: BACK_CAMERA });
    // Also frees a camera that the user allows after he has left.
    this.until(() => opening.then(release, () => {}));
    const stream = await this.answer(opening);
    this.camera = stream.getVideoTracks()[0];
    if (this.video.current) this.video.current.srcObject = stream;
    if (this.props.torch) this.switchTorch();
    this.look();
  }

  private look = async (): Promise<void> => {
    try {
      const code = this.video.current ? await this.answer(readCode(this.video.current)) : undefined;
      this.later(LOOK_EVERY_MS, this.look);
      if (code !== undefined) this.props.onCode(code);
    } catch (error) {
      if (error instanceof Error) this.props.onFailure(error.message);
    }
  };

  /** A camera without a torch stays as it is. */
  private switchTorch(): void {
    this.camera?.applyConstraints({ advanced: [{ torch: this.props.torch }] }).catch(() => {});
  }

  override render() {
    return <video ref={this.video} autoPlay muted playsInline {...draw("picture", this.props.style)} />;
  }
}

function release(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop();
}
