import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DemoPage } from '../../kit/DemoPage';
import { NextStep } from '../../kit/NextStep';
import { useSettleStyle } from '../../kit/useSettleStyle';
import { METER_ACCENT } from './setupAccents';

interface Item {
  key: string;
  icon: IconName;
  title: string;
  brings: string;
}

/** In the order in which they help most. */
const ITEMS: readonly Item[] = [
  { key: 'goal', icon: 'flag-outline', title: 'A goal', brings: 'Your plan knows where it leads.' },
  { key: 'days', icon: 'calendar-outline', title: 'Your days', brings: 'Sessions fall where you have time.' },
  {
    key: 'equipment',
    icon: 'barbell-outline',
    title: 'Your equipment',
    brings: 'No exercise asks for what you don’t have.',
  },
  {
    key: 'limits',
    icon: 'bandage-outline',
    title: 'What hurts',
    brings: 'It stands beside each workout, as a reminder.',
  },
  { key: 'friend', icon: 'people-outline', title: 'Somebody to train with', brings: 'You are expected.' },
];

/** What is ready, and the one thing that comes next. */
export function CompletionMeterDemo({ onClose }: { onClose: () => void }) {
  const [ready, setReady] = useState<readonly string[]>(['goal', 'days']);
  const settle = useSettleStyle(ready);
  const next = ITEMS.find(({ key }) => !ready.includes(key));
  const toggle = (key: string) =>
    setReady(ready.includes(key) ? ready.filter((other) => other !== key) : [...ready, key]);
  return (
    <DemoPage
      onClose={onClose}
      title="Almost set up"
      lead="You can train already. Each of these makes it fit a little better."
      footer={
        <NextStep
          label="Enough for today"
          answer="The rest can wait. In this example, nothing was saved."
          onClose={onClose}
        />
      }
    >
      <Card style={styles.meter}>
        <ProgressRing size={132} stroke={12} progress={ready.length / ITEMS.length} color={METER_ACCENT}>
          <View style={styles.count}>
            <AnimatedNumber
              variant="numberLarge"
              value={ready.length}
              duration={380}
              countUpOnMount={false}
            />
            <Text variant="caption" color="textSecondary">
              of {ITEMS.length} ready
            </Text>
          </View>
        </ProgressRing>
        <Animated.View aria-live="polite" style={[styles.grow, settle]}>
          <Text variant="h4">{next ? `Next: ${next.title.toLowerCase()}` : 'All of it fits you'}</Text>
          <Text color="textSecondary">{next ? next.brings : 'Nothing is left to tell.'}</Text>
        </Animated.View>
      </Card>
      <MenuSection margin="mx-0" marginBottom="mb-0">
        {ITEMS.map(({ key, icon, title, brings }) => {
          const isReady = ready.includes(key);
          return (
            <ListItem
              key={key}
              icon={icon}
              iconColor={isReady ? METER_ACCENT : 'textSecondary'}
              title={title}
              subtitle={brings}
              accessibilityLabel={`${title}, ${isReady ? 'ready' : 'open'}`}
              right={
                <Icon
                  name={isReady ? 'checkmark-circle' : 'ellipse-outline'}
                  size={24}
                  color={isReady ? METER_ACCENT : 'textTertiary'}
                />
              }
              onPress={() => toggle(key)}
            />
          );
        })}
      </MenuSection>
    </DemoPage>
  );
}

const styles = StyleSheet.create({
  meter: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  count: { alignItems: 'center' },
  grow: { flex: 1, gap: spacing.xs },
});
