/*
 * Draws a fixed pair of pictures with a swap sign between them, over a grid. Nothing here can be
 * pressed and no state is held.
 */
import { StyleSheet, View } from 'react-native';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { exercisePicture } from '../../kit/pictures';
import { usePageAccent } from '../../page-kit/pageAccent';
import { BENCH_PRESS } from './benchPress.table';
import { HeroGrid } from './HeroGrid';

/** A lift at the rack, and what does the same at home. */
export function SwapHero() {
  // The sign takes the page's ink, so it follows the accent without a colour of its own.
  const { ink } = usePageAccent();
  return (
    <>
      <HeroGrid />
      <View style={styles.pair}>
        <ExerciseThumbnail uri={exercisePicture(BENCH_PRESS.code)} size={116} />
        <Icon name="swap-horizontal" size={36} color={ink} />
        <ExerciseThumbnail uri={exercisePicture('PUSH-UP')} size={116} />
      </View>
    </>
  );
}

/**
 * The space above sets the pair lower over the grid, which is rendered first.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg, paddingTop: 32 },
});
