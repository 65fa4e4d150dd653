/*
 * Draws the other players' birds and name tags at heights that come from the store. A subscription
 * copies the newest heights to `wanted`; a frame callback eases `shown` towards them and stacks
 * the tags. `wanted`, `shown` and `tagYs` follow the order of `ghosts`, so an index means the same
 * bird in all three.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useFrameCallback,
  useSharedValue,
} from 'react-native-reanimated';
import type { ChallengeRoomStore } from '../room/createChallengeRoomStore';
import { BirdFigure } from './BirdFigure';
import { type Ghost, GhostTag } from './GhostTag';
import { type StageGeometry, toStageY } from './stageGeometry';

const TAG_HEIGHT = 15;
/** How much of the way to its newest height a bird flies in a second. */
const FOLLOWS = 12;

interface GhostBirdsProps {
  ghosts: readonly Ghost[];
  store: ChallengeRoomStore;
  geometry: StageGeometry;
  flap: SharedValue<number>;
}

/** The others' birds. Their heights go past React: there may be a hundred of them a second. */
export function GhostBirds({ ghosts, store, geometry, flap }: GhostBirdsProps) {
  const wanted = useSharedValue<number[]>([]);
  const shown = useSharedValue<number[]>([]);
  const tagYs = useSharedValue<number[]>([]);
  useEffect(() => {
    const take = () => {
      const altitudes = store.getGhosts();
      wanted.set(ghosts.map(({ id }) => altitudes.get(id) ?? 0.72));
    };
    // Fills the slots for a new list at once, without waiting for the next change.
    take();
    return store.subscribeGhosts(take);
  }, [ghosts, store, wanted]);

  useFrameCallback(({ timeSincePreviousFrame }) => {
    // The exponent keeps the easing independent of the frame rate: 16 ms cover about 17% of the
    // way, and two such frames as much as one of 32 ms, about 32%.
    const share = 1 - Math.exp((-FOLLOWS * (timeSincePreviousFrame ?? 16)) / 1000);
    const before = shown.get();
    const next = wanted.get().map((altitude, index) => {
      // A slot without an earlier height starts at its target.
      const from = before[index] ?? altitude;
      return from + (altitude - from) * share;
    });
    shown.set(next);
    tagYs.set(placeTags(next.map((altitude) => toStageY(geometry, altitude) - geometry.birdSize)));
  });

  return ghosts.map((ghost, index) => (
    <GhostBird
      key={ghost.id}
      ghost={ghost}
      index={index}
      altitudes={shown}
      tagYs={tagYs}
      geometry={geometry}
      flap={flap}
    />
  ));
}

interface GhostBirdProps {
  ghost: Ghost;
  index: number;
  altitudes: SharedValue<number[]>;
  tagYs: SharedValue<number[]>;
  geometry: StageGeometry;
  flap: SharedValue<number>;
}

function GhostBird({ ghost, index, altitudes, tagYs, geometry, flap }: GhostBirdProps) {
  const { birdX, birdSize } = geometry;
  const size = birdSize * 1.1;
  // Altitude 2 lies above the stage, so a bird isn't seen before its first height.
  const placed = useAnimatedStyle(() => ({
    transform: [
      { translateX: birdX - 10 - 7 * index - size / 2 },
      { translateY: toStageY(geometry, altitudes.get()[index] ?? 2) - size / 2 },
    ],
  }));
  return (
    <>
      <Animated.View style={[styles.bird, ghost.isOut && styles.out, placed]}>
        <BirdFigure size={size} color={ghost.color} flap={flap} />
      </Animated.View>
      <GhostTag ghost={ghost} index={index} tagYs={tagYs} geometry={geometry} />
    </>
  );
}

/** Names of birds that fly side by side stand above each other. */
function placeTags(heights: number[]): number[] {
  'worklet';
  // The lowest on the screen comes first and keeps its place; each next one moves up if it is less
  // than 15 clear. Heights 100, 104 and 60 are taken as 104, 100, 60 and become 89, 104 and 60.
  const order = heights.map((_height, index) => index).sort((a, b) => (heights[b] ?? 0) - (heights[a] ?? 0));
  const placed = heights.slice();
  let lowest = Infinity;
  for (const index of order) {
    lowest = Math.min(heights[index] ?? 0, lowest - TAG_HEIGHT);
    placed[index] = lowest;
  }
  return placed;
}

const styles = StyleSheet.create({
  bird: { position: 'absolute', left: 0, top: 0, opacity: 0.6 },
  out: { opacity: 0 },
});
