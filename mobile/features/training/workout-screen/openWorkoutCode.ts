import type * as Code from './screen/OpenWorkout';

/** Fetched with all that the open workout is made of. It runs only now, which takes a cheap phone a tenth of a second. */
export const getOpenWorkout = () => (require('./screen/OpenWorkout') as typeof Code).OpenWorkout;
