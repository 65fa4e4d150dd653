/*
 * Shows the bench press as an example of an exercise's page: picture, name and muscles at the
 * head, then its steps with their numbers. Everything comes from BENCH_PRESS, which LibraryHero
 * draws from as well, so the hero and this panel show the same exercise. The text of a step is
 * also its React key, so no two may be alike.
 */
import { StyleSheet, View } from 'react-native';
import { MuscleGroupPillList } from '#/components/pill/MuscleGroupPillList';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { exercisePicture } from '../../kit/pictures';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';
import { BENCH_PRESS } from './benchPress.table';

/** What an exercise comes with. */
export const ExerciseSample = () => (
  <Panel>
    <View style={styles.head}>
      <ExerciseThumbnail uri={exercisePicture(BENCH_PRESS.code)} size={72} />
      <View style={styles.texts}>
        <Text variant="h4">{BENCH_PRESS.name}</Text>
        <MuscleGroupPillList muscles={BENCH_PRESS.muscles} />
      </View>
    </View>
    {BENCH_PRESS.steps.map((step, index) => (
      <View key={step} style={styles.step}>
        <StepNumber value={index + 1} />
        <Text color="textSecondary" style={styles.texts}>
          {step}
        </Text>
      </View>
    ))}
  </Panel>
);

/**
 * Pads to two digits, so 1 becomes "01" and 10 stays "10", and the step texts begin at about the
 * same place.
 */
function StepNumber({ value }: { value: number }) {
  const { ink } = usePageAccent();
  return (
    <Text variant="numberSmall" color={ink}>
      {String(value).padStart(2, '0')}
    </Text>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.sm },
  step: { flexDirection: 'row', gap: spacing.md },
});
