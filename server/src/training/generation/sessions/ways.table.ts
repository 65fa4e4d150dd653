import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';

/** In these ways a sore part bears what is heavy. */
export const SPARING: Readonly<Record<string, Phrase>> = {
  free: phrase('Only as deep and as far as nothing hurts.'),
  'high bar': phrase('Carry the bar high, with your hands wide.'),
  'crossed arms': phrase('Hold the bar with crossed arms, so that your wrists stay straight.'),
  straight: phrase('Keep your wrists straight.'),
  straps: phrase('With lifting straps, so that your hands hold less.'),
  ahead: phrase('Look straight ahead all the time.'),
  'heels up': phrase('With your heels on two small plates.'),
};

/** In what way something is done. The key is what coaches write in brackets. */
export const WAYS: Readonly<Record<string, Phrase>> = {
  seated: phrase('Do it sitting.'),
  'on the ball': phrase('Sit on the ball for it.'),
  'on the bag': phrase('On the heavy bag.'),
  'hold on': phrase('Hold on to a chair or a wall.'),
  backpack: phrase('With a backpack full of books.'),
  forearms: phrase('Loop the band around your forearms, so that your hands hold nothing.'),
  bottles: phrase('With a full bottle in each hand.'),
  sandbag: phrase('With the sandbag.'),
  'ankle weights': phrase('With the weights around the ankles.'),
  floor: phrase('Lie on the floor for it.'),
  slow: phrase('Lower slowly.'),
  easy: phrase('Only as far as nothing hurts.'),
  'one side': phrase('Only with the side that is well.'),
  explosive: phrase('As fast as you can.'),
  tucked: phrase('Arms straight, knees to the chest, and the back level with the floor.'),
  leaning: phrase('On straight arms, and lean as far over your hands as you can.'),
  ...SPARING,
};

/** They take the place of a dumbbell. */
export const IN_PLACE_OF_WEIGHTS = /^(?:backpack|bottles|sandbag)$/;
