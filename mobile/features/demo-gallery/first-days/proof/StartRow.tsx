/*
 * Shows one person who has started a program, as a button that opens a line of detail below the
 * name. The row holds no open state: it reports the press, and ProofWallDemo decides which row is
 * expanded and what age to show. Animations are added only when reduced motion is off; otherwise
 * rows and details appear in place at once.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeInUp, LinearTransition } from 'react-native-reanimated';
import { Avatar } from '#/components/kit/Avatar';
import { PressableScale } from '#/components/press/PressableScale';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { PROOF_ACCENT, type Start } from './proof.table';

/**
 * The person's type comes from the STARTS table, so a field added there is available here without
 * a second definition. The age is passed separately because it depends on the row's position,
 * which changes as newcomers arrive.
 */
interface StartRowProps {
  person: Start['person'];
  age: string;
  isExpanded: boolean;
  onPress: () => void;
}

/** Somebody who has begun. A press tells a little more about them. */
export function StartRow({ person, age, isExpanded, onPress }: StartRowProps) {
  // Without reduced motion, a new row fades in, and the layout transition slides rows to their new
  // places when one is added above them or a detail opens.
  const reducedMotion = useReducedMotion();
  const { name, uri, program, city, detail } = person;
  return (
    <Animated.View
      {...(!reducedMotion && {
        entering: FadeInUp.duration(320),
        layout: LinearTransition.duration(240),
      })}
    >
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={`${name} started ${program}`}
        accessibilityState={{ expanded: isExpanded }}
        haptic="none"
        scaleTo={0.985}
        onPress={onPress}
        style={styles.row}
      >
        <Avatar name={name} uri={uri} isNamed size={42} />
        <View style={styles.grow}>
          <Text variant="label">{name}</Text>
          <Text variant="bodySmall" color="textSecondary">
            Started {program} in {city}
          </Text>
          {isExpanded && (
            <Animated.View {...(!reducedMotion && { entering: FadeIn.duration(220) })} style={styles.detail}>
              <Text variant="bodySmall">{detail}</Text>
            </Animated.View>
          )}
        </View>
        <Text variant="caption" color="textTertiary">
          {age}
        </Text>
      </PressableScale>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.sm },
  grow: { flex: 1, gap: 2 },
  detail: {
    marginTop: spacing.xs,
    paddingLeft: spacing.sm,
    borderLeftWidth: 2,
    borderColor: colorWithOpacity(PROOF_ACCENT, 0.55),
  },
});
