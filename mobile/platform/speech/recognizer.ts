/** What a recogniser reports while it listens. */
export type HeardSpeech =
  | { type: 'start' }
  | { type: 'speechstart' }
  /** Several ways in which it can be understood, the best one first. Final for what was said until now. */
  | { type: 'result'; isFinal: boolean; texts: string[] }
  /** From -2 to 10; below 0 nothing is heard. */
  | { type: 'volumechange'; volume: number }
  | { type: 'error'; code: string; message: string }
  | { type: 'end' };

export interface ListeningOptions {
  /** A BCP 47 tag, such as "en-US". */
  language: string;
  /** Words that are likely to be said. */
  contextualStrings?: string[];
  /** Reports what it has understood while the person still speaks. */
  isInterim?: boolean;
  /** Goes on after a pause. */
  isContinuous?: boolean;
  /** Nothing that is said leaves the phone. */
  isOnDevice?: boolean;
  /** The address of a recording, to be heard in place of the microphone: 16-bit PCM, one channel, 16,000 a second. */
  recording?: string;
}

export interface SpeechRecognizer {
  isAvailable: () => boolean;
  supportsOnDevice: () => boolean;
  hearsRecordings: () => boolean;
  /** Asks for the microphone and for what else listening needs. */
  askPermission: () => Promise<boolean>;
  /** One pass: it ends with "end", after an error too. */
  start: (options: ListeningOptions) => void;
  abort: () => void;
  /** Returns how to stop. */
  onHeard: (listener: (heard: HeardSpeech) => void) => () => void;
}
