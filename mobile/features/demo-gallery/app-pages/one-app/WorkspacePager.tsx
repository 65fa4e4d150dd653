/*
 * Shows the workspaces as cards that are swiped sideways, with a rail of dots below. The measured
 * width sets the size of each page, turns the scroll offset into a page number, and tells a
 * pressed dot how far to scroll. Scrolling writes that number to a shared value which the dots
 * read, so a swipe and a press move the dots by the same path.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { RailDot } from './RailDot';
import { WORKSPACES } from './workspaces.table';
import { WorkspaceTile } from '#/shell/workspaces/WorkspaceTile';

/** What each workspace is for, one beside the other. */
export function WorkspacePager() {
  const scroll = useRef<ComponentRef<typeof Animated.ScrollView>>(null);
  // Zero until the first layout, so the pages have no width before that.
  const [width, setWidth] = useState(0);
  // Counted in pages, with fractions in between: halfway from the first page to the second is 0.5.
  const pagerX = useSharedValue(0);
  // A scroll event can come before the width is known, and the check keeps a division by zero out
  // of the dots' styles. The width is a dependency because the handler would otherwise go on
  // dividing by an old one.
  const onScroll = useAnimatedScrollHandler(
    ({ contentOffset }) => pagerX.set(width > 0 ? contentOffset.x / width : 0),
    [width],
  );
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Animated.ScrollView
        ref={scroll}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        {WORKSPACES.map(({ key, title, body, samples }) => (
          <View key={key} style={[styles.page, { width }]}>
            <Card accentColor={getWorkspaceMeta(key).accent} style={styles.card}>
              <View style={styles.head}>
                <WorkspaceTile workspace={key} size={48} />
                <Text variant="h3" style={styles.text}>
                  {title}
                </Text>
              </View>
              <Text variant="bodyLarge">{body}</Text>
              {samples.map((sample) => (
                <View key={sample} style={styles.sample}>
                  <Icon name="checkmark" size={18} color="textSecondary" />
                  <Text color="textSecondary" style={styles.text}>
                    {sample}
                  </Text>
                </View>
              ))}
            </Card>
          </View>
        ))}
      </Animated.ScrollView>
      <View style={styles.rail}>
        {WORKSPACES.map(({ key, title }, index) => (
          <RailDot
            key={key}
            index={index}
            label={title}
            accent={getWorkspaceMeta(key).accent}
            pagerX={pagerX}
            onPress={() => scroll.current?.scrollTo({ x: index * width, animated: true })}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The padding lies inside the page's width, so a page still measures exactly one step of the
 * pager.
 */
const styles = StyleSheet.create({
  page: { paddingRight: 1 },
  card: { flex: 1, gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
  sample: { flexDirection: 'row', gap: spacing.sm },
  rail: { flexDirection: 'row', justifyContent: 'center' },
});
