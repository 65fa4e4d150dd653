import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { faceOf } from '../demoFaces';

interface RankRowProps {
  rank: number;
  first: boolean;
  name: string;
  isMe: boolean;
  detail: string;
  value: string;
}

/** Somebody's place on a board. */
export function RankRow({ rank, first, name, isMe, detail, value }: RankRowProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.row}>
      <Text variant="numberSmall" color={first ? 'primaryText' : 'textTertiary'} style={styles.rank}>
        {rank}
      </Text>
      <Avatar isNamed name={name} uri={faceOf(name)} size={36} />
      <View style={styles.texts}>
        <Text variant={isMe ? 'label' : 'body'} numberOfLines={1}>
          {isMe ? t('{name} (you)', { name }) : name}
        </Text>
        {detail ? (
          <Text variant="caption" color="textSecondary" numberOfLines={1}>
            {detail}
          </Text>
        ) : null}
      </View>
      <Text variant="numberSmall">{value}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  rank: { width: 20 },
  texts: { flex: 1 },
});
