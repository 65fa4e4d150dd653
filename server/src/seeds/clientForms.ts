import { randomUUID } from 'node:crypto';
import type {
  CoachingFormAnswer,
  CoachingFormTemplate,
} from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { READY_FORMS } from '@corvanta/shared/src/coaching/forms/readyForms.table';
import { toFormContent } from '@corvanta/shared/src/coaching/forms/toFormContent';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { openFormStore, type StoredForm, type StoredTemplate } from '../coaching/formStore.ts';
import type { StoredRelationship } from '../coaching/relationships.ts';
import type { ServerContext } from '../context.ts';

/** By what was asked. */
const TEXTS: Readonly<Record<string, string>> = {
  'What should be different in three months?':
    'I want to play football with my kids and not be the first one to sit down.',
  'Does anything hurt, or did it use to?': 'My left knee, now and then. Stairs are fine again.',
  'What did you try before, and why did it end?': 'An app with ads, until the holidays came.',
  'What are you proud of?': 'Three sessions, although work was mad.',
  'What got in the way?': 'Late meetings on Tuesday and Thursday.',
};

/** The ready questionnaires, as a coach's own. */
export function giveForms(context: ServerContext, coachId: string): StoredTemplate[] {
  const store = openFormStore(context);
  // The list begins with the newest.
  return READY_FORMS.toReversed()
    .map((ready) => {
      const content = toFormContent(ready, inEnglish, randomUUID);
      return store.saveTemplate({ ...content, id: randomUUID(), coachId, version: 1, archivedAt: null });
    })
    .toReversed();
}

interface Asked {
  today: string;
  /** Somebody who hasn't answered has it all before them. */
  isDone: boolean;
}

/** A first talk, a look back at last week, and the next one to come. */
export function answerForms(
  context: ServerContext,
  relationship: StoredRelationship,
  template: CoachingFormTemplate,
  { today, isDone }: Asked,
) {
  const store = openFormStore(context);
  const lastWeek = store.give(relationship, template, {
    assignmentId: randomUUID(),
    dueDate: addDaysYmd(today, -3),
  });
  store.give(relationship, template, { assignmentId: randomUUID(), dueDate: addDaysYmd(today, 4) });
  if (!isDone) return;
  const { forms } = store.listForms(relationship.id, { status: null, size: 10, offset: 0 });
  const answered = [lastWeek, ...forms.filter(({ isOnboarding }) => isOnboarding)];
  for (const form of answered) {
    const submittedAt = new Date(context.now() - 50 * 3_600_000).toISOString();
    store.saveForm({ ...form, status: 'SUBMITTED', submittedAt, version: 2, answers: answersTo(form) });
  }
}

const answersTo = ({ blocks }: StoredForm): CoachingFormAnswer[] =>
  blocks
    .filter(({ kind }) => kind !== 'PARAGRAPH')
    .map(({ id, kind, label, options }, place) => ({
      blockId: id,
      text: TEXTS[label] ?? null,
      rating: kind === 'RATING' ? 6 + (place % 3) : null,
      selectedOptionIds: options.slice(1, 2).map((option) => option.id),
    }));
