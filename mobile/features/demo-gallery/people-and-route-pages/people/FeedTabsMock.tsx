/*
 * Shows a row of tabs and, under it, the posts of the chosen feed. The chosen feed object is the
 * only state: a press stores it, and the next render marks its tab and lists its posts. The feeds
 * are fixed in a constant, so none is fetched.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { PEOPLE } from '../../kit/people';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';

/**
 * Each post spreads a person from PEOPLE and adds a text. Names serve as React keys, so two feeds
 * can't share one, and a person can't stand twice in the same feed. The const assertion makes this
 * a tuple, so the type knows that FEEDS[1] exists.
 */
const FEEDS = [
  {
    name: 'Friends',
    posts: [
      { ...PEOPLE.lena, text: 'Upper body, 48 minutes, a new record in rows' },
      { ...PEOPLE.tom, text: 'A run of 6.2 km before breakfast' },
    ],
  },
  {
    name: 'Everybody',
    posts: [
      { ...PEOPLE.eddie, text: 'Deadlifts after three weeks off. Light, and good' },
      { ...PEOPLE.sofia, text: 'Her first pull-up' },
    ],
  },
  {
    name: 'Sunday Lifters',
    posts: [
      { ...PEOPLE.grace, text: 'Who is in on Sunday at ten?' },
      { ...PEOPLE.kenji, text: 'Trained today, and left you the good bench' },
    ],
  },
] as const;

/** The feed, and a squad beside it, each with what would stand there. */
export function FeedTabsMock() {
  const { ink } = usePageAccent();
  const { card, border } = useThemeColors();
  // Opens on the second tab, "Everybody", not on the first.
  const [selected, setSelected] = useState<(typeof FEEDS)[number]>(FEEDS[1]);
  return (
    <Panel caption="Whose news would you like?">
      <View role="tablist" style={styles.tabs}>
        {FEEDS.map((feed) => {
          // Compares by identity, which works because the state holds one of the objects of FEEDS
          // itself. A copy with the same name would leave every tab unmarked.
          const isSelected = feed === selected;
          return (
            <PressableScale
              key={feed.name}
              accessibilityRole="tab"
              accessibilityLabel={feed.name}
              accessibilityState={{ selected: isSelected }}
              haptic="selection"
              onPress={() => setSelected(feed)}
              style={[styles.tab, { backgroundColor: card, borderColor: isSelected ? ink : border }]}
            >
              <Text variant="labelSmall" color={isSelected ? ink : 'textSecondary'} numberOfLines={1}>
                {feed.name}
              </Text>
            </PressableScale>
          );
        })}
      </View>
      {selected.posts.map(({ name, uri, text }) => (
        <View key={name} style={styles.post}>
          <Avatar isNamed name={name} uri={uri} size={40} />
          <View style={styles.texts}>
            <Text variant="label">{name}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {text}
            </Text>
          </View>
        </View>
      ))}
    </Panel>
  );
}

/**
 * A tab's border is 1.5 wide whether it is selected or not, and only the colour changes, so a
 * press doesn't shift the row.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tab: {
    minHeight: 40,
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 999,
    paddingHorizontal: 14,
  },
  post: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});
