import { View, type ViewProps } from 'react-native';

/** Children of full width, one below another. */
export const Block = (props: ViewProps) => <View {...props} />;
