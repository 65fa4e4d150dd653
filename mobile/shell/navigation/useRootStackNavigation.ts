import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RootStackParams } from './rootStackParams';

export type RootStackNavigation = NativeStackNavigationProp<RootStackParams>;

/** Opens the screens that cover the whole app, from any screen. */
export const useRootStackNavigation = () => useNavigation<RootStackNavigation>();
