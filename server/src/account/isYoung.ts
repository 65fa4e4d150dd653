import { ageOn } from '@corvanta/shared/src/account/birthDate';
import { isGrowing } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import type { ServerContext } from '../context.ts';
import type { Account } from './accounts.ts';

/** Whether somebody is under age, or was at an earlier moment, as far as they have told how old they are. */
export function isYoung({ now }: ServerContext, { settings }: Account, at = ''): boolean {
  const { birthDate, age = null } = settings.userPrivateMeta ?? {};
  const known = ageOn(birthDate, new Date(Math.min(Date.parse(at) || now(), now()))) ?? age;
  return known !== null && isGrowing({ age: known });
}
