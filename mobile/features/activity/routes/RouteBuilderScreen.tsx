import type { LegMode } from '@corvanta/shared/src/activity/routes/drawnRoute';
import { routeDistance } from '@corvanta/shared/src/activity/routes/routeFacts';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { type AlertInfo, useAlertDialog } from '#/components/dialog/useAlertDialog';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { FormInput } from '#/components/inputs/FormInput';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useHere } from '#/hooks/useHere';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { useIsYoung } from '#/hooks/useIsYoung';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useVoiceScreen } from '#/shell/requests/voiceScreen';
import { BuilderMap } from './builder/BuilderMap';
import { useDrawing } from './builder/useDrawing';
import { useSaveDrawing } from './builder/useSaveDrawing';

/** Turns taps on a map into a route. */
export function RouteBuilderScreen() {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const { measurementSystem } = useAuth();
  const { showAlert, alertProps } = useAlertDialog();
  const [isNaming, setNaming] = useState(false);
  const [panelHeight, setPanelHeight] = useState(0);
  useVoiceScreen({ dockBottom: panelHeight });
  const drawing = useDrawing();
  const here = useHere();
  const { points, isFull, distanceM, isChanged, forget } = drawing;
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(useRootStackNavigation(), isChanged, {
    onDiscard: forget,
  });

  const goOn = () => {
    if (points.length >= 2) return setNaming(true);
    showAlert({
      title: t('Add more points'),
      description: t('Tap at least two points on the map to build a route.'),
    });
  };
  const modes: { value: LegMode; label: string }[] = [
    { value: 'walking', label: t('On foot') },
    { value: 'cycling', label: t('By bike') },
    { value: 'offroad', label: t('Off-road') },
  ];
  return (
    <ThemedBackground>
      <ScreenHeader
        title={t('Draw a route')}
        right={
          <ScreenHeaderButton
            icon="arrow-undo"
            accessibilityLabel={t('Remove the last point')}
            disabled={points.length === 0}
            onPress={drawing.undo}
          />
        }
      />
      <BuilderMap points={points} line={drawing.line} here={here} onPress={drawing.add} />
      <View
        onLayout={({ nativeEvent }) => setPanelHeight(nativeEvent.layout.height)}
        style={[styles.panel, { paddingBottom: bottom + spacing.lg }]}
      >
        <LiveRegion style={styles.distance}>
          <Text variant="number">{t(routeDistance(distanceM, measurementSystem))}</Text>
          <Text variant="bodySmall" color="textSecondary" style={styles.hint}>
            {isFull
              ? t('A route has 25 points at most.')
              : points.length === 0
                ? t('Tap where it starts.')
                : t('Tap where it goes next.')}
          </Text>
        </LiveRegion>
        <SegmentedControl
          items={modes}
          value={drawing.mode}
          onChange={(mode) => drawing.setMode(mode as LegMode)}
        />
        <Button title={t('Save route')} onPress={goOn} />
      </View>
      <NameSheet
        visible={isNaming}
        drawing={drawing}
        showAlert={showAlert}
        onSaved={() => {
          allowNextNavigation();
          forget();
        }}
        onClose={() => setNaming(false)}
      />
      <ConfirmDialog {...confirmDialog} />
      <AlertDialog {...alertProps} />
    </ThemedBackground>
  );
}

interface NameSheetProps {
  visible: boolean;
  drawing: ReturnType<typeof useDrawing>;
  showAlert: (info: AlertInfo) => void;
  onSaved: () => void;
  onClose: () => void;
}

function NameSheet({ visible, drawing, showAlert, onSaved, onClose }: NameSheetProps) {
  const { t } = useLocalization();
  const { points, snapped, name, isPublic, change, draftId } = drawing;
  const { save, isSaving } = useSaveDrawing({ draftId, showAlert, onSaved });
  const isYoung = useIsYoung();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Save route')} showCloseButton keyboardAvoiding>
      <View style={styles.form}>
        <FormInput
          label={t('Name')}
          placeholder={t('Around the lake')}
          value={name}
          onChangeText={(typed) => change({ name: typed })}
        />
        <SettingsSwitchRow
          paddingHorizontal={0}
          title={isYoung ? t('Share with your friends') : t('Share with everybody')}
          description={t('Your privacy zones stay out of it.')}
          value={isPublic}
          onValueChange={(isOn) => change({ isPublic: isOn })}
        />
        <Button
          title={t('Save')}
          loading={isSaving}
          onPress={() => save({ points, snapped, name, isPublic })}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  panel: { ...pageColumn, gap: spacing.md, paddingTop: spacing.lg },
  distance: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.md },
  hint: { flex: 1 },
  form: { gap: spacing.lg, padding: spacing.lg },
});
