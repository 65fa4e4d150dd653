/*
 * Looks up how a weight insight is shown: a tone and icon by reason code, and a short line of
 * details that may be absent.
 */
import type { Translate } from '../../localization/phrase.ts';
import type { WeightInsight, WeightInsightReason } from './weightInsight.ts';

const LOOKS = {
  earned_increase: { tone: 'earned', icon: 'trophy-outline' },
  sibling_transfer_up: { tone: 'up', icon: 'trending-up' },
  fresh_muscle_earlier: { tone: 'up', icon: 'flame-outline' },
  later_in_session: { tone: 'down', icon: 'trending-down' },
  order_neutral_progression: { tone: 'neutral', icon: 'shield-checkmark-outline' },
  easing_back_in: { tone: 'down', icon: 'leaf-outline' },
  fewer_reps: { tone: 'up', icon: 'trending-up' },
  more_reps: { tone: 'down', icon: 'trending-down' },
  more_in_reserve: { tone: 'neutral', icon: 'shield-checkmark-outline' },
  baseline: { tone: 'neutral', icon: 'information-circle-outline' },
} as const;

export const weightInsightTone = (reasonCode: WeightInsightReason) => LOOKS[reasonCode];

/** Such as "Chest · exercise #2". */
export function weightInsightMeta(t: Translate, { params }: WeightInsight): string | null {
  const { muscleGroup, order } = params;
  // A missing muscle group or order drops out before joining, so order 2 alone gives "exercise #2"
  // without a separator, and neither gives null instead of an empty string.
  const parts = [muscleGroup && t(muscleGroup), order && t('exercise #{order}', { order })].filter(Boolean);
  return parts.length > 0 ? parts.join(' · ') : null;
}
