/** A sound that ships with the app, or the address of one on the device or the web. */
export type SoundSource = number | string;

/** How the app's sounds go together with the rest of the phone. */
export interface AudioMode {
  /** Other apps' music is lowered, but only while something of ours is heard. */
  lowersOthers: boolean;
  /** Sounds go on while another app shows or the display is off. */
  playsInBackground: boolean;
}

export interface SoundOptions {
  /** From 0 to 1. */
  volume?: number;
  loops?: boolean;
}

export interface SoundStatus {
  isLoaded: boolean;
  isPlaying: boolean;
  /** Both in seconds; the length is 0 until the sound has loaded. */
  position: number;
  length: number;
  /** True only in the report that announces the sound's end. */
  hasJustEnded: boolean;
  hasFailed: boolean;
}

export interface SoundPlayer {
  play: () => void;
  pause: () => void;
  seekTo: (seconds: number) => Promise<void>;
  setVolume: (volume: number) => void;
  /** From 0.1 to 2. Unless the pitch is kept, a faster sound is higher. */
  setSpeed: (speed: number, keepsPitch: boolean) => void;
  getStatus: () => SoundStatus;
  /**
   * Reports changes, and the position four times a second during playback. Returns a function that stops the
   * reports.
   */
  onStatus: (listener: (status: SoundStatus) => void) => () => void;
  /** Stops the player for good and frees its memory. */
  release: () => void;
}
