import { type Phrase, phrase } from '../../localization/phrase.ts';
import { amountText } from '../../units/numberText.ts';
import { isYmd } from '../../utils/localDay.ts';
import type { ClientNoteContent } from './ClientNote.ts';

export const CLIENT_NOTE_LIMITS = {
  firstDay: '2000-01-01',
  lastDay: '2099-12-31',
  title: 120,
  body: 10_000,
  pageSize: 10,
} as const;

export const isNoteDay = (day: string) =>
  isYmd(day) && day >= CLIENT_NOTE_LIMITS.firstDay && day <= CLIENT_NOTE_LIMITS.lastDay;

/** What keeps a note from being saved. */
export function clientNoteProblem({ noteDate, title, body }: ClientNoteContent): Phrase | null {
  const { title: mostOfTitle, body: mostOfBody } = CLIENT_NOTE_LIMITS;
  if (!isNoteDay(noteDate)) return phrase('Pick the date this note is about.');
  if (!body.trim()) return phrase('Write the note before saving it.');
  if (body.length > mostOfBody) {
    return phrase('Keep the note under {max} characters.', { max: amountText(mostOfBody) });
  }
  return (title ?? '').trim().length > mostOfTitle
    ? phrase('Keep the title under {max} characters.', { max: mostOfTitle })
    : null;
}

/** Whether two people would read the same note. */
export const isSameNote = (one: ClientNoteContent, other: ClientNoteContent) =>
  one.noteDate === other.noteDate &&
  (one.title ?? '').trim() === (other.title ?? '').trim() &&
  one.body.trim() === other.body.trim() &&
  one.isPinned === other.isPinned;
