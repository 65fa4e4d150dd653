import type { MuscleMapRow } from '@corvanta/shared/src/body/muscles/muscleSections';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFeminineDiagram } from '#/hooks/records/useIsFeminineDiagram';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { BodyFigure } from './BodyFigure';
import type { BodyViews } from './MuscleDiagramView';
import { personalBodies } from './personalBodies';
import { useMuscleDiagramGlassesToggle } from './useMuscleDiagramGlassesToggle';

interface MuscleDiagramProps {
  muscles: readonly MuscleMapRow[];
  height: number;
  /** By default, the signed-in person's figure. */
  isFeminine?: boolean | undefined;
  /** Whose body it is: the author of a workout. Without it, the signed-in person's. */
  subjectCreatorProfileId?: string | null | undefined;
  onSectionPress?: ((section: string) => void) | undefined;
  /** It will be part of a picture of the screen. */
  isCaptured?: boolean | undefined;
}

const STOCK: BodyViews = { front: null, back: null };
const stock = { getSnapshot: () => STOCK, subscribe: () => () => {} };

/** A body from the front and from behind, with what was trained in colour. Names stand beside it. */
export const MuscleDiagram = memo(function MuscleDiagram({
  muscles,
  height,
  isFeminine: isSubjectFeminine,
  subjectCreatorProfileId,
  onSectionPress,
  isCaptured,
}: MuscleDiagramProps) {
  const isOwnFeminine = useIsFeminineDiagram();
  const isFeminine = isSubjectFeminine ?? isOwnFeminine;
  const ownId = useAuth().authData?.userInfo?.creatorProfile?.creatorProfileId;
  const isOwn = !subjectCreatorProfileId || subjectCreatorProfileId === ownId;
  const { own, findOf, Upkeep } = personalBodies.use();
  const views = useExternalStore((isOwn ? own : findOf?.(subjectCreatorProfileId)) ?? stock);
  const { showGlasses, toggle } = useMuscleDiagramGlassesToggle();
  const shared = { isFeminine, muscles, height, onSectionPress, isCaptured };
  return (
    <View aria-hidden style={styles.sides}>
      <BodyFigure
        side="front"
        view={views.front}
        showGlasses={showGlasses}
        onHeadPress={onSectionPress && toggle}
        {...shared}
      />
      <BodyFigure side="back" view={views.back} {...shared} />
      {isOwn && Upkeep && <Upkeep isFeminine={isFeminine} />}
    </View>
  );
});

const styles = StyleSheet.create({ sides: { flexDirection: 'row' } });
