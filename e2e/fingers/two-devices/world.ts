import type { Browser, BrowserContext, Page } from 'playwright-core';
import { type Chance, createChance } from '@corvanta/shared/src/testing/chance';
import type { RunningServer } from '../../../server/src/start.ts';
import { keepSecret } from '../../keepSecret.ts';
import type { Hands } from '../recording.ts';
import { workout } from '../workout.ts';

export interface Device {
  name: 'phone' | 'tablet';
  context: BrowserContext;
  app: Page;
}

/** What was logged, as the fingers remember it. */
export interface Logged {
  pages: number;
  /** Each is typed once, so that one that is lost or there twice shows. */
  reps: string[];
  lines: string[];
  meals: string[];
  dishes: string[];
  weighIns: string[];
  goals: string[];
  headings: string[];
  /** The coach's goals, with the days that are logged in them. */
  coached: string[];
  /** What each device has written last, into fields of its own. */
  fields: Partial<Record<Field, string>>;
}

export type Field =
  | 'first day'
  | 'third day'
  | 'goal name'
  | 'goal color'
  | 'meal'
  | 'amount'
  | 'profile name'
  | 'profile text'
  | 'squad name'
  | 'squad text'
  | Switch;

/** Each device switches one of its own. */
export type Switch = 'Knee pain' | 'Wrist pain' | 'Activity' | 'Coaching';

export interface World {
  browser: Browser;
  server: RunningServer;
  devices: readonly Device[];
  chance: Chance;
  logged: Logged;
  /** Repetitions that went with a workout that was thrown away. They may come back with it. */
  thrownAway: Set<string>;
  created: number;
}

/** What a device is used for, as often as the weight says. What is returned stands in the run's story. */
export type Fingers = Readonly<
  Record<string, { weight: number; move: (device: Device, world: World) => Promise<unknown> }>
>;

/** Records that are there from the start, and that both devices change. */
export const SHARED = { pages: 'pages', goal: 'stretch', entry: 'porridge', program: 'strong' };
export const HEADING = 'Mornings';
/** The handle of the person's coach. */
export const COACH = 'cara';

export const toHands = ({ app, context }: Device, chance = createChance(1)) =>
  ({ app, phone: context, chance, putAway: [] }) as unknown as Hands;

export async function openWorkout(device: Device, server: RunningServer) {
  // Every other screen lies over the tabs, or is one that the fingers were led to by its address.
  if (new URL(device.app.url()).pathname !== '/') await device.app.goto(server.url);
  await workout.open(toHands(device));
}

export async function signInAgain(app: Page, server: RunningServer) {
  await app.goto(`${server.url}/api/health`); // a page of the app's address, which leaves the app closed
  await keepSecret(app, 'cv-walkthroughs', 'off'); // a tour would lie over what tests press
  await app.goto(`${server.url}/login`);
  await app.getByRole('textbox', { name: 'Email, phone, or username' }).fill('runa');
  await app.getByRole('textbox', { name: 'Password' }).fill('correct horse battery');
  await app.getByRole('button', { name: 'Sign in', exact: true }).click();
  await app.getByRole('tab', { name: 'You' }).waitFor();
}
