import type { HeadphoneMotionModule } from './HeadphoneMotionModule';

/** Browsers read no headphones. */
export const findHeadphoneMotion = (): HeadphoneMotionModule | null => null;
