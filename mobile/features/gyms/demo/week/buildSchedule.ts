import { DEMO_MINUTE, DEMO_WEEKDAY } from '@corvanta/shared/src/gyms/demoClock';
import { clamp } from '@corvanta/shared/src/utils/clamp';

/** A class as it takes place on every weekday. The counts are those of the demo's evening. */
export interface ClassTemplate {
  id: string;
  /** In minutes after midnight. */
  start: number;
  capacity?: number;
  booked?: number;
  checkedIn?: number;
}

type PlannedClass<Template extends ClassTemplate> = Omit<Template, 'booked' | 'checkedIn'> & {
  /** Missing for classes of the weekend, which stand for themselves. */
  templateId?: string;
};

export interface DemoWeek<Template extends ClassTemplate, Programs> {
  programs: Programs;
  /** Seven days from Monday. */
  week: PlannedClass<Template>[][];
  booked: ReadonlyMap<string, number>;
  checkedIn: ReadonlyMap<string, number>;
}

const WEEKDAYS = [0, 1, 2, 3, 4];
const FRIDAY = 4;
/** A gym with more classes than this ends earlier on Fridays. */
const SHORT_DAY = 3;
/** Each day further ahead, fewer people have booked. */
const BOOKED_LATER = 0.12;
const FRIDAY_SHARE = 0.82;

/** A week in which every class is about as full as on the demo's evening, but never quite the same. */
export function buildSchedule<Template extends ClassTemplate, Programs>(
  weekdays: readonly Template[],
  saturday: readonly Template[],
  sunday: readonly Template[],
  programs: Programs,
): DemoWeek<Template, Programs> {
  const booked = new Map<string, number>();
  const checkedIn = new Map<string, number>();
  const templates = weekdays.toSorted((one, other) => one.start - other.start);

  const planWeekday = (day: number) =>
    templates
      .slice(0, day === FRIDAY && templates.length > SHORT_DAY ? -1 : undefined)
      .map((template): PlannedClass<Template> => {
        const id = `${template.id}-d${day}`;
        if (template.capacity) booked.set(id, countBooked(template, template.capacity, id, day));
        if (hasBegun(template, day) && template.checkedIn !== undefined) {
          checkedIn.set(id, template.checkedIn);
        }
        return { ...withoutCounts(template), id, templateId: template.id };
      });
  const planWeekend = (classes: readonly Template[]) =>
    classes.map((single): PlannedClass<Template> => {
      if (single.capacity && single.booked !== undefined) booked.set(single.id, single.booked);
      return withoutCounts(single);
    });

  const week = [...WEEKDAYS.map(planWeekday), planWeekend(saturday), planWeekend(sunday)];
  return { programs, week, booked, checkedIn };
}

function withoutCounts<Template extends ClassTemplate>({
  booked: _booked,
  checkedIn: _checkedIn,
  ...rest
}: Template) {
  return rest;
}

const hasBegun = ({ start, capacity }: ClassTemplate, day: number) =>
  Boolean(capacity) && day === DEMO_WEEKDAY && start <= DEMO_MINUTE;

function countBooked({ booked = 0 }: ClassTemplate, capacity: number, id: string, day: number): number {
  const ahead = day - DEMO_WEEKDAY;
  if (ahead === 0) return booked;
  const usual = booked / capacity + jitter(id);
  const share = ahead < 0 ? usual : usual * (1 - BOOKED_LATER * ahead) * (day === FRIDAY ? FRIDAY_SHARE : 1);
  return Math.round(capacity * clamp(share, 0, 1));
}

/** From -0.1 to 0.1, and always the same for one class. */
const jitter = (id: string) => ((hash(id) % 21) - 10) / 100;

const hash = (id: string) =>
  Array.from(id).reduce((sum, character) => (sum * 31 + character.charCodeAt(0)) % 10_007, 7);
