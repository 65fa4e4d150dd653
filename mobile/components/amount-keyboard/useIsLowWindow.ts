import { useWindowDimensions } from 'react-native';

/** A phone held sideways: the keyboard is flatter there, so that the field above it still shows. */
export const useIsLowWindow = () => useWindowDimensions().height < 480;
