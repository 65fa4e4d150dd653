import { type SeriesPoint, showValue, trendChange } from '@corvanta/shared/src/chat/answerCard';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { ExerciseTrendChart } from '#/components/exercise-trend/ExerciseTrendChart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { numberOf, recordsOf, textOf } from '../cards/cardFields';
import { useAnswerCard } from './AnswerCardContext';
import { Figure } from './Figure';
import type { AnswerPartProps } from './AnswerPartProps';

/** What the chart calls a series in this unit. It converts what it shows by itself. */
const MEASUREMENTS: Readonly<Record<string, string>> = { kg: 'WEIGHT', km: 'DISTANCE' };

/** One series over time: where it stands, how far it has come, and its curve. */
export function TrendChart({ props }: AnswerPartProps) {
  const { accent } = useAnswerCard();
  const points = recordsOf(props.points)
    .map(({ date, value }): SeriesPoint => ({ date: textOf(date), value: numberOf(value) }))
    .filter(({ date }) => !Number.isNaN(Date.parse(date)));
  if (points.length < 2) return null;
  const unit = textOf(props.unit) || null;
  const lowerIsBetter = props.lowerIsBetter === true;
  return (
    <ExerciseTrendChart
      height={96}
      points={points}
      measurementCode={MEASUREMENTS[unit ?? ''] ?? ''}
      lowerIsBetter={lowerIsBetter}
      accent={accent}
      drawHeader={(selected) => (
        <TrendHead label={textOf(props.label)} {...{ points, selected, unit, lowerIsBetter }} />
      )}
    />
  );
}

interface TrendHeadProps {
  label: string;
  points: readonly SeriesPoint[];
  /** The one under the finger. */
  selected: SeriesPoint | undefined;
  unit: string | null;
  lowerIsBetter: boolean;
}

function TrendHead({ label, points, selected, unit, lowerIsBetter }: TrendHeadProps) {
  const { t } = useLocalization();
  const { system, showDay } = useAnswerCard();
  const shown = showValue((selected ?? points.at(-1))?.value ?? 0, unit, system);
  const change = trendChange(points, unit, system);
  const isBetter = change?.up === !lowerIsBetter;
  return (
    <View style={styles.head}>
      <View style={styles.texts}>
        <Text color="textTertiary" numberOfLines={1} style={styles.label}>
          {selected ? showDay(selected.date) : label}
        </Text>
        <Figure value={shown.value} unit={shown.unit} />
      </View>
      {change && (
        <View style={styles.change}>
          <Text variant="labelSmall" color={isBetter ? 'success' : 'textSecondary'}>
            {change.text}
          </Text>
          <Text color="textTertiary" style={styles.label}>
            {t('since {date}', { date: showDay(change.since) })}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm },
  texts: { flexShrink: 1 },
  label: { fontSize: 11.5 },
  change: { alignItems: 'flex-end' },
});
