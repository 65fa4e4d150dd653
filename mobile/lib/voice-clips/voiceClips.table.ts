// Written by content/voice/writeVoice.ts.
export const VOICE_CLIPS = {
  female: {
    'interval-start': { bytes: 2136, durationMs: 364 },
    'interval-rest': { bytes: 2477, durationMs: 444 },
    'interval-keep-going': { bytes: 3703, durationMs: 809 },
    'interval-complete': { bytes: 6407, durationMs: 1728 },
  },
  male: {
    'interval-start': { bytes: 2140, durationMs: 325 },
    'interval-rest': { bytes: 2568, durationMs: 428 },
    'interval-keep-going': { bytes: 3514, durationMs: 774 },
    'interval-complete': { bytes: 6296, durationMs: 1641 },
  },
} as const;
