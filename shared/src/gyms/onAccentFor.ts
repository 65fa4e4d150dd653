import { luminance } from '../utils/colour/contrast.ts';

const DARK = '#171717';
const LIGHT = '#fbf9f4';

/** A colour with its six digits. */
export const isHex = (text: string) => /^#[0-9a-f]{6}$/i.test(text);

/** The colour of texts on a gym's brand colour. Middle tones get light ones. */
export const onAccentFor = (accent: string) => (isHex(accent) && luminance(accent) > 0.36 ? DARK : LIGHT);
