/*
 * Makes up what a camera would measure of people doing push-ups, resting or nodding, each with the
 * count that a tracker should reach. A signal describes the distance of the head as a function of
 * time; small builders make such functions and join them. framesOf then walks through that time in
 * uneven steps and turns distance into proximity, with noise added and null where the face cannot
 * be seen.
 */
import { createMinimalDraws } from '../../../utils/minimalRandom.ts';

/** What a camera measures of somebody above it: the way of their head in time, and how the camera sees it. */
export interface PushupSignal {
  name: string;
  /** How many push-ups were done. */
  count: number;
  /** The counter may be this far off. */
  tolerance?: number;
  /** Centimetres between phone and face, at a time in seconds. */
  head: (t: number) => number;
  seconds: number;
  /**
   * An average, as the steps between frames vary; framesOf takes 25 where none is given.
   */
  framesPerSecond?: number;
  /** Of what is measured, as a share. */
  noise?: number;
  /** Nearer than this, no face is found. */
  blindBelow?: number;
  /** Whether the face is hidden at a time. */
  isHidden?: (t: number) => boolean;
}

/**
 * Hides the built-in Set type within this module. The heights are in centimetres, and top must be
 * the larger one, since a smaller distance means a lower head.
 */
interface Set {
  count: number;
  perMinute: number;
  top?: number;
  bottom?: number;
  /** Seconds of rest before the first. */
  pause?: number;
}

/** Somebody who does push-ups one after the other, and rests at the top afterwards. */
function pushups({ count, perMinute, top = 48, bottom = 14, pause = 2 }: Set) {
  const period = 60 / perMinute;
  const head = (t: number) => {
    const since = t - pause;
    if (since < 0 || since > count * period) return top;
    // A cosine makes the head slow down at both ends. With 30 a minute and a pause of 2 s, one
    // push-up takes 2 s: 48 cm at t = 2, 14 cm at t = 3 and 48 cm again at t = 4.
    return top - (top - bottom) * (0.5 - Math.cos((since / period) * 2 * Math.PI) / 2);
  };
  return { count, seconds: pause + count * period + 2, head };
}

/**
 * The second movement gets a time that starts at 0 again, so its own pause comes after the switch.
 */
const then = (first: PushupSignal['head'], seconds: number, next: PushupSignal['head']) => (t: number) =>
  t < seconds ? first(t) : next(t - seconds);

const ten = pushups({ count: 10, perMinute: 30 });
const rest = (cm: number) => () => cm;
/**
 * Only the positive half of the sine counts, so the head dips from 46 cm and back, then rests for
 * as long, about every 1.26 s.
 */
const nod = (cm: number) => (t: number) => 46 - cm * Math.max(0, Math.sin(t * 5));

export const PUSHUP_SIGNALS: PushupSignal[] = [
  { name: 'ten at an ordinary pace', ...ten },
  { name: 'a slow camera', ...ten, framesPerSecond: 10 },
  { name: 'a poor picture', ...ten, noise: 0.03 },
  { name: 'very slow', ...pushups({ count: 10, perMinute: 8 }) },
  { name: 'very slow, and hidden at the bottom', ...pushups({ count: 10, perMinute: 8 }), blindBelow: 22 },
  { name: 'as fast as anybody can', ...pushups({ count: 10, perMinute: 90 }) },
  { name: 'fast for a slow camera', ...pushups({ count: 10, perMinute: 90 }), framesPerSecond: 10 },
  { name: 'shallow', ...pushups({ count: 10, perMinute: 40, bottom: 33 }) },
  { name: 'nose to the glass', ...pushups({ count: 10, perMinute: 30, bottom: 6 }) },
  {
    name: 'nose to the glass, where no face is found',
    ...pushups({ count: 10, perMinute: 30, bottom: 5 }),
    blindBelow: 15,
  },
  { name: 'long arms', ...pushups({ count: 10, perMinute: 30, top: 70, bottom: 20 }) },
  { name: 'on the knees', ...pushups({ count: 10, perMinute: 35, top: 36, bottom: 14 }) },
  { name: 'at once', ...pushups({ count: 10, perMinute: 40, pause: 0 }) },
  { name: 'at once and fast', ...pushups({ count: 10, perMinute: 80, pause: 0 }), framesPerSecond: 15 },
  { name: 'at once and slowly', ...pushups({ count: 10, perMinute: 15, pause: 0 }) },
  { name: 'fifty', ...pushups({ count: 50, perMinute: 45 }), noise: 0.015, tolerance: 1 },
  {
    name: 'tired: less deep and slower each time',
    count: 30,
    tolerance: 1,
    seconds: 68,
    head: (t) => {
      if (t < 2) return 48;
      // The number done so far, with a fraction. It climbs from 0 at 2 s to 30 at 66 s, ever more
      // slowly, and the min holds it there so that the head rests at the top. Meanwhile the stroke
      // shrinks from 32 cm towards 17 cm.
      const done = 30 * (1 - (1 - Math.min(1, (t - 2) / 64)) ** 1.4);
      return 48 - (32 - done * 0.5) * (0.5 - Math.cos(done * 2 * Math.PI) / 2);
    },
  },
  {
    name: 'deep ones, then shallow ones',
    count: 20,
    seconds: 46,
    tolerance: 1,
    head: then(ten.head, 22.2, pushups({ count: 10, perMinute: 30, bottom: 28, pause: 1 }).head),
  },
  { name: 'a rest in between', count: 20, seconds: 60, head: then(ten.head, 30, ten.head) },
  {
    name: 'the phone was pushed nearer',
    count: 20,
    tolerance: 1,
    seconds: 48,
    head: then(ten.head, 23, pushups({ count: 10, perMinute: 30, top: 36, bottom: 12 }).head),
  },
  {
    name: 'the phone was pushed away',
    count: 20,
    tolerance: 1,
    seconds: 48,
    head: then(ten.head, 23, pushups({ count: 10, perMinute: 30, top: 62, bottom: 28 }).head),
  },
  {
    name: 'a hand before the face between two',
    count: 20,
    seconds: 60,
    head: then(ten.head, 30, ten.head),
    // The first ten end at 22 s and the next begin at 32 s, so the hand hides a head at rest.
    isHidden: (t) => t > 24 && t < 27,
  },
  { name: 'rest alone', count: 0, seconds: 30, head: rest(46), noise: 0.03 },
  { name: 'nods', count: 0, seconds: 30, head: nod(4), noise: 0.01 },
  {
    name: 'nods from the start on, with a slow camera',
    count: 0,
    seconds: 30,
    head: nod(5),
    framesPerSecond: 10,
  },
  {
    name: 'a nose that is scratched',
    count: 0,
    seconds: 20,
    head: (t) => (t > 8 && t < 10 ? 42 : 46),
    // The head is seen 4 cm nearer for half a second before and after it is hidden, which must not
    // pass for a push-up.
    isHidden: (t) => t > 8.5 && t < 9.5,
  },
  { name: 'a look to the door', count: 0, seconds: 20, head: rest(46), isHidden: (t) => t > 5 && t < 6.5 },
];

/** The frames of a signal: the same ones each time. */
export function* framesOf({
  head,
  seconds,
  framesPerSecond = 25,
  noise = 0.01,
  blindBelow = 9,
  isHidden,
}: PushupSignal) {
  // A new generator with a fixed seed for each call is what makes the frames repeatable.
  const random = createMinimalDraws(7);
  for (let t = 0; t < seconds; t += (0.7 + 0.6 * random()) / framesPerSecond) {
    const distance = head(t);
    const isSeen = distance >= blindBelow && !isHidden?.(t);
    // Drawn for unseen frames too, so hiding a face does not shift the times and noise of later
    // frames. For draws between 0 and 1, the error stays within three times the noise: 3% for
    // 0.01.
    const error = 1 + noise * (random() + random() + random() - 1.5) * 2;
    yield { ts: 1 + t * 1000, proximity: isSeen ? (11 / distance) * error : null };
  }
}
