import type { CoachingPerson } from '@corvanta/shared/src/coaching/CoachingRecords';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Card } from '#/components/kit/Card';
import { CountBadge } from '#/components/kit/CountBadge';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface CoachCardViewProps {
  coach: CoachingPerson;
  line: string;
  /** What the coach waits for. */
  awaited: readonly Phrase[];
  unread: number;
  isOpening: boolean;
  onPress: () => void;
  onMessage: () => void;
}

const FACE = 48;
const MOST_AWAITED = 2;

/** The coach's face, how it goes, and a button to write to them. */
export function CoachCardView({
  coach,
  line,
  awaited,
  unread,
  isOpening,
  onPress,
  onMessage,
}: CoachCardViewProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const name = coach.displayName;
  return (
    <Card hasButtons padding="p-3" onPress={onPress} style={styles.card}>
      <Avatar uri={coach.photoUrl} name={name} isNamed size={FACE} />
      <View style={styles.texts}>
        <Text variant="h4" numberOfLines={1}>
          {name}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={2}>
          {line}
        </Text>
        {awaited.slice(0, MOST_AWAITED).map((text, place) => (
          <Text key={place} variant="bodySmall" color="primaryText" numberOfLines={1}>
            {t(text)}
          </Text>
        ))}
        {awaited.length > MOST_AWAITED && (
          <Text variant="bodySmall" color="textSecondary">
            {t('{count} more', { count: awaited.length - MOST_AWAITED })}
          </Text>
        )}
      </View>
      <View>
        <IconHitboxButton
          accessibilityLabel={t('Message {name}', { name })}
          disabled={isOpening}
          onPress={onMessage}
          style={[styles.message, { backgroundColor: surface }]}
        >
          {isOpening ? (
            <LoadingSpinner size="small" minHeight={20} />
          ) : (
            <Icon name="chatbubble-outline" size={20} />
          )}
        </IconHitboxButton>
        <View style={styles.badge}>
          <CountBadge count={unread} />
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: FACE + 2 * spacing.md },
  texts: { flex: 1 },
  message: { width: 44, height: 44, borderRadius: 22 },
  badge: { position: 'absolute', top: -4, right: -4, pointerEvents: 'none' },
});
