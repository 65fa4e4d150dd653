import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressableScale } from '../press/PressableScale';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface WayBackPillProps {
  icon: IconName;
  text: string;
  accessibilityLabel: string;
  onPress: () => void;
}

/** Leads back, from any other screen, to what goes on in the background. */
export function WayBackPill({ icon, text, accessibilityLabel, onPress }: WayBackPillProps) {
  const colors = useThemeColors();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.place, { top: top + spacing.xs }]}>
      <PressableScale
        accessibilityLabel={accessibilityLabel}
        onPress={onPress}
        style={[styles.pill, { backgroundColor: colors.text }]}
      >
        <Icon name={icon} size={14} color={colors.textInverse} />
        <Text variant="label" color={colors.textInverse}>
          {text}
        </Text>
      </PressableScale>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    height: 32,
    paddingHorizontal: spacing.sm,
    borderRadius: 16,
    // The open workout's header leaves a gap here.
    marginRight: spacing.md,
  },
});
