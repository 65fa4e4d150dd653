import type { Phrase } from '../localization/phrase.ts';
import {
  type ActivityCategory,
  CATEGORY_LIST,
  GPS_ACTIVITIES,
  HIDDEN_ROWS,
  TIMED_ACTIVITIES,
} from './activities.table.ts';

export interface ActivityRecord {
  /** What recordings and the server call it. */
  id: string;
  label: Phrase;
  category: ActivityCategory;
  /** Recorded with a route, and not by its time alone. */
  gps: boolean;
  /** The smaller, the more popular. */
  popularity: number;
  colors: { hue: number; sat: number; gradientStart: string; gradientEnd: string };
  /** Its glyph in ACTIVITY_GLYPHS. */
  assetName: string;
}

const SATURATION = 78;

/** Hue, saturation and lightness as a hexadecimal colour. */
function toHex(hue: number, saturation: number, lightness: number): string {
  const light = lightness / 100;
  const chroma = (saturation / 100) * Math.min(light, 1 - light);
  const channel = (offset: number) => {
    const place = (offset + hue / 30) % 12;
    const value = light - chroma * Math.max(-1, Math.min(place - 3, 9 - place, 1));
    return Math.round(value * 255)
      .toString(16)
      .padStart(2, '0');
  };
  return `#${channel(0)}${channel(8)}${channel(4)}`;
}

const gpsIds = new Set(GPS_ACTIVITIES.map(([id]) => id));

export const ICON_LIST: readonly ActivityRecord[] = [
  ...GPS_ACTIVITIES,
  ...TIMED_ACTIVITIES,
  ...HIDDEN_ROWS,
].map(([id, label, category, assetName, ownHue], place) => {
  const hue = ownHue ?? CATEGORY_LIST.find(({ key }) => key === category)?.hue ?? 0;
  return {
    id,
    label,
    category,
    gps: gpsIds.has(id),
    popularity: place + 1,
    colors: {
      hue,
      sat: SATURATION,
      gradientStart: toHex(hue, SATURATION, 62),
      gradientEnd: toHex((hue + 350) % 360, SATURATION + 4, 44),
    },
    assetName,
  };
});

const records = new Map(ICON_LIST.map((record) => [record.id, record]));

export const getActivity = (id: string | null | undefined): ActivityRecord | undefined =>
  records.get(id ?? '');

export const HIDDEN_ACTIVITIES: ReadonlySet<string> = new Set(HIDDEN_ROWS.map(([id]) => id));

/** Activities of these kinds can be recorded without a route. */
export const STUDIO_CATEGORIES: readonly ActivityCategory[] = [
  'dance',
  'water',
  'mindBody',
  'combat',
  'outdoors',
  'winter',
  'ballCourt',
];

export function isRecordableActivity(id: string): boolean {
  const activity = getActivity(id);
  if (!activity || HIDDEN_ACTIVITIES.has(id)) return false;
  return activity.gps || STUDIO_CATEGORIES.includes(activity.category);
}

export type Gradient = readonly [start: string, end: string];

const PLAIN: Gradient = ['#8b94a7', '#4b5468'];

export function getGradientColors(id: string): Gradient {
  const colors = getActivity(id)?.colors;
  return colors ? [colors.gradientStart, colors.gradientEnd] : PLAIN;
}
