import { fetchShippedPictures } from '#/platform/images/fetchShippedPictures';
import { FITNESS_GOAL_ART } from './goalPictures.table';
import { LEVEL_ART } from './levelPictures.table';
import { PLACE_ART } from './placePictures.table';

/** They are there before their question comes. */
export const fetchQuestionPictures = (mascot: 'ziv' | 'pinky') =>
  fetchShippedPictures(
    [PLACE_ART, FITNESS_GOAL_ART, LEVEL_ART].flatMap((pictures) => Object.values(pictures[mascot])),
  );
