/** For the app's own parts in the studio, which is dark in every theme. */
export const STUDIO_THEME = {
  background: '#000000',
  card: '#141418',
  surface: '#141418',
  border: '#34343c',
  borderLight: '#26262c',
  text: '#FFFFFF',
  textSecondary: '#b3b3bd',
  textTertiary: '#85858f',
};
