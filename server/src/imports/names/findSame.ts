import { holdsName, isCalled, sharesName } from './isCalled.ts';
import { toUsualName } from './usualNames.ts';

/** "Ohp" is an "overhead press", and "RDL" a "Romanian deadlift". */
const isUsually = (name: string, called: string): boolean => {
  const [own, other] = [name, called].map((one) => (toUsualName(one) ?? one).toLowerCase());
  return own === other;
};

/** "60 s on curls" is said of hammer curls as well. */
const CURLS = /^(?:arm\s+)?curls$/i;
const areCurls = (name: string) => /curl/i.test(name) && !/leg|hamstring|nordic|wrist/i.test(name);

/** Tells which of these names are meant, as closely as any of them is: beside a front squat, "squat" is the other one. */
export function findSame(names: readonly string[], called: string): (name: string) => boolean {
  const isOne = names.some((name) => name.toLowerCase() === called.toLowerCase());
  if (CURLS.test(called) && !isOne) return areCurls;
  const isSame =
    [isCalled, isUsually, holdsName].find((is) => names.some((name) => is(name, called))) ?? sharesName;
  return (name) => isUsually(name, called) || isSame(name, called);
}
