import { COACHING_FORM_KINDS } from '@corvanta/shared/src/coaching/forms/coachingForms';
import { formTemplateProblem } from '@corvanta/shared/src/coaching/forms/formProblems';
import { READY_FORMS } from '@corvanta/shared/src/coaching/forms/readyForms.table';
import { toFormContent } from '@corvanta/shared/src/coaching/forms/toFormContent';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { expect, test } from 'vitest';
import { addBlock, contentOf, moveBlock, withKind, withOption } from './templateDraft';

let count = 0;
const newId = () => `id-${(count += 1)}`;

test('a question keeps what its new kind has, too', () => {
  const [choice] = addBlock([], 'SINGLE_CHOICE', newId);
  if (!choice) throw new Error('There is no question.');
  const asked = { ...choice, required: true, helpText: 'Be honest' };
  expect(withKind(asked, 'MULTIPLE_CHOICE', newId).options).toBe(asked.options);
  const told = withKind(asked, 'PARAGRAPH', newId);
  expect(told).toMatchObject({ options: [], required: false, helpText: null });
  expect(withKind(told, 'SINGLE_CHOICE', newId).options).toHaveLength(2);
});

test('a form and a choice have an end', () => {
  let blocks = addBlock([], 'SINGLE_CHOICE', newId);
  for (let more = 0; more < 40; more += 1) blocks = addBlock(blocks, 'TEXT', newId);
  expect(blocks).toHaveLength(30);
  let [choice] = blocks;
  for (let more = 0; more < 40; more += 1) choice = choice && withOption(choice, newId);
  expect(choice?.options).toHaveLength(20);
  const [first, second] = blocks;
  expect(moveBlock(blocks, second?.id ?? '', -1).slice(0, 2)).toEqual([second, first]);
  expect(moveBlock(blocks, first?.id ?? '', -1)).toBe(blocks);
});

test('the ready questionnaires can be saved as they are, and use every kind', () => {
  const forms = READY_FORMS.map((ready) => contentOf(toFormContent(ready, inEnglish, newId)));
  expect(
    forms.map(({ name, blocks, description }) => formTemplateProblem(name, blocks, description)),
  ).toEqual(forms.map(() => null));
  const kinds = new Set(forms.flatMap(({ blocks }) => blocks.map(({ kind }) => kind)));
  expect([...kinds].toSorted()).toEqual(COACHING_FORM_KINDS.toSorted());
});
