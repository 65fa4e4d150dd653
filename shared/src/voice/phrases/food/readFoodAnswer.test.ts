import { expect, test } from 'vitest';
import { readFoodAnswer } from './readFoodAnswer.ts';

const MILK = { prompt: 'Which milk?', answers: ['Whole milk', 'Oat milk', 'Skim milk', '2% milk'] };
const LECHE = { prompt: '¿Qué leche?', answers: ['Leche entera', 'Leche de avena'] };
const FILLING = {
  prompt: 'Which filling?',
  answers: ['Ham', 'Cheese', 'Cream cheese', 'Chicken', 'Mac and cheese'],
};
const CHICKEN = { prompt: 'Which chicken?', answers: ['Chicken breast', 'Chicken thigh'] };
const SIZE = { prompt: 'What size?', answers: ['Small', 'Medium', 'Large', 'Extra large'] };
const EGGS = {
  prompt: 'How many eggs?',
  answers: ['1', '2', '3', '4'],
  takesNumber: true,
  about: 'Omelet',
} as const;
const WEIGHT = {
  prompt: 'How much was it?',
  answers: ['100 g', '200 g'],
  takesNumber: true,
  about: 'Rice',
} as const;

test.each([
  [MILK, 'oat milk', [1]],
  [MILK, 'Oat.', [1]],
  [MILK, 'the skim one please', [2]],
  [MILK, 'two percent milk', [3]],
  [MILK, 'the second one', [1]],
  [MILK, 'milk', []],
  [MILK, 'almond milk', []],
  [MILK, 'a glass of milk', null],
  [MILK, 'add oat milk', null],
  [MILK, 'oatmeal', null],
  [MILK, 'oat milk and a banana', null],
  [LECHE, 'de avena', [1]],
  [LECHE, 'leche de coco', []],
  [FILLING, 'ham and cheese', [0, 1]],
  [FILLING, 'ham, cheese and chicken', [0, 1, 3]],
  [FILLING, 'jamón', null],
  [FILLING, 'mac and cheese', [4]],
  [CHICKEN, 'grilled chicken', []],
  [CHICKEN, 'the thigh', [1]],
  [CHICKEN, 'a coffee', null],
  [SIZE, 'a big one', [2]],
  [SIZE, 'large', [2]],
  [SIZE, 'extra large', [3]],
  [SIZE, 'mediano', [1]],
  [EGGS, 'seven', 7],
  [EGGS, 'it was three eggs', 3],
  [EGGS, 'a dozen', 12],
  [EGGS, 'una', 1],
  [EGGS, 'cinco huevos', null],
  [EGGS, 'three eggs and toast', null],
  [EGGS, 'I had two eggs', 2],
  [EGGS, 'add two eggs', null],
  [WEIGHT, '350 grams', 350],
])('%o: "%s"', (question, heard, expected) => {
  const answer = readFoodAnswer(question, heard);
  expect(answer && ('picks' in answer ? answer.picks : answer.amount)).toEqual(expected);
});
