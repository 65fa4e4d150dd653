import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Avatar } from '#/components/kit/Avatar';
import { Card } from '#/components/kit/Card';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DemoPage } from '../../kit/DemoPage';
import { NextStep } from '../../kit/NextStep';
import { PEOPLE } from '../../kit/people';
import { ItemReveal } from './ItemReveal';
import { STRENGTH_ACCENT } from './setupAccents';
import { useHighlight } from './useHighlight';

interface Item {
  id: string;
  icon: IconName;
  title: string;
  before: string;
  after: string;
}

const ITEMS: readonly Item[] = [
  {
    id: 'days',
    icon: 'calendar-outline',
    title: 'When you train',
    before: 'Friends see when they could join you',
    after: 'Three evenings, open for company',
  },
  {
    id: 'equipment',
    icon: 'barbell-outline',
    title: 'What you train with',
    before: 'Workouts that you are sent will fit',
    after: 'Enough for more than 200 exercises',
  },
  {
    id: 'line',
    icon: 'chatbubble-outline',
    title: 'A line about you',
    before: 'Something to say hello to',
    after: '“Slow runner, fast breakfast.”',
  },
];

/** A profile that grows with each tap, and is never called incomplete. */
export function ProfileStrengthDemo({ onClose }: { onClose: () => void }) {
  const [done, setDone] = useState<readonly string[]>([]);
  const { light, marked, mark } = useHighlight();
  const add = (id: string) => {
    setDone([...done, id]);
    mark(id);
  };
  return (
    <DemoPage
      onClose={onClose}
      title="Say as much as you like"
      lead="Tap what you would share. People who train nearby can find you by it."
      footer={
        <NextStep
          label={done.length > 0 ? 'Looks like me' : 'Leave it empty for now'}
          answer="You can change it at any time. In this example, nothing was shared."
          onClose={onClose}
        />
      }
    >
      <View style={styles.person}>
        <Avatar {...PEOPLE.lena} isNamed size={84} />
        <Text variant="h3">{PEOPLE.lena.name}</Text>
        <LiveRegion>
          <Text color="textSecondary">
            {done.length === 0 ? 'New here' : `${done.length} of ${ITEMS.length} things to talk about`}
          </Text>
        </LiveRegion>
      </View>
      <View style={styles.items}>
        {ITEMS.map((item) => (
          <ProfileItem
            key={item.id}
            item={item}
            isDone={done.includes(item.id)}
            light={marked === item.id ? light : undefined}
            onPress={() => add(item.id)}
          />
        ))}
      </View>
    </DemoPage>
  );
}

interface ProfileItemProps {
  item: Item;
  isDone: boolean;
  light: SharedValue<number> | undefined;
  onPress: () => void;
}

function ProfileItem({ item, isDone, light, onPress }: ProfileItemProps) {
  const { id, icon, title, before, after } = item;
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={`${title}. ${isDone ? after : before}`}
      accessibilityState={{ disabled: isDone }}
      disabled={isDone}
      scaleTo={0.985}
      onPress={onPress}
    >
      <Card>
        {light && <Glow light={light} />}
        <View style={styles.row}>
          <Icon name={icon} size={24} color={isDone ? STRENGTH_ACCENT : 'textSecondary'} />
          <View style={styles.grow}>
            <Text variant="label">{title}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {isDone ? after : before}
            </Text>
          </View>
          <Icon
            name={isDone ? 'checkmark-circle' : 'add-circle-outline'}
            size={26}
            color={isDone ? STRENGTH_ACCENT : 'textTertiary'}
          />
        </View>
        {isDone && <ItemReveal id={id} />}
      </Card>
    </PressableScale>
  );
}

function Glow({ light }: { light: SharedValue<number> }) {
  const { radii } = useThemeShape();
  const lit = useAnimatedStyle(() => ({ opacity: light.value }));
  return <Animated.View aria-hidden style={[styles.glow, { borderRadius: radii.lg }, lit]} />;
}

const styles = StyleSheet.create({
  person: { alignItems: 'center', gap: spacing.xs },
  items: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1, gap: 2 },
  glow: {
    position: 'absolute',
    top: -1,
    right: -1,
    bottom: -1,
    left: -1,
    borderWidth: 2,
    borderColor: STRENGTH_ACCENT,
    pointerEvents: 'none',
  },
});
