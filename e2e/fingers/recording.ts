import type { BrowserContext, Page } from 'playwright-core';
import type { Chance } from '@corvanta/shared/src/testing/chance';
import type { RunningServer } from '../../server/src/start.ts';

/** A phone in random hands. */
export interface Hands {
  app: Page;
  phone: BrowserContext;
  /** Opens the browser again after its end, with what it has kept on disk. */
  openPhone: () => Promise<BrowserContext>;
  server: RunningServer;
  userId: string;
  /** Fresh for each step, so that a step that goes otherwise changes none of those after it. */
  chance: Chance;
  /** What the screen showed of records that it has put away since. */
  putAway: unknown[];
}

/** False when there was nothing to press. */
type Finger = (hands: Hands) => Promise<unknown>;

/** Each is moved as often as its weight says. */
export type Fingers = Readonly<Record<string, { weight: number; move: Finger }>>;

/** Something that people record, and what fingers do to it. */
export interface Recording {
  /** Brings its screen to the front, from wherever the app is. */
  open: Finger;
  fingers: Fingers;
  /** What the person sees of it, and saw of what was put away. */
  read: (hands: Hands) => Promise<unknown>;
  /** The same as the server holds it. */
  readServer: (hands: Hands) => unknown;
}
