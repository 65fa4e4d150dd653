import { coachingFormBlockKindEnum } from '../../api/valueSets/coachingFormBlockKindEnum.generated.ts';
import type { CoachingFormAnswer, CoachingFormBlock } from './CoachingForm.ts';

/** The kinds of questions that this version knows. */
export const COACHING_FORM_KINDS = Object.values(coachingFormBlockKindEnum);

export type CoachingFormKind = (typeof COACHING_FORM_KINDS)[number];

export const COACHING_FORM_LIMITS = {
  name: 120,
  description: 1000,
  /** Also the answers of one save. */
  blocks: 30,
  question: 500,
  paragraph: 4000,
  helpText: 1000,
  options: 20,
  option: 200,
  answer: 4000,
} as const;

export const isKnownFormKind = (kind: string) => COACHING_FORM_KINDS.some((known) => known === kind);

export const isFormChoice = (kind: string) => kind === 'SINGLE_CHOICE' || kind === 'MULTIPLE_CHOICE';

export const sameFormId = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

export const formAnswerOf = ({ id }: CoachingFormBlock, answers: readonly CoachingFormAnswer[]) =>
  answers.find(({ blockId }) => sameFormId(blockId, id));

export const newFormBlock = (kind: CoachingFormKind, id: string): CoachingFormBlock => ({
  id,
  kind,
  label: '',
  helpText: null,
  required: false,
  options: [],
});

/** Without spaces around the texts, and without what its kind doesn't have. */
export const formBlocksForSave = (blocks: readonly CoachingFormBlock[]): CoachingFormBlock[] =>
  blocks.map(({ id, kind, label, helpText, required, options }) => ({
    id,
    kind,
    label: label.trim(),
    helpText: (kind !== 'PARAGRAPH' && helpText?.trim()) || null,
    required: kind !== 'PARAGRAPH' && required,
    options: isFormChoice(kind) ? options.map((option) => ({ ...option, label: option.label.trim() })) : [],
  }));

export type FormAnswerChange = Pick<CoachingFormAnswer, 'blockId'> & Partial<CoachingFormAnswer>;

/** The answers with one of them changed. */
export function patchFormAnswer(
  answers: readonly CoachingFormAnswer[],
  change: FormAnswerChange,
): CoachingFormAnswer[] {
  const isMeant = ({ blockId }: CoachingFormAnswer) => sameFormId(blockId, change.blockId);
  return answers.some(isMeant)
    ? answers.map((answer) => (isMeant(answer) ? { ...answer, ...change } : answer))
    : [...answers, { text: null, rating: null, selectedOptionIds: [], ...change }];
}

const chosenOptions = ({ options }: CoachingFormBlock, { selectedOptionIds }: CoachingFormAnswer) =>
  options.filter(({ id }) => selectedOptionIds.some((selected) => sameFormId(selected, id)));

/** What is sent: each answer with what its question takes, in the order of the questions, and no empty ones. */
export function formAnswersForSave(
  blocks: readonly CoachingFormBlock[],
  answers: readonly CoachingFormAnswer[],
): CoachingFormAnswer[] {
  return blocks.flatMap((block) => {
    const answer = formAnswerOf(block, answers);
    if (!answer || block.kind === 'PARAGRAPH') return [];
    const saved = {
      blockId: block.id.toLowerCase(),
      text: (block.kind === 'TEXT' && answer.text?.trim()) || null,
      rating: block.kind === 'RATING' ? answer.rating : null,
      selectedOptionIds: isFormChoice(block.kind)
        ? chosenOptions(block, answer).map(({ id }) => id.toLowerCase())
        : [],
    };
    return saved.text !== null || saved.rating !== null || saved.selectedOptionIds.length > 0 ? [saved] : [];
  });
}

/** An answer as it reads. Null where there is none. */
export function formAnswerText(
  block: CoachingFormBlock,
  answers: readonly CoachingFormAnswer[],
): string | null {
  const answer = formAnswerOf(block, answers);
  if (!answer || block.kind === 'PARAGRAPH') return null;
  if (block.kind === 'RATING') return answer.rating === null ? null : `${answer.rating} / 10`;
  if (!isFormChoice(block.kind)) return answer.text?.trim() || null;
  return (
    chosenOptions(block, answer)
      .map(({ label }) => label)
      .join(', ') || null
  );
}
