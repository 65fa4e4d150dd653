/** The cards that the assistant adds to its messages, as the server sends them. Phones take fields that are missing. */

interface OfMessage {
  /** Unique within the message. */
  id: string;
}

/** What was written into the food diary. */
export interface FoodLogCard extends OfMessage {
  type: 'foodLog';
  title: string;
  rows: { label: string; value: string }[];
  macros: {
    calories: number;
    proteinG: number;
    carbsG: number;
    fatG: number;
    dayCalories: number;
    /** 0 for somebody without a plan. */
    dayCalorieGoal: number;
  };
  /** The day of the diary, YYYY-MM-DD. */
  date: string;
}

export interface ChoiceQuestion {
  prompt: string;
  allowMultiple: boolean;
  options: string[];
}

export interface UserChoiceCard extends OfMessage {
  type: 'userChoice';
  questions: ChoiceQuestion[];
}

export interface TrainingOption {
  title: string;
  subtitle: string;
  /** What it is, for its sign. */
  kind: 'run' | 'program' | 'today' | 'friend' | 'made';
  /** The friend's face. */
  pictureUrl?: string | undefined;
  /** What is sent when it is picked. */
  prompt: string;
}

export interface TrainingOptionsCard extends OfMessage {
  type: 'trainingOptions';
  options: TrainingOption[];
}

/** A route that the next run can follow. */
export interface RouteCard extends OfMessage {
  type: 'route';
  routeId: string;
  name: string;
  activityType: string;
  polyline: string;
  distanceMeters: number;
  elevationGainMeters: number | null;
}

export interface MealPlanCard extends OfMessage {
  type: 'mealPlan';
  mealPlanId: string;
  title: string;
  dayCount: number;
  /** An average day. */
  calories: number;
  imageUrl: string | null;
  /** Those of one of its days. */
  meals: { name: string; title: string; imageUrl: string | null }[];
}

/** Where a goal stands, or a weigh-in, which is one as well. */
export interface GoalUpdateCard extends OfMessage {
  type: 'goalUpdate';
  title: string;
  value: number;
  target: number | null;
  unit: string | null;
  accent: string | null;
  /** Missing for what is no goal. */
  goalInstanceId?: string | undefined;
}

export interface PoopUnlockCard extends OfMessage {
  type: 'poopUnlock';
  title: string;
  subtitle?: string | undefined;
  accent?: string | undefined;
}

export type AssistantCard =
  | FoodLogCard
  | UserChoiceCard
  | TrainingOptionsCard
  | RouteCard
  | MealPlanCard
  | GoalUpdateCard
  | PoopUnlockCard;
