import type { GymSlotKindEnum } from '../../api/valueSets/gymSlotKindEnum.generated.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { parseYmd } from '../../utils/localDay.ts';
import { mondayFirst, type MondayFirst, mondayFirstOf } from '../../utils/weekday.ts';
import type { NewSlots, ScheduleCoach, ScheduleSlot, SlotPatch } from './OrgSchedule.ts';

/** A class as the timetable's editor holds it. */
export interface SlotDraft {
  title: string;
  kind: GymSlotKindEnum;
  /** The weekdays of a class that comes every week. One that stands already has a single day. */
  days: MondayFirst[];
  startMinutes: number;
  durationMin: number;
  capacity: number;
  room: string;
  level: string;
  coachStaffId: string | null;
  category: string;
  numbered: boolean;
  /** What a numbered place is called, such as "Bike". */
  spotLabel: string;
  oneTime: boolean;
  /** Of a class that takes place once; empty until it is picked. */
  date: string;
}

/** The places that such a class usually has. */
export const DEFAULT_SLOT_CAPACITY: Record<GymSlotKindEnum, number> = {
  CLASS: 16,
  INTRO: 8,
  OPEN: 30,
  COACHING: 1,
};
export const MAX_SLOT_CAPACITY = 500;

const USUAL_ROOM = 'Main Floor';
const USUAL_LEVEL = 'All levels';
const USUAL_SPOT = 'Place';

export const newSlotDraft = (
  day: MondayFirst,
  coaches: readonly ScheduleCoach[],
  preferredCoachId?: string | null,
): SlotDraft => ({
  title: '',
  kind: 'CLASS',
  days: [day],
  startMinutes: 9 * 60,
  durationMin: 60,
  capacity: DEFAULT_SLOT_CAPACITY.CLASS,
  room: USUAL_ROOM,
  level: USUAL_LEVEL,
  coachStaffId: coaches.find(({ staffId }) => staffId === preferredCoachId)?.staffId ?? null,
  category: '',
  numbered: false,
  spotLabel: '',
  oneTime: false,
  date: '',
});

/** The class itself, whatever is different on the date that somebody looks at. */
export const usualSlot = (slot: ScheduleSlot): ScheduleSlot => ({
  ...slot,
  ...slot.usual,
  capacity: slot.usualCapacity ?? slot.capacity,
});

export const slotDraftFrom = (slot: ScheduleSlot): SlotDraft => ({
  title: slot.title,
  kind: slot.kind,
  days: [mondayFirst(slot.dayOfWeek)],
  startMinutes: slot.startMinutes,
  durationMin: slot.durationMin,
  capacity: slot.capacity,
  room: slot.room,
  level: slot.level,
  coachStaffId: slot.coachStaffId ?? null,
  category: slot.category ?? '',
  numbered: Boolean(slot.spotLabel),
  spotLabel: slot.spotLabel ?? '',
  oneTime: false,
  date: '',
});

/** What keeps a draft from being saved. `booked` are the people on the class's fullest date. */
export function slotBlocker(draft: SlotDraft, booked = 0): Phrase | null {
  if (!draft.title.trim()) return phrase('Name the class or session.');
  if (draft.oneTime && !draft.date) return phrase('Pick the date.');
  if (!draft.oneTime && draft.days.length === 0) return phrase('Pick at least one day.');
  if (booked > 0 && draft.capacity < booked) {
    return booked === 1
      ? phrase('{count} person is booked, so capacity can’t go below {count}.', { count: booked })
      : phrase('{count} people are booked, so capacity can’t go below {count}.', { count: booked });
  }
  return draft.capacity < 1 ? phrase('Give it at least one place.') : null;
}

export function createSlotsRequest(
  draft: SlotDraft,
  weekOffset: number | null,
  coaches: readonly ScheduleCoach[],
): NewSlots {
  const date = draft.oneTime ? draft.date : '';
  const category = draft.category.trim();
  const daysOfWeek = date
    ? [mondayFirstOf(parseYmd(date))]
    : [...new Set(draft.days)].sort((one, other) => one - other);
  const coach = coaches.find(({ staffId }) => staffId === draft.coachStaffId);
  return {
    ...(weekOffset !== null && { weekOffset }),
    ...(date && { date }),
    ...(category && { category }),
    ...(draft.numbered && { spotLabel: spotLabelOf(draft) }),
    daysOfWeek,
    dayOfWeek: daysOfWeek[0] ?? 0,
    startMinutes: draft.startMinutes,
    durationMin: draft.durationMin,
    title: draft.title.trim(),
    kind: draft.kind,
    room: draft.room.trim() || USUAL_ROOM,
    level: draft.level.trim() || USUAL_LEVEL,
    capacity: Math.min(MAX_SLOT_CAPACITY, Math.max(1, Math.round(draft.capacity))),
    coachStaffId: coach?.staffId ?? null,
    coachName: coach?.displayName ?? null,
  };
}

const spotLabelOf = ({ numbered, spotLabel }: SlotDraft) => (numbered ? spotLabel.trim() || USUAL_SPOT : '');

/**
 * What somebody has changed of a class since they opened it. `withExtras` where the editor also shows the category and the
 * numbered places.
 */
export function slotPatch(
  slot: ScheduleSlot,
  draft: SlotDraft,
  coaches: readonly ScheduleCoach[],
  withExtras = false,
): SlotPatch {
  const patch: SlotPatch = {};
  const title = draft.title.trim();
  const [day] = draft.days;
  const room = draft.room.trim() || USUAL_ROOM;
  const level = draft.level.trim() || USUAL_LEVEL;
  if (title && title !== slot.title) patch.title = title;
  if (draft.kind !== slot.kind) patch.kind = draft.kind;
  if (day !== undefined && day !== slot.dayOfWeek) patch.dayOfWeek = day;
  if (draft.startMinutes !== slot.startMinutes) patch.startMinutes = draft.startMinutes;
  if (draft.durationMin !== slot.durationMin) patch.durationMin = draft.durationMin;
  if (draft.capacity !== slot.capacity) patch.capacity = draft.capacity;
  if (room !== slot.room) patch.room = room;
  if (level !== slot.level) patch.level = level;
  if (draft.coachStaffId !== (slot.coachStaffId ?? null)) {
    const coach = coaches.find(({ staffId }) => staffId === draft.coachStaffId);
    if (coach) {
      patch.coachStaffId = coach.staffId;
      patch.coachName = coach.displayName;
    } else patch.clearCoach = true;
  }
  if (withExtras) {
    const category = draft.category.trim();
    const spotLabel = spotLabelOf(draft);
    if (category !== (slot.category ?? '')) patch.category = category;
    if (spotLabel !== (slot.spotLabel ?? '')) patch.spotLabel = spotLabel;
  }
  return patch;
}
