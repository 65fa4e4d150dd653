/*
 * Holds the written calls that the lab can play, and the foods they log. Each script brings a
 * title for its chip, the turns that buildCallTimeline plays, and the sentence that recapFor puts
 * above what was kept. Foods are checked against LabFood by satisfies while their keys stay known,
 * so a misspelt key fails to compile. The calories in a receipt's text are typed by hand and must
 * equal the sum of its foods, which callLab.test.ts checks.
 */
import type { CallScript, LabFood } from './CallScript';

/** Energy and macronutrients as in the tables of the USDA, for the amounts that are said. */
const FOODS = {
  eggs: { label: '2 boiled eggs', calories: 155, proteinG: 12.6, carbsG: 1.1, fatG: 10.6 },
  slice: { label: '1 slice of wholemeal bread', calories: 81, proteinG: 4, carbsG: 13.8, fatG: 1.1 },
  slices: { label: '2 slices of wholemeal bread', calories: 162, proteinG: 8, carbsG: 27.6, fatG: 2.2 },
  banana: { label: '1 banana', calories: 105, proteinG: 1.3, carbsG: 27, fatG: 0.4 },
  oatmeal: { label: '1 bowl of oatmeal', calories: 166, proteinG: 5.9, carbsG: 28.1, fatG: 3.6 },
  blueberries: { label: '1 handful of blueberries', calories: 42, proteinG: 0.5, carbsG: 10.7, fatG: 0.2 },
  yogurt: { label: '1 cup of skyr', calories: 107, proteinG: 18.7, carbsG: 6.8, fatG: 0.3 },
} satisfies Record<string, LabFood>;

/**
 * The scripts take different paths. In the first, the edit replaces the log before it, so its
 * foods list the whole meal again: 155 + 162 = 317 kcal, and with the banana the recap comes to
 * 422. The bench timer shows a receipt but doesn't land, so two sets remain. The bad line fails in
 * its first turn, which has no logs, and only the repeat lands, with 166 + 42 = 208 kcal. In the
 * last, three logs land one by one, and each receipt offers to undo its own until the next is
 * shown.
 */
export const CALL_SCRIPTS: readonly CallScript[] = [
  {
    id: 'breakfast',
    title: 'Breakfast',
    recap: 'That was quick. This is what I have noted:',
    turns: [
      {
        you: 'I had two boiled eggs and a slice of wholemeal bread',
        ziv: 'Two eggs and a slice of bread. Anything else?',
        logs: [
          {
            text: '2 eggs and bread · 236 kcal',
            kind: 'food',
            line: 'Eggs and bread',
            foods: [FOODS.eggs, FOODS.slice],
          },
        ],
      },
      {
        you: 'Make that two slices',
        ziv: 'Two slices it is.',
        logs: [
          {
            text: 'Now 2 slices · 317 kcal',
            kind: 'edit',
            line: 'Eggs and bread',
            foods: [FOODS.eggs, FOODS.slices],
          },
        ],
      },
      {
        you: 'And a banana on the way out',
        ziv: 'Good one before training. Have a nice morning!',
        logs: [{ text: '1 banana · 105 kcal', kind: 'food', line: 'Banana', foods: [FOODS.banana] }],
      },
    ],
  },
  {
    id: 'bench',
    title: 'Bench press',
    recap: 'Good session. This is what I have noted:',
    turns: [
      {
        you: 'Bench press sixty kilos eight reps',
        ziv: 'Eight at sixty. Take two minutes.',
        logs: [
          { text: 'Bench press · 60 kg × 8', kind: 'set', line: 'Bench press, 60 kg × 8' },
          { text: 'Rest · 2:00', kind: 'timer', line: 'Rest, 2:00' },
        ],
      },
      {
        you: 'Same again but only seven',
        ziv: 'Seven is fine. Stay at sixty for the last one.',
        logs: [{ text: 'Bench press · 60 kg × 7', kind: 'set', line: 'Bench press, 60 kg × 7' }],
      },
    ],
  },
  {
    id: 'bad-line',
    title: 'Bad line',
    recap: 'The line was bad, but this has come through:',
    turns: [
      {
        you: 'A bowl of oatmeal with blueberries',
        ziv: 'I lost you for a moment. Please say that again.',
        trouble: true,
      },
      {
        you: 'Oatmeal with blueberries',
        ziv: 'Now I have it.',
        logs: [
          {
            text: 'Oatmeal with blueberries · 208 kcal',
            kind: 'food',
            line: 'Oatmeal with blueberries',
            foods: [FOODS.oatmeal, FOODS.blueberries],
          },
        ],
      },
    ],
  },
  {
    id: 'all-undone',
    title: 'Take it back',
    recap: 'You have kept this:',
    turns: [
      {
        you: 'I drank a glass of water',
        ziv: 'Cheers.',
        logs: [{ text: 'Water · 250 ml', kind: 'water', line: 'Water, 250 ml' }],
      },
      {
        you: 'Seventy eight point four this morning',
        ziv: 'Noted. Undo stands beside it until the next one comes.',
        logs: [{ text: 'Weight · 78.4 kg', kind: 'weight', line: 'Weight, 78.4 kg' }],
      },
      {
        you: 'And a cup of skyr',
        ziv: 'Each of the three could be taken back while it showed.',
        logs: [{ text: 'Skyr · 107 kcal', kind: 'food', line: 'Skyr', foods: [FOODS.yogurt] }],
      },
    ],
  },
];
