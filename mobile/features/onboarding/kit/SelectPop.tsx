import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withSpring } from 'react-native-reanimated';
import { useAuroraSkin } from '#/components/aurora/auroraSkin';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { useOnboardingMotion } from './onboardingMotion';

const POP = { mass: 0.5, damping: 9, stiffness: 180 };

/** The ring of a choice, in which a tick pops up. Whatever it stands in tells screen readers. */
export function SelectPop({ selected, accent }: { selected: boolean; accent: string }) {
  const { text, border } = useThemeColors();
  const isSkinned = useAuroraSkin();
  const { reducedMotion } = useOnboardingMotion();
  const shown = useDerivedValue(() => {
    const target = selected ? 1 : 0;
    return reducedMotion ? target : withSpring(target, POP);
  }, [reducedMotion, selected]);
  const popping = useAnimatedStyle(() => ({
    opacity: Math.min(1, Math.max(0, shown.value)),
    transform: [{ scale: 0.3 + 0.7 * Math.min(1.2, Math.max(0, shown.value)) }],
  }));
  return (
    <View aria-hidden style={styles.mark}>
      <View style={[styles.ring, { borderColor: isSkinned ? colorWithOpacity(text, 0.22) : border }]} />
      <Animated.View style={[styles.tick, popping]}>
        <Icon name="checkmark-circle" size={24} color={accent} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  ring: { width: 22, height: 22, borderRadius: 11, borderWidth: 2 },
  tick: { position: 'absolute' },
});
