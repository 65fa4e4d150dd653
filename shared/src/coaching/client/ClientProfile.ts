import type { CoachIntakeAnswers } from '../intake/coachIntake.ts';

/** What a client has told about themselves, as their coach reads and corrects it. */
export interface ClientProfile {
  /** YYYY-MM-DD, possibly with a time behind it. */
  birthDate?: string | null;
  progress: ClientProgress;
  /** The coach's alone. */
  internalNotes?: string | null;
  /** Changes with everything in here. A save names the one that it builds on. */
  updatedAt?: string | null;
}

export interface ClientProgress {
  experienceLevel?: string | null;
  heightCm?: number | null;
  fitnessGoals?: readonly string[] | null;
  /** In words. The body areas of the intake are apart. */
  injuries?: readonly string[] | null;
  dietaryPreferences?: readonly string[] | null;
  avoidAllergens?: readonly string[] | null;
  avoidFoods?: readonly string[] | null;
  dietaryStrictness?: string | null;
  intake?: CoachIntakeAnswers | null;
}

/** What is saved of a profile. What is left out stays as it is. */
export interface ClientProfileUpdate {
  onboarding: Omit<ClientProgress, 'dietaryStrictness'> & { birthDate?: string | null };
  internalNotes?: string;
  expectedUpdatedAt: string | null;
}
