/** Out of breath, in whatever way. */
export const SWEAT = 'huffing and puffing';
/** Children join in. */
export const PLAY = 'play with children';
