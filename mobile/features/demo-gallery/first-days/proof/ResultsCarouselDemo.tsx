/*
 * Shows one example result per page, with a segmented control and a swipeable pager that both
 * steer the same page index. Choosing a goal sets the index and scrolls there; swiping reports
 * offsets, from which the index is worked out again. The selected segment, the dots and the button
 * label all follow that index, so they agree with each other.
 */
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Avatar } from '#/components/kit/Avatar';
import { Card } from '#/components/kit/Card';
import { PaginationDots } from '#/components/lists/PaginationDots';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useShownWidth } from '#/hooks/useShownWidth';
import { DemoPage } from '../../kit/DemoPage';
import { ExampleNote } from '../../kit/ExampleNote';
import { NextStep } from '../../kit/NextStep';
import { RESULTS } from './proof.table';
import { WeeklyStrip } from './WeeklyStrip';

/** Twelve weeks of somebody with the same goal: what is likely, not what is possible. */
export function ResultsCarouselDemo({ onClose }: { onClose: () => void }) {
  const pages = useRef<ScrollViewInstance>(null);
  const reducedMotion = useReducedMotion();
  // Measured from the wrapper around the pager. Every page takes this width, so that index * width
  // is where a page begins.
  const [width, onLayout] = useShownWidth();
  const [page, setPage] = useState(0);
  const goal = RESULTS[page]?.goal ?? '';
  // Finds the page by its goal text, so goals in RESULTS have to be unique. The index is set
  // before the scroll, so the control responds at once; page 2 at a width of 350 scrolls to 700.
  const show = (name: string) => {
    const index = RESULTS.findIndex((result) => result.goal === name);
    setPage(index);
    pages.current?.scrollTo({ x: index * width, animated: !reducedMotion });
  };
  return (
    <DemoPage
      onClose={onClose}
      title="Twelve weeks later"
      lead="What do you train for? See what it brought somebody who began where you are."
      footer={
        <NextStep
          label={`Begin with ${goal.toLowerCase()}`}
          answer="Your twelve weeks would start now. In this example, they don’t."
          onClose={onClose}
        />
      }
    >
      <SegmentedControl
        items={RESULTS.map((result) => ({ value: result.goal, label: result.goal }))}
        value={goal}
        onChange={show}
      />
      <View onLayout={onLayout}>
        <ScrollView
          ref={pages}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={32}
          onScroll={({ nativeEvent }) => {
            // The divisor is at least 1, so a width of 0 can't produce NaN.
            const next = Math.round(nativeEvent.contentOffset.x / Math.max(1, width));
            // Accepts a page only within 2 points of its resting place. At a width of 350, an
            // offset of 400 rounds to page 1 but is 50 away and changes nothing, while 700 sets
            // page 2. Without this check the selection would change halfway through a swipe.
            if (Math.abs(nativeEvent.contentOffset.x - next * width) < 2) setPage(next);
          }}
        >
          {RESULTS.map((result) => (
            <View key={result.goal} style={{ width }}>
              <Result result={result} />
            </View>
          ))}
        </ScrollView>
        <PaginationDots count={RESULTS.length} current={page} />
      </View>
      <ExampleNote>These people and their results are examples. Yours depend on you.</ExampleNote>
    </DemoPage>
  );
}

/**
 * The text says "week 1 to 12" for everybody, so each result needs twelve weekly values to match
 * it.
 */
const Result = ({ result }: { result: (typeof RESULTS)[number] }) => (
  <Card style={styles.card}>
    <View style={styles.person}>
      <Avatar {...result.person} isNamed size={56} />
      <View style={styles.grow}>
        <Text variant="h4">{result.person.name}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {result.goal}, week 1 to 12
        </Text>
      </View>
    </View>
    <View>
      <Text variant="numberHero">{result.change}</Text>
      <Text color="textSecondary">{result.what}</Text>
    </View>
    <WeeklyStrip weekly={result.weekly} caption={result.caption} />
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.xl },
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
});
