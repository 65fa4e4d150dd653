import type { BodySide } from '@corvanta/shared/src/body/muscles/bodyFrame';
import {
  type MuscleDiagramViewData,
  parseMuscleDiagramViewDataJson,
} from '@corvanta/shared/src/body/muscles/bodyViewData';
import { Asset } from 'expo-asset';
import { fetchShippedPictures } from '#/platform/images/fetchShippedPictures';
import feminineBackData from './bodies/feminine-back.json';
import feminineBack from './bodies/feminine-back.webp';
import feminineFrontData from './bodies/feminine-front.json';
import feminineFront from './bodies/feminine-front.webp';
import masculineBackData from './bodies/masculine-back.json';
import masculineBack from './bodies/masculine-back.webp';
import masculineFrontData from './bodies/masculine-front.json';
import masculineFront from './bodies/masculine-front.webp';
import type { BodyViews, MuscleDiagramView } from './MuscleDiagramView';

const read = (data: unknown) => parseMuscleDiagramViewDataJson(JSON.stringify(data));

const VIEW_DATA = {
  feminine: { front: read(feminineFrontData), back: read(feminineBackData) },
  masculine: { front: read(masculineFrontData), back: read(masculineBackData) },
};
const PICTURES = {
  feminine: { front: feminineFront, back: feminineBack },
  masculine: { front: masculineFront, back: masculineBack },
};
const nameOf = (isFeminine: boolean) => (isFeminine ? 'feminine' : 'masculine');

/** A picture by the bundler's number for it. */
export const getDefaultBodyPicture = (isFeminine: boolean, side: BodySide): number =>
  PICTURES[nameOf(isFeminine)][side];

export const getDefaultMuscleDiagramViews = (
  isFeminine: boolean,
): Record<BodySide, MuscleDiagramViewData | null> => VIEW_DATA[nameOf(isFeminine)];

/** The bodies that the app brings along. */
export function getDefaultMuscleMapViews(isFeminine: boolean): BodyViews {
  const data = getDefaultMuscleDiagramViews(isFeminine);
  const toView = (side: BodySide): MuscleDiagramView | null =>
    data[side] && {
      ...data[side],
      imageUri: Asset.fromModule(PICTURES[nameOf(isFeminine)][side]).uri,
      hideHead: true,
      showGlasses: false,
    };
  return { front: toView('front'), back: toView('back') };
}

/** Has the pictures at hand before the network is gone. */
export const fetchBodyPictures = () =>
  fetchShippedPictures(Object.values(PICTURES).flatMap(({ front, back }) => [front, back]));
