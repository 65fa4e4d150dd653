import { getCatalogue } from '../../exercises/catalogue.ts';
import { type LearnedLabels, weighFeatures } from '../../understanding/learnLabels.ts';
import { createPlacer, learnLikeness, type Meanings } from '../../understanding/learnLikeness.ts';
import { inThread } from '../../threads/inThread.ts';
import type { Heard } from './askFeatures.ts';
import type { Ask, Session } from './Session.ts';
import { tellKinds } from './tellKinds.ts';

/** Somebody whose session is known. */
export interface KnownAsk extends Omit<Heard, 'features'> {
  ask: Ask;
  /** The place of the session. */
  session: number;
  at: Float32Array;
}

type KnownSession = Session & { kinds: readonly string[] };

/** What was learned of all sessions: who asks for much the same, and what kind of session they get. */
export interface LearnedSessions {
  meanings: Meanings;
  kinds: LearnedLabels<string>;
  sessions: readonly KnownSession[];
  asks: readonly KnownAsk[];
}

/** A word that fewer people use says nothing of what they get, and of so many a few rounds teach enough. */
const OF_MANY = { leastExamples: 5, rounds: 4 };

/** To understand so many people takes longest, so a few threads share them. */
const AT_ONCE = 5000;
const MOST_MS = 600_000;

async function hearAll(asks: readonly Ask[]): Promise<Heard[]> {
  const parts = Array.from({ length: Math.ceil(asks.length / AT_ONCE) }, (_, part) =>
    inThread<Heard[]>(
      new URL('hearAsks.ts', import.meta.url),
      asks.slice(part * AT_ONCE, (part + 1) * AT_ONCE),
      MOST_MS,
    ),
  );
  return (await Promise.all(parts)).flat();
}

/** What is done, and of what kind it is, in numbers that are quick to compare. */
function createTraitNumbers() {
  const numbers = new Map<string, number>();
  return (session: KnownSession | undefined): readonly number[] => {
    const all = [...(session?.kinds ?? []), ...(session?.moves ?? []).map(({ name }) => name)];
    return [...new Set(all)]
      .map((trait) => {
        const number = numbers.get(trait) ?? numbers.size;
        numbers.set(trait, number);
        return number;
      })
      .toSorted((one, other) => one - other);
  };
}

/** From 0 for nothing in common to 1 for the same. Both are in order. */
function shareCommon(ones: readonly number[], others: readonly number[]): number {
  let [at, beside, common] = [0, 0, 0];
  while (at < ones.length && beside < others.length) {
    const difference = (ones[at] ?? 0) - (others[beside] ?? 0);
    if (difference === 0) common += 1;
    if (difference <= 0) at += 1;
    if (difference >= 0) beside += 1;
  }
  return (2 * common) / (ones.length + others.length || 1);
}

export async function learnSessions(written: readonly Session[]): Promise<LearnedSessions> {
  const byName = new Map([...getCatalogue().values()].map((one) => [one.exerciseName, one]));
  const sessions = written.map((session) => ({ ...session, kinds: tellKinds(session, byName) }));
  const people = sessions.flatMap(({ asks }, session) => asks.map((ask) => ({ ask, session })));
  const heard = await hearAll(people.map(({ ask }) => ask));
  const known = people.flatMap((one, place) => {
    const what = heard[place];
    return what ? { ...one, ...what } : [];
  });
  const groups = [...Map.groupBy(known, ({ session }) => session).values()];
  const numberTraits = createTraitNumbers();
  const traits = groups.map(([one]) => numberTraits(sessions[one?.session ?? 0]));
  const meanings = learnLikeness(
    groups.map((asks) => asks.map(({ features }) => features)),
    (one, other) => shareCommon(traits[one] ?? [], traits[other] ?? []),
  );
  const toPlace = createPlacer(meanings);
  const kinds = weighFeatures(
    known.map(({ session, features }) => ({ features, labels: sessions[session]?.kinds ?? [] })),
    OF_MANY,
  );
  const asks = known.map(({ features, ...one }) => ({ ...one, at: toPlace(features) }));
  return { meanings, kinds, sessions, asks };
}
