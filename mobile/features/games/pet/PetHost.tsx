/*
 * Renders nothing, but registers the pet components with Today and the profile and keeps the
 * stored pet current. Once somebody is signed in, an idle task asks the server for the pet and
 * stores it if its code differs.
 */
import { getRevuru } from '@corvanta/shared/src/api/client/getRevuru.generated';
import { useEffect } from 'react';
import { profilePlaces } from '#/features/people/profile/profilePlaces';
import { todayPlaces } from '#/features/goals/today-places/todayPlaces';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { useAuth } from '#/lib/session/useAuth';
import { followMyRevuru, keepMyRevuru, myRevuru } from './myRevuru';
import { OwnPetMark } from './walking/OwnPetMark';
import { FriendPet } from './walking/FriendPet';
import { OwnPet } from './walking/OwnPet';
import { readPicture } from './walking/readPicture';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Lets pets walk the steps path of Today. */
export function PetHost() {
  const owner = useAuth().authData?.userInfo.userId;
  useEffect(() => todayPlaces.fill({ pet: FriendPet, ownPet: OwnPet }), []);
  useEffect(() => profilePlaces.fill({ OwnPet: OwnPetMark }), []);
  useEffect(followMyRevuru, []);
  useEffect(() => {
    // Returning cancel makes it the effect's cleanup when the owner changes.
    if (!owner) return;
    // Without an answer, the pet goes on as it was.
    return scheduleIdleTask(() => void fetchMyRevuru(owner).catch(reportUnexpected)).cancel;
  }, [owner]);
  return null;
}

/** The pet may have been changed on another device. */
async function fetchMyRevuru(owner: string) {
  const { code, imageUrl } = (await getRevuru()).data;
  // The stored pet must be read first, or its code could not be compared and the same picture
  // would be fetched again.
  await myRevuru.whenRead();
  if (!code || !imageUrl || code === myRevuru.getSnapshot().code) return;
  // The picture is read before anything is kept, so a failed download leaves the old pet in place.
  await keepMyRevuru(owner, code, await readPicture(imageUrl));
}
