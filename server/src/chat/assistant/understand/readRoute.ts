import type { RouteWish } from './Wish.ts';
import { METRES_PER_MILE } from '@corvanta/shared/src/units/mile';

const METERS: Readonly<Record<string, number>> = {
  k: 1000,
  km: 1000,
  mi: METRES_PER_MILE,
  m: 1,
  mile: METRES_PER_MILE,
};
const METERS_A_MINUTE = { RUN: 160, WALK: 85, CYCLE: 330, HIKE: 65 };

/** How the way is to be that somebody asks for. */
export function readRoute(text: string): RouteWish {
  const activityType = /\b(?:ride|bike|cycl\w*)\b/.test(text)
    ? 'CYCLE'
    : /\b(?:walk|stroll)\w*\b/.test(text)
      ? 'WALK'
      : /\bhik\w+\b/.test(text)
        ? 'HIKE'
        : 'RUN';
  return {
    activityType,
    meters: readMeters(text, activityType),
    isOutAndBack: /\bout and back\b/.test(text),
  };
}

function readMeters(text: string, activityType: RouteWish['activityType']): number | null {
  const [, distance, unit = ''] = /\b(\d+(?:\.\d+)?) (km|k|mi|mile)\b/.exec(text) ?? [];
  if (distance) return Number(distance) * (METERS[unit] ?? 1000);
  const [, time, part] = /\b(\d+(?:\.\d+)?|an) (min|h)\b/.exec(text) ?? [];
  if (time) {
    const minutes = (time === 'an' ? 1 : Number(time)) * (part === 'h' ? 60 : 1);
    return minutes * METERS_A_MINUTE[activityType];
  }
  if (/\bhalf marathon\b/.test(text)) return 21_097;
  return null;
}
