import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Chip } from '#/components/inputs/Chip';
import { Card } from '#/components/kit/Card';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { readAs } from '#/platform/accessibility/readAs';
import { Panel } from '../../page-kit/Panel';
import { IDEAS } from './ideas.table';
import { useTypedText } from './useTypedText';

/** A wish that is typed, and what comes of it. */
export function IdeaTrial() {
  const reducedMotion = useReducedMotion();
  const [name, setName] = useState(IDEAS[0]?.name);
  const idea = IDEAS.find((one) => one.name === name);
  const wish = idea?.wish ?? '';
  const typed = useTypedText(wish);
  const isMade = idea !== undefined && typed === wish;
  return (
    <Panel>
      <View accessibilityRole="radiogroup" accessibilityLabel="What you would like" style={styles.row}>
        {IDEAS.map((one) => (
          <Chip
            key={one.name}
            label={one.name}
            active={one.name === name}
            accessibilityRole="radio"
            accessibilityState={{ checked: one.name === name }}
            onPress={() => setName(one.name)}
          />
        ))}
      </View>
      <View {...readAs(wish)} style={styles.wish}>
        <Text variant="h4" role="none">
          {typed}
        </Text>
      </View>
      <LiveRegion style={styles.result}>
        {isMade && (
          <Animated.View key={idea.name} {...(!reducedMotion && { entering: FadeInDown.duration(260) })}>
            <ConfirmationCard icon={idea.icon} {...idea.result} />
            <View style={styles.chips}>
              {idea.chips.map((chip) => (
                <MacroChip key={chip.label} {...chip} />
              ))}
            </View>
          </Animated.View>
        )}
      </LiveRegion>
    </Panel>
  );
}

const ConfirmationCard = ({ icon, title, subtitle }: { icon: IconName; title: string; subtitle: string }) => (
  <Card variant="outline" style={styles.card}>
    <Icon name={icon} size={24} />
    <View style={styles.texts}>
      <Text variant="label" numberOfLines={1}>
        {title}
      </Text>
      <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
        {subtitle}
      </Text>
    </View>
    <Icon name="checkmark" size={18} color="textTertiary" />
  </Card>
);

const MacroChip = ({ label, color }: { label: string; color: string }) => (
  <View style={styles.chip}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text variant="labelSmall" color="textSecondary">
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  // Three lines: the page stays where it is while the wish is typed.
  wish: { minHeight: 72 },
  result: { minHeight: 112 },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: spacing.lg,
    rowGap: spacing.xs,
    paddingTop: spacing.md,
  },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
