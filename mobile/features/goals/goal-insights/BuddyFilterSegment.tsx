import { phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

export type BuddyFilter = 'all' | 'following';

interface BuddyFilterSegmentProps {
  value: BuddyFilter;
  onChange: (value: BuddyFilter) => void;
  accent: string;
}

const OPTIONS = [
  { value: 'all', label: phrase('All') },
  { value: 'following', label: phrase('Following') },
] as const;

/** Whether everybody is shown who keeps a goal, or only those whom the person follows. */
export function BuddyFilterSegment({ value, onChange, accent }: BuddyFilterSegmentProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.options}>
      {OPTIONS.map((option) => {
        const isSelected = option.value === value;
        return (
          <PressableOpacity
            key={option.value}
            accessibilityState={{ selected: isSelected }}
            haptic="selection"
            onPress={() => onChange(option.value)}
            style={[styles.option, { borderColor: isSelected ? accent : 'transparent' }]}
          >
            <Text variant="label" color={isSelected ? accent : 'textSecondary'}>
              {t(option.label)}
            </Text>
          </PressableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', gap: spacing.sm },
  option: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: 22,
  },
});
