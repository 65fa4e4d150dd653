import { fetchShippedPictures } from '#/platform/images/fetchShippedPictures';
import banana from './banana.webp';
import bicycle from './bicycle.webp';
import cafeLatte from './cafe-latte.webp';
import car from './car.webp';
import cat from './cat.webp';
import chicken from './chicken.webp';
import chipmunk from './chipmunk.webp';
import cow from './cow.webp';
import croissant from './croissant.webp';
import cross from './cross.webp';
import discoball from './discoball.webp';
import dolphin from './dolphin.webp';
import donut from './donut.webp';
import duck from './duck.webp';
import elephant from './elephant.webp';
import football from './football.webp';
import hedgehog from './hedgehog.webp';
import horse from './horse.webp';
import kangaroo from './kangaroo.webp';
import lion from './lion.webp';
import mouse from './mouse.webp';
import panda from './panda.webp';
import pawn from './pawn.webp';
import penguin from './penguin.webp';
import pig from './pig.webp';
import pineapple from './pineapple.webp';
import shiba from './shiba.webp';
import sloth from './sloth.webp';
import snail from './snail.webp';
import turtle from './turtle.webp';
import watermelon from './watermelon.webp';

/** By the name of the file that an item gives. Shipped, so that they show without the network. */
const PICTURES: Readonly<Record<string, number>> = {
  banana,
  bicycle,
  'cafe-latte': cafeLatte,
  car,
  cat,
  chicken,
  chipmunk,
  cow,
  croissant,
  cross,
  discoball,
  dolphin,
  donut,
  duck,
  elephant,
  football,
  hedgehog,
  horse,
  kangaroo,
  lion,
  mouse,
  panda,
  pawn,
  penguin,
  pig,
  pineapple,
  shiba,
  sloth,
  snail,
  turtle,
  watermelon,
};

/** The picture of a comparison item; none for one that this build doesn't have. */
export const getComparisonPicture = (img: string): number | null =>
  PICTURES[/([\w-]+)\.webp/.exec(img)?.[1] ?? ''] ?? null;

/** Has them at hand before the network is gone. */
export const fetchComparisonPictures = () => fetchShippedPictures(Object.values(PICTURES));
