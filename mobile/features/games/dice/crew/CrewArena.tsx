import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import {
  cheerWithCrew,
  CREW_TABLE,
  type CrewStage,
  createCrewStage,
  followPack,
  restWithCrew,
  rollWithCrew,
  stepCrewStage,
  workWithCrew,
} from '@corvanta/shared/src/games/dice/crewStage';
import { DICE_PACKS } from '@corvanta/shared/src/games/dice/dicePacks.table';
import { finishRoll } from '@corvanta/shared/src/games/dice/rollDice';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { EmptyState } from '#/components/kit/EmptyState';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLatest } from '#/hooks/useLatest';
import { useLoaded } from '#/hooks/useLoaded';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ModelWorld } from '#/platform/models/modelWorld';
import { ModelWorldView } from '#/platform/models/ModelWorldView';
import { useAcceleration } from '#/platform/motion/motion';
import { type DiceBoardHandle, type DiceBoardProps, KNOCK, PUSH_SIZES } from '../DiceBoard';
import { filterShake, STILL_PHONE } from '../tray/shakeFilter';
import { useThrowGesture } from '../tray/useThrowGesture';
import { readCrewFiles } from './crewFiles';
import { dressArena, drawArena } from './drawArena';

/** The view is about so many metres wide. */
const METRES_ACROSS = 3.2;
const PUSH = PUSH_SIZES * CREW_TABLE.size;
/** As much of the pack's colour as the tray of the other game has. */
const TINT = 0.1;

/** People around a tray, who do along what the dice say. */
export function CrewArena(props: DiceBoardProps) {
  const { pack, game, isLocked, onRefuse, onKnock, onLand, onReady, onFail, onSwitch, ref } = props;
  const { t } = useLocalization();
  const { text, card } = useThemeColors();
  const isInstant = useReducedMotion();
  const acceleration = useAcceleration();
  const { value: files, hasFailed } = useLoaded(readCrewFiles);
  const [isUndrawn, setUndrawn] = useState(false);
  const isMissing = hasFailed || isUndrawn;
  const latestFail = useLatest(onFail);
  useEffect(() => {
    if (isMissing) latestFail.current();
  }, [isMissing, latestFail]);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [clipNames, setClipNames] = useState<readonly string[]>([]);
  const [count, setCount] = useState(0);
  const stage = useRef<CrewStage | null>(null);
  const frame = useRef({ shake: { ...STILL_PHONE }, knockedAt: 0, colors: pack.colors });

  const task = toTask(game);
  const { roll } = game;
  useEffect(() => {
    const crew = stage.current;
    if (!crew || clipNames.length === 0) return;
    if (task === 'work' && roll) {
      const clip = Math.max(0, clipNames.indexOf(roll.move.exerciseCode));
      workWithCrew(crew, { clip, reps: roll.figure === null ? 0 : Number(roll.figure) });
    }
    if (task === 'cheer') cheerWithCrew(crew);
    if (task === 'rest') restWithCrew(crew);
  }, [clipNames, roll, task]);

  const fling = (flingX: number, flingY: number) => {
    const crew = stage.current;
    if (isLocked) onRefuse();
    if (isLocked || !crew) return;
    const metres = METRES_ACROSS / size.width;
    setCount(0);
    game.onRoll();
    rollWithCrew(crew, flingX * metres, flingY * metres);
    if (!isInstant) return;
    finishRoll(crew.sim, CREW_TABLE);
    onLand(crew.sim.dice[0].face, crew.sim.dice[1].face);
  };
  const isStanding = clipNames.length > 0;
  useImperativeHandle<DiceBoardHandle | null, DiceBoardHandle | null>(ref, () =>
    isStanding ? { roll: () => fling(0, 0) } : null,
  );
  const gesture = useThrowGesture(fling);

  const open = (world: ModelWorld) => {
    const names = world.clipNames(0);
    const clips = {
      idle: names.indexOf('idle'),
      cheer: names.indexOf('cheer'),
      phone: names.indexOf('phone'),
    };
    stage.current = createCrewStage(Math.random() * 2 ** 31, DICE_PACKS.indexOf(pack), clips);
    dressArena(world, pack.colors);
    setClipNames(names);
    onReady();
  };
  const step = (world: ModelWorld, seconds: number) => {
    const crew = stage.current;
    if (!crew) return;
    const { shake } = frame.current;
    filterShake(shake, acceleration.get(), seconds);
    if (frame.current.colors !== pack.colors) {
      frame.current.colors = pack.colors;
      dressArena(world, pack.colors);
      followPack(crew, DICE_PACKS.indexOf(pack));
    }
    const shaking = isLocked ? 0 : shake.strength;
    stepCrewStage(crew, seconds, { pushX: -shake.x * PUSH, pushZ: shake.y * PUSH, shaking });
    drawArena(world, crew, pack.colors.main);
    const { events, clock, sim } = crew;
    if (events.rollStarted === 1) {
      setCount(0);
      game.onRoll();
    }
    if (events.count >= 0) setCount(events.count);
    if (events.landed === 1) {
      onLand(sim.dice[0].face, sim.dice[1].face);
    } else if (events.knock > KNOCK.threshold && clock - frame.current.knockedAt > KNOCK.gapS) {
      frame.current.knockedAt = clock;
      onKnock(Math.min(1, events.knock));
    }
  };
  if (isMissing) {
    return (
      <View style={[styles.arena, styles.missing, { backgroundColor: card }]}>
        <EmptyState
          icon="people-outline"
          title={t('The crew could not be loaded')}
          actionLabel={t('Roll alone')}
          onAction={onSwitch}
        />
      </View>
    );
  }
  return (
    <GestureDetector gesture={gesture}>
      <View
        aria-hidden
        style={[styles.arena, { backgroundColor: mixHex(card, pack.colors.main, TINT) }]}
        onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
      >
        {files && size.width > 0 && size.height > 0 && (
          <ModelWorldView
            files={files}
            {...size}
            onReady={open}
            onFail={() => setUndrawn(true)}
            onFrame={step}
          />
        )}
        {!isStanding && (
          <View style={styles.waiting}>
            <ActivityIndicator color={text} />
          </View>
        )}
        {task === 'work' && count > 0 && (
          <Text variant="numberHero" style={styles.count}>
            {count}
          </Text>
        )}
      </View>
    </GestureDetector>
  );
}

/** They begin with a count at once, and with a clock when it does. */
function toTask({ isRolling, isDone, roll, moment }: DiceBoardProps['game']) {
  if (isRolling) return 'roll';
  if (isDone) return 'cheer';
  return roll && (roll.figure !== null || moment?.stage === 'work') ? 'work' : 'rest';
}

const styles = StyleSheet.create({
  arena: { flex: 1, minHeight: 200, borderRadius: 32, overflow: 'hidden', userSelect: 'none' },
  missing: { justifyContent: 'center' },
  waiting: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  count: { position: 'absolute', top: 0, right: 8 },
});
