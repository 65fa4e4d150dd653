import { formatLastLine } from '@corvanta/shared/src/training/progression/lastSession';
import { isPlannedSet } from '@corvanta/shared/src/training/progression/progressionSets';
import { formatProgressionReason } from '@corvanta/shared/src/training/progression/progressionTexts';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { GuideLine } from './GuideLine';
import { ProgressionReasonSheet } from './sheet/ProgressionReasonSheet';
import { plannerStore } from './plannerStore';
import { reasonIcon } from './reasonIcon';
import { useExerciseGuide } from './useExerciseGuide';
import { useWorkoutProgressionAccount } from './useWorkoutProgressionAccount';

/** Why an exercise is planned as it is, and what was done the last time. A tap on the reason tells more. */
export function ExerciseGuideHeader({ entryKey }: { entryKey: string }) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const unit = useAuth().measurementSystem === 'imperial' ? 'lb' : 'kg';
  const guide = useExerciseGuide(entryKey);
  const isOnItsWay = useIsGuideOnItsWay(entryKey);
  const [view, setView] = useState<'sets' | 'best'>('sets');
  const [isOpen, setIsOpen] = useState(false);
  const [wasOpened, setWasOpened] = useState(false);
  if (!guide?.target) return isOnItsWay && <View style={[styles.guide, styles.line]} />;

  const { result } = guide.target;
  const reason = result && formatProgressionReason(result, unit);
  const open = () => {
    setWasOpened(true);
    setIsOpen(true);
  };
  return (
    <View style={styles.guide}>
      <PressableOpacity
        accessibilityHint={t('Tells how the target came about')}
        haptic="selection"
        onPress={open}
        style={styles.line}
      >
        <Icon name={reasonIcon(result)} size={16} color="primaryText" />
        <Text variant="bodySmall" numberOfLines={2} style={styles.reason}>
          {reason ? t(reason) : t('As planned')}
        </Text>
        <Icon name="chevron-forward" size={14} color="textTertiary" />
      </PressableOpacity>
      {guide.last && (
        <PressableOpacity
          accessibilityHint={t('Switches between all sets and the best one')}
          haptic="selection"
          onPress={() => setView(view === 'sets' ? 'best' : 'sets')}
          style={styles.line}
        >
          <GuideLine label={t('Last')} text={formatLastLine(guide.last, { t, view, unit })} colors={colors} />
        </PressableOpacity>
      )}
      {wasOpened && (
        <ProgressionReasonSheet
          entryKey={entryKey}
          guide={guide}
          unit={unit}
          visible={isOpen}
          onClose={() => setIsOpen(false)}
        />
      )}
    </View>
  );
}

/** Its place is kept free, or the first set would move away from under the finger. */
function useIsGuideOnItsWay(entryKey: string): boolean {
  const isReading = useExternalStore(plannerStore).at === 'loading';
  const { mode = 'auto-progression' } = useWorkoutProgressionAccount().account;
  const hasLoads = useEntryPart(entryKey, (entry) => entry?.exerciseData?.some(isPlannedSet) ?? false);
  return isReading && mode === 'auto-progression' && hasLoads;
}

const styles = StyleSheet.create({
  guide: { marginTop: spacing.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 28 },
  reason: { flexShrink: 1 },
});
