import {
  type BodyInputs,
  profileChanges,
  type StartInputs,
} from '@corvanta/shared/src/food/nutrition-target/bodyInputs';
import { sessionState } from '#/lib/session/sessionState';
import { changeUserSettings } from '#/lib/session/userSettings';

/** Brings what was entered about the body into the person's profile, which may wait for a connection. */
export function keepBodyInProfile(inputs: BodyInputs, started: StartInputs) {
  const profile = sessionState.getSnapshot().authData?.userInfo.userPrivateMeta;
  const changes = profileChanges(profile, inputs, started, new Date());
  if (changes) void changeUserSettings(changes);
}
