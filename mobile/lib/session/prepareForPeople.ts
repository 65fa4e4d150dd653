import { keepTrying } from '#/lib/retry/keepTrying';

const RETRY_MS = 1000;

let prepare: () => Promise<unknown> = () => Promise.resolve();

/** Gives what the app must have loaded before anybody is signed in. When it rejects, nobody is. */
export function setPreparation(load: () => Promise<unknown>) {
  prepare = load;
}

export const prepareForPeople = () => prepare();

/** For a person who is signed in already: a failure keeps them waiting, and signs nobody out. */
export const untilPrepared = () => keepTrying(prepareForPeople, RETRY_MS);
