import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { StyleSheet } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { STAT_LABELS } from '#/features/food/targets/statValues';
import { StatWheels } from '#/features/food/targets/StatWheels';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StyledCard } from '../../kit/StyledCard';
import { TickerText } from '../../kit/TickerText';

interface MeasureRowProps {
  stat: 'heightCm' | 'weightKg';
  /** The value with its unit. */
  text: string;
  value: number;
  system: MeasurementSystem;
  onChange: (value: number) => void;
}

/** One measure of the body, large, with the wheels that change it. */
export function MeasureRow({ stat, text, ...wheels }: MeasureRowProps) {
  const { t } = useLocalization();
  return (
    <StyledCard style={styles.card}>
      <Text variant="bodySmall" color="textSecondary" align="center">
        {t(STAT_LABELS[stat])}
      </Text>
      <TickerText value={wheels.value}>
        <Text
          aria-hidden
          variant="numberLarge"
          role="none"
          align="center"
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {text}
        </Text>
      </TickerText>
      <StatWheels stat={stat} visibleRows={5} {...wheels} />
    </StyledCard>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, gap: spacing.xs, paddingVertical: spacing.md, paddingHorizontal: spacing.sm },
});
