import type { PartnerStatus, SessionPartner } from './SessionPartner.ts';

/** Everybody has gone, and nobody of them has finished. */
export const shouldDetachAfterDeparture = (statuses: readonly PartnerStatus[]) =>
  statuses.length > 0 && statuses.every((status) => status === 'left');

/** Those who still train are all without a connection. */
export function areAllTrainingPeersAway(statuses: readonly PartnerStatus[]) {
  const training = statuses.filter((status) => status !== 'left' && status !== 'completed');
  return training.length > 0 && training.every((status) => status === 'away');
}

/** Somebody who has finished, and whom nobody has congratulated yet. */
export const nextCelebratedPartner = (
  partners: readonly SessionPartner[],
  celebratedIds: ReadonlySet<string>,
): SessionPartner | undefined =>
  partners.find(({ id, status }) => status === 'completed' && !celebratedIds.has(id));

/** "both" for people who may show their own code or look for another's. */
export type PartnerSheetLayout = 'both' | 'host' | 'join';

export function resolvePartnerSheetLayout({
  hasActiveWorkout,
  joinIntent,
  role,
  activePartnerCount,
}: {
  hasActiveWorkout: boolean;
  joinIntent: boolean;
  role: 'creator' | 'joiner' | null;
  activePartnerCount: number;
}): PartnerSheetLayout {
  const isWithPartners = role !== null && activePartnerCount > 0;
  const canHost = hasActiveWorkout && !joinIntent && (role === 'creator' || !isWithPartners);
  if (!canHost) return 'join';
  return activePartnerCount > 0 ? 'host' : 'both';
}
