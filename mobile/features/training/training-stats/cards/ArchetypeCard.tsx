import { classifyTrainingArchetype } from '@corvanta/shared/src/training/training-stats/archetypes';
import type { PeriodOverview } from '@corvanta/shared/src/training/training-stats/periodOverview';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

const ICONS: Readonly<Record<string, IconName>> = {
  comeback: 'rocket',
  'record-hunter': 'trophy',
  'weekend-warrior': 'sunny',
  'leg-lover': 'footsteps',
  daily: 'flash',
  clockwork: 'time',
  marathoner: 'hourglass',
  steady: 'leaf',
};

/** What kind of training this was. */
export function ArchetypeCard({ period }: { period: PeriodOverview }) {
  const { t } = useLocalization();
  const { primaryButton, onPrimaryButton, primary } = useThemeColors();
  const { key, label, line } = classifyTrainingArchetype({
    ...period.stats,
    fromIso: period.fromIso,
    todayIso: period.todayIso,
    distributionGroups: period.distribution.groups,
  });
  return (
    <Card accentColor={primary} style={styles.card}>
      <View style={[styles.disc, { backgroundColor: primaryButton }]}>
        <Icon name={ICONS[key] ?? 'barbell'} size={26} color={onPrimaryButton} />
      </View>
      <View style={styles.texts}>
        <Text variant="h3">{t(label)}</Text>
        <Text color="textSecondary">{t(line)}</Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  disc: { width: 52, height: 52, borderRadius: 26, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
});
