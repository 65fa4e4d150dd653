import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { radio, strap } from '#/platform/bluetooth/bluetooth.node';
import { startHeartRateSession } from './heartRateSession';
import { heartRateSettings } from './heartRateSettings';
import { currentHeartRate } from './heartRateState';
import {
  connectHeartRateDevice,
  forgetHeartRateStrap,
  reconnectPreferredHeartRateDevice,
  startHeartRateScan,
} from './heartRateStrap';

const FEELS_SKIN = 0b0110;
const FEELS_NOTHING = 0b0100;
const LONG = 0b0001;

const bpm = () => currentHeartRate.getSnapshot()?.bpm;

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(async () => {
  strap.setPower(true);
  strap.isAllowed = true;
  await forgetHeartRateStrap();
  vi.useRealTimers();
});

test('a strap is found, connected and remembered, and its beats are read', async () => {
  const found = vi.fn<(monitor: object) => void>();
  (await startHeartRateScan(found))?.();
  expect(found).toHaveBeenCalledWith({ id: 'fake-strap', name: 'Fake strap', rssi: -58 });
  expect(await connectHeartRateDevice('fake-strap', null)).toBe(true);
  strap.send([FEELS_SKIN, 142]);
  expect(bpm()).toBe(142);
  strap.send([LONG, 44, 1]);
  expect(bpm()).toBe(300);
  strap.send([]);
  expect(bpm()).toBe(300);
  expect(heartRateSettings.getSnapshot().preferredDeviceId).toBe('fake-strap');
});

test.each([
  ['the strap feels no skin', () => strap.send([FEELS_NOTHING, 142])],
  ['the strap is gone', () => strap.loseContact()],
  ['there was no news for ten seconds', () => vi.advanceTimersByTime(10_000)],
])('no beat is left once %s', async (_name, happen) => {
  await connectHeartRateDevice('fake-strap', null);
  strap.send([FEELS_SKIN, 142]);
  happen();
  expect(bpm()).toBeUndefined();
});

test('a sheet that closes leaves the monitor to the workout', async () => {
  await connectHeartRateDevice('fake-strap', null);
  const endWorkout = startHeartRateSession();
  const closeSheet = startHeartRateSession();
  closeSheet();
  closeSheet();
  strap.send([FEELS_SKIN, 150]);
  expect(bpm()).toBe(150);
  endWorkout();
  expect(strap.isConnected).toBe(true);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(strap.isConnected).toBe(false);
  expect(await reconnectPreferredHeartRateDevice()).toBe(true);
});

test('a strap that slips during a workout is connected again, and after it is left alone', async () => {
  await connectHeartRateDevice('fake-strap', null);
  const endWorkout = startHeartRateSession();
  strap.setPower(false);
  await vi.advanceTimersByTimeAsync(40_000);
  expect(strap.isConnected).toBe(false);
  strap.isOn = true;
  await vi.advanceTimersByTimeAsync(20_000);
  expect(strap.isConnected).toBe(true);
  endWorkout();
  strap.loseContact();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(strap.isConnected).toBe(false);
});

test('a strap that answers after another one was chosen is let go', async () => {
  const { connect } = radio;
  const answer = Promise.withResolvers<void>();
  const connecting = vi.spyOn(radio, 'connect').mockImplementation(async (deviceId, timeoutMs) => {
    if (deviceId === 'slow-strap') await answer.promise;
    return connect('fake-strap', timeoutMs);
  });
  const disconnecting = vi.spyOn(radio, 'disconnect').mockResolvedValue();
  const slow = connectHeartRateDevice('slow-strap', 'Slow');
  await vi.waitFor(() => expect(connecting).toHaveBeenCalled());
  expect(await connectHeartRateDevice('fake-strap', null)).toBe(true);
  answer.resolve();
  expect(await slow).toBe(false);
  expect(disconnecting.mock.calls).toEqual([['slow-strap']]);
  expect(heartRateSettings.getSnapshot().preferredDeviceId).toBe('fake-strap');
  strap.send([FEELS_SKIN, 142]);
  expect(bpm()).toBe(142);
  connecting.mockRestore();
  disconnecting.mockRestore();
});

test('without a known strap, or with Bluetooth switched off, nothing is connected', async () => {
  strap.isAllowed = false;
  expect(await reconnectPreferredHeartRateDevice()).toBe(false);
  strap.isAllowed = true;
  strap.setPower(false);
  const connecting = connectHeartRateDevice('fake-strap', 'Mine');
  await vi.advanceTimersByTimeAsync(4000);
  expect(await connecting).toBe(false);
  // The person switches it on when they are asked to.
  const again = connectHeartRateDevice('fake-strap', 'Mine');
  await vi.advanceTimersByTimeAsync(1000);
  strap.setPower(true);
  expect(await again).toBe(true);
});
