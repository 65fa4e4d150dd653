import type { CoachIntakeAnswers } from '@corvanta/shared/src/coaching/intake/coachIntake';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { changeAccount, requireAccount } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { openNutritionTargets } from '../food/nutrition/nutritionTargets.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { foodHistory } from './foodHistory.ts';

const ANSWERS: CoachIntakeAnswers = {
  trainingDaysPerWeek: 4,
  preferredDays: ['monday', 'tuesday', 'friday', 'saturday'],
  injuryAreas: ['knee'],
  injuryNote: 'It clicks when I squat deep, but it doesn’t hurt any more.',
  sleepHours: '6to7',
  sleepPattern: 'weekends',
  stressLevel: 2,
  travelFrequency: 'monthly',
  pastAttempts: ['alone', 'app'],
  pastStruggles: ['plan', 'time'],
  successMarkers: ['stronger', 'energy'],
  successNote: 'I want to carry my daughter up the hill without a break.',
};

const NOTES = [
  [
    'First call',
    'Works shifts until March. Loves cycling, hates burpees.\n\nWants to see numbers every week.',
  ],
  [null, 'Knee is fine again. Back to full squats next week, start with 60 %.'],
  ['Holiday', 'Away for two weeks in summer. Plan something for a hotel room.'],
] as const;

/** Somebody whom their coach knows well: what they have told, what they work towards, and what was noted. */
export function giveKnownClient(context: ServerContext, coachId: string, clientId: string, today: string) {
  const { settings } = requireAccount(context, clientId);
  const userPrivateMeta = {
    ...settings.userPrivateMeta,
    birthDate: '1991-09-14',
    heightCm: 176,
    weightKg: 78.4,
    experienceLevel: 'Intermediate',
    fitnessGoals: ['Gain strength', 'Lose fat'],
    coachIntake: ANSWERS,
    nutritionGoalProfile: { goalWeightKg: 74 },
  };
  changeAccount(context, clientId, { settings: { ...settings, userPrivateMeta } });
  const { entries, weighIns } = foodHistory({ days: 21, startKg: 80.2, lostKg: 1.8, nowMs: context.now() });
  const rows = openSyncRows(context);
  for (const entry of entries) {
    rows.put(clientId, 'diary_entries', entry.diaryEntryId, JSON.stringify(entry));
  }
  for (const one of weighIns) rows.put(clientId, 'weight_log', one.id, JSON.stringify(one));
  openNutritionTargets(context).replace(clientId, {
    programMode: 'MANUAL',
    isCoachAssigned: true,
    goalType: 'LOSE',
    targetRatePctBWPerWeek: 0.5,
    dailyKcal: 2150,
    proteinG: 150,
    carbG: 220,
    fatG: 74,
  });
  const diet = {
    dietaryProfileId: `diet-of-${clientId}`,
    isActive: true,
    diets: ['High-protein'],
    avoidAllergens: ['PEANUTS'],
    avoidFoods: ['Mushrooms'],
    strictness: 'WARN',
  };
  rows.put(clientId, 'dietary_profiles', diet.dietaryProfileId, JSON.stringify(diet));
  const write = context.database.prepare('INSERT INTO client_notes VALUES (?, ?, ?, 1, ?, ?, ?, ?, NULL)');
  for (const [place, [title, body]] of NOTES.entries()) {
    const day = addDaysYmd(today, -3 - place * 9);
    write.run(`note-${place}-of-${clientId}`, coachId, clientId, day, title, body, Number(place === 0));
  }
}
