import { randomUUID } from 'node:crypto';
import { buildInstanceFromConfig } from '@corvanta/shared/src/goals/buildGoal';
import { buildDefaultGoalCatalog } from '@corvanta/shared/src/goals/goalCatalog';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { GoalProgressEntry } from '@corvanta/shared/src/goals/GoalProgressEntry';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { addDaysYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';

/** The goals of people who have kept some, under their headings. */
const LIST = [
  ['Mornings', ['default-drink-water', 'default-stretch', 'default-vitamins']],
  ['Training', ['default-workouts', 'default-pushups']],
  ['Evenings', ['default-read', 'default-mood', 'default-sleep-quality']],
] as const;

/** What is done on a good day. */
const FULL: Partial<Record<GoalInstance['measurementType'], number>> = {
  CHECKBOX: 1,
  COUNTER: 3,
  STAR_RATING: 8,
  EMOJI_CHOICE: 4,
};

/** A habit slips now and then, and more often on Sundays. */
const isSkipped = (day: number, goal: number) =>
  (day + 3 * goal) % 9 === 0 || (day % 7 === 3 && goal % 2 === 0);

/** Goals that were kept for so many days up to yesterday. */
export function goalHistory(creatorProfileId: string, days: number, nowMs: number) {
  const today = toLocalYmd(new Date(nowMs));
  const catalog = buildDefaultGoalCatalog(inEnglish);
  const goals: GoalInstance[] = [];
  const entries: GoalProgressEntry[] = [];
  const items: object[] = [];
  for (const [title, ids] of LIST) {
    items.push({ type: 'heading', sectionId: randomUUID(), title });
    for (const config of catalog.filter(({ goalConfigId }) => ids.some((id) => id === goalConfigId))) {
      const goal = buildInstanceFromConfig(randomUUID(), config, creatorProfileId, {
        startDate: addDaysYmd(today, -days),
      });
      items.push({ type: 'goal', goalInstanceId: goal.goalInstanceId });
      goals.push(goal);
      if (goal.trackingSource !== 'MANUAL') continue;
      for (let ago = 1; ago <= days; ago += 1) {
        if (isSkipped(ago, goals.length)) continue;
        const full = FULL[goal.measurementType] ?? goal.target ?? 1;
        const entryDate = addDaysYmd(today, -ago);
        entries.push({
          creatorGoalProgressId: randomUUID(),
          goalInstanceId: goal.goalInstanceId,
          creatorProfileId,
          entryDate,
          sourceKey: null,
          value: ago % 5 === 0 && full > 1 ? Math.ceil(full / 2) : full,
          loggedAt: `${entryDate}T18:00:00.000Z`,
        });
      }
    }
  }
  return { goals, entries, layout: { goalLayoutId: randomUUID(), itemsJson: JSON.stringify(items) } };
}
