/*
 * Runs one player's flight over the course and draws it with sky, pipes, ghosts and score. The
 * outer component waits for a measured layout; the inner one builds the course from the round's
 * seed and steps the bird from `headFeed` in a frame callback. That callback writes distance,
 * altitude, trail and burst to shared values, which the animated styles and paths follow without a
 * React render. React hears of pipes gone by, a throttled height and score, and the crash.
 */
import { createFlight, stepFlight } from '@corvanta/shared/src/games/pushups/flight';
import {
  buildCourse,
  courseColumns,
  distanceAt,
  PIPE_SPACING,
  pipesPassed,
  type PlannedPipe,
} from '@corvanta/shared/src/games/pushups/flappyCourse';
import type { HeadFeed } from '@corvanta/shared/src/games/pushups/headFeed';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useFrameCallback,
  useSharedValue,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ChallengeParticipantState, ChallengeRoomMeta } from '../room/ChallengeRoom';
import type { ChallengeRoomStore } from '../room/createChallengeRoomStore';
import { BirdFigure } from './BirdFigure';
import { addToTrail, burstPath, type Trail, trailPath } from './flightEffects';
import { GhostBirds } from './GhostBirds';
import { PipePair } from './PipePair';
import { SkyLayer } from './SkyLayer';
import { PIPES_PER_SKY, SKY_THEMES } from './skyThemes.table';
import { type StageGeometry, toStageGeometry, toStageY } from './stageGeometry';
import { useGhostIds } from './useGhostIds';
import { useSkyColor } from './useSkyColor';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const MOST_GHOSTS = 8;
const BURST_S = 0.9;
/** Where a bird is out of sight. */
const UNDERGROUND = -0.2;
const BRIGHT_PUFFS = 3;
/** More often than others are told of it. */
const REPORT_EVERY_MS = 80;
/** A clock that was corrected on the way moves the course only then. */
const LARGEST_DRIFT_MS = 60;

interface FlappyBurnStageProps {
  meta: ChallengeRoomMeta;
  rows: readonly ChallengeParticipantState[];
  store: ChallengeRoomStore;
  selfId: string;
  /** Whoever only watches has no bird. */
  isPlaying: boolean;
  now: () => number;
  headFeed: SharedValue<HeadFeed>;
  onFlight: (flight: { altitude: number; score: number }) => void;
  onCrash: (crash: { score: number; survivedMs: number }) => void;
}

/** A bird that push-ups fly through pipes, with those of the others beside it. */
export function FlappyBurnStage(props: FlappyBurnStageProps) {
  const [geometry, setGeometry] = useState<StageGeometry | null>(null);
  return (
    <View
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent: { layout } }) => setGeometry(toStageGeometry(layout.width, layout.height))}
    >
      {geometry && geometry.width > 0 && <Stage {...props} geometry={geometry} />}
    </View>
  );
}

function Stage({
  meta,
  rows,
  store,
  selfId,
  isPlaying,
  now,
  headFeed,
  onFlight,
  onCrash,
  geometry,
}: FlappyBurnStageProps & { geometry: StageGeometry }) {
  const { t } = useLocalization();
  const { seed, startAtMs } = meta;
  // A round without a seed gets course 1. New `rows` don't build the pipes again.
  const pipes = useMemo(() => buildCourse(seed ?? 1), [seed]);
  const course = useMemo(() => courseColumns(pipes), [pipes]);
  const own = rows.find(({ id }) => id === selfId);
  /** Whoever comes back after a crash has no second bird. */
  const [ended] = useState(() =>
    own?.phase === 'done' ? { score: own.score, survivedMs: own.survivedMs ?? 0 } : null,
  );
  const [score, setScore] = useState(ended?.score ?? 0);
  /** Pipes that have gone by, also for whoever is down or only watches. */
  const [passed, setPassed] = useState(0);

  // `stepFlight` changes this object in place and it is not set anew, so styles can't follow it:
  // what they need is copied to `distance` and `altitude`. With `ended` as its crash, the first
  // frame already takes the crash branch, and `onCrash` isn't sent again.
  const flight = useSharedValue({ ...createFlight(), crash: ended });
  const distance = useSharedValue(0);
  const altitude = useSharedValue(ended ? UNDERGROUND : 0.72);
  const flap = useSharedValue(0);
  const trail = useSharedValue<Trail>([]);
  // −1 before a crash, then from 0 to past 1 in `BURST_S` seconds. After a return it stays at −1,
  // so nothing bursts a second time.
  const burst = useSharedValue(-1);
  const reportedAt = useSharedValue(0);
  /** From this device's clock to the time since the round's start. */
  const sinceStart = useSharedValue(0);
  // Keeps the offset as one number, so that frames need just `Date.now()`. With `now()` 2,000
  // ahead of the device and a start at 50,000, a device clock of 51,000 gives 3,000 ms into the
  // round.
  useEffect(() => {
    sinceStart.set(now() - Date.now() - (startAtMs ?? 0));
  }, [now, sinceStart, startAtMs]);

  const report = (next: { altitude: number; score: number }) => {
    setScore(next.score);
    onFlight(next);
  };

  // Compared on the UI thread, so React is told when the count changes and not on each frame.
  useAnimatedReaction(
    () => pipesPassed(course, distance.get()),
    (next, before) => {
      if (next !== before) scheduleOnRN(setPassed, next);
    },
  );

  useFrameCallback(({ timestamp, timeSincePreviousFrame }) => {
    const bird = flight.get();
    const measured = Date.now() + sinceStart.get();
    const smooth = bird.elapsedMs + (timeSincePreviousFrame ?? 0);
    // Adding up frame times runs smoother than the clock, so that is kept while the two are less
    // than 60 ms apart. From 5,000 with a 16 ms frame, a clock at 5,040 leaves 5,016; one at 5,100
    // is 84 off and is taken over with a jump.
    const isSteady = bird.live && Math.abs(smooth - measured) < LARGEST_DRIFT_MS;
    const elapsedMs = isSteady ? smooth : measured;
    // Set before the early returns, since the ghosts beat with it too. One beat takes 2π · 70,
    // about 440 ms.
    flap.set(Math.sin(timestamp / 70));
    if (!isPlaying) {
      distance.set(distanceAt(elapsedMs / 1000));
      return;
    }
    // From here the bird is no longer stepped and its `elapsedMs` stands still, so the course goes
    // by the measured time.
    if (bird.crash) {
      // The others fly on, and the course with them.
      distance.set(distanceAt(measured / 1000));
      // It sinks 0.9 a second: from 0.72 it reaches −0.2 after about one second and stays there.
      altitude.set(Math.max(UNDERGROUND, altitude.get() - ((timeSincePreviousFrame ?? 0) / 1000) * 0.9));
      if (burst.get() >= 0) burst.set(burst.get() + (timeSincePreviousFrame ?? 0) / 1000 / BURST_S);
      return;
    }
    stepFlight(bird, course, headFeed.get(), timestamp, elapsedMs);
    distance.set(bird.distance);
    altitude.set(bird.altitude);
    trail.set(addToTrail(trail.get(), bird.distance, bird.altitude));
    // Reached once, as the next frame finds `crash` set and leaves above.
    if (bird.crash) {
      burst.set(0);
      scheduleOnRN(onCrash, bird.crash);
    } else if (bird.live && timestamp - reportedAt.get() > REPORT_EVERY_MS) {
      // At 60 frames a second the fifth frame is the first past 80 ms, so about 12 reports go out
      // a second.
      reportedAt.set(timestamp);
      scheduleOnRN(report, { altitude: bird.altitude, score: bird.score });
    }
  });

  // The whole part picks the sky, the fraction fades in the next: 20 pipe spacings give 20 / 8 =
  // 2.5, sky 2 with sky 3 half over it.
  const level = useDerivedValue(() => distance.get() / (PIPES_PER_SKY * PIPE_SPACING));
  const ground = useSkyColor(level, (theme) => SKY_THEMES[theme]?.ground ?? '#000000');
  const groundStyle = useAnimatedStyle(() => ({ backgroundColor: ground.get() }));
  // The pipes lie still in this view and the view slides. With a `unit` of 100 a pipe at 3 is
  // centred at 300; at distance 3 and `birdX` 90 the view stands at −210, which puts the pipe on
  // the bird.
  const world = useAnimatedStyle(() => ({
    transform: [{ translateX: geometry.birdX - distance.get() * geometry.unit }],
  }));
  // The figure is drawn 1.2 · `birdSize` wide, so taking off 0.6 centres it on the flight's point.
  const bird = useAnimatedStyle(() => ({
    transform: [
      { translateX: geometry.birdX - geometry.birdSize * 0.6 },
      { translateY: toStageY(geometry, altitude.get()) - geometry.birdSize * 0.6 },
    ],
  }));

  const ghostIds = useGhostIds(store);
  // A ghost that is out stays in the list, hidden, while the store still has its id. Its place
  // sets the offset and the slot in the height arrays, so dropping it would shift those behind it.
  const ghosts = useMemo(
    () =>
      rows
        .filter(({ id }) => id !== selfId && ghostIds.has(id))
        .slice(0, MOST_GHOSTS)
        .map(({ id, name, color, phase, connected }) => ({
          id,
          name,
          color,
          isOut: phase === 'done' || !connected,
        })),
    [ghostIds, rows, selfId],
  );
  // No message once none of the ghosts in the list is still flying.
  const isDown = own?.phase === 'done' && ghosts.some(({ isOut }) => !isOut);
  return (
    <View style={styles.stage}>
      {SKY_THEMES.map(({ ground: key }, index) => (
        <SkyLayer key={key} index={index} level={level} geometry={geometry} />
      ))}
      <Animated.View style={[styles.world, world]}>
        <PipesInView pipes={pipes} passed={passed} geometry={geometry} />
      </Animated.View>
      <Animated.View style={[styles.ground, { top: geometry.groundY }, groundStyle]} />
      {isPlaying && (
        <FlightEffects
          geometry={geometry}
          distance={distance}
          altitude={altitude}
          trail={trail}
          burst={burst}
        />
      )}
      <GhostBirds ghosts={ghosts} store={store} geometry={geometry} flap={flap} />
      {isPlaying && (
        <Animated.View style={[styles.bird, bird]}>
          <BirdFigure size={geometry.birdSize * 1.2} color={own?.color} flap={flap} />
        </Animated.View>
      )}
      {meta.state === 'live' && isPlaying && (
        <View style={styles.score}>
          <Text
            variant="numberHero"
            color="#FFFFFF"
            align="center"
            allowFontScaling={false}
            style={styles.number}
          >
            {score}
          </Text>
          {isDown && (
            <Text
              variant="h4"
              color="#FFFFFF"
              align="center"
              accessibilityLiveRegion="polite"
              style={styles.overPipes}
            >
              {t('Your bird is down. The others fly on.')}
            </Text>
          )}
        </View>
      )}
    </View>
  );
}

interface PipesInViewProps {
  pipes: readonly PlannedPipe[];
  passed: number;
  geometry: StageGeometry;
}

/** Only those near the bird. It is drawn anew when one has been passed. */
function PipesInView({ pipes, passed, geometry }: PipesInViewProps) {
  // With 10 units in view and pipes 3 apart this is 4 + 1 = 5. After 4 passed, pipes 3 to 8 are
  // drawn, the first of them still on its way out to the left.
  const ahead = Math.ceil(geometry.width / geometry.unit / PIPE_SPACING) + 1;
  return pipes
    .slice(Math.max(0, passed - 1), passed + ahead)
    .map((pipe) => <PipePair key={pipe.x} pipe={pipe} geometry={geometry} />);
}

interface FlightEffectsProps {
  geometry: StageGeometry;
  distance: SharedValue<number>;
  altitude: SharedValue<number>;
  trail: SharedValue<Trail>;
  burst: SharedValue<number>;
}

function FlightEffects({ geometry, distance, altitude, trail, burst }: FlightEffectsProps) {
  const { birdX, birdSize, unit, groundY } = geometry;
  // Trail points are course distances, so the puffs slide back as `distance` grows, even on frames
  // that add none.
  const place = useDerivedValue(() => ({ distance: distance.get(), birdX, birdSize, unit, groundY }));
  const bright = useAnimatedProps(() => ({ d: trailPath(trail.get(), 0, BRIGHT_PUFFS, place.get()) }));
  const dim = useAnimatedProps(() => ({ d: trailPath(trail.get(), BRIGHT_PUFFS, 10, place.get()) }));
  // The height comes from the sinking `altitude`, so the burst goes down with the bird.
  const parts = useAnimatedProps(() => ({
    d: burst.get() > 1 ? '' : burstPath(burst.get(), birdX, groundY * (1 - altitude.get()), unit / 4),
    opacity: Math.max(0, 1 - burst.get()),
  }));
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width={geometry.width} height={geometry.height}>
        <AnimatedPath fill="#FFFFFF" opacity={0.18} animatedProps={dim} />
        <AnimatedPath fill="#FFFFFF" opacity={0.4} animatedProps={bright} />
        <AnimatedPath fill="#FFD166" animatedProps={parts} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0, overflow: 'hidden' },
  world: { position: 'absolute', left: 0, top: 0 },
  ground: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  bird: { position: 'absolute', left: 0, top: 0 },
  score: { position: 'absolute', left: 0, right: 0, top: '22%' },
  number: { fontSize: 72, lineHeight: 84 },
  overPipes: { textShadowColor: 'rgba(0, 0, 0, 0.6)', textShadowRadius: 6 },
});
