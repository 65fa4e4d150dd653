import { expect, it } from 'vitest';
import { DOCKED_CTA_HEIGHT, dockedRowPlace } from './dockedRowMetrics';
import { MIC_EDGE_MARGIN, MIC_FLOAT_SIZE } from './micMetrics';

it('stands level with the floating microphone', () => {
  const { bottom, top } = dockedRowPlace(100);
  expect(top - bottom).toBe(DOCKED_CTA_HEIGHT);
  expect((top + bottom) / 2).toBe(100 + MIC_EDGE_MARGIN + MIC_FLOAT_SIZE / 2);
});
