import type { FitnessActivityTypeEnum } from '../api/valueSets/fitnessActivityTypeEnum.generated.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';
import { getActivity } from './catalogue.ts';

/** Imported activities may be of a kind that nothing here sends. */
type KnownType = FitnessActivityTypeEnum | 'ONEWHEEL';

/** How the server calls each kind of activity, with what people read and the glyph that stands for it. */
const TYPES: Readonly<Record<KnownType, { label: Phrase; glyph: string }>> = {
  RUN: { label: phrase('Run'), glyph: 'run' },
  WALK: { label: phrase('Walk'), glyph: 'walk' },
  HIKE: { label: phrase('Hike'), glyph: 'hike' },
  CYCLE: { label: phrase('Cycle'), glyph: 'ride' },
  ONEWHEEL: { label: phrase('OneWheel'), glyph: 'onewheel' },
  SWIM: { label: phrase('Swim'), glyph: 'swimming' },
  ROWING: { label: phrase('Rowing'), glyph: 'rowing' },
  ELLIPTICAL: { label: phrase('Elliptical'), glyph: 'elliptical' },
  STRENGTH: { label: phrase('Strength'), glyph: 'traditional_strength_training' },
  HIIT: { label: phrase('HIIT'), glyph: 'hiit' },
  YOGA: { label: phrase('Yoga'), glyph: 'yoga' },
  DANCE: { label: phrase('Dance'), glyph: 'dance' },
  OTHER: { label: phrase('Activity'), glyph: 'other' },
};

const typeOf = (type: string | null | undefined) =>
  Object.hasOwn(TYPES, type ?? '') ? TYPES[type as KnownType] : TYPES.OTHER;

/** The catalogue's own name where the activity tells it, else that of its kind. */
export const activityDisplayLabel = (type?: string | null, activityId?: string | null): Phrase =>
  getActivity(activityId)?.label ?? typeOf(type).label;

export const activityGlyphName = (type?: string | null, activityId?: string | null): string =>
  getActivity(activityId)?.id ?? typeOf(type).glyph;

/** How an activity is recorded: what its tempo is shown as, and which ways it follows. */
export interface RecordingSettings {
  id: string;
  label: Phrase;
  metric: 'pace' | 'speed';
  matchProfile: 'walking' | 'cycling';
  category: string;
  hue: number;
  sat: number;
}

/** Those of a run for anything that the catalogue lacks. */
export function resolveActivity(id?: string | null): RecordingSettings {
  const activity = getActivity(id) ?? getActivity('run');
  if (!activity) throw new Error('The catalogue has no run.');
  const { label, category, colors } = activity;
  const isCycling = category === 'cycling';
  return {
    id: activity.id,
    label,
    metric: isCycling ? 'speed' : 'pace',
    matchProfile: isCycling ? 'cycling' : 'walking',
    category,
    hue: colors.hue,
    sat: colors.sat,
  };
}

const TIMES_OF_DAY = ['Morning', 'Afternoon', 'Evening', 'Night'] as const;

export function timeOfDayLabel(date: Date): (typeof TIMES_OF_DAY)[number] {
  const hour = date.getHours();
  if (hour >= 5 && hour < 12) return 'Morning';
  if (hour >= 12 && hour < 17) return 'Afternoon';
  return hour >= 17 && hour < 21 ? 'Evening' : 'Night';
}

/** "Morning Run". It is stored in English, so that it can be told from a title that somebody wrote. */
export const defaultRunTitle = ({ label }: Pick<RecordingSettings, 'label'>, startedAt: Date) =>
  `${timeOfDayLabel(startedAt)} ${label.source}`;

/** "Riverside Yoga Flow", of whatever is known. */
export const buildRecordedSessionTitle = (
  label: string,
  sessionType?: string | null,
  location?: string | null,
): string =>
  [location, label.trim() || 'Activity', sessionType]
    .map((part) => part?.trim())
    .filter(Boolean)
    .join(' ');

const filled = (parts: readonly (string | null | undefined)[]) => parts.flatMap((part) => part?.trim() || []);

interface Told {
  activityType?: string | null;
  styles?: readonly string[] | null;
  sessionType?: string | null;
  location?: string | null;
}

/** The short words under an activity's title. */
export const activityMetaPills = ({ activityType, styles, sessionType, location }: Told): string[] =>
  filled(activityType === 'DANCE' ? (styles ?? []) : [sessionType, location]);
