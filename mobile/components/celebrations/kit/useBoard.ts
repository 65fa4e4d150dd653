import { useWindowDimensions } from 'react-native';

/** What every scene is drawn for; larger windows show more around it, and small ones show it smaller. */
const LEAST_WIDTH = 390;
const LEAST_HEIGHT = 780;
const LARGEST = 1.35;

/** The window, measured in the units that scenes are drawn in. */
export function useBoard() {
  const window = useWindowDimensions();
  const unit = Math.min(window.width / LEAST_WIDTH, window.height / LEAST_HEIGHT, LARGEST);
  const [width, height] = [window.width / unit, window.height / unit];
  return { unit, width, height, centre: { x: width / 2, y: height / 2 } };
}
