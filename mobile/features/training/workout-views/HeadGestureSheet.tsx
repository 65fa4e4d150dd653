import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { ListItem } from '#/components/kit/ListItem';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { HEAD_GESTURE_TYPES, type HeadGestureType } from './head-gestures/headGestureRules';
import { updateHeadGestureSettings, headGestureSettings } from './head-gestures/headGestureSettings';
import type { HeadGestureTestStatus } from './head-gestures/startHeadGestureTest';
import { useHeadGestureTest } from './head-gestures/useHeadGestureTest';

const GESTURES: Record<HeadGestureType, { title: Phrase; description: Phrase }> = {
  nod: { title: phrase('Nod'), description: phrase('Down and up again') },
  shake: { title: phrase('Shake'), description: phrase('To one side and back') },
  tilt: { title: phrase('Tilt'), description: phrase('An ear towards its shoulder and back') },
};

const STATUS_TEXTS: Record<HeadGestureTestStatus, Phrase | null> = {
  idle: null,
  listening: phrase('Waiting for your headphones'),
  receiving: phrase('Your headphones are heard. Try the gesture.'),
  silent: phrase('Your headphones have gone quiet'),
  disconnected: phrase('Put your headphones on'),
};

const SENSITIVITIES = ['1', '2', '3', '4', '5'].map((value) => ({ value, label: value }));

/** Sets up logging by a movement of the head, and lets the person try it. */
export function HeadGestureSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Log sets hands-free')}>
      <Settings isShown={visible} />
    </BottomSheet>
  );
}

function Settings({ isShown }: { isShown: boolean }) {
  const { t } = useLocalization();
  const settings = useExternalStore(headGestureSettings);
  const test = useHeadGestureTest(settings, isShown);
  const status = STATUS_TEXTS[test.status];
  const isRefused = test.authorization === 'denied' || test.authorization === 'restricted';
  return (
    <View style={styles.body}>
      <SettingsSwitchRow
        title={t('Log the next set by a gesture')}
        value={settings.enabled}
        onValueChange={(enabled) => updateHeadGestureSettings({ enabled })}
        paddingHorizontal={0}
      />
      <View>
        {HEAD_GESTURE_TYPES.map((gesture) => (
          <ListItem
            key={gesture}
            title={t(GESTURES[gesture].title)}
            subtitle={t(GESTURES[gesture].description)}
            selected={gesture === settings.gesture}
            padding="px-0 py-2"
            onPress={() => updateHeadGestureSettings({ gesture })}
          />
        ))}
      </View>
      <Text variant="label">{t('Sensitivity')}</Text>
      <SegmentedControl
        items={SENSITIVITIES}
        value={String(settings.sensitivity)}
        onChange={(value) => updateHeadGestureSettings({ sensitivity: Number(value) })}
      />
      {settings.enabled && (
        <Text color={test.isFlashing ? 'success' : 'textSecondary'} accessibilityLiveRegion="polite">
          {isRefused
            ? t('Allow motion in the system settings to use this.')
            : test.isFlashing
              ? t('Recognised · {count}', { count: test.count })
              : status && t(status)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: spacing.lg, gap: spacing.md },
});
