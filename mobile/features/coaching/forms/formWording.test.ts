import type { CoachingFormAssignment } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { expect, test } from 'vitest';
import { formReadOnlyReason, formScheduleDates, formScheduleMonday, formStatusLine } from './formWording';

const TODAY = '2025-01-15';

const form = (changes: Partial<CoachingFormAssignment> = {}): CoachingFormAssignment => ({
  id: 'form',
  relationshipId: 'pair',
  name: 'First talk',
  status: 'PENDING',
  dueDate: TODAY,
  canEdit: true,
  isOnboarding: false,
  blocks: [],
  answers: [],
  version: 1,
  ...changes,
});

const later = { dueDate: '2025-01-17', canEdit: false };

test.each<[Partial<CoachingFormAssignment>, 'coach' | 'client', string]>([
  [{}, 'client', 'Available today'],
  [{ dueDate: '2025-01-14' }, 'coach', 'Waiting since Tue, Jan 14, 2025'],
  [later, 'client', 'Opens Fri, Jan 17, 2025'],
  [later, 'coach', 'Scheduled for Fri, Jan 17, 2025'],
  [{ ...later, canEdit: true }, 'client', 'Open now'],
  [{ dueDate: 'soon' }, 'client', 'Opens soon'],
  [{ status: 'SUBMITTED', submittedAt: '2025-01-14T23:30:00Z' }, 'coach', 'Submitted Jan 15, 2025'],
  [{ status: 'SUBMITTED', submittedAt: 'once' }, 'coach', 'Submitted'],
  [{ status: 'CANCELLED', submittedAt: '2025-01-14T23:30:00Z' }, 'client', 'Cancelled'],
])('%o reads for a %s: %s', (changes, role, text) => {
  const shown = form({ canEdit: false, ...changes });
  expect(inEnglish(formStatusLine(shown, TODAY, role, 'en-US', 'Europe/Berlin'))).toBe(text);
});

const drawn = { id: 'a', kind: 'DRAWING', label: 'Draw', helpText: null, required: false, options: [] };

test.each<[string, Partial<CoachingFormAssignment>, RegExp]>([
  ['one that is open', {}, /^open$/],
  ['one of a later version', { blocks: [drawn] }, /^This form has a question type/],
  ['one to come', later, /^This form opens on Fri, Jan 17, 2025\./],
  ['one that was cancelled', { status: 'CANCELLED', canEdit: false }, /^Your coach cancelled/],
  ['one of an earlier coach', { status: 'SUBMITTED', canEdit: false }, /^Coaching has ended/],
])('a client learns why %s is closed, if it is', (_which, changes, text) => {
  const reason = formReadOnlyReason(form(changes), TODAY, 'client', 'en-US');
  expect(reason ? inEnglish(reason) : 'open').toMatch(text);
});

test('two weeks begin on a Monday, and skip no day when the clocks change', () => {
  expect(['2025-03-24', '2025-03-30', '2025-03-31'].map(formScheduleMonday)).toEqual([
    '2025-03-24',
    '2025-03-24',
    '2025-03-31',
  ]);
  const days = formScheduleDates('2025-03-24');
  expect([days.length, new Set(days).size, days.at(-1)]).toEqual([14, 14, '2025-04-06']);
});
