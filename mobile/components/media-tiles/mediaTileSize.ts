export const MEDIA_TILE_WIDTH = 96;
export const MEDIA_TILE_HEIGHT = 128;
