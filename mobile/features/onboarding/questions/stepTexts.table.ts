import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { OnboardingStepId } from '../draft/onboardingSteps';

interface StepText {
  /** What is marked is drawn in the accent's colour. */
  title: Phrase;
  subtitle?: Phrase;
}

/** What the steps ask that have their heading above them. Coaches' questions bring their own. */
export const STEP_TEXTS: Partial<Record<OnboardingStepId, StepText>> = {
  gender: {
    title: phrase('Which **body** do you train?'),
    subtitle: phrase('Your muscle map and your numbers follow it.'),
  },
  birthDate: {
    title: phrase('When were you **born**?'),
    subtitle: phrase('Your heart rate and your energy depend on it. Nobody else sees it.'),
  },
  bodyProfile: {
    title: phrase('How **tall** and how **heavy**?'),
    subtitle: phrase('For your first weights and for what you burn. Only you see it.'),
  },
  workoutLocation: {
    title: phrase('Where do you **train**?'),
    subtitle: phrase('Your workouts use what is there.'),
  },
  goals: {
    title: phrase('What do you want **most**?'),
    subtitle: phrase('Choose as many as you like.'),
  },
  experience: {
    title: phrase('How long have you been **training**?'),
    subtitle: phrase('No wrong answer. It helps us get a starting point for your training plan.'),
  },
  profile: {
    title: phrase('What do we **call** you?'),
    subtitle: phrase('Everybody can find you by it. A first name or a nickname is enough.'),
  },
  healthData: {
    title: phrase('Bring your **health data** along'),
    subtitle: phrase('Steps, sleep and workouts from your phone and your watch.'),
  },
  notifications: {
    title: phrase("Here's what you'd **actually** get"),
    subtitle: phrase('Three real ones, word for word.'),
  },
  friends: {
    title: phrase('Better with **friends**'),
    subtitle: phrase('Follow somebody, and cheer each other on.'),
  },
  summary: {
    title: phrase("So that's **you**"),
    subtitle: phrase('Tap a line to change it.'),
  },
};
