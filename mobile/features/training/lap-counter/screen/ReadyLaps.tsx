import { StyleSheet, View } from 'react-native';
import { PageFoot } from '#/components/docked/PageFoot';
import { Button } from '#/components/kit/Button';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { lapTaker, startLaps } from '../lapRun';
import { CourseChips } from './CourseChips';

/** Before the first lap. */
export function ReadyLaps() {
  const { t } = useLocalization();
  const isLogged = useExternalStore(lapTaker) !== null;
  return (
    <>
      <View style={styles.middle}>
        <Icon name="stopwatch-outline" size={72} color="primary" />
        <Text variant="h2" align="center">
          {t('How long is a lap?')}
        </Text>
        <Text color="textSecondary" align="center">
          {isLogged
            ? t('Tap the screen at the end of each lap, or say “lap”. Each becomes a set of its own.')
            : t('Tap the screen at the end of each lap, or say “lap”.')}
        </Text>
      </View>
      <PageFoot>
        <CourseChips />
        <View style={styles.footer}>
          <Button size="lg" icon="play" title={t('Start')} onPress={() => startLaps(Date.now())} />
        </View>
      </PageFoot>
    </>
  );
}

const styles = StyleSheet.create({
  middle: { ...pageColumn, flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md },
  footer: { ...pageColumn, paddingTop: spacing.lg },
});
