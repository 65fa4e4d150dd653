/** How many rounds were finished on one day of the person's calendar. */
export interface DiceDayRounds {
  /** Year, month and day: "2026-03-14". */
  day: string;
  rounds: number;
}

export const roundsOn = ({ day, rounds }: DiceDayRounds, today: string): number =>
  day === today ? rounds : 0;

export const countRound = (stored: DiceDayRounds, today: string): DiceDayRounds => ({
  day: today,
  rounds: roundsOn(stored, today) + 1,
});
