/*
 * Checks that an open workout gets a standby session only if the person shows workouts in the
 * feed.
 */
import { setClient } from '@corvanta/shared/src/api/client';
import { expect, test } from 'vitest';
import { activeWorkoutStore } from '#/features/training/active-workout/activeWorkoutStore';
import { changeSession } from '#/lib/session/sessionState';
import { partnerSessionState } from './partnerSessionState';
import { leaveSession, waitForFriends } from './sessionEngine';

test.each([true, false])(
  'friends can join a workout unless it is kept from them: shown %s',
  async (isShown) => {
    setClient(() => Promise.reject(new Error('offline')));
    const userInfo = { userId: 'mia', userPrivateMeta: { showWorkoutsInFeed: isShown } };
    changeSession({ authData: { accessToken: '', userInfo } });
    activeWorkoutStore.set({ workoutId: 'log', workoutType: 'Log', workoutData: [] });
    // Not awaited: connectSession sets standbySessionId before anything in this chain pauses, so
    // the next line can read it at once.
    void waitForFriends();
    expect(partnerSessionState.getSnapshot().standbySessionId !== null).toBe(isShown);
    // A session left running would make waitForFriends return early in the next case, with the old
    // standby id still set.
    leaveSession();
  },
);
