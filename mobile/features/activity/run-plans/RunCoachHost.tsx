import { RUN_COACH_PROFILE } from '@corvanta/shared/src/running/runCoachScripts';
import { useEffect } from 'react';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useFetchAhead } from '#/hooks/useFetchAhead';
import { createRecordings } from '#/lib/voice-clips/createRecordings';
import { runCoachPack } from '../run-cues/runCoachPack';
import { RUN_COACH_CLIPS } from './coach/runCoachClips.table';

/** What the run coach says. A clip that was spoken anew has another size, so it is fetched again. */
const clips = createRecordings<string>('run-coach', (key) => {
  const bytes = RUN_COACH_CLIPS[key];
  if (bytes === undefined) return null;
  return {
    path: `run-coach/${RUN_COACH_PROFILE.version}/${key}.m4a`,
    name: `${RUN_COACH_PROFILE.version}-${key}-${bytes}.m4a`,
    bytes,
  };
});

let preparing: Promise<void> | undefined;

/** Callers share one run, since every cue without its clip asks for it. */
const prepare = () =>
  (preparing ??= clips.prefetch(Object.keys(RUN_COACH_CLIPS)).finally(() => {
    preparing = undefined;
  }));

/** Gives the recorder the coach's recorded voice. */
export function RunCoachHost() {
  useEffect(() => runCoachPack.fill({ find: (key) => clips.find(key), prepare }), []);
  useFetchAhead(prepare, !useAwaitsFirstSync());
  return null;
}
