import { announce } from './accessibility';

/** Says which field the app's own keyboard writes into: phones don't follow it there. */
export const announceField = announce;
