import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import type { IconName } from './Icon';

/** Whether a name that came with a record has a picture here. */
export const isIconName = (name: string): name is IconName => Object.hasOwn(glyphs, name);
