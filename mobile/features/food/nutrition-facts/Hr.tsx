import { View } from 'react-native';

/** A rule of the facts panel. */
export const Hr = ({ color, thick = false }: { color: string; thick?: boolean | undefined }) => (
  <View
    style={{
      height: thick ? 5 : 1,
      marginVertical: thick ? 3 : 1.5,
      backgroundColor: color,
      opacity: thick ? 1 : 0.18,
    }}
  />
);
