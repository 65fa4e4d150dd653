import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportToursSeen } from '#/features/tours/seen/reportTourSeen';
import { TOUR_REGISTRY, tourSeenKey } from './tourRegistry';

/** Takes over what the person has seen on other devices, and tells the account what it doesn't know yet. */
export async function syncSeenToursFromServer(ids: readonly string[] | null | undefined) {
  const known = new Set((ids ?? []).filter((id) => typeof id === 'string' && id !== ''));
  if (known.size > 0) {
    await keyValueStore.setMany([...known].map((id): [string, string] => [tourSeenKey(id), 'true']));
  }
  const unknown = [];
  for (const { id, hasSeen } of TOUR_REGISTRY) {
    if (!known.has(id) && (await hasSeen())) unknown.push(id);
  }
  if (unknown.length > 0) reportToursSeen(unknown);
}
