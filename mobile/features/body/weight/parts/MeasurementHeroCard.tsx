import type { WeightSummary } from '@corvanta/shared/src/body/weightHistory';
import {
  getBodyWeightUnit,
  formatBodyWeightDelta,
  formatBodyWeightValue,
} from '@corvanta/shared/src/training/measurements/bodyWeight';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Card } from '#/components/kit/Card';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { readAs } from '#/platform/accessibility/readAs';
import { useRisingStyle } from './reveal';

const MISSING = '–';

interface MeasurementHeroCardProps {
  summary: WeightSummary;
  /** The last scan's, if there was one. */
  physiqueScore: number | undefined;
}

/** Where the person stands, and how far they have come. */
export const MeasurementHeroCard = memo(function MeasurementHeroCard({
  summary,
  physiqueScore,
}: MeasurementHeroCardProps) {
  const { t, language } = useLocalization();
  const colors = useThemeColors();
  const { measurementSystem } = useAuth();
  const unit = getBodyWeightUnit(measurementSystem);
  const change = (kilograms: number | null) =>
    formatBodyWeightDelta(kilograms, measurementSystem, { includeUnit: false, fallback: MISSING });
  const { latest, monthChangeKg, totalChangeKg, lowestKg } = summary;
  const weight = formatBodyWeightValue(latest.weightKg, measurementSystem);
  return (
    <Card style={styles.card}>
      <Reveal at={0}>
        <Text color="textSecondary">
          {formatDate(new Date(latest.recordedAt), language, {
            weekday: 'long',
            day: 'numeric',
            month: 'long',
          })}
        </Text>
        <View {...readAs(`${weight} ${unit}`)} style={styles.weight}>
          <Text variant="numberHero">{weight}</Text>
          <Text variant="h4" color="textSecondary">
            {unit}
          </Text>
        </View>
      </Reveal>
      <Reveal at={90}>
        <View style={styles.cells}>
          <HeroStat label={t('30 days')} value={change(monthChangeKg)} unit={unit} colors={colors} />
          <HeroStat label={t('In all')} value={change(totalChangeKg)} unit={unit} colors={colors} />
          {physiqueScore === undefined ? (
            <HeroStat
              label={t('Lowest')}
              value={formatBodyWeightValue(lowestKg, measurementSystem)}
              unit={unit}
              colors={colors}
            />
          ) : (
            <HeroStat label={t('Physique')} value={String(Math.round(physiqueScore))} colors={colors} />
          )}
        </View>
      </Reveal>
    </Card>
  );
});

const Reveal = ({ at, children }: { at: number; children: ReactNode }) => (
  <Animated.View style={useRisingStyle({ delay: at, duration: 420 })}>{children}</Animated.View>
);

interface HeroStatProps {
  label: string;
  value: string;
  unit?: string | undefined;
  colors: ThemeColors;
}

const HeroStat = ({ label, value, unit, colors }: HeroStatProps) => (
  <View {...readAs(`${label}: ${value}${unit && value !== MISSING ? ` ${unit}` : ''}`)} style={styles.cell}>
    <Text variant="labelSmall" numberOfLines={1} style={[styles.label, { color: colors.textTertiary }]}>
      {label}
    </Text>
    <View style={styles.value}>
      <Text variant="numberSmall" style={[styles.number, { color: colors.text }]}>
        {value}
      </Text>
      {unit && value !== MISSING ? (
        <Text variant="caption" style={[styles.unit, { color: colors.textTertiary }]}>
          {unit}
        </Text>
      ) : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  weight: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  cells: { flexDirection: 'row', gap: spacing.md },
  cell: { flex: 1, gap: 2 },
  label: { fontSize: 11, letterSpacing: 1.1, textTransform: 'uppercase' },
  value: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 3 },
  number: { fontSize: 19, letterSpacing: -0.2 },
  unit: { fontWeight: '500' },
});
