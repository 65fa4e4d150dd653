import { getCatalogue } from '../../exercises/catalogue.ts';
import { letGo } from '../../../utils/letGo.ts';
import { createPlacer, SIZE, type ToPlace } from '../../../understanding/learnLikeness.ts';
import { openLearned } from '../../../understanding/openLearned.ts';
import type { Heard } from './askFeatures.ts';
import { type KnownHeard, type LearnedSessions, PARTS } from './learnSessions.ts';
import type { Ask, Session } from './Session.ts';
import { tellKinds } from './tellKinds.ts';
import { openWritten, type WrittenSessions } from './writtenSessions.ts';

/** A session whose people asked for much the same. */
export interface Near {
  session: Session & { kinds: readonly string[] };
  /** The one of its people who is most like the one who asks. */
  ask: KnownHeard & { ask: Ask };
  /** How well it suits, where higher is better. */
  likeness: number;
}

/** Somebody who may be like the one who asks. */
export interface Other extends Pick<Near, 'likeness'> {
  ask: Pick<Near['ask'], 'ask' | 'injuries' | 'gear'>;
}

interface Known extends LearnedSessions {
  toPlace: ToPlace;
  written: WrittenSessions;
}
let known: Known | undefined;

function readLearned(): Known {
  const learned = openLearned<LearnedSessions>('sessions');
  const written = openWritten();
  if (written.size !== learned.size)
    throw new Error('The written sessions have changed. `npm start` learns from them.');
  letGo();
  return { ...learned, toPlace: createPlacer(learned.meanings), written };
}

/** All people of whom it is known what they got. */
export const getKnown = (): Known => (known ??= readLearned());

/** What is further away is never taken. */
const LOOKED_AT = 300;
/** How much the kind of a session counts beside the likeness of its people. */
const KIND_SHARE = 0.03;
/** How much more the kinds of those count who are most alike. */
const SHARPNESS = 40;
/** Nothing is as good as certain. */
const [LEAST, MOST] = [0.02, 0.98];

/** The best first. */
export function findSessions({ features }: Heard): Near[] {
  const { toPlace, written, heard, heardOf, firsts } = getKnown();
  const { likeness, people } = findMostAlike(toPlace(features));
  const least = likeness.toSorted().at(-LOOKED_AT) ?? 0;
  const byName = new Map([...getCatalogue().values()].map((one) => [one.exerciseName, one]));
  const near = [...likeness.keys()]
    .filter((place) => (likeness[place] ?? 0) >= least)
    .flatMap((place) => {
      const session = written.read(place);
      const person = people[place] ?? 0;
      const ask = session.asks[person - (firsts[place] ?? 0)];
      const of = heard[heardOf[person] ?? 0];
      const kinds = tellKinds(session, byName);
      return ask && of
        ? { session: { ...session, kinds }, ask: { ...of, ask }, likeness: likeness[place] ?? 0 }
        : [];
    });
  const likely = guessKinds(near);
  return near
    .map((one) => ({ ...one, likeness: one.likeness + KIND_SHARE * rateKinds(one.session.kinds, likely) }))
    .toSorted((one, other) => other.likeness - one.likeness);
}

/** For each session the one of its people who is most like the one who stands there, and how much. */
function findMostAlike(at: Float32Array) {
  const { places, firsts } = getKnown();
  const likeness = new Float32Array(firsts.length - 1).fill(-1);
  const people = new Uint32Array(likeness.length);
  for (let place = 0; place < likeness.length; place += 1)
    for (let person = firsts[place] ?? 0; person < (firsts[place + 1] ?? 0); person += 1) {
      let sum = 0;
      for (let one = 0; one < SIZE; one += 1) sum += (at[one] ?? 0) * (places[person * SIZE + one] ?? 0);
      if (sum / PARTS <= (likeness[place] ?? 0)) continue;
      likeness[place] = sum / PARTS;
      people[place] = person;
    }
  return { likeness, people };
}

/** How likely each kind of session is, by what those get who are most alike. */
function guessKinds(near: readonly Near[]): ReadonlyMap<string, number> {
  const shares = near.map(({ likeness }) => Math.exp(SHARPNESS * likeness));
  const all = shares.reduce((sum, share) => sum + share, 0);
  const likely = new Map<string, number>();
  for (const [place, { session }] of near.entries())
    for (const kind of session.kinds) likely.set(kind, (likely.get(kind) ?? 0) + (shares[place] ?? 0) / all);
  return likely;
}

function rateKinds(kinds: readonly string[], likely: ReadonlyMap<string, number>): number {
  let sum = 0;
  for (const [kind, share] of likely) {
    const sure = Math.min(MOST, Math.max(LEAST, share));
    sum += Math.log(kinds.includes(kind) ? sure : 1 - sure);
  }
  return sum;
}
