import type { BodyCrop } from '@corvanta/shared/src/body/muscles/muscleGroupDrawings';
import backOfCalves from './body-parts/backOfCalves.webp';
import backOfThighs from './body-parts/backOfThighs.webp';
import core from './body-parts/core.webp';
import forearms from './body-parts/forearms.webp';
import hips from './body-parts/hips.webp';
import neck from './body-parts/neck.webp';
import thighs from './body-parts/thighs.webp';
import upperBack from './body-parts/upperBack.webp';
import upperBody from './body-parts/upperBody.webp';

/** The pictures on which muscle groups are shown. */
export const BODY_PARTS: Record<BodyCrop, number> = {
  backOfCalves,
  backOfThighs,
  core,
  forearms,
  hips,
  neck,
  thighs,
  upperBack,
  upperBody,
};
