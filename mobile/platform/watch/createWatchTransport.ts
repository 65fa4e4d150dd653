/** What the phone knows of its watch. */
export interface WatchConnection {
  supported: boolean;
  /** 2 once messages can be exchanged. */
  activationState: number;
  isPaired: boolean;
  isWatchAppInstalled: boolean;
}

/** The connection to a watch, where a phone has one. */
export interface WatchNativeModule {
  getState: () => WatchConnection;
  /** The watch keeps the latest text, and gets it as soon as it can be reached. */
  updateApplicationContext: (text: string) => Promise<void>;
  /** Hands over what the watch asks, and brings back the answer. Returns how to stop. */
  onMessage: (answer: (text: string) => Promise<string>) => () => void;
  /** Removes the recording of a note, which arrives as a file. */
  discardRecording: (address: string) => Promise<void>;
  /** Tells when a watch was paired, or has got its app. Returns how to stop. */
  onStateChange: (listener: () => void) => () => void;
}

export interface WatchTransport extends WatchNativeModule {
  isAvailable: boolean;
}

const nothing = () => () => {};

/** Without a module nothing arrives, and nothing is sent. */
export const createWatchTransport = (module: WatchNativeModule | null): WatchTransport =>
  module
    ? { isAvailable: true, ...module }
    : {
        isAvailable: false,
        getState: () => ({
          supported: false,
          activationState: 0,
          isPaired: false,
          isWatchAppInstalled: false,
        }),
        updateApplicationContext: async () => {},
        onMessage: nothing,
        discardRecording: async () => {},
        onStateChange: nothing,
      };
