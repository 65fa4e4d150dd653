/*
 * Shows a short shopping list whose rows work as checkboxes. The lines are fixed texts, not worked
 * out from the recipe trial, and the only state is the list of ticked names, which is gone once
 * the component unmounts.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';

/**
 * The food is the key of its row and also what the ticks are stored by, so each name has to be
 * unique.
 */
const LINES = [
  { food: 'Broccoli', amount: '310 g' },
  { food: 'Bell pepper', amount: '1' },
  { food: 'Lemons', amount: '1' },
  { food: 'Salmon fillet', amount: '2' },
];

/** What to buy, to be ticked off. */
export function ShoppingTrial() {
  const { ink } = usePageAccent();
  // One line is ticked from the start, which shows both looks at once. The name has to match one
  // in LINES exactly, or no row appears ticked.
  const [ticked, setTicked] = useState<readonly string[]>(['Lemons']);
  return (
    <Panel caption="Shopping for two">
      {LINES.map(({ food, amount }) => {
        // Worked out from the state on each render, so the icon, the colours, the spoken state and
        // the next press all agree.
        const isTicked = ticked.includes(food);
        return (
          <PressableOpacity
            key={food}
            accessibilityRole="checkbox"
            accessibilityLabel={`${food}, ${amount}`}
            accessibilityState={{ checked: isTicked }}
            haptic="selection"
            onPress={() => setTicked(isTicked ? ticked.filter((one) => one !== food) : [...ticked, food])}
            style={styles.line}
          >
            <Icon
              name={isTicked ? 'checkmark-circle' : 'ellipse-outline'}
              size={24}
              color={isTicked ? ink : 'textTertiary'}
            />
            <Text variant="bodyLarge" color={isTicked ? 'textTertiary' : 'text'} style={styles.food}>
              {food}
            </Text>
            <View>
              <Text color="textSecondary">{amount}</Text>
            </View>
          </PressableOpacity>
        );
      })}
    </Panel>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  food: { flex: 1 },
});
