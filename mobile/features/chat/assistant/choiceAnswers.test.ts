import { expect, test } from 'vitest';
import {
  collectClaudeChoiceAnswers,
  formatClaudeChoiceResponse,
  isClaudeChoiceComplete,
} from './choiceAnswers';

const one = { prompt: 'Which meal', allowMultiple: false };
const many = { prompt: 'With what? ', allowMultiple: true };

test('a typed answer replaces the pick where one is wanted, and comes last where several are', () => {
  const picks = { 0: ['Lunch', 'Dinner'], 1: ['Salt', 'Butter'] };
  const answers = collectClaudeChoiceAnswers([one, many], picks, { 0: ' Brunch ', 1: 'jam' });
  expect(answers).toEqual({ 0: ['Brunch'], 1: ['Salt', 'Butter', 'jam'] });
  expect(collectClaudeChoiceAnswers([one], picks, { 0: '  ' })).toEqual({ 0: ['Lunch'] });
  expect(formatClaudeChoiceResponse([one, many], answers)).toBe(
    'Which meal: Brunch\nWith what? Salt, Butter, jam',
  );
});

test('each question needs an answer, and one alone is answered without being repeated', () => {
  expect(isClaudeChoiceComplete([], {})).toBe(false);
  expect(isClaudeChoiceComplete([one, many], { 1: ['Salt'] })).toBe(false);
  expect(isClaudeChoiceComplete([one], { 0: ['Lunch'] })).toBe(true);
  expect(formatClaudeChoiceResponse([one, many], { 1: ['Salt'] })).toBe('With what? Salt');
  expect(formatClaudeChoiceResponse([many], { 0: ['Salt', 'Butter'] })).toBe('Salt, Butter');
});
