interface Subscription {
  remove: () => void;
}

/** What headphones with motion sensors tell. Events carry what the native side sent, unchecked. */
export interface HeadphoneMotionModule {
  isAvailable: () => boolean;
  getAuthorizationStatus: () => string;
  start: () => Promise<unknown>;
  stop: () => unknown;
  addListener: (
    event: 'onHeadphoneMotion' | 'onHeadphoneConnection',
    handler: (event: Record<string, unknown>) => void,
  ) => Subscription;
}
