/*
 * Provides the small outlined tags that a wheel row can show beside its number. The elements are
 * made once, when the module loads, and can be shared by the rows; each one reads theme and
 * language while it renders, so it still follows changes to them.
 */
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

/** "planned" is the target of the set, "bar" the bar without plates. */
export type WheelMarkId = 'planned' | 'bar';

/**
 * A phrase is only translated in WheelMark, since no language is at hand here.
 */
const LABELS: Record<WheelMarkId, Phrase> = { planned: phrase('Plan'), bar: phrase('Bar') };

function WheelMark({ id }: { id: WheelMarkId }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View style={[styles.mark, { borderColor: colors.border, borderRadius: themeShape.radii.sm }]}>
      <Text variant="tabLabel" color="textSecondary" maxFontSizeMultiplier={1}>
        {t(LABELS[id])}
      </Text>
    </View>
  );
}

/**
 * The keys let several marks stand in one row's array.
 */
export const WHEEL_MARKS: Record<WheelMarkId, React.ReactElement> = {
  planned: <WheelMark key="planned" id="planned" />,
  bar: <WheelMark key="bar" id="bar" />,
};

const styles = StyleSheet.create({
  mark: { borderWidth: 1, paddingHorizontal: 5 },
});
