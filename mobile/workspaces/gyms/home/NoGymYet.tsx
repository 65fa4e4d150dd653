import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import type { IconName } from '#/components/type/Icon';
import { ReasonList } from '#/components/rows/ReasonList';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { KettlebellIcon } from '#/shell/glyphs/KettlebellIcon';

const GROUND = ['#115E59', '#0B3B38'] as const;
const INK = '#FFFFFF';
const SOFT_INK = '#CCFBF1';

const REASONS: readonly { icon: IconName; title: Phrase; line: Phrase }[] = [
  {
    icon: 'pulse-outline',
    title: phrase('See who is in'),
    line: phrase('The front desk and today’s classes on one page.'),
  },
  {
    icon: 'calendar-outline',
    title: phrase('Fill your classes'),
    line: phrase('Members book in the app, and whoever waits moves up by themselves.'),
  },
  {
    icon: 'people-outline',
    title: phrase('Know your people'),
    line: phrase('Members, plans and your team, each with the rights that they need.'),
  },
];

interface NoGymYetProps {
  onAddGym: () => void;
  onLookAround: () => void;
}

/** For whoever runs no gym. */
export function NoGymYet({ onAddGym, onLookAround }: NoGymYetProps) {
  const { t } = useLocalization();
  const { themeShape } = useMobileTheme();
  return (
    <>
      <LinearGradient colors={GROUND} style={[styles.hero, { borderRadius: themeShape.radii.lg }]}>
        <View aria-hidden style={styles.glyph}>
          <KettlebellIcon size={232} color="#FFFFFF14" />
        </View>
        <Text variant="h1" color={INK}>
          {t('Run your gym where your members already train')}
        </Text>
        <Text variant="bodyLarge" color={SOFT_INK}>
          {t(
            'Check-ins, classes, your roster and your team, next to the workouts and PRs your members log here.',
          )}
        </Text>
      </LinearGradient>
      <View style={styles.ways}>
        <Button size="lg" icon="add" title={t('Create your gym')} onPress={onAddGym} />
        <Button
          variant="secondary"
          icon="eye-outline"
          title={t('Look around first')}
          onPress={onLookAround}
        />
        <Text variant="caption" color="textSecondary" align="center">
          {t('In four demo gyms. Nothing there is real, and nothing costs money.')}
        </Text>
      </View>
      <ReasonList
        reasons={REASONS.map(({ icon, title, line }) => ({ icon, title: t(title), line: t(line) }))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  hero: { gap: spacing.md, padding: spacing.xl, paddingTop: 88, overflow: 'hidden' },
  glyph: { position: 'absolute', top: -36, right: -44, transform: [{ rotate: '14deg' }] },
  // As wide as buttons get.
  ways: { width: '100%', maxWidth: 480, gap: spacing.sm },
});
