import { interpolateColor, type SharedValue, useDerivedValue } from 'react-native-reanimated';
import { SKY_THEMES } from './skyThemes.table';

/** A colour of the sky at a level: each whole one is a theme, and in between they mix. */
export function useSkyColor(level: SharedValue<number>, colourOf: (theme: number) => string) {
  const colours = SKY_THEMES.map((_theme, index) => colourOf(index));
  return useDerivedValue(() => {
    const count = colours.length;
    const place = ((level.get() % count) + count) % count;
    const from = Math.floor(place);
    const to = (from + 1) % count;
    return interpolateColor(place - from, [0, 1], [colours[from] ?? '#000000', colours[to] ?? '#000000']);
  });
}
