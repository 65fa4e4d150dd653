/*
 * Ranks three fixed members and the reader, whose score grows with a button. The count of walks is
 * the only state: each render works out the reader's XP from it, sorts the rows again and scales
 * the bars to whoever leads. Rows are keyed by name, so one that climbs is the same view in a new
 * place, and the layout transition can slide it there.
 */
import { stepXp } from '@corvanta/shared/src/games/experience/stepXp';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { Avatar } from '#/components/kit/Avatar';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { readAs } from '#/platform/accessibility/readAs';
import { PEOPLE } from '../../kit/people';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';
import { LeaderboardBar } from './LeaderboardBar';

const OTHERS = [
  { ...PEOPLE.grace, xp: 940 },
  { ...PEOPLE.kenji, xp: 815 },
  { ...PEOPLE.aisha, xp: 690 },
];
/**
 * Less than any of the others has, so the reader starts in last place.
 */
const OWN_XP = 580;
/**
 * The button's title spells out 5,000 by hand, so change the two together.
 */
const WALK_STEPS = 5000;
/**
 * Walks run from 0 to 4; at 4 the button is disabled and its title changes.
 */
const MOST_WALKS = 4;
const OTHERS_COLOR = '#8b94a7';

/** A squad's last seven days, in which the reader can still go for a walk. */
export function SquadBoard() {
  const { accent } = usePageAccent();
  const reducedMotion = useReducedMotion();
  const [walks, setWalks] = useState(0);
  // The name also picks out the reader's row for the accent colour, so no other member may be
  // called "You".
  const own = { name: 'You', uri: null, xp: OWN_XP + walks * stepXp(WALK_STEPS) };
  // The sort is stable and the reader goes in last, so on equal XP they stay below the other
  // member and need more to pass.
  const rows = [...OTHERS, own].toSorted((a, b) => b.xp - a.xp);
  // The leader's bar is full, and the reader's begins at 580 / 940, about 62%. Once the reader
  // passes 940 this number grows with them, and the others' bars shrink though their XP stays the
  // same.
  const most = Math.max(...rows.map(({ xp }) => xp));
  return (
    <Panel caption="Sunday Lifters, the last seven days">
      {rows.map(({ name, uri, xp }, index) => (
        <Animated.View
          key={name}
          {...readAs(`${index + 1}. ${name}: ${xp} XP`)}
          {...(!reducedMotion && { layout: LinearTransition.duration(320) })}
          style={styles.row}
        >
          <Text variant="numberSmall" color="textTertiary" style={styles.place}>
            {index + 1}
          </Text>
          <Avatar isNamed name={name} uri={uri} size={40} />
          <View style={styles.texts}>
            <View style={styles.names}>
              <Text variant="label">{name}</Text>
              <View style={styles.xp}>
                <AnimatedNumber variant="labelSmall" value={xp} duration={480} countUpOnMount={false} />
                <Text variant="labelSmall" color="textSecondary">
                  XP
                </Text>
              </View>
            </View>
            <LeaderboardBar fraction={xp / most} color={name === own.name ? accent : OTHERS_COLOR} />
          </View>
        </Animated.View>
      ))}
      <Button
        variant="secondary"
        icon="footsteps-outline"
        title={walks >= MOST_WALKS ? 'Now rest your feet' : 'Go for a walk: 5,000 steps'}
        disabled={walks >= MOST_WALKS}
        onPress={() => setWalks(walks + 1)}
      />
    </Panel>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  place: { width: 16, textAlign: 'center' },
  texts: { flex: 1, gap: 6 },
  names: { flexDirection: 'row', justifyContent: 'space-between' },
  xp: { flexDirection: 'row', gap: 4 },
});
