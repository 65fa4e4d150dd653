/** A weight is kept as one sign, so that a phone reads what was learned as it stands. */
const MIDDLE = 'P'.charCodeAt(0);
const MOST = 45;
const STEP = 0.25; // what holds for every text weighs as much as ten

export const toSign = (weight: number): string =>
  String.fromCharCode(MIDDLE + Math.max(-MOST, Math.min(MOST, Math.round(weight / STEP))));

export const readSign = (signs: string, place: number): number => (signs.charCodeAt(place) - MIDDLE) * STEP;
