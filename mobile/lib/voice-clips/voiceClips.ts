import type { VoiceGender } from '@corvanta/shared/src/voice/voiceGender';
import { createRecordings } from './createRecordings';
import { VOICE_CLIPS } from './voiceClips.table';

export type VoiceClip = keyof (typeof VOICE_CLIPS)['female'];

interface SpokenClip {
  clip: VoiceClip;
  voice: VoiceGender;
}

/** What the coach says. */
const clips = createRecordings<SpokenClip>('voice-clips', ({ clip, voice }) => ({
  path: `voice/${voice}/${clip}.m4a`,
  name: `${voice}-${clip}.m4a`,
  bytes: VOICE_CLIPS[voice][clip].bytes,
}));

/** Null while the clip is not on the device. */
export function findVoiceClip(wanted: SpokenClip): { uri: string; durationMs: number } | null {
  const uri = clips.find(wanted);
  return uri ? { uri, durationMs: VOICE_CLIPS[wanted.voice][wanted.clip].durationMs } : null;
}

export const prefetchVoiceClips = (voice: VoiceGender) =>
  clips.prefetch((Object.keys(VOICE_CLIPS[voice]) as VoiceClip[]).map((clip) => ({ clip, voice })));
