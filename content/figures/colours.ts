import { DRAWN_GROUND } from '@corvanta/shared/src/training/exercises/drawnPictures';

/** Quiet greys, so that the working muscles and what is lifted catch the eye. */
export const COLOURS = {
  ground: DRAWN_GROUND.light,
  shadow: '#DCE1EB',
  skin: '#C9D0DE',
  farSkin: '#A9B3C5',
  edge: '#AAB4C6',
  cloth: '#46536B',
  farCloth: '#37425A',
  iron: '#2C3548',
  steel: '#7C889E',
  pad: '#8290AB',
  frame: '#B4BDCD',
  band: '#5E8BD8',
  works: '#FF6B3D',
  helps: '#FFB08F',
};

/** What changes in the dark. Iron is nearly black by day, and would vanish. */
const DARK: Partial<typeof COLOURS> = {
  ground: DRAWN_GROUND.dark,
  shadow: '#1E1F22',
  skin: '#A7AFBF',
  farSkin: '#7B8496',
  edge: '#868FA1',
  cloth: '#566685',
  farCloth: '#434F69',
  iron: '#D3D9E4',
  steel: '#8C97AB',
  pad: '#6C7A97',
  frame: '#656E80',
  helps: '#E39B7F',
};

const inDark = new Map(
  Object.entries(COLOURS).map(([name, colour]) => [colour, DARK[name as keyof typeof COLOURS] ?? colour]),
);

/** The same drawing for the dark appearance. */
export const darken = (svg: string) => svg.replace(/#[0-9A-F]{6}/g, (colour) => inDark.get(colour) ?? colour);
