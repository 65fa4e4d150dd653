import { COACHING_LABELS } from '@corvanta/shared/src/coaching/coachingCopy';
import type { ClientTargets } from '@corvanta/shared/src/coaching/client/ClientTargets';
import {
  calorieSplit,
  MACRO_LABELS,
  summarizeNutritionTarget,
  summarizeWeightTarget,
} from '@corvanta/shared/src/coaching/client/clientTargetsForm';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Separator } from '#/components/rows/Separator';
import { MacroBar } from '#/components/stats/MacroBar';
import { ShareBar } from '#/components/stats/ShareBar';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { Fact } from './Fact';

const MACRO_COLOR_BY_LABEL = {
  Protein: MACRO_COLORS.protein,
  Carbs: MACRO_COLORS.carbs,
  Fat: MACRO_COLORS.fat,
};

/** What was eaten so far. */
export interface LoggedMacros {
  kcal: number;
  protein: number;
  carbs: number;
  fat: number;
}

interface CoachTargetsCardProps {
  progress: ClientTargets;
  /** Says so where there is nothing. Otherwise nothing is drawn. */
  showEmpty?: boolean;
  loggedToday?: LoggedMacros | undefined;
  /** Stands beside what to eat. */
  mark?: ReactNode;
}

/** A goal weight and what to eat a day, for the coach and for the client. */
export function CoachTargetsCard({ progress, showEmpty = false, loggedToday, mark }: CoachTargetsCardProps) {
  const { t } = useLocalization();
  const { weightGoalKg, nutritionTarget } = progress;
  const hasWeight = weightGoalKg != null;
  const hasNutrition = nutritionTarget?.dailyKcal != null;
  if (!hasWeight && !hasNutrition) {
    return showEmpty ? (
      <Card>
        <Text color="textSecondary">{t(COACHING_LABELS.noTargets)}</Text>
      </Card>
    ) : null;
  }
  return (
    <Card style={styles.card}>
      <WeightTargetFacts progress={progress} />
      {hasWeight && hasNutrition && <Separator />}
      <NutritionTargetFacts target={nutritionTarget} loggedToday={loggedToday} mark={mark} />
    </Card>
  );
}

function WeightTargetFacts({ progress }: { progress: ClientTargets }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const summary = summarizeWeightTarget(
    { ...progress, currentWeightKg: progress.weightKg },
    measurementSystem,
  );
  if (!summary) return null;
  const { goal, current, start, remaining } = summary;
  const lines = [
    remaining && t(remaining),
    start && t('{weight} when the goal was set', { weight: start }),
  ].filter(Boolean);
  return (
    <View style={styles.part}>
      <View style={styles.facts}>
        <Fact label={t('Weight now')} value={current ?? t('Not logged')} />
        <Fact label={t('Goal weight')} value={goal} />
      </View>
      {lines.length > 0 && (
        <Text variant="bodySmall" color="textSecondary">
          {`${lines.join('. ')}.`}
        </Text>
      )}
    </View>
  );
}

interface NutritionTargetFactsProps {
  target: NutritionTarget | null | undefined;
  loggedToday?: LoggedMacros | undefined;
  mark?: ReactNode;
}

function NutritionTargetFacts({ target, loggedToday, mark }: NutritionTargetFactsProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const summary = summarizeNutritionTarget(target, measurementSystem);
  if (!target || !summary) return null;
  return (
    <View style={styles.part}>
      <View style={styles.facts}>
        <Fact label={t('Daily')} value={summary.calories} />
        {mark}
      </View>
      <View style={styles.facts}>
        {summary.macros.map(({ label, value }) => (
          <Fact
            key={label}
            label={t(MACRO_LABELS[label])}
            value={value}
            color={MACRO_COLOR_BY_LABEL[label]}
          />
        ))}
      </View>
      <MacroSplitBar macros={target} />
      {loggedToday && <TodayLoggedMacros logged={loggedToday} target={target} />}
    </View>
  );
}

export function MacroSplitBar({ macros }: { macros: Pick<NutritionTarget, 'proteinG' | 'carbG' | 'fatG'> }) {
  const { t } = useLocalization();
  const split = calorieSplit(macros);
  if (!split) return null;
  const { protein, carbs, fat } = split;
  return (
    <View style={styles.split}>
      <ShareBar
        segments={[
          { key: 'protein', share: protein, color: MACRO_COLORS.protein },
          { key: 'carbs', share: carbs, color: MACRO_COLORS.carbs },
          { key: 'fat', share: fat, color: MACRO_COLORS.fat },
        ]}
      />
      <Text variant="caption" color="textTertiary">
        {t('Calories from {protein}% protein · {carbs}% carbs · {fat}% fat', { protein, carbs, fat })}
      </Text>
    </View>
  );
}

function TodayLoggedMacros({ logged, target }: { logged: LoggedMacros; target: NutritionTarget }) {
  const { t } = useLocalization();
  const bars = [
    ['Protein', logged.protein, target.proteinG],
    ['Carbs', logged.carbs, target.carbG],
    ['Fat', logged.fat, target.fatG],
  ] as const;
  return (
    <View style={styles.part}>
      <Text variant="label">{t('Eaten today')}</Text>
      {bars.map(([label, value, goal]) => (
        <MacroBar
          key={label}
          label={t(MACRO_LABELS[label])}
          value={Math.round(value)}
          goal={Math.round(goal ?? 0)}
          unit="g"
          color={MACRO_COLOR_BY_LABEL[label]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  part: { gap: spacing.md },
  facts: { flexDirection: 'row', gap: spacing.md },
  split: { gap: spacing.xs },
});
