import { expect, test } from 'vitest';
import { changeSession } from '#/lib/session/sessionState';
import { getShowInFeed } from './showInFeed';

test.each([
  [{}, true],
  [{ showWorkoutsInFeed: false }, false],
  [{ showWorkoutsInFeed: false, showRecordingsInFeed: true }, true],
])('a recording is shown as its person has chosen: %o', (userPrivateMeta, isShown) => {
  changeSession({ authData: { accessToken: '', userInfo: { userId: 'mia', userPrivateMeta } } });
  expect(getShowInFeed()).toBe(isShown);
});
