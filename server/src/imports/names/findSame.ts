import { holdsName, isCalled, sharesName } from './isCalled.ts';
import { toUsualName } from './usualNames.ts';

/** "Ohp" is an "overhead press", and "RDL" a "Romanian deadlift". */
const isUsually = (name: string, called: string): boolean => {
  const [own, other] = [name, called].map((one) => (toUsualName(one) ?? one).toLowerCase());
  return own === other;
};

/** Tells which of these names are meant, as closely as any of them is: beside a front squat, "squat" is the other one. */
export function findSame(names: readonly string[], called: string): (name: string) => boolean {
  const isSame =
    [isCalled, isUsually, holdsName].find((is) => names.some((name) => is(name, called))) ?? sharesName;
  return (name) => isUsually(name, called) || isSame(name, called);
}
