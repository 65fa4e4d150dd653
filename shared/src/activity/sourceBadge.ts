import type { ActivitySourceEnum } from '../api/valueSets/activitySourceEnum.generated.ts';

export interface SourceBadge {
  label: string;
  background: string;
  foreground: string;
}

/** The names and colours of those that activities are taken over from. */
const SOURCES: Readonly<Partial<Record<ActivitySourceEnum, [label: string, background: string]>>> = {
  HEALTHKIT: ['Apple Health', '#FA114F'],
  HEALTH_CONNECT: ['Health Connect', '#1A73E8'],
  STRAVA: ['Strava', '#FC4C02'],
  GARMIN: ['Garmin', '#007CC3'],
  POLAR: ['Polar', '#D0011B'],
  OURA: ['Oura', '#101113'],
  WHOOP: ['Whoop', '#191919'],
  SUUNTO: ['Suunto', '#000000'],
  FITBIT: ['Fitbit', '#00B0B9'],
};

/** Null for what was recorded in the app itself. */
export function getActivitySourceBadge(source: string | null | undefined): SourceBadge | null {
  if (!source || !Object.hasOwn(SOURCES, source)) return null;
  const [label, background] = SOURCES[source as ActivitySourceEnum] ?? [];
  return label && background ? { label, background, foreground: '#FFFFFF' } : null;
}
