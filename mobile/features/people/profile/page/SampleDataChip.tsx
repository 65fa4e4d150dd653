import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

const SIZES = {
  sm: { text: { fontSize: 9, lineHeight: 11, letterSpacing: 0.8 }, inset: [2.5, 7] },
  md: { text: { fontSize: 10, lineHeight: 12, letterSpacing: 1 }, inset: [3, 8] },
} as const;

interface SampleDataChipProps {
  displayName: string;
  size?: keyof typeof SIZES;
}

/** Marks the training on a profile that nobody has claimed yet. */
export function SampleDataChip({ displayName, size = 'md' }: SampleDataChipProps) {
  const { t } = useLocalization();
  const { surface, border } = useThemeColors();
  const [isOpen, setOpen] = useState(false);
  const {
    text,
    inset: [paddingVertical, paddingHorizontal],
  } = SIZES[size];
  const who = displayName.trim() || t('This creator');
  return (
    <>
      <PressableOpacity
        accessibilityLabel={t('Sample data')}
        hitSlop={8}
        onPress={() => setOpen(true)}
        style={[
          styles.chip,
          { paddingVertical, paddingHorizontal, backgroundColor: surface, borderColor: border },
        ]}
      >
        <Text color="textTertiary" style={[styles.word, text]}>
          {t('Sample')}
        </Text>
      </PressableOpacity>
      <AlertDialog
        open={isOpen}
        title={t('Sample data')}
        description={t(
          "{who} hasn't claimed this profile yet, so this training is an example of a Corvanta log. Real workouts replace it the moment they start logging.",
          { who },
        )}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start', borderWidth: 1, borderRadius: 999 },
  word: { fontWeight: '600', textTransform: 'uppercase' },
});
