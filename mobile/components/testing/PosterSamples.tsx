import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { StyleSheet, View } from 'react-native';
import { POSTER_BLUR_TYPES, POSTER_VARIANTS } from '../poster/posterVariants';
import { WorkoutPosterCard } from '../poster/WorkoutPosterCard';
import { Text } from '../type/Text';
import { samplePicture } from './samplePicture';

const COLOURS = ['#c2d6d0', '#e8c9b0', '#35506b', '#b8c4e0', '#d0b8c4', '#9fb6a0', '#e0d8b0', '#7f8fa8'];
const exercises: WorkoutDataEntry[] = COLOURS.map((sky, index) => ({
  workoutDataId: String(index),
  exerciseCode: `SAMPLE.${index}`,
  exerciseThumbnailUrl: samplePicture(sky),
  exerciseData: [],
}));

const BUILDER = {
  title: 'Upper Strength Builder',
  description:
    'Bench, rows, presses, and accessories in a compact session designed for progressive overload.',
  image: { fileUrl: samplePicture('#e0916b'), width: 480 },
  creatorProfile: { displayName: 'Mara Lindqvist' },
  exerciseCount: 6,
  totalViews: 9420,
  ratingAverage: 4.6,
};
const press = () => {};

const Posters = () => (
  <>
    {POSTER_VARIANTS.map((variant) => (
      <View key={variant} style={variant === 'compact' && styles.half}>
        <Text variant="tabLabel">{variant}</Text>
        <WorkoutPosterCard
          {...BUILDER}
          variant={variant}
          onPress={press}
          onStartPress={variant === 'list' ? undefined : press}
        />
      </View>
    ))}
    {POSTER_BLUR_TYPES.map((blurType) => (
      <WorkoutPosterCard
        key={blurType}
        {...BUILDER}
        variant="hero"
        blurType={blurType}
        onPress={press}
        onStartPress={press}
      />
    ))}
  </>
);

const WorkoutRows = () => (
  <>
    <WorkoutPosterCard variant="list" title="Full Body" workoutData={exercises} onStartPress={press} />
    <WorkoutPosterCard
      variant="list"
      title="A workout whose name is far too long for one line of a phone"
      workoutData={exercises.slice(0, 3)}
      isStarting
      onStartPress={press}
    />
    <WorkoutPosterCard
      variant="list"
      title="Pull"
      exerciseCount={1}
      muscleUsage={[{ muscleCode: 'LATISSIMUS_DORSI' }, { muscleCode: 'BICEPS_BRACHII' }]}
      onPress={press}
    />
    <WorkoutPosterCard title="Without a cover" workoutData={exercises} onPress={press} />
  </>
);

export const POSTERS = { Posters, WorkoutRows };

const styles = StyleSheet.create({ half: { width: 170 } });
