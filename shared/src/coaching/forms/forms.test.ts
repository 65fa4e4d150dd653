import { describe, expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import type { CoachingFormAnswer, CoachingFormBlock } from './CoachingForm.ts';
import { formAnswersForSave, formAnswerText, patchFormAnswer } from './coachingForms.ts';
import { parseCoachingFormNotificationTarget } from './formNotification.ts';
import { formAnswersProblem, formTemplateProblem } from './formProblems.ts';

const block = (changes: Partial<CoachingFormBlock> = {}): CoachingFormBlock => ({
  id: 'a',
  kind: 'TEXT',
  label: 'Why?',
  helpText: null,
  required: false,
  options: [],
  ...changes,
});
const options = [
  { id: 'Yes', label: 'Yes' },
  { id: 'no', label: 'No' },
  { id: 'maybe', label: 'Perhaps' },
];
const choice = (changes: Partial<CoachingFormBlock> = {}) =>
  block({ id: 'C', kind: 'MULTIPLE_CHOICE', options, ...changes });
const answer = (changes: Partial<CoachingFormAnswer> = {}): CoachingFormAnswer => ({
  blockId: 'a',
  text: null,
  rating: null,
  selectedOptionIds: [],
  ...changes,
});

const paragraph = block({ kind: 'PARAGRAPH' });

test.each<[string, CoachingFormBlock[], string | null]>([
  ['nothing asked', [], 'Add a question.'],
  [
    'ids that differ in case',
    [block(), block({ id: 'A' })],
    'Each question needs its own identity. Add it again.',
  ],
  ['an unknown kind', [block({ kind: 'DRAWING' })], 'Choose a supported question type.'],
  ['no text', [block(), block({ id: 'b', label: '  ' })], 'Number 2 has no text yet.'],
  [
    'a long question',
    [block({ label: 'x'.repeat(501) })],
    'Shorten number 1. It can be up to 500 characters.',
  ],
  [
    'long instructions',
    [block({ kind: 'PARAGRAPH', label: 'x'.repeat(4001) })],
    'Shorten number 1. It can be up to 4,000 characters.',
  ],
  ['one option', [choice({ options: options.slice(0, 1) })], 'Give question 1 between 2 and 20 options.'],
  [
    'twice the same option',
    [choice({ options: [...options, { id: 'x', label: ' yes ' }] })],
    'Give each option in question 1 a different label of up to 200 characters.',
  ],
  ['the same option elsewhere', [choice(), choice({ id: 'd' })], null],
  [
    'options of instructions',
    [block({ kind: 'PARAGRAPH', options })],
    'Only choice questions can have answer options.',
  ],
  ['only instructions', [paragraph], 'Add at least one question for the client to answer.'],
])('a template with %s', (_what, blocks, expected) => {
  const problem = formTemplateProblem('Form', blocks);
  expect(problem && inEnglish(problem)).toBe(expected);
});

const rating = block({ kind: 'RATING' });

test.each<[string, CoachingFormBlock, CoachingFormAnswer[], boolean, string | null]>([
  ['a rating of 7.5', rating, [answer({ rating: 7.5 })], false, 'Choose a rating from 1 to 10.'],
  ['spaces beside a rating', rating, [answer({ text: ' ', rating: 7 })], false, null],
  ['a rating of a text', block(), [answer({ rating: 11 })], false, 'Only rating questions accept a rating.'],
  [
    'two answers to one question',
    block(),
    [answer(), answer({ blockId: 'A' })],
    false,
    'These answers do not match the assigned form. Reload it before saving.',
  ],
  [
    'two options of one choice',
    choice({ kind: 'SINGLE_CHOICE' }),
    [answer({ blockId: 'c', selectedOptionIds: ['yes', 'no'] })],
    false,
    'Check the selected answer options.',
  ],
  [
    'an option in two ways of writing',
    choice(),
    [answer({ blockId: 'c', selectedOptionIds: ['yes', 'YES'] })],
    false,
    'Check the selected answer options.',
  ],
  [
    'an unknown option',
    choice(),
    [answer({ blockId: 'c', selectedOptionIds: ['often'] })],
    false,
    'Choose options from the assigned form.',
  ],
  [
    'spaces where an answer is due',
    block({ required: true }),
    [answer({ text: ' ' })],
    true,
    'Answer "Why?" before submitting.',
  ],
  ['the same, to go on later', block({ required: true }), [answer({ text: ' ' })], false, null],
  [
    'a question of a later version',
    block({ kind: 'DRAWING' }),
    [],
    false,
    'This form cannot be edited in this app version. Reload it or update the app before answering.',
  ],
])('answers with %s', (_what, asked, answers, isSubmitting, expected) => {
  const problem = formAnswersProblem([asked], answers, isSubmitting);
  expect(problem && inEnglish(problem)).toBe(expected);
});

describe('answers', () => {
  test('are sent and read in the order of the form', () => {
    const blocks = [choice(), block(), rating];
    const answers = [
      answer({ text: '  ' }),
      answer({ blockId: 'c', selectedOptionIds: ['MAYBE', 'yes', 'gone'] }),
    ];
    expect(formAnswersForSave(blocks, answers)).toEqual([
      answer({ blockId: 'c', selectedOptionIds: ['yes', 'maybe'] }),
    ]);
    expect(formAnswerText(choice(), answers)).toBe('Yes, Perhaps');
    expect(formAnswerText(rating, [answer({ rating: 7 })])).toBe('7 / 10');
  });

  test('are changed one by one', () => {
    const first = patchFormAnswer([], { blockId: 'a', text: 'Hi' });
    expect(patchFormAnswer(first, { blockId: 'A', text: 'Ho' })).toEqual([
      answer({ blockId: 'A', text: 'Ho' }),
    ]);
  });
});

test('a notification names four people and things, or leads nowhere', () => {
  const id = (digit: string) => `${digit.repeat(8)}-AAAA-4aaa-8aaa-${digit.repeat(12)}`;
  const metadata = {
    recipientUserId: id('1'),
    clientId: id('2'),
    relationshipId: id('3'),
    assignmentId: id('4'),
    formName: 'x'.repeat(121),
  };
  const target = parseCoachingFormNotificationTarget(JSON.stringify(metadata));
  expect(target).toEqual({
    recipientUserId: id('1').toLowerCase(),
    clientId: id('2').toLowerCase(),
    relationshipId: id('3').toLowerCase(),
    assignmentId: id('4').toLowerCase(),
  });
  for (const wrong of ['{', [], null, { ...metadata, clientId: '00000000-0000-0000-0000-000000000000' }]) {
    expect(parseCoachingFormNotificationTarget(wrong)).toBeNull();
  }
});
