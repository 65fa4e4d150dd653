/*
 * Plays a push-up battle against drawn opponents and reports the longest wait between two frames
 * while the birds fly. The steps must keep their order, from choosing a bird to the start.
 */
import type { BenchJob } from '../../scripts/benchJob.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { worstFrame } from './worstFrame.ts';

/** Flies against four drawn birds, with push-ups that go on by themselves. */
const measureFlight = () =>
  measureApp(async (app, server) => {
    await openSignedIn(app, server);
    // Stored once the page is at the app's address, as storage belongs to an origin, and before
    // the battle page loads and can read it.
    await app.evaluate(() => localStorage.setItem('corvanta-simulated-pushups', '20'));
    await app.goto(`${server.url}/push-ups/battle`);
    await app.getByRole('radio', { name: 'Razavo Dovo' }).click();
    await app.getByText('Against drawn opponents').click();
    await app.getByRole('button', { name: 'Continue' }).click();
    await app.getByText('Tomás').waitFor();
    await app.getByText('Kofi').waitFor();
    await app.getByRole('button', { name: 'Start the battle' }).click();
    await app.getByText('5 left').waitFor();
    await app.waitForTimeout(500); // the others' birds have come
    return worstFrame(app, 4000);
  });

export const jobs: BenchJob[] = [
  { name: 'worst frame while birds fly, in ms', atMost: 32, run: measureFlight },
];
