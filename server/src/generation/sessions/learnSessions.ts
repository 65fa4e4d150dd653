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

/** What was learned of all sessions: who asks for much the same, and what kind of session they get. */
export interface LearnedSessions {
  meanings: Meanings;
  kinds: LearnedLabels<string>;
  sessions: readonly (Session & { kinds: readonly string[] })[];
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
  const meanings = learnLikeness(groups.map((asks) => asks.map(({ features }) => features)));
  const toPlace = createPlacer(meanings);
  const kinds = weighFeatures(
    known.map(({ session, features }) => ({ features, labels: sessions[session]?.kinds ?? [] })),
    OF_MANY,
  );
  const asks = known.map(({ features, ...one }) => ({ ...one, at: toPlace(features) }));
  return { meanings, kinds, sessions, asks };
}
