import { getMusclesFromMuscleGroup } from '@corvanta/shared/src/body/muscles/getMusclesFromMuscleGroup';
import { StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { recoveryAfter, STATE_COLORS } from './legDay.table';

const MUSCLES = recoveryAfter(2).flatMap(({ status, items }) =>
  status === 'recovered'
    ? []
    : items
        .flatMap(({ muscleGroupCode }) => getMusclesFromMuscleGroup(muscleGroupCode, true))
        .map(({ muscleCode }) => ({
          muscleCode,
          isPrimary: true,
          opacityValue: 1,
          fillColor: STATE_COLORS[status],
          outlineColor: STATE_COLORS[status],
        })),
);

/** A body two days after a leg day. */
export const RecoveryHero = () => (
  <View style={styles.hero}>
    <MuscleDiagram muscles={MUSCLES} height={230} />
  </View>
);

const styles = StyleSheet.create({ hero: { paddingTop: 24 } });
