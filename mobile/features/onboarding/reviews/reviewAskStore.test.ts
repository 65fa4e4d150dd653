import { expect, it, vi } from 'vitest';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { createReviewAskState } from './reviewAsk';
import { mayAskForReview, updateReviewAskState } from './reviewAskStore';

it('two changes at once both count', async () => {
  const count = () => updateReviewAskState((state) => ({ ...state, shownCount: state.shownCount + 1 }));
  await Promise.all([count(), count()]);
  expect(await updateReviewAskState((state) => state)).toEqual({ ...createReviewAskState(), shownCount: 2 });
});

it('whoever may have asked to be left alone is left alone while the device reads nothing', async () => {
  await updateReviewAskState((state) => ({ ...state, optedOutAt: '2026-01-01T00:00:00.000Z' }));
  const reading = vi.spyOn(keyValueStore, 'get').mockRejectedValue(new Error('The disk is busy.'));
  expect(await mayAskForReview('whats-new', '3.14')).toBe(false);
  expect(await updateReviewAskState(createReviewAskState)).toBeNull();
  reading.mockRestore();
  expect((await updateReviewAskState((state) => state))?.optedOutAt).not.toBeNull();
});
