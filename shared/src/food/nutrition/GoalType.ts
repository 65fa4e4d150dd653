/** Where the body weight should go. */
export type GoalType = 'LOSE' | 'GAIN' | 'MAINTAIN';
