import type { GoalTrackingMetricEnum } from '@corvanta/shared/src/api/valueSets/goalTrackingMetricEnum.generated';
import type { GoalTrackingSourceEnum } from '@corvanta/shared/src/api/valueSets/goalTrackingSourceEnum.generated';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

const COPY: Partial<Record<GoalTrackingSourceEnum, Phrase>> = {
  STEPS: phrase('Steps sync automatically from your phone or watch - no logging needed.'),
  ACTIVITY: phrase('Synced from your logged activities (walks, runs, rides and more).'),
  WORKOUT: phrase('Every completed workout counts automatically.'),
  NUTRITION: phrase(
    'Scored 0-100% from your food diary vs your macro targets. The score updates as you log food through the day.',
  ),
};

const ANY = phrase('Progress syncs automatically from Corvanta activity.');

/** Of the diary's goals only those that count it are scored. */
export const getAutoSyncCopy = (
  source: GoalTrackingSourceEnum | undefined,
  metric?: GoalTrackingMetricEnum,
): Phrase =>
  source === 'NUTRITION' && metric && metric !== 'COUNT' ? ANY : ((source && COPY[source]) ?? ANY);

interface AutoSyncBadgeProps {
  accent: string;
  metric?: GoalTrackingMetricEnum | undefined;
  source: GoalTrackingSourceEnum | undefined;
}

/** Marks a goal that fills itself, and tells where from. */
export function AutoSyncBadge({ accent, source, metric }: AutoSyncBadgeProps) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <IconHitboxButton accessibilityLabel={t('Auto-synced')} onPress={() => setOpen(true)}>
        <Icon name="flash" size={20} color={accent} />
      </IconHitboxButton>
      <BottomSheet visible={isOpen} onClose={() => setOpen(false)} title={t('Auto-synced')}>
        <Text variant="bodyLarge" color="textSecondary" style={styles.text}>
          {t(getAutoSyncCopy(source, metric))}
        </Text>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({ text: { paddingHorizontal: spacing.lg, paddingBottom: spacing.xl } });
