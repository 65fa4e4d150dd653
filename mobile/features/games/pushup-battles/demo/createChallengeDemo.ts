/*
 * Plays a push-up challenge round on local timers and writes the room, the local person and
 * simulated opponents to the given store. The state goes from lobby to countdown, live and
 * finished, and a rematch leads back to the lobby. `start` sets two timers: one makes the round
 * live and sets off a chain of timeouts for each bot, the other ends it when time is up. A
 * FLAPPY_BURN round ends sooner once everybody has crashed. The variables of the closure hold the
 * truth, and a change shows only after one of the write functions has copied it to the store.
 */
import {
  CHALLENGE_COUNTDOWN_MS,
  CHALLENGE_DURATION_SEC,
  type ChallengeGame,
  roundLengthMs,
} from '@corvanta/shared/src/games/pushups/challengeGames';
import {
  buildCourse,
  courseColumns,
  distanceAt,
  type FlappyCourse,
  makeCourseSeed,
  pipesPassed,
} from '@corvanta/shared/src/games/pushups/flappyCourse';
import type {
  ChallengeController,
  ChallengeParticipant,
  ChallengeRoomState,
  ParticipantPhase,
  SoloRoundResult,
} from '../room/ChallengeRoom';
import type { ChallengeRoomStore } from '../room/createChallengeRoomStore';

/**
 * Changed in place as the round goes on; `writeBot` then copies the public part to the store.
 * `pace` matters only to `runBotReps`, `crashAt`, `alt` and `wobble` only to the flight.
 */
interface DemoBot {
  participant: ChallengeParticipant;
  ready: boolean;
  count: number;
  phase: ParticipantPhase;
  /** Push-ups a minute, as long as they are fresh. */
  pace: number;
  score: number;
  survivedMs: number | null;
  /** The pipes that they pass before they touch one. */
  crashAt: number;
  alt: number;
  /**
   * An offset in radians, from 0 to 2π, so that the bots don't swing in step.
   */
  wobble: number;
}

interface DemoOptions {
  store: ChallengeRoomStore;
  localParticipant: ChallengeParticipant;
  game: ChallengeGame;
  /** Who sits down as opponents. A room for practice has none. */
  cast?: readonly ChallengeParticipant[];
  /**
   * With this set nobody is seated, whatever the cast, and the result of the round goes to the
   * callback.
   */
  solo?: { onRoundFinished: (result: SoloRoundResult) => void };
  random?: () => number;
}

const MOST_BOTS = 4;
/** A beginner beats one of three. */
const CRASH_RANGES = [
  [2, 6],
  [5, 12],
  [10, 25],
] as const;
const FLIGHT_TICK_MS = 100;
const SOLO_END_MS = 900;
const REP_IN_FLIGHT_MS = 3200;

/** Runs a room on the phone alone: for practice, or against drawn opponents. */
export function createChallengeDemo({
  store,
  localParticipant,
  game,
  cast = [],
  solo,
  random = Math.random,
}: DemoOptions): ChallengeController {
  // The timers that are still to fire. Each takes itself out, so `rematch` and `disconnect` can
  // cancel just what is left.
  const timers = new Set<ReturnType<typeof setTimeout>>();
  let isDisposed = false;
  let state: ChallengeRoomState = 'lobby';
  let startAtMs: number | null = null;
  let endAtMs: number | null = null;
  let seed: number | null = null;
  let course: FlappyCourse | null = null;
  const own = { ready: false, reps: 0, score: 0, survivedMs: null as number | null, isCrashed: false };
  const bots: DemoBot[] = [];

  const after = (ms: number, act: () => void) => {
    const timer = setTimeout(() => {
      timers.delete(timer);
      if (!isDisposed) act();
    }, ms);
    timers.add(timer);
  };

  // The player ids are filled from the countdown on. Bots sit down only in the lobby, so the list
  // stays the same through a round.
  const writeMeta = () =>
    store.setMeta({
      state,
      creatorId: localParticipant.id,
      startAtMs,
      endAtMs,
      durationSec: CHALLENGE_DURATION_SEC,
      game,
      seed,
      playerIds: state === 'lobby' ? [] : [localParticipant.id, ...bots.map((bot) => bot.participant.id)],
      starterId: localParticipant.id,
    });

  const writeBot = ({ participant, ready, count, phase, score, survivedMs }: DemoBot) =>
    store.upsert({
      ...participant,
      ready,
      count,
      phase,
      score,
      survivedMs,
      isCreator: false,
      connected: true,
    });

  function writeLocal() {
    const { ready, reps, score, survivedMs, isCrashed } = own;
    const idle = ready ? 'ready' : 'joined';
    store.upsert({
      ...localParticipant,
      ready,
      count: reps,
      phase: isCrashed || state === 'finished' ? 'done' : state === 'live' ? 'counting' : idle,
      score,
      survivedMs,
      isCreator: true,
      connected: true,
    });
  }

  // Does nothing outside the lobby, so a late timer can't set a playing bot back to ready.
  const getReady = (bot: DemoBot) => {
    if (state !== 'lobby') return;
    Object.assign(bot, { ready: true, phase: 'ready' });
    writeBot(bot);
  };

  // The first arrives after 900 ms, the second after 2300, the third after 3700. The second is
  // then ready 2100 to 3600 ms later.
  const seat = (participant: ChallengeParticipant, index: number) =>
    after(900 + 1400 * index, () => {
      if (state !== 'lobby') return; // the round began without them, and they come for the next one
      const bot: DemoBot = {
        participant,
        ready: false,
        count: 0,
        phase: 'joined',
        pace: 22 + 20 * random(),
        score: 0,
        survivedMs: null,
        crashAt: 0,
        alt: 0.7,
        wobble: 2 * Math.PI * random(),
      };
      bots.push(bot);
      writeBot(bot);
      after(1200 + 900 * index + 1500 * random(), () => getReady(bot));
    });

  // Schedules one push-up after another, slower towards the end. At a pace of 30 a push-up takes
  // 2000 ms; halfway through the round tiredness makes that 2600, and chance spreads it from 2210
  // to 2990.
  function runBotReps(bot: DemoBot) {
    const next = () => {
      const share = startAtMs && endAtMs ? (Date.now() - startAtMs) / (endAtMs - startAtMs) : 0;
      const tiredness = 1 + 0.6 * share;
      after((60_000 / bot.pace) * tiredness * (0.85 + 0.3 * random()), tick);
    };
    const tick = () => {
      if (state !== 'live') return;
      // A push-up that would land at or after the end no longer counts.
      if (endAtMs !== null && Date.now() >= endAtMs) {
        bot.phase = 'done';
        writeBot(bot);
        return;
      }
      Object.assign(bot, { count: bot.count + 1, phase: 'counting' });
      writeBot(bot);
      next();
    };
    after(600 + 1200 * random(), tick);
  }

  // One step of a flight, which schedules the next until the bot crashes or the round is over.
  // Position follows from the time since the start, not from the number of steps, so a late timer
  // doesn't slow the bot down.
  function flyBot(bot: DemoBot) {
    if (state !== 'live' || !course || startAtMs === null || bot.phase === 'done') return;
    const t = Date.now() - startAtMs;
    const distance = distanceAt(t / 1000);
    const score = pipesPassed(course, distance);
    // After the last pipe the score equals the number of pipes, one more than the last index.
    const pipe = Math.min(score, course.x.length - 1);
    const dx = (course.x[pipe] ?? 0) - distance;
    const gapY = course.gapY[pipe] ?? 0.5;
    const isCrashing = score >= bot.crashAt;
    // A bot whose time has come aims 0.08 beyond half the gap and so misses the opening; otherwise
    // it sways by 0.05 around `gapY`.
    const through = isCrashing
      ? gapY + (course.gap[pipe] ?? 0) / 2 + 0.08
      : gapY + 0.05 * Math.sin(t / 380 + bot.wobble);
    const count = Math.floor(t / REP_IN_FLIGHT_MS);
    if (isCrashing && dx < 0.03) {
      Object.assign(bot, { phase: 'done', survivedMs: t, count, score });
      writeBot(bot);
      endIfAllAreDown();
      return;
    }
    const aim = dx > 0.85 ? 0.72 + 0.08 * Math.sin(t / 600 + bot.wobble) : through;
    // Covers 28% of what is left to the aim at each step. From 0.7 towards 0.5 it goes to 0.644,
    // then to about 0.604.
    bot.alt += (aim - bot.alt) * 0.28;
    store.setGhost(bot.participant.id, bot.alt);
    // The height goes out at every step, the whole participant only when something in it has
    // changed.
    if (score !== bot.score || count !== bot.count || bot.phase !== 'counting') {
      Object.assign(bot, { score, count, phase: 'counting' });
      writeBot(bot);
    }
    after(FLIGHT_TICK_MS, () => flyBot(bot));
  }

  function endIfAllAreDown() {
    if (state !== 'live' || game !== 'FLAPPY_BURN' || !own.isCrashed) return;
    // True without any bots, so a solo round ends on the person's own crash.
    if (!bots.every(({ phase }) => phase === 'done')) return;
    if (solo) after(SOLO_END_MS, finishRound);
    else finishRound();
  }

  // Can be reached by the clock, by the last crash and by `commitFinal`. The check of the state
  // lets only the first of them report a result.
  function finishRound() {
    if (state !== 'live') return;
    state = 'finished';
    if (solo && startAtMs !== null) {
      const now = Date.now();
      solo.onRoundFinished({
        game,
        reps: own.reps,
        score: own.score,
        survivedMs: game === 'FLAPPY_BURN' ? (own.survivedMs ?? now - startAtMs) : null,
        startAtMs,
        endAtMs: Math.min(now, endAtMs ?? now),
      });
    }
    for (const bot of bots) {
      if (game === 'FLAPPY_BURN' && bot.phase !== 'done' && startAtMs !== null) {
        bot.survivedMs = Date.now() - startAtMs;
      }
      bot.phase = 'done';
      writeBot(bot);
    }
    writeMeta();
    writeLocal();
  }

  // On a rematch this brings in those who missed the last round. `rematch` must have cleared the
  // old timers by then, or someone on their way would be seated twice.
  function seatOthers() {
    const isSeated = ({ id }: ChallengeParticipant) => bots.some(({ participant }) => participant.id === id);
    if (!solo)
      cast
        .slice(0, MOST_BOTS)
        .filter((one) => !isSeated(one))
        .forEach(seat);
  }

  store.setConnection('connected');
  writeMeta();
  writeLocal();
  seatOthers();

  return {
    now: Date.now,
    setAble: () => {},
    setReady(isReady) {
      own.ready = isReady;
      writeLocal();
    },
    start() {
      if (state !== 'lobby') return;
      // Has to come before the state changes, since `getReady` works only in the lobby.
      bots.forEach(getReady);
      const length = roundLengthMs(game);
      state = 'countdown';
      startAtMs = Date.now() + CHALLENGE_COUNTDOWN_MS;
      endAtMs = startAtMs + length;
      if (game === 'FLAPPY_BURN') {
        seed = makeCourseSeed(random);
        course = courseColumns(buildCourse(seed));
        // Shuffles the ranges so that up to three bots get different ones; a fourth shares the
        // first bot's. With 5 to 12 and a random 0.5, `crashAt` is 8.5, rounded to 9.
        const ranges = CRASH_RANGES.map((range) => ({ range, place: random() }))
          .toSorted((a, b) => a.place - b.place)
          .map(({ range }) => range);
        bots.forEach((bot, index) => {
          const [low, high] = ranges[index % ranges.length] ?? CRASH_RANGES[0];
          bot.crashAt = Math.round(low + random() * (high - low));
          bot.alt = 0.7;
        });
      }
      writeMeta();
      after(CHALLENGE_COUNTDOWN_MS, () => {
        state = 'live';
        writeMeta();
        writeLocal();
        bots.forEach(game === 'FLAPPY_BURN' ? flyBot : runBotReps);
      });
      after(CHALLENGE_COUNTDOWN_MS + length, () => {
        // Whoever is still flying has survived the full length. This is set before `finishRound`
        // reads it for the result.
        if (game === 'FLAPPY_BURN' && !own.isCrashed) {
          Object.assign(own, { isCrashed: true, survivedMs: length });
          writeLocal();
        }
        finishRound();
      });
    },
    reportCount(count) {
      if (state !== 'live') return;
      own.reps = count;
      writeLocal();
    },
    reportFlight({ score }) {
      if (state !== 'live' || own.isCrashed || score === own.score) return;
      own.score = score;
      writeLocal();
    },
    reportCrash({ score, survivedMs }) {
      if (own.isCrashed || state !== 'live') return;
      Object.assign(own, { score, survivedMs, isCrashed: true });
      writeLocal();
      endIfAllAreDown();
    },
    rematch() {
      // Otherwise the end timer and the bots' chains of the last round would run on into the new
      // one.
      for (const timer of timers) clearTimeout(timer);
      timers.clear();
      state = 'lobby';
      startAtMs = null;
      endAtMs = null;
      seed = null;
      course = null;
      Object.assign(own, { ready: false, reps: 0, score: 0, survivedMs: null, isCrashed: false });
      for (const bot of bots) {
        Object.assign(bot, { count: 0, score: 0, survivedMs: null, phase: 'joined', ready: false });
        writeBot(bot);
        after(800 + 2500 * random(), () => getReady(bot));
      }
      seatOthers();
      store.resetRound();
      writeMeta();
      writeLocal();
    },
    /** Whoever leaves keeps what they have done. */
    commitFinal: finishRound,
    disconnect() {
      // Is never set back, so actions that are scheduled later are skipped too.
      isDisposed = true;
      for (const timer of timers) clearTimeout(timer);
      timers.clear();
    },
  };
}
