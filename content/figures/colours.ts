/** Quiet greys, so that the working muscles and what is lifted catch the eye. */
export const COLOURS = {
  sky: '#F5F7FB',
  floor: '#E3E8F1',
  shadow: '#CBD3E1',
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
