import { YARDS_TO_METERS } from '@corvanta/shared/src/training/laps/courses';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

/** A pool or a track. */
export interface Course {
  /** By default its length. */
  name?: string | undefined;
  meters: number;
}

interface LapCourses {
  /** The length of a lap; null when only the time counts. */
  chosenMeters: number | null;
  own: Course[];
}

const isLength = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value > 0;

export const lapCourses = createPersistedExternalStore<LapCourses>({
  initialValue: { chosenMeters: null, own: [] },
  sanitize: (stored) => {
    const { chosenMeters, own } = toRecord(stored);
    return {
      chosenMeters: isLength(chosenMeters) ? chosenMeters : null,
      own: (Array.isArray(own) ? own : []).flatMap((one) => {
        const { name, meters } = toRecord(one);
        return isLength(meters) ? { meters, ...(typeof name === 'string' && { name }) } : [];
      }),
    };
  },
  ...deviceJson('cv-lap-courses'),
});

export const POOLS: Record<MeasurementSystem, readonly number[]> = {
  metric: [25, 50],
  imperial: [25 * YARDS_TO_METERS, 50 * YARDS_TO_METERS],
};
const TRACK_METERS = 400;

/** The usual ones, then the person's own. */
export const coursesFor = (system: MeasurementSystem, own: readonly Course[]): readonly Course[] => [
  ...[...POOLS[system], TRACK_METERS].map((meters) => ({ meters })),
  ...own,
];

export const chooseCourse = (chosenMeters: number | null) =>
  void lapCourses.update((courses) => ({ ...courses, chosenMeters }));

export const addCourse = (course: Course) =>
  void lapCourses.update(({ own }) => ({
    chosenMeters: course.meters,
    own: [...own.filter(({ meters }) => meters !== course.meters), course],
  }));
