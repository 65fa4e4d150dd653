import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { useEffect, useSyncExternalStore } from 'react';
import { buildPartnerLanes, type PartnerLane } from './buildPartnerLanes';
import type { PartnerPresence } from '../partnerPresence';

interface PartnerLaneCollectorProps {
  ctx: { store: PartnerPresence };
  exercises: readonly WorkoutDataEntry[];
  sinceMs: number;
  onLanes: (lanes: PartnerLane[]) => void;
  onSelfColor: (color: string | null) => void;
}

/** Keeps the progress of a live session's partners up to date. */
export function PartnerLaneCollector({
  ctx: { store },
  exercises,
  sinceMs,
  onLanes,
  onSelfColor,
}: PartnerLaneCollectorProps) {
  const partners = useSyncExternalStore(store.subscribeGlobal, store.getPartners);
  const contributions = useSyncExternalStore(store.subscribeGlobal, store.getContributionEntries);
  const volumes = useSyncExternalStore(store.subscribeGlobal, store.getSessionVolumes);
  const selfColor = useSyncExternalStore(store.subscribeGlobal, store.getSelfColor);
  useEffect(
    () => onLanes(buildPartnerLanes({ contributions, exercises, partners, sinceMs, volumes })),
    [contributions, exercises, onLanes, partners, sinceMs, volumes],
  );
  useEffect(() => onSelfColor(selfColor), [onSelfColor, selfColor]);
  return null;
}
