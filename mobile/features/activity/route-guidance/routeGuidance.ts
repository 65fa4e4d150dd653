import {
  advanceRouteGuidance,
  createRouteGuidanceState,
  type GuidanceCue,
  type RouteGuidanceConfig,
  type RouteGuidanceState,
  type RouteGuidanceView,
} from '@corvanta/shared/src/activity/routes/advanceRouteGuidance';
import { recentHeading } from '@corvanta/shared/src/activity/routes/headings';
import type { RunTrackingDraft } from '@corvanta/shared/src/activity/recording/RunTrackingDraft';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

interface Guidance {
  config: RouteGuidanceConfig;
  state: RouteGuidanceState;
  /** The version of the recording that was looked at last. */
  seen: string;
}

let guidance: Guidance | null = null;
const view = createExternalStore<RouteGuidanceView | null>({ initialValue: null });

/** Somebody who is already on their way is looked for where their recording has led them, and told nothing of that. */
export function beginRouteGuidance(
  config: RouteGuidanceConfig,
  { routeTrack, startTs }: Pick<RunTrackingDraft, 'routeTrack' | 'startTs'> = { routeTrack: [], startTs: 0 },
) {
  let state = createRouteGuidanceState();
  for (const { longitude, latitude, elapsedSeconds } of routeTrack) {
    const now = startTs + elapsedSeconds * 1000;
    ({ state } = advanceRouteGuidance(state, config, [longitude, latitude], null, now));
  }
  guidance = { config, state, seen: '' };
  view.set(null);
}

export function endRouteGuidance() {
  guidance = null;
  view.set(null);
}

/** What there is to say about a new version of the recording. The same version is looked at only once. */
export function processRouteGuidanceDraft(draft: RunTrackingDraft, now = Date.now()): GuidanceCue[] {
  const version = `${draft.id}:${draft.updatedAt}`;
  if (!guidance || draft.phase !== 'recording' || !draft.current || guidance.seen === version) return [];
  const { config, state } = guidance;
  const heading = recentHeading(draft.segments.at(-1) ?? []);
  const step = advanceRouteGuidance(state, config, draft.current, heading, now);
  guidance = { config, state: step.state, seen: version };
  view.set(step.view);
  return step.cues;
}

export const useRouteGuidanceView = () => useExternalStore(view);
