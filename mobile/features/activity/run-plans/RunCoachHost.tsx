import { getCurrentRunningVoicePack } from '@corvanta/shared/src/api/client/getCurrentRunningVoicePack.generated';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { useEffect } from 'react';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useFetchAhead } from '#/hooks/useFetchAhead';
import { runCoachPack } from '../run-cues/runCoachPack';
import { createRunCoachVoice } from './coach/createRunCoachVoice';

const voice = createRunCoachVoice(
  async () => toRecord(await getCurrentRunningVoicePack({ packKey: 'coach', locale: 'en' })).data,
);

/** Gives the recorder the coach's recorded voice. */
export function RunCoachHost() {
  useEffect(() => runCoachPack.fill(voice), []);
  useFetchAhead(voice.prepare, !useAwaitsFirstSync());
  return null;
}
