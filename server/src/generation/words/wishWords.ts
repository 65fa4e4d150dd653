/** Out of breath, in whatever way. */
export const SWEAT = 'huffing and puffing';
/** Children join in. */
export const PLAY = 'play with children';
/** They want to be loosened, and no training. */
export const JUST_STRETCHING = 'just stretching';
