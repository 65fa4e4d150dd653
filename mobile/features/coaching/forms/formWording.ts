import type {
  CoachingFormAssignment,
  CoachingFormBlock,
  CoachingFormScheduleItem,
} from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { isKnownFormKind } from '@corvanta/shared/src/coaching/forms/coachingForms';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { addDaysYmd, isYmd } from '@corvanta/shared/src/utils/localDay';
import { formatDate } from '#/lib/localization/formatDate';
import type { Locale } from '#/lib/localization/locales';
import { mondayOf } from '@corvanta/shared/src/utils/weekStartIso';

type Role = 'coach' | 'client';

const DAY_OF_YEAR = { month: 'short', day: 'numeric', year: 'numeric' } as const;

/** A day such as "Wed, Jan 15, 2025". What is no day is left as it is. */
export const formatFormDate = (day: string, language: Locale): string =>
  isYmd(day)
    ? formatDate(new Date(`${day}T12:00:00Z`), language, {
        weekday: 'short',
        ...DAY_OF_YEAR,
        timeZone: 'UTC',
      })
    : day;

export function questionCount(blocks: readonly CoachingFormBlock[]): Phrase {
  const count = blocks.filter(({ kind }) => kind !== 'PARAGRAPH').length;
  return count === 1 ? phrase('1 question') : phrase('{count} questions', { count });
}

/** Where a questionnaire stands, for the side that reads it. */
export function formStatusLine(
  { status, submittedAt, dueDate, canEdit }: CoachingFormAssignment,
  today: string,
  role: Role,
  language: Locale,
  timeZone?: string,
): Phrase {
  if (status === 'CANCELLED') return phrase('Cancelled');
  if (status === 'SUBMITTED') {
    const at = new Date(submittedAt ?? Number.NaN);
    if (Number.isNaN(at.getTime())) return phrase('Submitted');
    const date = formatDate(at, language, { ...DAY_OF_YEAR, ...(timeZone && { timeZone }) });
    return phrase('Submitted {date}', { date });
  }
  const date = formatFormDate(dueDate, language);
  if (dueDate > today) {
    if (role === 'coach') return phrase('Scheduled for {date}', { date });
    return canEdit ? phrase('Open now') : phrase('Opens {date}', { date });
  }
  return dueDate === today ? phrase('Available today') : phrase('Waiting since {date}', { date });
}

/** Why nothing can be answered. Null when it can. */
export function formReadOnlyReason(
  { blocks, canEdit, status, dueDate }: CoachingFormAssignment,
  today: string,
  role: Role,
  language: Locale,
): Phrase | null {
  if (!blocks.every(({ kind }) => isKnownFormKind(kind))) {
    return phrase(
      'This form has a question type this version of Corvanta does not know yet, so nothing here can be changed. Update Corvanta to answer it.',
    );
  }
  if (canEdit) return null;
  if (status === 'CANCELLED') {
    return role === 'coach'
      ? phrase('This form was cancelled. Whatever was saved before then is kept here.')
      : phrase('Your coach cancelled this form. Anything you saved before then is kept here.');
  }
  if (role === 'client' && status === 'PENDING' && dueDate > today) {
    return phrase('This form opens on {date}. You can read it now and answer it from that day.', {
      date: formatFormDate(dueDate, language),
    });
  }
  return phrase('Coaching has ended, so these answers can no longer be changed.');
}

const WEEKS_SHOWN = 14;

export const formScheduleDates = (first: string, length = WEEKS_SHOWN): string[] =>
  Array.from({ length }, (_, days) => addDaysYmd(first, days));

/** Schedules begin on Mondays, whatever the person's own week does. */
export const formScheduleMonday = mondayOf;

export function formScheduleStatus({ status, dueDate }: CoachingFormScheduleItem, today: string): Phrase {
  if (status === 'SUBMITTED') return phrase('Submitted');
  if (dueDate < today) return phrase('Waiting');
  return dueDate === today ? phrase('Available today') : phrase('Scheduled');
}
