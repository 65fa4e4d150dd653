import { accountValues } from './account.table.ts';
import { bodyMapValues } from './bodyMap.table.ts';
import { coachingValues } from './coaching.table.ts';
import { coachingClientsValues } from './coachingClients.table.ts';
import { coachingFormsValues } from './coachingForms.table.ts';
import { diaryValues } from './diary.table.ts';
import { exercisesValues } from './exercises.table.ts';
import { gamesValues } from './games.table.ts';
import { goalsValues } from './goals.table.ts';
import { gymBillingValues } from './gymBilling.table.ts';
import { gymMembersValues } from './gymMembers.table.ts';
import { gymReportsValues } from './gymReports.table.ts';
import { gymScheduleValues } from './gymSchedule.table.ts';
import { gymStaffValues } from './gymStaff.table.ts';
import { inboxValues } from './inbox.table.ts';
import { mealsValues } from './meals.table.ts';
import { profilesValues } from './profiles.table.ts';
import { runningValues } from './running.table.ts';
import { socialValues } from './social.table.ts';
import { workoutsValues } from './workouts.table.ts';
import type { ValueSetTable } from './valueSet.ts';

/** Every value set by name. The app never loads this: it has a module for each. */
export const valueSets: ValueSetTable = Object.assign(
  {},
  accountValues,
  bodyMapValues,
  coachingValues,
  coachingClientsValues,
  coachingFormsValues,
  diaryValues,
  exercisesValues,
  gamesValues,
  goalsValues,
  gymBillingValues,
  gymMembersValues,
  gymReportsValues,
  gymScheduleValues,
  gymStaffValues,
  inboxValues,
  mealsValues,
  profilesValues,
  runningValues,
  socialValues,
  workoutsValues,
);
