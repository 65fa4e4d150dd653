import type { MuscleMapRow } from '@corvanta/shared/src/muscles/bodyParts';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFeminineDiagram } from '#/hooks/useIsFeminineDiagram';
import { spacing } from '../type/tokens';
import { BodyFigure } from './BodyFigure';

interface MuscleDiagramProps {
  muscles: readonly MuscleMapRow[];
  height: number;
  /** What muscles at rest are drawn in; by default, the theme's lines. */
  bodyColor?: string | undefined;
}

/** A body from the front and from behind, with what was trained in colour. Names stand beside it. */
export const MuscleDiagram = memo(function MuscleDiagram(props: MuscleDiagramProps) {
  const isFeminine = useIsFeminineDiagram();
  return (
    <View aria-hidden style={styles.sides}>
      <BodyFigure side="front" isFeminine={isFeminine} {...props} />
      <BodyFigure side="back" isFeminine={isFeminine} {...props} />
    </View>
  );
});

const styles = StyleSheet.create({ sides: { flexDirection: 'row', gap: spacing.sm } });
