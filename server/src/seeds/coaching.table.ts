/** How the people whom the seeded coach knows are doing. */
export interface SeededClient {
  userName: string;
  /** Which share of their goals they reach; null for goals that have only begun. */
  keeps: number | null;
  /** How many workouts of their program they have done. */
  done: number;
  isOnBreak?: boolean;
}

export const CLIENTS: readonly SeededClient[] = [
  { userName: 'client', keeps: 0.88, done: 7 },
  { userName: 'mia.torres', keeps: 1, done: 11 },
  { userName: 'noahweber', keeps: 0.66, done: 5 },
  { userName: 'priya.lifts', keeps: 0.58, done: 4 },
  { userName: 'omar.h', keeps: 0.34, done: 2 },
  { userName: 'tomfoxx', keeps: 0.12, done: 1, isOnBreak: true },
  { userName: 'lena_park', keeps: null, done: 0 },
  { userName: 'kenji.t', keeps: null, done: 0 },
];

export const INVITED = ['aisha.m', 'sofia.r'];
export const DECLINED = ['big_eddie'];
export const ENDED = ['grace_oh'];
export const MAILED = ['jo@mail.example', 'ravi.k@mail.example', 'hannah.b@mail.example'];

/** The coach's programs, made of the library's by their place in it. */
export const PROGRAMS = ['Strong foundations', 'Four days, more muscle', 'Back after a break'];
export const MEAL_PLANS = ['Plenty of protein', 'A week without meat', 'Quick after work'];
export const RUN_PLANS = [
  { title: 'To the first 5 km', recipeToken: '1_5k_8_2025-03-03_136_0_0_0_new' },
  { title: 'A faster 10 km', recipeToken: '1_10k_8_2025-03-03_136_120_45_0_regular' },
  { title: 'Half marathon', recipeToken: '1_half_12_2025-03-03_1356_180_70_0_regular' },
];

export const CHAT: readonly [sender: 'coach' | 'client', text: string][] = [
  ['coach', 'Welcome! I have put your first weeks together. Have a look, and tell me what doesn’t fit.'],
  ['client', 'Looks good. Thursdays are hard, though.'],
  ['coach', 'Then we leave them free. Train when it suits you: the next workout waits.'],
  ['coach', 'Great squats yesterday. Add 2.5 kg next time.'],
];

/** Forty people are made of them. */
export const CONTACT_NAMES = {
  first: ['Jo', 'Hannah', 'Ravi', 'Ewa', 'Luis', 'Nina', 'Paul', 'Zoe', 'Idris', 'Clara'],
  last: ['Becker', 'Okafor', 'Moreau', 'Silva', 'Novak'],
};
