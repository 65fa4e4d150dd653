import { View, type ViewProps, type ViewStyle } from 'react-native';

/**
 * Children of full width, one below another. Browsers measure columns within columns anew whenever a text in one of
 * them changes: in a long workout that took most of a key press. A block keeps its height.
 */
export const Block = ({ style, ...props }: ViewProps) => <View {...props} style={[style, BLOCK]} />;

const BLOCK = { display: 'block' } as unknown as ViewStyle;
