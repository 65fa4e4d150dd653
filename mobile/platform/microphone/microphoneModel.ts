/** The microphone as samples: 24,000 a second, 16-bit, one channel, in Base64. */
export interface Microphone {
  askPermission: () => Promise<boolean>;
  /** Rejects while something else holds it. Resolves with how to stop, which may take a moment. */
  open: (onChunk: (chunk: string) => void) => Promise<() => void | Promise<void>>;
}
