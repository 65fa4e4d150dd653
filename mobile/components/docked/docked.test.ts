import { expect, it, vi } from 'vitest';
import { DOCKED_CTA_HEIGHT, dockedRowPlace } from './dockedRowMetrics';
import { MIC_EDGE_MARGIN, MIC_FLOAT_SIZE } from './micMetrics';
import { createShownDockedRows } from './shownDockedRows';

it('stands level with the floating microphone', () => {
  const { bottom, top } = dockedRowPlace(100);
  expect(top - bottom).toBe(DOCKED_CTA_HEIGHT);
  expect((top + bottom) / 2).toBe(100 + MIC_EDGE_MARGIN + MIC_FLOAT_SIZE / 2);
});

it('tells the highest docked row in view, and only when that changes', () => {
  const { register, highest } = createShownDockedRows();
  const listener = vi.fn<() => void>();
  const removeLow = register(120);
  const removeHigh = register(180);
  highest.subscribe(listener);

  removeHigh();
  expect(highest.getSnapshot()).toBe(120);
  const removeLower = register(90);
  expect(listener).toHaveBeenCalledOnce();

  removeLower();
  removeLow();
  expect(highest.getSnapshot()).toBeUndefined();
});
