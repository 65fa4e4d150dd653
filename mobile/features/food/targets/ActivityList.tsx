import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import {
  ACTIVITY,
  ACTIVITY_ORDER,
  type ActivityLevel,
} from '@corvanta/shared/src/food/nutrition-target/energyNeeds';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ActivityListProps {
  value: ActivityLevel;
  accent: string;
  onChange: (activity: ActivityLevel) => void;
}

/** How much a person moves on most days. */
export function ActivityList({ value, accent, onChange }: ActivityListProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View role="radiogroup" accessibilityLabel={t('Activity')} style={styles.list}>
      {ACTIVITY_ORDER.map((level) => {
        const isChosen = level === value;
        const { label, hint } = ACTIVITY[level];
        return (
          <PressableOpacity
            key={level}
            accessibilityRole="radio"
            accessibilityState={{ checked: isChosen }}
            haptic="selection"
            onPress={() => onChange(level)}
            style={[
              styles.row,
              { borderRadius: themeShape.radii.md },
              isChosen && { backgroundColor: colorWithOpacity(accent, 0.12) },
            ]}
          >
            <Icon
              name={isChosen ? 'radio-button-on' : 'radio-button-off'}
              size={20}
              color={isChosen ? accent : colors.textTertiary}
            />
            <View style={styles.texts}>
              <Text variant="label">{t(label)}</Text>
              <Text variant="caption" color={isChosen ? 'textSecondary' : 'textTertiary'}>
                {t(hint)}
              </Text>
            </View>
          </PressableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 2 },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1 },
});
