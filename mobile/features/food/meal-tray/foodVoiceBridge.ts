import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import type { FoodAnswer } from '@corvanta/shared/src/voice/phrases/food/readFoodAnswer';
import type { FoodQuestion } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import type { NutritionIdentity } from '../diary/useNutritionIdentity';

/** What the voice assistant works with while food is being added. */
export interface FoodVoiceBridge extends Pick<NutritionIdentity, 'creatorProfileId' | 'userId'> {
  /** The meal that spoken foods go into. */
  ctx: TrayContext;
  setSlot: (mealSlot: MealSlotEnum) => void;
  /** What the described foods still leave open. */
  questions: readonly FoodQuestion[];
  /** Reads spoken words into the described meal, or changes it. Nothing when they name no food. */
  describe?: (text: string, mode: 'add' | 'change') => Promise<SpokenChange | undefined>;
  /** Answers what a described food leaves open. Nothing when it doesn't ask that any more. */
  answer?: (question: FoodQuestion, answer: FoodAnswer) => Promise<SpokenChange | undefined>;
}

export interface SpokenChange {
  names: string[];
  changed: boolean;
  questions: FoodVoiceBridge['questions'];
  undo: () => void;
}

/** The screens that add food, the one on top last. */
let screens: (() => FoodVoiceBridge)[] = [];

/** Nothing while no food is being added. */
export const getGptFoodBridge = () => screens.at(-1)?.() ?? null;

/** Lends the calling screen to the voice assistant while it is there. */
export function useRegisterGptFoodBridge(bridge: FoodVoiceBridge) {
  const latest = useLatest(bridge);
  useEffect(() => {
    const read = () => latest.current;
    screens = [...screens, read];
    return () => {
      screens = screens.filter((screen) => screen !== read);
    };
  }, [latest]);
}
