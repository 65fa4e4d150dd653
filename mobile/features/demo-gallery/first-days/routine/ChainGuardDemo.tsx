import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { Card } from '#/components/kit/Card';
import { StreakBadge } from '#/components/kit/StreakBadge';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DemoPage } from '../../kit/DemoPage';
import { NextStep } from '../../kit/NextStep';
import { useSettleStyle } from '../../kit/useSettleStyle';
import { LINK_COLOR, TonightLink } from './TonightLink';

/** The week until tonight: trained, or rested. */
const WEEK = [
  { day: 'F', rested: false },
  { day: 'S', rested: true },
  { day: 'S', rested: false },
  { day: 'M', rested: false },
  { day: 'T', rested: true },
  { day: 'W', rested: false },
] as const;

const TONIGHT = [
  {
    key: 'stretch',
    icon: 'body-outline',
    label: 'Ten minutes of stretching',
    note: 'In pyjamas is fine',
    count: 13,
    answer: 'Ten minutes close the link as well as an hour does.',
  },
  {
    key: 'walk',
    icon: 'walk-outline',
    label: 'A walk around the block',
    note: 'Fifteen minutes, with a podcast',
    count: 13,
    answer: 'A walk is training. Thirteen days it is.',
  },
  {
    key: 'rest',
    icon: 'bed-outline',
    label: 'Rest tonight',
    note: 'You have trained four times this week',
    count: 12,
    answer: 'Rest is part of the plan. The chain holds, and twelve days stay twelve.',
  },
] as const;

type Choice = (typeof TONIGHT)[number]['key'];

const LINK = { height: 44, radius: 16 };

/** A streak that an evening off doesn't break. */
export function ChainGuardDemo({ onClose }: { onClose: () => void }) {
  const [choice, setChoice] = useState<Choice | null>(null);
  const chosen = TONIGHT.find(({ key }) => key === choice);
  const settle = useSettleStyle(choice);
  return (
    <DemoPage
      onClose={onClose}
      title="What fits tonight?"
      lead="Your chain is twelve days long. There is more than one way to keep it."
      footer={
        <NextStep
          label="That is my evening"
          disabled={!chosen}
          answer="Good evening, then. In this example, nothing was logged."
          onClose={onClose}
        />
      }
    >
      <Card style={styles.card}>
        <View style={styles.head}>
          <StreakBadge count={chosen?.count ?? 12} size={64} />
          <Animated.View aria-live="polite" style={[styles.grow, settle]}>
            <Text variant="label">{chosen?.answer ?? 'Tonight’s link is still open.'}</Text>
          </Animated.View>
        </View>
        <View aria-hidden style={styles.chain}>
          {WEEK.map(({ day, rested }, index) => (
            <Link key={index} day={day} rested={rested} />
          ))}
          <View style={styles.place}>
            {chosen ? <Ring rested={choice === 'rest'} /> : <TonightLink {...LINK} />}
            <Text variant="tabLabel" align="center">
              Now
            </Text>
          </View>
        </View>
      </Card>
      <View role="radiogroup" style={styles.choices}>
        {TONIGHT.map(({ key, icon, label, note }) => (
          <ChoiceRow
            key={key}
            picture={<Icon name={icon} size={24} color="textSecondary" />}
            label={label}
            detail={note}
            selected={choice === key}
            onPress={() => setChoice(key)}
          />
        ))}
      </View>
    </DemoPage>
  );
}

const Link = ({ day, rested }: { day: string; rested: boolean }) => (
  <View style={styles.place}>
    <Ring rested={rested} />
    <Text variant="tabLabel" align="center" color="textSecondary">
      {day}
    </Text>
  </View>
);

/** A day of rest is a lighter link, and a link all the same. */
const Ring = ({ rested }: { rested: boolean }) => (
  <View style={[styles.ring, rested ? styles.rested : styles.trained]}>
    <Icon name={rested ? 'bed' : 'checkmark'} size={16} color={rested ? LINK_COLOR : '#ffffff'} />
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.xl },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  grow: { flex: 1 },
  chain: { flexDirection: 'row', gap: 3 },
  place: { flex: 1, alignItems: 'stretch', gap: spacing.xs, flexDirection: 'column' },
  ring: {
    height: LINK.height,
    borderRadius: LINK.radius,
    borderWidth: 1.5,
    borderColor: LINK_COLOR,
    alignItems: 'center',
    justifyContent: 'center',
  },
  trained: { backgroundColor: '#D92D2D' },
  rested: { backgroundColor: colorWithOpacity(LINK_COLOR, 0.12) },
  choices: { gap: spacing.sm },
});
