import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { OnboardingDraft } from '../draft/onboardingDraft';

const LEVELS: Readonly<Record<string, Phrase>> = {
  Beginner: phrase('You are just starting, so we begin gently.'),
  Intermediate: phrase('You know your way around, so we go straight to work.'),
  Advanced: phrase('You have trained for years, so we only fine-tune.'),
};

const GOALS: Readonly<Record<string, Phrase>> = {
  'Build muscle': phrase('build muscle'),
  'Gain strength': phrase('get stronger'),
  'Lose fat': phrase('lose fat'),
  'Gain weight': phrase('gain weight'),
  'Improve endurance': phrase('last longer'),
  'Maintain health': phrase('stay healthy'),
};

/** Two sentences about who is there. */
export function describePerson({ displayName, fitnessGoals, experienceLevel }: OnboardingDraft): Phrase {
  const name = displayName.trim();
  const goal = GOALS[fitnessGoals[0] ?? ''];
  const first = goal
    ? phrase('Hi **{name}**, you want to **{goal}**.', { name, goal })
    : phrase('Hi **{name}**, good to have you here.', { name });
  const second = LEVELS[experienceLevel ?? ''] ?? phrase('We find out together what suits you.');
  return phrase('{first} {second}', { first, second });
}
