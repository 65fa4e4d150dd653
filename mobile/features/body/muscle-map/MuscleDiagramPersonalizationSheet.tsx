import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { setMuscleDiagramModel, useMuscleDiagramModel } from '#/components/body-map/muscleDiagramModel';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { AddPhotoTiles } from '#/components/media-tiles/AddPhotoTiles';
import { MediaTile } from '#/components/media-tiles/MediaTile';
import { PostMediaStrip } from '#/components/media-tiles/PostMediaStrip';
import { MenuSection } from '#/components/rows/MenuSection';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { BodyChoices } from './BodyChoices';
import { personalizationStore } from './personalizationStore';
import { coverFace, removeOwnBody } from './personalizationSync';
import { useBodyMaker } from './useBodyMaker';

const BODY_HEIGHT = 270;
const PHOTO = 96;

interface MuscleDiagramPersonalizationSheetProps {
  visible: boolean;
  onClose: () => void;
}

/** How the body looks on which muscles are shown: as it comes with the app, or like the person. */
export function MuscleDiagramPersonalizationSheet({
  visible,
  onClose,
}: MuscleDiagramPersonalizationSheetProps) {
  const { t } = useLocalization();
  const [step, setStep] = useState<'look' | 'choose'>('look');
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      onClosed={() => setStep('look')}
      title={step === 'look' ? t('Your figure') : t('Choose your body')}
      showCloseButton
    >
      <ScrollView contentContainerStyle={styles.page}>
        {step === 'look' ? (
          <Look onChoose={() => setStep('choose')} />
        ) : (
          <BodyChoices onChosen={() => setStep('look')} onBack={() => setStep('look')} />
        )}
      </ScrollView>
    </BottomSheet>
  );
}

function Look({ onChoose }: { onChoose: () => void }) {
  const { t } = useLocalization();
  const model = useMuscleDiagramModel();
  const { frontImageUri, hideHead, generatedFront, generatedBack } = useExternalStore(personalizationStore);
  const [isAsking, setAsking] = useState(false);
  const models = useMemo(
    () => [
      { value: 'body', label: t('3D body') },
      { value: 'classic', label: t('Drawing') },
    ],
    [t],
  );
  const hasChoices = generatedFront.length > 0 && generatedBack.length > 0;
  return (
    <>
      <View style={styles.body}>
        <MuscleDiagram muscles={SHOWN} height={BODY_HEIGHT} />
      </View>
      {!frontImageUri && <SegmentedControl items={models} value={model} onChange={setMuscleDiagramModel} />}
      {frontImageUri && (
        <MenuSection margin="mx-0" marginBottom="mb-0">
          <SettingsSwitchRow
            title={t('Cover my face')}
            description={t('With a drawn one, also for your friends')}
            value={!hideHead}
            onValueChange={coverFace}
          />
        </MenuSection>
      )}
      {hasChoices && (
        <Button
          variant="secondary"
          icon="images-outline"
          title={frontImageUri ? t('Choose another body') : t('Choose your body')}
          onPress={onChoose}
        />
      )}
      <PhotoStep hasBody={Boolean(frontImageUri)} onMade={onChoose} />
      {frontImageUri && (
        <Button
          variant="secondary"
          icon="trash-outline"
          title={t('Remove my body')}
          onPress={() => setAsking(true)}
        />
      )}
      <ConfirmDialog
        open={isAsking}
        destructive
        title={t('Remove your body?')}
        description={t(
          'Its pictures are deleted, on all your devices. Your muscles then show on the usual figure.',
        )}
        confirmText={t('Remove')}
        onConfirm={() => {
          setAsking(false);
          void removeOwnBody();
        }}
        onClose={() => setAsking(false)}
      />
    </>
  );
}

function PhotoStep({ hasBody, onMade }: { hasBody: boolean; onMade: () => void }) {
  const { t } = useLocalization();
  const { photo, setPhoto, check, generate, isGenerating } = useBodyMaker({
    onMade,
    // Whoever closed the sheet meanwhile has to hear of it, too.
    onFailed: () => toast.error(t('Couldn’t generate your options'), t('Please try again in a moment.')),
  });
  return (
    <View style={styles.photo}>
      <View>
        <Text variant="h4">{hasBody ? t('Make new ones') : t('Make it yours')}</Text>
        <Text color="textSecondary">
          {isGenerating
            ? t('We are making bodies for you. You can close this meanwhile.')
            : t('Add a photo of yourself from head to toe, and choose from the bodies that we make of it.')}
        </Text>
      </View>
      <PostMediaStrip>
        {photo ? (
          <MediaTile
            uri={photo.uri}
            width={PHOTO}
            height={PHOTO}
            accessibilityLabel={t('Your photo')}
            removeLabel={t('Remove photo')}
            {...(!isGenerating && { onRemove: () => setPhoto(null) })}
          />
        ) : (
          <AddPhotoTiles
            room={1}
            height={PHOTO}
            disabled={isGenerating}
            onAdd={([picked]) => picked && setPhoto(picked)}
          />
        )}
      </PostMediaStrip>
      {check === 'wide' && <Text color="error">{t('Please take an upright photo.')}</Text>}
      {check === 'small' && <Text color="error">{t('This photo is too small.')}</Text>}
      {(photo || isGenerating) && (
        <Button
          title={t('Make my bodies')}
          loading={isGenerating}
          disabled={check !== 'ok'}
          onPress={() => generate()}
        />
      )}
    </View>
  );
}

/** Some muscles of both sides, so that it is plain what the figure is for. */
const SHOWN = [
  { muscleCode: 'PECTORALIS_MAJOR_STERNAL_HEAD', isPrimary: true, opacityValue: 1 },
  { muscleCode: 'PECTORALIS_MAJOR_CLAVICULAR_HEAD', isPrimary: true, opacityValue: 1 },
  { muscleCode: 'PECTORALIS_MINOR', isPrimary: true, opacityValue: 1 },
  { muscleCode: 'QUADRICEPS', isPrimary: true, opacityValue: 0.6 },
  { muscleCode: 'LATISSIMUS_DORSI', isPrimary: true, opacityValue: 0.9 },
  { muscleCode: 'GLUTEUS_MAXIMUS', isPrimary: true, opacityValue: 0.5 },
];

const styles = StyleSheet.create({
  page: { gap: spacing.xl, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  body: { alignItems: 'center' },
  photo: { gap: spacing.md },
});
