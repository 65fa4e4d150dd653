/** Of the catalogue's drawings, by appearance. A frame of this colour has no edge around them. */
export const DRAWN_GROUND = { light: '#F5F7FB', dark: '#2B2C30' };

const DRAWING = /\/exercises\/(?=[A-Z0-9.-]+\.(?:webp|mp4)$)/;

export const isDrawnPicture = (address: string) => DRAWING.test(address);

/** The address of a picture or loop for the dark appearance, in which only the catalogue's drawings exist. */
export const inDarkAppearance = (address: string) => address.replace(DRAWING, '/exercises/dark/');
