interface ExampleWeek {
  number: number;
  sessions: number;
  isLight?: true;
}

/** Two blocks of three weeks that ask more each time, with a lighter one after each. */
export const EXAMPLE_PROGRAM: { weeks: readonly ExampleWeek[] } = {
  weeks: [
    { number: 1, sessions: 3 },
    { number: 2, sessions: 3 },
    { number: 3, sessions: 4 },
    { number: 4, sessions: 2, isLight: true },
    { number: 5, sessions: 3 },
    { number: 6, sessions: 4 },
    { number: 7, sessions: 4 },
    { number: 8, sessions: 2, isLight: true },
  ],
};

export const PEAK_SESSIONS = Math.max(1, ...EXAMPLE_PROGRAM.weeks.map(({ sessions }) => sessions));
