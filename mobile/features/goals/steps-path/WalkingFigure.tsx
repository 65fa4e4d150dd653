import { REVURU_FRAME, revuruBox } from '@corvanta/shared/src/games/pets/geometry';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Avatar } from '#/components/kit/Avatar';
import { Icon } from '#/components/type/Icon';
import { todayPlaces } from '../today-places/todayPlaces';
import { PATH, peopleScale, type PlacedWalker } from './pathRules';

export interface PathPlace {
  left: SharedValue<number>;
  zoom: SharedValue<number>;
  pointsPerStep: number;
}

interface WalkingFigureProps extends PathPlace {
  person: PlacedWalker;
  isSelected: boolean;
}

/** A friend on the path, in their own colour, with their face above. */
export const WalkingFigure = memo(function WalkingFigure({
  person: { id, name, photoUrl, marshrevuruUrl, steps, lane, band },
  isSelected,
  left,
  zoom,
  pointsPerStep,
}: WalkingFigureProps) {
  const height = PATH.walkerHeight - lane * PATH.backLaneShrink;
  const { pet: Pet } = todayPlaces.use();
  const placed = useAnimatedStyle(() => ({
    transform: [
      { translateX: (steps - left.value) * pointsPerStep * zoom.value },
      { scale: peopleScale(zoom.value) },
    ],
  }));
  return (
    <Animated.View
      key={id}
      aria-hidden
      style={[styles.person, { width: height, marginLeft: -height / 2, zIndex: -lane }, placed]}
    >
      <Animated.View
        style={[
          styles.face,
          { marginBottom: PATH.faceGap + lane * PATH.faceRaise },
          Pet && { left: headLeft(height) },
        ]}
      >
        <Avatar uri={photoUrl} name={name} size={isSelected ? PATH.face + 6 : PATH.face} />
      </Animated.View>
      {Pet ? (
        <Pet url={marshrevuruUrl} height={height} band={band} />
      ) : (
        <Icon name="walk" size={height} color={band} />
      )}
    </Animated.View>
  );
});

interface OwnFigureProps extends PathPlace {
  walked: SharedValue<number>;
  phase: SharedValue<number>;
}

/** The person themselves, who bobs while walking. */
export function OwnFigure({ walked, phase, left, zoom, pointsPerStep }: OwnFigureProps) {
  const { ownPet: Pet } = todayPlaces.use();
  const placed = useAnimatedStyle(() => ({
    transform: [
      { translateX: (walked.value - left.value) * pointsPerStep * zoom.value },
      { translateY: -3 * Math.abs(Math.sin(Math.PI * phase.value)) },
      { scale: peopleScale(zoom.value) },
    ],
  }));
  return (
    <Animated.View
      aria-hidden
      style={[styles.person, { width: PATH.walkerHeight, marginLeft: -PATH.walkerHeight / 2 }, placed]}
    >
      {Pet && <Pet height={PATH.walkerHeight} />}
    </Animated.View>
  );
}

/** Pets stand with their leading foot on the step, and their head is behind it. */
const headLeft = (height: number) => (REVURU_FRAME.middle - REVURU_FRAME.leadFoot) * revuruBox(height).width;

const styles = StyleSheet.create({
  // Faces of people are never hidden by a hat.
  face: { zIndex: 1 },
  person: {
    position: 'absolute',
    left: 0,
    bottom: PATH.height - PATH.feetY,
    alignItems: 'center',
    transformOrigin: 'bottom',
  },
});
