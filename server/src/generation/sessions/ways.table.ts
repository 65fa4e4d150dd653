import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';

/** In what way something is done. The key is what coaches write in brackets. */
export const WAYS: Readonly<Record<string, Phrase>> = {
  seated: phrase('Sit on a chair for it.'),
  'on the ball': phrase('Sit on the ball for it.'),
  'hold on': phrase('Hold on to a chair or a wall.'),
  backpack: phrase('With a backpack full of books.'),
  bottles: phrase('With a full bottle in each hand.'),
  sandbag: phrase('With the sandbag.'),
  'ankle weights': phrase('With the weights around the ankles.'),
  floor: phrase('Lie on the floor for it.'),
  slow: phrase('Lower slowly.'),
  easy: phrase('Only as far as nothing hurts.'),
  'one side': phrase('Only with the side that is well.'),
  explosive: phrase('As fast as you can.'),
};

/** They take the place of a dumbbell. */
export const IN_PLACE_OF_WEIGHTS = /^(?:backpack|bottles|sandbag)$/;
