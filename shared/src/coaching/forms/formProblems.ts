import { type Phrase, phrase } from '../../localization/phrase.ts';
import { wholeText } from '../../units/numberText.ts';
import type { CoachingFormAnswer, CoachingFormBlock } from './CoachingForm.ts';
import {
  COACHING_FORM_LIMITS as LIMITS,
  formAnswerOf,
  isFormChoice,
  isKnownFormKind,
  sameFormId,
} from './coachingForms.ts';

const isFormId = (id: string) => /^[\w-]{1,64}$/.test(id);

/** What keeps a questionnaire from being saved, the first thing first. */
export function formTemplateProblem(
  name: string,
  blocks: readonly CoachingFormBlock[],
  description?: string | null,
): Phrase | null {
  if (!name.trim()) return phrase('Give the form a name.');
  if (name.trim().length > LIMITS.name) return phrase('Keep the form name to 120 characters.');
  if ((description ?? '').length > LIMITS.description) {
    return phrase('Keep the reference description to 1,000 characters.');
  }
  if (blocks.length === 0) return phrase('Add a question.');
  if (blocks.length > LIMITS.blocks) return phrase('A form holds up to 30 questions.');
  const ids = new Set<string>();
  for (const [place, block] of blocks.entries()) {
    const problem = blockProblem(block, place + 1, ids);
    if (problem) return problem;
  }
  return blocks.every(({ kind }) => kind === 'PARAGRAPH')
    ? phrase('Add at least one question for the client to answer.')
    : null;
}

function blockProblem(block: CoachingFormBlock, n: number, ids: Set<string>): Phrase | null {
  const { id, kind, label, helpText, required, options } = block;
  if (!isFormId(id) || ids.has(id.toLowerCase())) {
    return phrase('Each question needs its own identity. Add it again.');
  }
  ids.add(id.toLowerCase());
  if (!isKnownFormKind(kind)) return phrase('Choose a supported question type.');
  if (!label.trim()) return phrase('Number {n} has no text yet.', { n });
  const longest = kind === 'PARAGRAPH' ? LIMITS.paragraph : LIMITS.question;
  if (label.trim().length > longest) {
    return phrase('Shorten number {n}. It can be up to {limit} characters.', {
      n,
      limit: wholeText(longest),
    });
  }
  if ((helpText ?? '').length > LIMITS.helpText) {
    return phrase('Keep the help text on number {n} to 1,000 characters.', { n });
  }
  if (kind === 'PARAGRAPH' && required) return phrase('Instructions do not need an answer.');
  if (!isFormChoice(kind)) {
    return options.length > 0 ? phrase('Only choice questions can have answer options.') : null;
  }
  if (options.length < 2 || options.length > LIMITS.options) {
    return phrase('Give question {n} between 2 and 20 options.', { n });
  }
  return optionsProblem(options, n);
}

function optionsProblem(options: CoachingFormBlock['options'], n: number): Phrase | null {
  const ids = new Set<string>();
  const labels = new Set<string>();
  for (const option of options) {
    const id = option.id.toLowerCase();
    const label = option.label.trim().toLowerCase();
    if (!isFormId(id) || ids.has(id)) {
      return phrase('Each option in question {n} needs its own identity.', { n });
    }
    if (!label) return phrase('An option in question {n} has no text yet.', { n });
    if (option.label.trim().length > LIMITS.option || labels.has(label)) {
      return phrase('Give each option in question {n} a different label of up to 200 characters.', { n });
    }
    ids.add(id);
    labels.add(label);
  }
  return null;
}

/** What keeps answers from being saved, or from being sent to the coach. */
export function formAnswersProblem(
  blocks: readonly CoachingFormBlock[],
  answers: readonly CoachingFormAnswer[],
  isSubmitting: boolean,
): Phrase | null {
  if (formTemplateProblem('Assigned form', blocks)) {
    return phrase(
      'This form cannot be edited in this app version. Reload it or update the app before answering.',
    );
  }
  if (answers.length > LIMITS.blocks) return phrase('Use one answer for each question.');
  const answered = new Set<string>();
  for (const answer of answers) {
    const id = answer.blockId.toLowerCase();
    const block = blocks.find((one) => sameFormId(one.id, id));
    if (!block || block.kind === 'PARAGRAPH' || answered.has(id)) {
      return phrase('These answers do not match the assigned form. Reload it before saving.');
    }
    answered.add(id);
    const problem = answerProblem(block, answer);
    if (problem) return problem;
  }
  const open = isSubmitting && blocks.find((block) => block.required && !isAnswered(block, answers));
  return open ? phrase('Answer "{question}" before submitting.', { question: open.label }) : null;
}

function answerProblem(block: CoachingFormBlock, answer: CoachingFormAnswer): Phrase | null {
  const { kind, options, label } = block;
  const { text, rating, selectedOptionIds } = answer;
  if ((text ?? '').length > LIMITS.answer) {
    return phrase('The answer to "{question}" can be up to 4,000 characters.', { question: label });
  }
  if (kind !== 'TEXT' && text?.trim()) return phrase('Only written questions accept text answers.');
  if (kind !== 'RATING' && rating !== null) return phrase('Only rating questions accept a rating.');
  if (rating !== null && !(Number.isInteger(rating) && rating >= 1 && rating <= 10)) {
    return phrase('Choose a rating from 1 to 10.');
  }
  if (!isFormChoice(kind) && selectedOptionIds.length > 0) {
    return phrase('Only choice questions accept selected options.');
  }
  const selected = new Set(selectedOptionIds.map((id) => id.toLowerCase()));
  const most = kind === 'SINGLE_CHOICE' ? 1 : LIMITS.options;
  if (selected.size < selectedOptionIds.length || selected.size > most) {
    return phrase('Check the selected answer options.');
  }
  return [...selected].every((id) => options.some((option) => sameFormId(option.id, id)))
    ? null
    : phrase('Choose options from the assigned form.');
}

/** Instructions need no answer. */
function isAnswered(block: CoachingFormBlock, answers: readonly CoachingFormAnswer[]): boolean {
  if (block.kind === 'PARAGRAPH') return true;
  const answer = formAnswerOf(block, answers);
  if (!answer) return false;
  if (block.kind === 'TEXT') return Boolean(answer.text?.trim());
  return block.kind === 'RATING' ? answer.rating !== null : answer.selectedOptionIds.length > 0;
}
