import { buildCustomConfig, buildInstanceFromConfig } from '@corvanta/shared/src/goals/buildGoal';
import { serializeLayoutItems } from '@corvanta/shared/src/goals/goalLayoutItems';
import { createMealPlan } from '@corvanta/shared/src/food/meal-plans/createMealPlan';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { openCoaching } from '../../../server/src/coaching/openCoaching.ts';
import { inTransaction } from '../../../server/src/database/inTransaction.ts';
import { getLibrary } from '../../../server/src/training/library/library.ts';
import { openWrittenPrograms } from '../../../server/src/training/programs/writtenPrograms.ts';
import type { RunningServer } from '../../../server/src/start.ts';
import { openSquads } from '../../../server/src/people/squads/squadRows.ts';
import { openSyncRows } from '../../../server/src/sync/syncRows.ts';
import { signedIn } from '../../../server/src/testing/signedIn.ts';
import { findRuna } from '../../findRuna.ts';
import { COACH, HEADING, SHARED } from './world.ts';

/** The records that both devices have from the start. */
export function makeStartRecords({ context }: RunningServer) {
  const { userId, creatorProfileId } = findRuna({ context } as RunningServer);
  const rows = openSyncRows(context);
  const makeGoal = (id: string, name: string) => {
    const config = buildCustomConfig(id, creatorProfileId, {
      name,
      measurementType: 'COUNTER',
      defaultCadence: 'DAILY',
    });
    rows.put(userId, 'goal_configs', id, JSON.stringify(config));
    rows.put(
      userId,
      'goal_instances',
      id,
      JSON.stringify(buildInstanceFromConfig(id, config, creatorProfileId)),
    );
  };
  makeGoal(SHARED.pages, 'Pages');
  makeGoal(SHARED.goal, 'Stretch');
  const itemsJson = serializeLayoutItems([
    { type: 'heading', sectionId: 'mornings', title: HEADING },
    { type: 'goal', goalInstanceId: SHARED.pages },
    { type: 'goal', goalInstanceId: SHARED.goal },
  ]);
  rows.put(userId, 'goal_layouts', 'layout', JSON.stringify({ goalLayoutId: 'layout', itemsJson }));

  const plan = createMealPlan({ mealPlanId: 'plan', startDate: todayIso() });
  rows.put(userId, 'meal_plans', 'plan', JSON.stringify(plan));
  const entry = {
    diaryEntryId: SHARED.entry,
    entryDate: todayIso(),
    mealSlot: 'SNACK',
    foodItemId: 'porridge',
    quantityGrams: 100,
    macroSnapshot: { name: 'Porridge', kcal: 100, proteinG: 5, carbG: 10, fatG: 3 },
    loggedAt: new Date().toISOString(),
  };
  rows.put(userId, 'diary_entries', SHARED.entry, JSON.stringify(entry));

  const coach = signedIn({ context } as RunningServer, COACH);
  inTransaction(context, () => {
    const { relationships, accept } = openCoaching(context);
    relationships.saveCoach(coach.userId, coach.userId, null);
    accept(relationships.ask(coach.userId, userId));
  });

  openSquads(context).create(userId, true, { name: 'Iron', description: '' });

  const [program] = getLibrary().programs;
  if (!program) throw new Error('The library has no program.');
  const written = { ...program, workoutProgramId: SHARED.program, createdBy: userId };
  openWrittenPrograms(context).save(userId, written);
}
