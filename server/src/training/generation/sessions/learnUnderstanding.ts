import { getCatalogue } from '../../exercises/catalogue.ts';
import { learnRoles } from '../../../understanding/readBodyParts.ts';
import type { Learned } from '../../../understanding/readLearned.ts';
import { learnWishes } from '../../../understanding/readWishes.ts';
import type { Session } from './Session.ts';
import { tellMeant } from './tellMeant.ts';

/** What people mean by their words, as the sentences and the sessions tell it. */
export function learnUnderstanding(sessions: readonly Session[]): Learned {
  const byName = new Map([...getCatalogue().values()].map((one) => [one.exerciseName, one]));
  const hints = sessions.flatMap((session) => tellMeant(session, byName));
  return { wishes: learnWishes(hints), roles: learnRoles(hints) };
}
