import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ExerciseSortOption } from '../recents/recentExercises';
import { DUDUDARU_SORT_OPTIONS } from './sortOption';

interface SortSheetProps {
  visible: boolean;
  onClose: () => void;
  sort: ExerciseSortOption;
  onChoose: (sort: ExerciseSortOption) => void;
}

const LOOKS: Readonly<Record<ExerciseSortOption, { label: Phrase; icon: IconName }>> = {
  alphabetical: { label: phrase('A to Z'), icon: 'text-outline' },
  recent: { label: phrase('Recently used'), icon: 'time-outline' },
  mostLogged: { label: phrase('Most logged'), icon: 'trending-up-outline' },
};

export const SortSheet = memo(function SortSheet({ visible, onClose, sort, onChoose }: SortSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Sort by')}>
      <View role="radiogroup" style={styles.options}>
        {DUDUDARU_SORT_OPTIONS.map((option) => {
          const isChosen = option === sort;
          const color = isChosen ? 'primaryText' : 'text';
          return (
            <PressableOpacity
              key={option}
              accessibilityRole="radio"
              accessibilityState={{ checked: isChosen }}
              haptic="selection"
              onPress={() => onChoose(option)}
              style={styles.option}
            >
              <Icon name={LOOKS[option].icon} color={isChosen ? color : 'textSecondary'} />
              <Text
                variant="bodyLarge"
                color={color}
                style={[styles.label, isChosen && { fontFamily: 'Inter-Bold', fontWeight: '700' }]}
              >
                {t(LOOKS[option].label)}
              </Text>
              {isChosen && <Icon name="checkmark" color={color} />}
            </PressableOpacity>
          );
        })}
      </View>
    </BottomSheet>
  );
});

const styles = StyleSheet.create({
  options: { paddingBottom: spacing.md },
  option: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    paddingHorizontal: spacing.lg,
  },
  label: { flex: 1 },
});
