import { Text } from '../type/Text';

export const KitPage = () => <Text>Kit</Text>;
