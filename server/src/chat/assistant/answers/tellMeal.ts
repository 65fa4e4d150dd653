import { buildDiaryDay } from '@corvanta/shared/src/food/nutrition/diary/buildDiaryDay';
import { entryMacros } from '@corvanta/shared/src/food/nutrition/diary/entryMacros';
import { mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import { roundTo, wholeText } from '@corvanta/shared/src/units/numberText';
import { type Answer, dataTable, toAnswerCard } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import type { Period } from '../understand/Wish.ts';
import { readMealName } from './logFood.ts';

/** The foods of one meal. Null where a question names no meal, or several days. */
export function tellMeal(asker: Asker, sentence: string, period: Period): Answer | null {
  const { t, system } = asker;
  const slot = readMealName(sentence);
  if (!slot || period.from !== period.to) return null;
  const date = asker.daysOf(period).from;
  const day = asker.rows
    .readAll(asker.userId, 'diary_entries')
    .filter(({ entryDate, mealSlot }) => entryDate === date && mealSlot === slot);
  const values = { meal: mealSlotLabel(slot), when: period.name };
  const [eaten] = buildDiaryDay(day).slots;
  if (!eaten) return { text: t('{meal} {when}: nothing is in your diary.', values) };
  const nameOf = ({ macroSnapshot }: (typeof day)[number]) => macroSnapshot?.name ?? t('Food');
  return {
    text: t('{meal} {when}: {foods}. That makes {energy}.', {
      ...values,
      foods: eaten.entries.map(nameOf).join(', '),
      energy: `${wholeText(eaten.totals.kcal)} ${getEnergyUnitLabel(system)}`,
    }),
    answerCard: toAnswerCard({ title: t(values.meal), subtitle: asker.asTitle(period.name) }, [
      dataTable(
        [{ label: t('Food') }, { label: t('Energy'), unit: 'kcal' }, { label: t('Protein'), unit: 'g' }],
        eaten.entries.map((entry) => {
          const { kcal, proteinG } = entryMacros(entry);
          return [nameOf(entry), roundTo(kcal, 0), roundTo(proteinG, 0)];
        }),
      ),
    ]),
  };
}
