import { addDaysYmd } from '../../utils/localDay.ts';
import type { OrgSchedule, ScheduleSlot } from './OrgSchedule.ts';
import { mondayOf } from '../../utils/weekStartIso.ts';
import { weekdayOf } from '../../utils/weekday.ts';

const byStart = (one: ScheduleSlot, other: ScheduleSlot) =>
  one.startMinutes - other.startMinutes || one.title.localeCompare(other.title);

/** The days of a gym's week, from Monday. */
export function weekDays(today: string, weekOffset: number): string[] {
  const monday = addDaysYmd(mondayOf(today), 7 * weekOffset);
  return Array.from({ length: 7 }, (_, place) => addDaysYmd(monday, place));
}

/** One day's classes in the order in which they begin. Timetables without dates know only weekdays. */
export const daySlots = ({ isDated, slots }: Pick<OrgSchedule, 'isDated' | 'slots'>, day: string) =>
  slots.filter((slot) => (isDated ? slot.date === day : slot.dayOfWeek === weekdayOf(day))).toSorted(byStart);

/** What somebody gives week after week. A date on which they stand in for another coach isn't theirs. */
export const weeklyOf = ({ slots }: Pick<OrgSchedule, 'slots'>, staffId: string) =>
  slots.filter(
    ({ usual, coachStaffId, ended, oneTime }) =>
      (usual ? usual.coachStaffId : coachStaffId) === staffId && !ended && !oneTime,
  );

/** In a dated timetable the same class stands there once for each date. */
export const slotKeyOf = ({ slotId, date }: ScheduleSlot) => `${slotId} ${date ?? ''}`;

/** The class that is on, or comes next. Null after the last one. */
export function nextSlotOf(slots: readonly ScheduleSlot[], minute: number): string | null {
  const next = slots.find(
    ({ startMinutes, durationMin, cancelled }) => !cancelled && startMinutes + durationMin > minute,
  );
  return next ? slotKeyOf(next) : null;
}
