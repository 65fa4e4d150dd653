import type { FastingConfig } from '@corvanta/shared/src/food/nutrition/fasting/fasting';
import { fastingStagesAt } from '@corvanta/shared/src/food/nutrition/fasting/fastingStages';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FastingStatusHero } from './fasting/FastingStatusHero';
import { StageRow } from './fasting/StageRow';

interface FastingStagesCardProps {
  config: FastingConfig;
  accent: string;
}

/** Where a person stands in their fast, and what their body does meanwhile. */
export function FastingStagesCard({ config, accent }: FastingStagesCardProps) {
  const { t } = useLocalization();
  const now = useNow(1000);
  const { stages, ...state } = fastingStagesAt(config, now);
  const upcoming = stages.filter(({ status, atMinute }) => status === 'upcoming' && atMinute !== null).length;
  return (
    <View style={styles.card}>
      <FastingStatusHero {...state} config={config} upcoming={upcoming} accent={accent} />
      <View>
        {stages.map((stage, index) => (
          <StageRow key={stage.fromHour} stage={stage} isLast={index === stages.length - 1} accent={accent} />
        ))}
      </View>
      <Text variant="caption" color="textTertiary">
        {t('The hours are rough: they differ from person to person and from meal to meal.')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.xl } });
