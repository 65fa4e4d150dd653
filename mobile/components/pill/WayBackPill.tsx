import { useId, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { PressableScale } from '../press/PressableScale';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { type WayBack, wayBackPills } from './wayBackPills';

/**
 * Leads back, from any other screen, to what goes on in the background. Several things may go on at once: the first
 * pill draws them all, side by side.
 */
export function WayBackPill({ icon, text, accessibilityLabel, onPress }: WayBack) {
  const id = useId();
  const { top } = useSafeAreaInsets();
  const shown = useExternalStore(wayBackPills);
  useLayoutEffect(() => {
    wayBackPills.update((others) => new Map(others).set(id, { icon, text, accessibilityLabel, onPress }));
  }, [accessibilityLabel, icon, id, onPress, text]);
  useLayoutEffect(
    () => () => void wayBackPills.update((others) => new Map([...others].filter(([other]) => other !== id))),
    [id],
  );
  const [first] = shown.keys();
  if (id !== first) return null;
  return (
    <View style={[styles.place, { top: top + spacing.xs }]}>
      {[...shown].map(([key, pill]) => (
        <Pill key={key} {...pill} />
      ))}
    </View>
  );
}

function Pill({ icon, text, accessibilityLabel, onPress }: WayBack) {
  const colors = useThemeColors();
  return (
    <PressableScale
      accessibilityLabel={accessibilityLabel}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: colors.text }]}
    >
      <Icon name={icon} size={12} color={colors.textInverse} />
      <Text variant="labelSmall" color={colors.textInverse}>
        {text}
      </Text>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: spacing.sm,
    pointerEvents: 'box-none',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    height: 28,
    paddingHorizontal: 10,
    borderRadius: 14,
  },
});
