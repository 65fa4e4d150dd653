import { useId, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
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

/** All pills on show, by the ids of their components. */
const pills = createExternalStore<ReadonlyMap<string, WayBackPillProps>>({ initialValue: new Map() });

/**
 * Leads back, from any other screen, to what goes on in the background. Several things may go on at once: the first
 * pill draws them all, side by side.
 */
export function WayBackPill({ icon, text, accessibilityLabel, onPress }: WayBackPillProps) {
  const id = useId();
  const { top } = useSafeAreaInsets();
  const shown = useExternalStore(pills);
  useLayoutEffect(() => {
    pills.update((others) => new Map(others).set(id, { icon, text, accessibilityLabel, onPress }));
  }, [accessibilityLabel, icon, id, onPress, text]);
  useLayoutEffect(
    () => () => void pills.update((others) => new Map([...others].filter(([other]) => other !== id))),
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

function Pill({ icon, text, accessibilityLabel, onPress }: WayBackPillProps) {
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
    gap: spacing.xs,
    pointerEvents: 'box-none',
    // The open workout's header leaves a gap here, into which a small pill fits.
    paddingRight: spacing.md,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    height: 28,
    paddingHorizontal: 6,
    borderRadius: 14,
  },
});
