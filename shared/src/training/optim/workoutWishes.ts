import { toRecord } from '../../utils/toRecord.ts';
import { GYM_CHOICE_PREFIX } from './equipmentChoice.ts';
import type { OptimGrouping } from './generateOptimUserWorkout.ts';
import type { OptimGoal } from '../progression/goals.ts';

export type FixedGymChoice = 'gym' | 'home' | 'dumbbells' | 'bodyweight' | 'custom';
/** Where the person trains: it decides which equipment there is. A gym of theirs is named by its id. */
export type GymChoice = FixedGymChoice | `${typeof GYM_CHOICE_PREFIX}${string}`;

/** What a person settles about the workouts that are made for them. */
export interface WorkoutWishes {
  durationMinutes: number;
  /** Unset until they choose; their fitness goals decide meanwhile. */
  goal?: OptimGoal;
  gymChoice: GymChoice;
  /** For the choice "custom": each piece that there is. */
  customEquipment: readonly string[];
  /** For a gym of theirs: what stands there, as far as it has said. Null until that could be read. */
  gymEquipment: readonly string[] | null;
  warmup: boolean;
  cooldown: boolean;
  cardio: boolean;
  grouping: OptimGrouping;
}

export const USUAL_WISHES: WorkoutWishes = {
  durationMinutes: 45,
  gymChoice: 'gym',
  customEquipment: [],
  gymEquipment: [],
  warmup: true,
  cooldown: false,
  cardio: false,
  grouping: 'straight',
};

const GOALS: readonly unknown[] = [
  'strength',
  'bodybuilding',
  'general',
  'muscleTone',
  'powerlifting',
  'olympic',
] satisfies OptimGoal[];
const GYMS: readonly unknown[] = ['gym', 'home', 'dumbbells', 'bodyweight', 'custom'] satisfies GymChoice[];
const GROUPINGS: readonly unknown[] = ['straight', 'supersets', 'circuits'] satisfies OptimGrouping[];

const isGymChoice = (value: unknown): value is GymChoice =>
  GYMS.includes(value) || (typeof value === 'string' && value.startsWith(GYM_CHOICE_PREFIX));

const readCodes = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((code) => typeof code === 'string') : [];

/** Stored wishes, field by field. */
export function readWishes(stored: unknown): WorkoutWishes {
  const {
    durationMinutes,
    goal,
    gymChoice,
    customEquipment,
    gymEquipment,
    warmup,
    cooldown,
    cardio,
    grouping,
  } = toRecord(stored);
  const isTime = typeof durationMinutes === 'number' && durationMinutes >= 10 && durationMinutes <= 180;
  const isOn = (value: unknown, usual: boolean) => (typeof value === 'boolean' ? value : usual);
  return {
    durationMinutes: isTime ? durationMinutes : USUAL_WISHES.durationMinutes,
    ...(GOALS.includes(goal) && { goal: goal as OptimGoal }),
    gymChoice: isGymChoice(gymChoice) ? gymChoice : USUAL_WISHES.gymChoice,
    customEquipment: readCodes(customEquipment),
    gymEquipment: gymEquipment === null ? null : readCodes(gymEquipment),
    warmup: isOn(warmup, USUAL_WISHES.warmup),
    cooldown: isOn(cooldown, USUAL_WISHES.cooldown),
    cardio: isOn(cardio, USUAL_WISHES.cardio),
    grouping: GROUPINGS.includes(grouping) ? (grouping as OptimGrouping) : USUAL_WISHES.grouping,
  };
}
