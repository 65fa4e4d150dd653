import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { CompletionSweep } from '#/features/goals/goal-logging/CompletionSweep';
import { useShownWidth } from '#/hooks/useShownWidth';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { WeekData } from '../useWeekData';
import { celebrateMoment, useIsCelebrated, type WeekMoment } from '../weekMoments';

/** What is worth a cheer in this week. A light runs across it the first time that somebody sees it. */
export function MomentLine({ week }: { week: WeekData }) {
  const { t } = useLocalization();
  const personId = useAuth().authData?.userInfo.userId ?? '';
  const { primary } = useThemeColors();
  const isFocused = useIsFocused();
  const [width, onLayout] = useShownWidth();
  const { firstDay, bestOf } = week;
  const moment = momentOf(week);
  const isCelebrated = useIsCelebrated(personId, firstDay, moment);
  const isNew = moment !== null && !isCelebrated && isFocused && width > 0;
  useEffect(() => {
    if (!isNew) return;
    haptics.success();
    celebrateMoment(personId, firstDay, moment);
  }, [firstDay, isNew, moment, personId]);
  if (!moment) return null;
  return (
    <View onLayout={onLayout} style={styles.line}>
      <Icon name="trophy" size={14} color="warning" />
      <Text variant="labelSmall">
        {moment === 'best' ? t('Your best of {count} weeks', { count: bestOf ?? 0 }) : t('Reached')}
      </Text>
      <CompletionSweep isComplete={isCelebrated} width={width} accent={primary} />
    </View>
  );
}

function momentOf({ aim, amount, bestOf }: WeekData): WeekMoment | null {
  if (aim && aim.kind !== 'usual' && amount >= aim.amount) return 'reached';
  return bestOf === null ? null : 'best';
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.xs,
    overflow: 'hidden',
  },
});
