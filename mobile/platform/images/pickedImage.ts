/** A picture that lies on the device. */
export interface PickedImage {
  uri: string;
  width: number;
  height: number;
  mimeType?: string | undefined;
  fileName?: string | null | undefined;
}

export interface PickedMedia extends PickedImage {
  isVideo: boolean;
  /** Of a video, where the system tells it. */
  durationSeconds?: number | undefined;
  /** How large the file is, where the system tells it. */
  bytes?: number | undefined;
}

/** The person doesn't let the app use the camera. They can change that in the phone's settings. */
export class CameraRefused extends Error {
  override readonly name = 'CameraRefused';
}
