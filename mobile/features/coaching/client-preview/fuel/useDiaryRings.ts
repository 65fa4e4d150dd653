import { ageOn } from '@corvanta/shared/src/account/birthDate';
import { fuelHistoryDays } from '@corvanta/shared/src/coaching/preview/clientPreview';
import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { dayPillVerdict } from '@corvanta/shared/src/food/nutrition-stats/dayPillVerdict';
import { isTooLittle } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import { mayEatLess, toPerson } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { useMemo } from 'react';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { ringColor } from '#/features/food/food-statistics/useVerdictColor';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useGetCoachingClientProfile } from '../../data/clientReads';

export interface DiaryRing {
  /** From 0 to 1. */
  progress: number;
  color: string;
  label: string;
}

/** Each shared day against the client's target, by its date. */
export function useDiaryRings(
  { diary = [], diaryFrom, day, nutritionTarget, detail }: CoachingClientPreview,
  accent: string,
): Readonly<Record<string, DiaryRing>> {
  const { t } = useLocalization();
  const { text } = useThemeColors();
  const target = Math.round(nutritionTarget?.dailyKcal ?? 0);
  const profile = useGetCoachingClientProfile(detail.relationship.client.creatorProfileId).data?.data;
  const person = toPerson({
    age: ageOn(profile?.birthDate, parseYmd(day)),
    heightCm: profile?.progress.heightCm,
    weightKg: detail.weightKg,
  });
  const wantsLess = mayEatLess(nutritionTarget?.goalType, person);
  return useMemo(() => {
    const muted = colorWithOpacity(text, 0.35);
    const days = fuelHistoryDays(diary, diaryFrom, day);
    const finished = days.flatMap(({ date, rollup }) => (rollup && date < day ? rollup : []));
    const underIsGood = wantsLess && !isTooLittle(finished, target);
    const toRing = (date: string, eaten: number): DiaryRing => {
      const verdict = dayPillVerdict(eaten, target, { dayIsOver: date < day, underIsGood });
      const calories = wholeText(eaten);
      const label =
        eaten === 0
          ? t('nothing logged')
          : target > 0
            ? t('{calories} of {target} calories', { calories, target: wholeText(target) })
            : t('{calories} calories', { calories });
      return {
        progress: target > 0 ? Math.min(1, eaten / target) : 0,
        color: verdict === 'neutral' ? muted : ringColor(verdict, accent, text),
        label,
      };
    };
    return Object.fromEntries(
      days.map(({ date, rollup }) => [date, toRing(date, Math.round(rollup?.kcal ?? 0))]),
    );
  }, [accent, day, diary, diaryFrom, t, target, text, wantsLess]);
}
