/*
 * Connects one button to the shared clap store and to the effects around it. Counts are read from
 * the store, so buttons of the same item agree, and fresh numbers from the props are offered back
 * to it. A tap gives one clap; a hold raises a level on an interval, and letting go turns the
 * level into several claps at once. Each accepted clap scales the button and fires a burst, and
 * crossing a milestone adds a celebration.
 */
import { FEED_CLAP_DEFAULTS } from '@corvanta/shared/src/utils/bursts/explosion';
import { type Claps, MOST_CLAPS_PER_PERSON } from '@corvanta/shared/src/reactions/Claps';
import { useCallback, useEffect, useMemo, useRef, useSyncExternalStore } from 'react';
import type { HostInstance } from 'react-native';
import { type SharedValue, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { useExplosion } from '#/components/bursts/EmojiExplosionProvider';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { clapCounts } from './clapCounts';
import { getCrossedClapMilestone } from './clapMilestones';
import type { ClapKind } from './createClapCounts';
import { fireClapMilestoneBursts } from './fireClapMilestoneBursts';
import { useMilestoneCelebration } from './MilestoneCelebrationLayer';

interface FeedClapsOptions {
  clapTargetId: string;
  clapKind: ClapKind;
  initialUserClaps: number;
  initialTotalClaps: number;
  /** Nobody cheers themselves. */
  canClap?: boolean;
  /** Nothing waits to be sent any more. */
  onClapsCommitted?: () => void;
}

export interface ClapControls {
  hasClapped: boolean;
  totalClaps: number;
  canClap: boolean;
  isAtLimit: boolean;
  scaleAnim: SharedValue<number>;
  buttonRef: React.RefObject<HostInstance | null>;
  handlePress: () => void;
  handleLongPress: () => void;
  handlePressOut: () => void;
}

const HIGHEST_LEVEL = 5;
/**
 * The first level comes with the long press itself, so the fifth is reached four steps later,
 * after 1040 ms.
 */
const CHARGE_STEP_MS = 260;
/**
 * Letting go at level 3 gives 1 + 3 * 2 = 7 claps, at level 5 it gives 11.
 */
const CLAPS_OF_A_LEVEL = 2;

type BurstKind = 'normal' | 'charge' | 'super';

/** What the button of one workout, activity or post does: a tap cheers, and a held finger gathers a loud cheer. */
export function useFeedClaps({
  clapTargetId,
  clapKind,
  initialUserClaps,
  initialTotalClaps,
  canClap = true,
  onClapsCommitted,
}: FeedClapsOptions): ClapControls {
  const { t } = useLocalization();
  const { explode } = useExplosion();
  const celebrate = useMilestoneCelebration();
  const target = useMemo(() => ({ kind: clapKind, id: clapTargetId }), [clapKind, clapTargetId]);
  const initial = useMemo<Claps>(
    () => ({ userClaps: initialUserClaps, totalClaps: initialTotalClaps }),
    [initialTotalClaps, initialUserClaps],
  );
  // The store builds a new object on each read of a known item, and React compares snapshots by
  // identity, so an object would look changed every time and re-render without end. Equal strings
  // count as equal.
  const shown = useSyncExternalStore(clapCounts.subscribe, () =>
    JSON.stringify(clapCounts.read(target, initial)),
  );
  const { userClaps, totalClaps } = JSON.parse(shown) as Claps;
  // Offers the props' numbers whenever they change; the store turns them down while claps wait or
  // are being sent.
  useEffect(() => clapCounts.learn(target, initial), [initial, target]);

  const latestCommitted = useLatest(onClapsCommitted);
  useEffect(
    () => clapCounts.onCommitted(target, initial, () => latestCommitted.current?.()),
    [initial, latestCommitted, target],
  );

  const buttonRef = useRef<HostInstance>(null);
  const scaleAnim = useSharedValue(1);
  const isAtLimit = userClaps >= MOST_CLAPS_PER_PERSON;

  // Measures at the moment of use, as the button may have scrolled, and passes on its centre.
  // Without a mounted button nothing happens.
  const atButton = useCallback((act: (origin: readonly [number, number]) => void) => {
    buttonRef.current?.measureInWindow((x, y, width, height) => act([x + width / 2, y + height / 2]));
  }, []);

  const burst = (kind: BurstKind, wanted = 0) =>
    atButton((origin) =>
      explode({ ...FEED_CLAP_DEFAULTS, ...BURSTS[kind](Math.min(wanted, HIGHEST_LEVEL)), origin }),
    );

  const clap = (isSuper = false, level = 0, amount = 1) => {
    if (!canClap || isAtLimit) return;
    // The store may take fewer than asked for near the limit, so what follows goes by `before` and
    // `after`, not by `amount`.
    const { before, after } = clapCounts.give(target, initial, amount);
    if (after === before) return;
    scaleAnim.value = withSequence(
      withTiming(isSuper ? 1.32 : 1.25, { duration: isSuper ? 110 : 80 }),
      withTiming(1, { duration: isSuper ? 160 : 120 }),
    );
    burst(isSuper ? 'super' : 'normal', level);
    // A loud cheer can jump over a milestone: from 4 with 7 claps it reaches 11, and 5 is
    // celebrated.
    const milestone = getCrossedClapMilestone(before, after);
    if (milestone === undefined) return;
    const label = after >= MOST_CLAPS_PER_PERSON ? t('MAX GAINS!') : `${milestone}!`;
    atButton((origin) => {
      celebrate(origin, milestone, label);
      fireClapMilestoneBursts(explode, origin, milestone);
    });
  };

  const charge = useRef<{ level: number; timer: ReturnType<typeof setInterval> }>(undefined);
  // Returns the level reached, or undefined when no hold was running, which is how
  // `handlePressOut` tells a hold from a tap.
  const stopCharging = () => {
    const level = charge.current?.level;
    clearInterval(charge.current?.timer);
    charge.current = undefined;
    return level;
  };
  // Stops the interval if the button goes away under a held finger.
  useEffect(() => () => void stopCharging(), []);
  // The interval outlives the render that started it, so it reaches the current `burst` through
  // this ref.
  const latestBurst = useLatest(burst);

  return {
    hasClapped: userClaps > 0,
    totalClaps,
    canClap,
    isAtLimit,
    scaleAnim,
    buttonRef,
    handlePress: () => clap(),
    handleLongPress: () => {
      if (!canClap || isAtLimit) return;
      latestBurst.current('charge', 1);
      const timer = setInterval(() => {
        if (!charge.current || charge.current.level >= HIGHEST_LEVEL) return;
        charge.current.level += 1;
        latestBurst.current('charge', charge.current.level);
      }, CHARGE_STEP_MS);
      charge.current = { level: 1, timer };
    },
    // Runs after a tap too; the level is undefined then, and `handlePress` alone gives the clap.
    handlePressOut: () => {
      const level = stopCharging();
      if (level !== undefined) clap(true, level, 1 + level * CLAPS_OF_A_LEVEL);
    },
  };
}

/**
 * Settings laid over the feed's defaults. While charging, count and size stop growing at level 2,
 * with 7 emojis of size 30, and only the scale goes on. A loud cheer grows throughout: level 5
 * gives 24 emojis of size 39 that live for 3450 ms.
 */
const BURSTS = {
  normal: () => ({}),
  charge: (level: number) => ({
    maxCount: 5 + Math.min(2, level),
    burstCount: 5 + Math.min(2, level),
    emojiSize: 28 + Math.min(2, level),
    speed: [5, 10] as const,
    spread: 0.9 * Math.PI,
    lifetime: 900,
    maxScale: 1.08 + 0.03 * level,
    hapticStyle: 'light' as const,
  }),
  super: (level: number) => ({
    maxCount: 14 + 2 * level,
    burstCount: 14 + 2 * level,
    emojiSize: 34 + level,
    speed: [9, 18 + level] as const,
    spread: Math.PI * (1.42 + 0.04 * level),
    lifetime: 2850 + 120 * level,
    maxScale: 1.42 + 0.05 * level,
    hapticStyle: 'heavy' as const,
    hapticPattern: ['medium', 'heavy', 'heavy'] as const,
  }),
};
