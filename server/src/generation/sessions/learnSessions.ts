import { getCatalogue } from '../../exercises/catalogue.ts';
import { type LearnedLabels, weighFeatures } from '../../understanding/learnLabels.ts';
import { createPlacer, learnLikeness, type Meanings } from '../../understanding/learnLikeness.ts';
import { type Heard, hearAsk } from './askFeatures.ts';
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

export function learnSessions(written: readonly Session[]): LearnedSessions {
  const byName = new Map([...getCatalogue().values()].map((one) => [one.exerciseName, one]));
  const sessions = written.map((session) => ({ ...session, kinds: tellKinds(session, byName) }));
  const groups = sessions.map(({ asks }, session) => asks.map((ask) => ({ ask, session, ...hearAsk(ask) })));
  const meanings = learnLikeness(groups.map((asks) => asks.map(({ features }) => features)));
  const toPlace = createPlacer(meanings);
  const kinds = weighFeatures(
    groups.flat().map(({ session, features }) => ({ features, labels: sessions[session]?.kinds ?? [] })),
    OF_MANY,
  );
  const asks = groups.flat().map(({ features, ...one }) => ({ ...one, at: toPlace(features) }));
  return { meanings, kinds, sessions, asks };
}
