/*
 * Rolls the dice once and returns the worst frame. The timing starts when "What will it be?"
 * shows, so neither loading the page nor the press itself is measured.
 */
import type { BenchJob } from '../../scripts/benchJob.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { worstFrame } from './worstFrame.ts';

const measureRoll = () =>
  measureApp(async (app, server) => {
    await openSignedIn(app, server);
    await app.goto(`${server.url}/dice`);
    await app.getByRole('button', { name: 'Roll the dice' }).click();
    await app.getByText('What will it be?').waitFor();
    return worstFrame(app, 900);
  });

export const jobs: BenchJob[] = [
  { name: 'worst frame while dice roll, in ms', atMost: 32, run: measureRoll },
];
