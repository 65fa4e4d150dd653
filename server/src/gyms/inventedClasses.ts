import type { OrgNicheEnum } from '@corvanta/shared/src/api/valueSets/orgNicheEnum.generated';
import type { MemberGymClass } from '@corvanta/shared/src/gyms/MemberGym';

const MATS = ['Fundamentals', 'Open mat', 'No-gi', 'Kids class', 'Advanced'];
const STUDIO = ['Morning flow', 'Lunch express', 'Core', 'Slow stretch', 'Evening flow'];

/** What a gym shows in its demo, by its kind. */
const TITLES: Readonly<Record<OrgNicheEnum, readonly string[]>> = {
  STRENGTH: ['Barbell basics', 'Squat clinic', 'Lunch lift', 'Bench night', 'Open platform'],
  CROSSFIT: ['Workout of the day', 'Engine', 'Lunch crew', 'Skills', 'Workout of the day'],
  BJJ: MATS,
  MMA: ['Boxing', 'Wrestling', 'Pads', 'Fundamentals', 'Sparring'],
  HYBRID: ['Strength', 'Conditioning', 'Fundamentals', 'Mobility', 'Open gym'],
  CLUB: ['Spin', 'Aqua fit', 'Body pump', 'Yoga', 'Circuit'],
  STUDIO,
};
const STARTS = [7 * 60, 9 * 60 + 30, 12 * 60, 17 * 60 + 30, 19 * 60];

/** Nobody can book them: nothing here says that they may. */
export const inventedClasses = (niche: OrgNicheEnum, date: string): MemberGymClass[] =>
  TITLES[niche].map((title, place) => ({
    slotId: `demo-${place}`,
    date,
    title,
    startMinutes: STARTS[place] ?? 0,
    durationMin: 60,
    kind: 'CLASS',
    capacity: 16,
    bookedCount: [9, 4, 12, 16, 11][place] ?? 0,
  }));
