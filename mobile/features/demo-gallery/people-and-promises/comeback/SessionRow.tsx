import { StyleSheet, View } from 'react-native';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { exercisePicture } from '../../kit/pictures';

interface SessionRowProps {
  code: string;
  name: string;
  before: string;
  now: string;
}

export const SessionRow = ({ code, name, before, now }: SessionRowProps) => (
  <View style={styles.row}>
    <ExerciseThumbnail uri={exercisePicture(code)} size={48} />
    <View style={styles.grow}>
      <Text variant="label">{name}</Text>
      <Text variant="caption" color="textTertiary">
        Before: {before}
      </Text>
    </View>
    <Text variant="numberSmall">{now}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
});
