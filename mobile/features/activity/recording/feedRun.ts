import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';
import { applyLocationSamplesToDraft } from '@corvanta/shared/src/activity/recording/applyLocationSamples';
import { changeActiveRunDraft, getActiveRunDraft } from './activeRunDraft';
import { stopRunLocationUpdates } from './runLocation';

/** Gives new positions to the recording under way. Resolves once the device holds them. */
export async function feedRun(samples: readonly LocationSample[], source: 'foreground' | 'background') {
  const run = await getActiveRunDraft();
  // An app that was closed between the end of a recording and that of its updates is still woken.
  if (source === 'background' && run?.phase !== 'recording') return stopRunLocationUpdates();
  return changeActiveRunDraft((draft) => applyLocationSamplesToDraft(draft, samples, source).draft);
}
