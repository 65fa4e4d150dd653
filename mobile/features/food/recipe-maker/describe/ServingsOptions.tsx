import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ServingsChoice } from '../generateRecipe';

const CHOICES: readonly ServingsChoice[] = ['auto', 1, 2, 4, 6, 8];

interface ServingsOptionsProps {
  value: ServingsChoice;
  onChange: (value: ServingsChoice) => void;
}

/** How many the dish is for. */
export function ServingsOptions({ value, onChange }: ServingsOptionsProps) {
  const { t } = useLocalization();
  const { primaryText, borderLight } = useThemeColors();
  return (
    <View style={styles.row}>
      {CHOICES.map((choice) => {
        const isChosen = choice === value;
        return (
          <PressableOpacity
            key={choice}
            accessibilityState={{ selected: isChosen }}
            haptic="selection"
            onPress={() => onChange(choice)}
            style={[styles.pill, { borderColor: isChosen ? primaryText : borderLight }]}
          >
            <Text
              variant="label"
              color={isChosen ? 'primaryText' : 'textSecondary'}
              style={isChosen && styles.strong}
            >
              {choice === 'auto' ? t('Auto') : t('{count}x', { count: choice })}
            </Text>
          </PressableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  pill: {
    minWidth: 48,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 999,
    paddingHorizontal: spacing.md,
  },
  strong: { fontWeight: '800' },
});
