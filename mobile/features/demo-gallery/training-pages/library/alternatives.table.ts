/*
 * Holds the exercises that can stand in for a barbell bench press, the places a reader may be in,
 * and the filter that joins the two. An alternative fits a place when all the equipment it needs
 * is there, so one piece too few rules it out.
 */
import type { MuscleMapRow } from '@corvanta/shared/src/body/muscles/muscleSections';

/** 0 comes closest. */
export type Tier = 'closest' | 'similar' | 'anywhere';
/**
 * The Record type makes a new tier fail to compile until it has a rank here.
 */
export const TIER_RANKS: Readonly<Record<Tier, 0 | 1 | 2>> = { closest: 0, similar: 1, anywhere: 2 };

export const SWAP_TEXTS = {
  tierLabels: { closest: 'Closest', similar: 'Similar', anywhere: 'Anywhere' } satisfies Record<Tier, string>,
  noKitLabel: 'Needs nothing',
  useLabel: 'Use',
  swappedLabel: 'In your session',
};

/**
 * An empty equipment list means that the exercise needs nothing, and so it fits each place.
 */
export interface Alternative {
  /** Its code in the catalogue. */
  id: string;
  name: string;
  tier: Tier;
  muscles: readonly MuscleMapRow[];
  equipment: readonly { code: string }[];
}

/**
 * Shared by the rows below, so a change here reaches each exercise that names it.
 */
const CHEST = { muscleCode: 'PECTORALIS_MAJOR_STERNAL_HEAD', isPrimary: true };
const TRICEPS = { muscleCode: 'TRICEPS_BRACHII', isPrimary: true };

/** For a barbell bench press. All of them press away from the chest. */
export const ALTERNATIVES: readonly Alternative[] = [
  {
    id: 'DUMBBELL.BENCH.PRESS',
    name: 'Dumbbell Bench Press',
    tier: 'closest',
    muscles: [CHEST],
    equipment: [{ code: 'DUMBBELLS' }, { code: 'FLAT_BENCH' }],
  },
  {
    id: 'MACHINE.CHEST.PRESS',
    name: 'Machine Chest Press',
    tier: 'closest',
    muscles: [CHEST],
    equipment: [{ code: 'CHEST_PRESS_MACHINE' }],
  },
  {
    id: 'DUMBBELL.FLOOR.PRESS',
    name: 'Dumbbell Floor Press',
    tier: 'similar',
    muscles: [CHEST, TRICEPS],
    equipment: [{ code: 'DUMBBELLS' }],
  },
  {
    id: 'CABLE.CHEST.PRESS',
    name: 'Cable Chest Press',
    tier: 'similar',
    muscles: [CHEST],
    equipment: [{ code: 'DUAL_CABLE_MACHINE' }],
  },
  {
    id: 'RESISTANCE.BAND.CHEST.PRESS',
    name: 'Resistance Band Chest Press',
    tier: 'similar',
    muscles: [CHEST],
    equipment: [{ code: 'RESISTANCE_BANDS' }],
  },
  { id: 'PUSH-UP', name: 'Push-Up', tier: 'anywhere', muscles: [CHEST], equipment: [] },
];

/**
 * Null stands for no filter and gives all six, whereas an empty list stands for owning nothing and
 * gives the push-up alone. Two dumbbells give the floor press and the push-up; the dumbbell bench
 * press drops out, as it needs FLAT_BENCH too.
 */
export const PLACES = [
  { label: 'Everything', equipment: null },
  { label: 'Two dumbbells', equipment: ['DUMBBELLS'] },
  { label: 'Nothing', equipment: [] },
] as const;

/** What can be done with the equipment of a place. */
export const alternativesFor = (equipment: readonly string[] | null) =>
  ALTERNATIVES.filter((one) => !equipment || one.equipment.every(({ code }) => equipment.includes(code)));
