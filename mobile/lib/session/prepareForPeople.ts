import { keepTrying } from '#/lib/retry/keepTrying';

const RETRY_MS = 1000;

let prepare: () => Promise<unknown> = () => Promise.resolve();

/** Sets what the app must load before a person is signed in. If it rejects, they are not signed in. */
export function setPreparation(load: () => Promise<unknown>) {
  prepare = load;
}

export const prepareForPeople = () => prepare();

/** For a person who is already signed in. A failure makes them wait, but doesn't sign them out. */
export const untilPrepared = () => keepTrying(prepareForPeople, RETRY_MS);
