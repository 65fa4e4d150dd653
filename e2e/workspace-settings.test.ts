import { expect } from 'vitest';
import { test } from './harness.ts';

test("a workspace's settings are kept, and one without any says so", async ({ signedIn: app, server }) => {
  await app.goto(`${server.url}/settings/workout`);
  const keepsScreenOn = app.getByRole('switch', { name: 'Keep the screen on' });
  const isOn = () => keepsScreenOn.isChecked();
  const before = await isOn();
  await keepsScreenOn.click();
  await expect.poll(isOn).toBe(!before);
  await app.waitForLoadState('networkidle'); // by then the device has stored it
  await app.reload();
  await expect.poll(isOn).toBe(!before);

  await app.goto(`${server.url}/settings/gyms`);
  await app.getByText('Nothing to set yet').waitFor();
  await app.getByRole('button', { name: 'Go back' }).click();
  await app.getByRole('tab', { name: 'Train', exact: true }).waitFor();
});
