import type { ChatCard } from '@corvanta/shared/src/chat/ChatRecords';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { recordsOf, textOf } from './cardFields';
import { CardShell, OverlineHeader } from './CardShell';

const ICONS: Readonly<Record<string, IconName>> = {
  run: 'trail-sign-outline',
  program: 'calendar-outline',
  today: 'sparkles',
  friend: 'people-outline',
};

interface TrainingOptionsCardProps {
  card: ChatCard;
  accent: string;
  /** Something has been picked, or said instead. */
  answered: boolean;
  onSendPrompt: (prompt: string) => void;
}

/** What to train: one press picks it. */
export function TrainingOptionsCard({ card, accent, answered, onSendPrompt }: TrainingOptionsCardProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const { radii } = useThemeShape();
  return (
    <CardShell>
      <OverlineHeader icon="barbell-outline" label={t('What to train')} />
      {recordsOf(card.options).map(({ title, subtitle, kind, pictureUrl, prompt }) => (
        <PressableScale
          key={textOf(prompt)}
          accessibilityRole="button"
          accessibilityState={{ disabled: answered }}
          disabled={answered}
          onPress={() => onSendPrompt(textOf(prompt))}
          style={[
            styles.option,
            { borderRadius: radii.md, backgroundColor: surface },
            answered && styles.answered,
          ]}
        >
          {kind === 'friend' ? (
            <Avatar isNamed name={textOf(subtitle)} uri={textOf(pictureUrl) || null} size={36} />
          ) : (
            <View style={styles.sign}>
              <Icon name={ICONS[textOf(kind)] ?? 'barbell-outline'} size={22} color={accent} />
            </View>
          )}
          <View style={styles.texts}>
            <Text variant="label" numberOfLines={1}>
              {textOf(title)}
            </Text>
            <Text variant="caption" color="textSecondary" numberOfLines={2}>
              {textOf(subtitle)}
            </Text>
          </View>
          {!answered && <Icon name="chevron-forward" size={16} color="textTertiary" />}
        </PressableScale>
      ))}
    </CardShell>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 60,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
  },
  answered: { opacity: 0.55 },
  sign: { width: 36, alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
});
