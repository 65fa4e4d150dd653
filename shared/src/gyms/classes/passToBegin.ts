import type { MemberGymHoldings, MemberGymPass } from '../MemberGym.ts';

/** The pass whose days begin with a visit without a class. None where something else lets them in. */
export function passToBegin(
  { membership, passes }: Pick<MemberGymHoldings, 'membership' | 'passes'>,
  today: string,
): MemberGymPass | undefined {
  if (membership?.good) return undefined;
  const unlimited = passes.filter(
    ({ classesTotal, validDays, status }) => classesTotal == null && validDays != null && status !== 'VOID',
  );
  const hasBegun = unlimited.some(
    ({ status, startsOn, expiresOn }) =>
      status === 'ACTIVE' && startsOn && startsOn <= today && (!expiresOn || expiresOn >= today),
  );
  return hasBegun ? undefined : unlimited.find(({ startsOn }) => !startsOn);
}
