/** "passive" days ask for nothing. */
export type ProgramDayState = 'passive' | 'completed' | 'skipped' | 'upcoming';
