import { StyleSheet, View } from 'react-native';
import { ZivMark } from '#/components/ziv/ZivMark';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useChatLook } from '#/features/chat/conversation/useChatLook';
import { readAs } from '#/platform/accessibility/readAs';
import { useTypedText } from './useTypedText';

/** As fast as people type who are fast. */
const LETTER_MS = 45;

/** Ziv, and what somebody asks. */
export function ZivHero({ question }: { question: string }) {
  const { mine } = useChatLook();
  const typed = useTypedText(question, LETTER_MS);
  return (
    <View style={styles.hero}>
      <ZivMark size={120} />
      <View {...readAs(question)} style={[styles.bubble, { backgroundColor: mine }]}>
        {/* Its whole text keeps the room, so that the bubble doesn’t grow while it is typed. */}
        <Text variant="bodyLarge" style={styles.room}>
          {question}
        </Text>
        <Text variant="bodyLarge" style={styles.typed}>
          {typed}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.lg, paddingTop: 40 },
  bubble: { borderRadius: 18, paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
  room: { opacity: 0 },
  typed: { position: 'absolute', left: spacing.lg, top: spacing.md },
});
