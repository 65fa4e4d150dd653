import type { CoachIntakeAnswers } from '@corvanta/shared/src/coaching/intake/coachIntake';
import type { DemoClientKey } from '@corvanta/shared/src/coaching/demoClients.table';

interface DemoLife {
  /** Which share of their goals they reach; null for goals that have only begun. */
  keeps: number | null;
  /** For how many days they have done nothing. */
  quietDays: number;
  /** Workouts that they have done, and how far apart. */
  sessions: number;
  daysBetween: number;
  /** Days with a food diary, and what they have weighed. */
  diaryDays: number;
  startKg: number;
  lostKg: number;
  answersForms: boolean;
  mealPlan?: string;
  birthDate: string;
  heightCm: number;
  experienceLevel: string;
  fitnessGoals: string[];
  intake: CoachIntakeAnswers;
}

/** What the last four weeks were like. */
export const DEMO_LIVES: Record<DemoClientKey, DemoLife> = {
  ada: {
    keeps: 0.92,
    quietDays: 0,
    sessions: 12,
    daysBetween: 7 / 3,
    diaryDays: 28,
    startKg: 71.4,
    lostKg: 1.6,
    answersForms: true,
    mealPlan: 'Two weeks of everything',
    birthDate: '1989-04-22',
    heightCm: 171,
    experienceLevel: 'Intermediate',
    fitnessGoals: ['Gain strength', 'Lose fat'],
    intake: {
      trainingDaysPerWeek: 3,
      preferredDays: ['monday', 'wednesday', 'saturday'],
      sleepHours: '7to8',
      stressLevel: 2,
      successMarkers: ['stronger', 'energy'],
      successNote: 'One real pull-up before the summer.',
    },
  },
  ben: {
    keeps: 0.35,
    quietDays: 8,
    sessions: 6,
    daysBetween: 3,
    diaryDays: 18,
    startKg: 94.2,
    lostKg: 0.4,
    answersForms: false,
    birthDate: '1982-11-03',
    heightCm: 184,
    experienceLevel: 'Beginner',
    fitnessGoals: ['Lose fat'],
    intake: {
      trainingDaysPerWeek: 3,
      preferredDays: ['tuesday', 'thursday', 'sunday'],
      injuryAreas: ['back'],
      injuryNote: 'Long days at the desk. Worst on Fridays.',
      sleepHours: '6to7',
      stressLevel: 4,
      travelFrequency: 'monthly',
      pastStruggles: ['time'],
      successMarkers: ['energy'],
    },
  },
  cleo: {
    keeps: null,
    quietDays: 0,
    sessions: 1,
    daysBetween: 2,
    diaryDays: 2,
    startKg: 63,
    lostKg: 0,
    answersForms: false,
    birthDate: '1998-07-15',
    heightCm: 166,
    experienceLevel: 'Beginner',
    fitnessGoals: ['Build muscle'],
    intake: {
      trainingDaysPerWeek: 2,
      preferredDays: ['tuesday', 'saturday'],
      sleepHours: '7to8',
      stressLevel: 3,
      pastAttempts: ['alone'],
    },
  },
};
