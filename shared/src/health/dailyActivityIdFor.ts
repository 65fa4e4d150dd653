import { nameBasedUuid } from '../utils/nameBasedUuid.ts';

const NAMESPACE = 'e6a3d2c14b5f4c8a9e7d1a2b3c4d5e6f';

/** A person's day has the same id on every device and on the server. */
export const dailyActivityIdFor = (creatorProfileId: string, day: string) =>
  nameBasedUuid(NAMESPACE, `${creatorProfileId}:${day}`);
