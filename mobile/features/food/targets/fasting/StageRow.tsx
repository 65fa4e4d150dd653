import type { FastingStage } from '@corvanta/shared/src/food/nutrition/fasting/fastingStages';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface StageRowProps {
  stage: FastingStage;
  isLast: boolean;
  accent: string;
}

const ICONS = { done: 'checkmark-circle', current: 'radio-button-on', upcoming: 'ellipse-outline' } as const;

/** One stage of a fast, joined to the next by a line. */
export function StageRow({ stage, isLast, accent }: StageRowProps) {
  const { t } = useLocalization();
  const { border } = useThemeColors();
  const { name, line, status, atMinute, fromHour } = stage;
  const isAhead = status === 'upcoming';
  return (
    <View accessible aria-current={status === 'current' ? 'step' : undefined} style={styles.row}>
      <View style={styles.marks}>
        <Icon name={ICONS[status]} size={20} color={isAhead ? 'textTertiary' : accent} />
        {!isLast && <View style={[styles.line, { backgroundColor: status === 'done' ? accent : border }]} />}
      </View>
      <View style={[styles.texts, !isLast && styles.apart]}>
        <View style={styles.head}>
          <Text variant="label" color={isAhead ? 'textSecondary' : 'text'} style={styles.name}>
            {t(name)}
          </Text>
          <Text variant="caption" color="textTertiary">
            {atMinute === null ? t('after {hours} h', { hours: fromHour }) : t(formatMinuteClock(atMinute))}
          </Text>
        </View>
        <Text variant="bodySmall" color={isAhead ? 'textTertiary' : 'textSecondary'}>
          {t(line)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  marks: { alignItems: 'center', gap: 2 },
  line: { flex: 1, width: 2, borderRadius: 1 },
  texts: { flex: 1, gap: 2 },
  apart: { paddingBottom: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  name: { flex: 1 },
});
