/** Out of breath, in whatever way. */
export const SWEAT = 'huffing and puffing';
/** Children join in. */
export const PLAY = 'play with children';
/** Among machines and weights. */
export const IN_GYM = 'where others train';
/** They want to be loosened, and no training. */
export const JUST_STRETCHING = 'just stretching';
