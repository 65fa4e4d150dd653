import type { ChatCard } from '@corvanta/shared/src/chat/ChatRecords';
import { readableThemeColor } from '@corvanta/shared/src/utils/colour/contrast';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Emoji } from '#/components/emoji/Emoji';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { textOf } from './cardFields';
import { CardShell } from './CardShell';

const BROWN = '#8B5E3C';

/** Tells of a workspace that the message has opened. */
export function PoopUnlockCard({ card }: { card: ChatCard }) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const subtitle = textOf(card.subtitle);
  return (
    <CardShell>
      <View style={styles.row}>
        <Emoji emoji="🪵" size={26} />
        <View style={styles.texts}>
          <Text variant="label" style={styles.title}>
            {textOf(card.title)}
          </Text>
          {subtitle !== '' && (
            <Text color="textSecondary" style={styles.small}>
              {subtitle}
            </Text>
          )}
        </View>
      </View>
      <Text
        color={readableThemeColor(textOf(card.accent) || BROWN, [background])}
        variant="labelSmall"
        style={styles.small}
      >
        {t('Find it on your profile, under Early access.')}
      </Text>
    </CardShell>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 14 },
  small: { fontSize: 12 },
});
