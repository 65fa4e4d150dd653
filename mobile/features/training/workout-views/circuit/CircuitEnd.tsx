import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface CircuitEndProps {
  /** No set was skipped. */
  isAllDone: boolean;
  onPlay: () => void;
  onAddRound: (() => void) | undefined;
  onClose: () => void;
}

/** The circuit has run to its end. What was skipped can still be played. */
export function CircuitEnd({ isAllDone, onPlay, onAddRound, onClose }: CircuitEndProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.end}>
      <View style={styles.texts}>
        <Text variant="h1" accessibilityLiveRegion="polite">
          {t('Circuit done')}
        </Text>
        <Text variant="bodyLarge" color="textSecondary" align="center">
          {isAllDone ? t('Every set is logged.') : t('You skipped some of its sets.')}
        </Text>
      </View>
      {!isAllDone && (
        <Button size="lg" icon="play" title={t('Play what you skipped')} haptic="medium" onPress={onPlay} />
      )}
      {isAllDone && onAddRound && (
        <Button size="lg" variant="secondary" icon="add" title={t('One more round')} onPress={onAddRound} />
      )}
      <Button
        size="lg"
        variant={isAllDone ? 'primary' : 'secondary'}
        title={t('Back to the workout')}
        onPress={onClose}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  end: { flexGrow: 1, justifyContent: 'center', gap: spacing.md },
  texts: { alignItems: 'center', gap: spacing.sm, paddingBottom: spacing.lg },
});
