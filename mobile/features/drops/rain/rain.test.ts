import { expect, test } from 'vitest';
import { RAIN_STRIDE, RainField, startRain, stepRain } from './rainSimulation';

test('logs begin above the sky, fall through it, and the rain ends', () => {
  const sky = { width: 390, height: 844 };
  const sim = startRain(sky);
  const heights = () => sim.filter((_value, at) => at % RAIN_STRIDE === RainField.Y);
  expect(Math.max(...heights())).toBeLessThan(0);
  let frames = 0;
  while (stepRain(sim, sky, 1 / 60)) frames += 1;
  expect(Math.min(...heights())).toBeGreaterThan(sky.height);
  expect(frames / 60).toBeGreaterThan(2);
  expect(frames / 60).toBeLessThan(6);
});
