/*
 * Sets the picture of the bench press beside a diagram of its muscles, over the grid. HeroGrid
 * comes first, because later siblings are painted on top.
 */
import { StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { exercisePicture } from '../../kit/pictures';
import { BENCH_PRESS } from './benchPress.table';
import { HeroGrid } from './HeroGrid';

/** An exercise beside the muscles that it trains. */
export const LibraryHero = () => (
  <>
    <HeroGrid />
    <View style={styles.exercise}>
      <ExerciseThumbnail uri={exercisePicture(BENCH_PRESS.code)} size={128} />
      <MuscleDiagram muscles={BENCH_PRESS.muscles} height={200} />
    </View>
  </>
);

/**
 * The 128 high picture is centred against the 200 high diagram.
 */
const styles = StyleSheet.create({
  exercise: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 32 },
});
