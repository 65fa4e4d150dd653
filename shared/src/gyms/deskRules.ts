import { type Phrase, phrase } from '../localization/phrase.ts';

export type DeskAction = 'checkIn' | 'checkOut';

/** What the front desk looks for. One letter would find half the gym. */
export function deskQuery(typed: string): string | null {
  const text = typed.trim();
  return text.length < 2 ? null : text;
}

export function deskAction(member: { status: string; checkedInNow: boolean }): DeskAction | null {
  if (member.status !== 'ACTIVE') return null;
  return member.checkedInNow ? 'checkOut' : 'checkIn';
}

export const deskToastLine = (name: string, action: DeskAction): Phrase =>
  action === 'checkIn' ? phrase('{name} checked in', { name }) : phrase('{name} checked out', { name });

/** How far a new gym has come, and what is next. */
export function setupLine(steps: readonly { title: Phrase; done: boolean }[]): Phrase {
  const next = steps.find(({ done }) => !done);
  const counts = { done: steps.filter(({ done }) => done).length, total: steps.length };
  return next
    ? phrase('{done} of {total} set up · Next: {next}', { ...counts, next: next.title })
    : phrase('{done} of {total} set up', counts);
}
