import { phrase } from '../localization/phrase.ts';

/** Made-up people with whom coaches try everything. */
export const DEMO_CLIENTS = [
  { key: 'ada', name: 'Ada Brandt', line: phrase('Four good weeks, and answers every question') },
  { key: 'ben', name: 'Ben Castillo', line: phrase('Began well, and has gone quiet') },
  { key: 'cleo', name: 'Cleo Mwangi', line: phrase('Started two days ago') },
] as const;

export type DemoClientKey = (typeof DEMO_CLIENTS)[number]['key'];
