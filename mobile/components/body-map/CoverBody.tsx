import { shadeByShare } from '@corvanta/shared/src/body/muscles/muscleSections';
import type { MuscleUsage } from '@corvanta/shared/src/training/workout/Workout';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '../type/tokens';
import { MuscleDiagram } from './MuscleDiagram';

const HEIGHT = 192;
const HEIGHT_BESIDE = 176;

interface CoverBodyProps {
  muscles: readonly MuscleUsage[];
  /** Whose body it is; by default, the signed-in person's. */
  subjectCreatorProfileId?: string | undefined;
  /** The page stands beside a list. */
  isPane: boolean;
}

/** What is trained, in the place of a cover that nobody has chosen. */
export const CoverBody = ({ muscles, subjectCreatorProfileId, isPane }: CoverBodyProps) => (
  <View style={[styles.body, isPane && styles.bodyBeside]}>
    <MuscleDiagram
      muscles={useMemo(() => shadeByShare(muscles), [muscles])}
      height={isPane ? HEIGHT_BESIDE : HEIGHT}
      subjectCreatorProfileId={subjectCreatorProfileId}
    />
  </View>
);

const styles = StyleSheet.create({
  body: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingTop: spacing['3xl'] },
  bodyBeside: { paddingTop: spacing.md },
});
