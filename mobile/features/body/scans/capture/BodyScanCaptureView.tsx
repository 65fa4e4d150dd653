/*
 * Leads through the photos of a body scan: a guide, one camera view per pose, then a review. The
 * state `pose` decides which of them is drawn, and `photos` collects the pictures by the position
 * of their pose in `SCAN_POSES`. `PoseCamera` hands a taken or chosen picture to `keep`, which
 * stores it and moves on to the first pose without one. From the review, `finish` passes the
 * photos on through `setCapturedScanPhotos` and returns to the weight history.
 */
import { SCAN_POSES } from '@corvanta/shared/src/body/scanPoses';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BodyFigure } from '#/components/body-map/BodyFigure';
import { useCameraPermission } from '#/components/code-scanner/useCameraPermission';
import { ScreenHeaderButton, useGoBack } from '#/components/header/ScreenHeaderButton';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useStatusBarText } from '#/components/header/useStatusBarText';
import { Button } from '#/components/kit/Button';
import { toast } from '#/components/toast/toast';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useIsFeminineDiagram } from '#/hooks/records/useIsFeminineDiagram';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { type CameraHandle, CameraPreview } from '#/platform/camera/CameraPreview';
import { hasCamera as isBodyScanCameraAvailable } from '#/platform/camera/hasCamera';
import { pickImages } from '#/platform/images/images';
import type { PickedImage } from '#/platform/images/pickedImage';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { setCapturedScanPhotos } from '../capturedScanPhotos';
import { CaptureReview } from './CaptureReview';

const INK = '#FFFFFF';
const ROOM = '#0A0A0C';
const QUALITY = 0.85;
/** Time to walk from the phone to where one stands. */
const TIMER_SECONDS = 5;

/**
 * The key is an index into `SCAN_POSES`. Poses without a photo have no entry, so look-ups have to
 * reckon with undefined whatever the type says.
 */
type Photos = Readonly<Record<number, PickedImage>>;

/** Takes a photo of each pose with a timer, and hands them to the sheet that records them with a weight. */
export function BodyScanCaptureView() {
  const { t } = useLocalization();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const goBack = useGoBack();
  useStatusBarText('light');
  const [photos, setPhotos] = useState<Photos>({});
  // A number is the pose in front of the camera. The first pose is 0, which is falsy, so test with
  // `typeof` and not for truth.
  const [pose, setPose] = useState<number | 'guide' | 'review'>('guide');
  const keep = (index: number, photo: PickedImage) => {
    // The new set is built here because `photos` keeps its old value until the next render, and
    // the search below has to see the photo just added.
    const kept = { ...photos, [index]: photo };
    setPhotos(kept);
    // Finds the first gap, not the next number: with photos at 0 and 2 it returns 1. When a photo
    // is retaken and none is missing, it gives -1 and the review comes back.
    const next = SCAN_POSES.findIndex((_, at) => !kept[at]);
    setPose(next < 0 ? 'review' : next);
  };
  // Leaving counts as losing something from the first photo on.
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(
    navigation,
    Object.keys(photos).length > 0,
  );
  // Poses without a photo are left out, and each picture gets the key of its pose, so the receiver
  // needn't know the indexes.
  const finish = () => {
    setCapturedScanPhotos(
      SCAN_POSES.flatMap(({ key }, index) => (photos[index] ? [{ pose: key, photo: photos[index] }] : [])),
    );
    // Has to come before `popTo`, or the guard would take this step for leaving with unsaved
    // photos.
    allowNextNavigation();
    navigation.popTo('WeightHistory');
  };
  // Back leaves a pose for the review if there are photos, else for the guide, and leaves the
  // screen from those two. The `key` on `PoseCamera` gives each pose a fresh countdown and camera
  // state.
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.bar}>
        <ScreenHeaderButton
          icon="chevron-back"
          color={INK}
          accessibilityLabel={t('Back')}
          onPress={() =>
            typeof pose === 'number' ? setPose(Object.keys(photos).length > 0 ? 'review' : 'guide') : goBack()
          }
        />
        <Text variant="barTitle" color={INK}>
          {typeof pose === 'number' ? t(SCAN_POSES[pose]?.title ?? phrase('Photo')) : t('Body scan')}
        </Text>
        <View style={styles.side} />
      </View>
      {pose === 'guide' && <Guide onStart={() => setPose(0)} />}
      {pose === 'review' && <CaptureReview photos={photos} onCapture={setPose} onFinish={finish} />}
      {typeof pose === 'number' && (
        <PoseCamera key={pose} index={pose} onPhoto={(photo) => keep(pose, photo)} />
      )}
      <ConfirmDialog {...confirmDialog} />
    </View>
  );
}

/**
 * The texts are marked with `phrase` here and translated in `Guide`, where the language is known.
 * Icons double as React keys, so no two steps may share one. The last text names five seconds and
 * must change along with `TIMER_SECONDS`.
 */
const STEPS: readonly { icon: IconName; title: Phrase; text: Phrase }[] = [
  {
    icon: 'phone-portrait-outline',
    title: phrase('Lean your phone against something'),
    text: phrase('At the height of your hips, two metres away.'),
  },
  {
    icon: 'sunny-outline',
    title: phrase('Find bright, even light'),
    text: phrase('With a plain wall behind you, and the same place each time.'),
  },
  {
    icon: 'shirt-outline',
    title: phrase('Wear something tight'),
    text: phrase('Sports clothes are fine. Your face need not be on the photos.'),
  },
  {
    icon: 'timer-outline',
    title: phrase('Press, and take your place'),
    text: phrase('The photo is taken after five seconds.'),
  },
];

function Guide({ onStart }: { onStart: () => void }) {
  const { t } = useLocalization();
  return (
    <View style={styles.page}>
      <View style={styles.steps}>
        {STEPS.map(({ icon, title, text }) => (
          <IntroStep key={icon} icon={icon} title={t(title)} text={t(text)} />
        ))}
      </View>
      <Button size="lg" title={t("I'm ready")} onPress={onStart} />
    </View>
  );
}

const IntroStep = ({ icon, title, text }: { icon: IconName; title: string; text: string }) => (
  <View style={styles.step}>
    <Icon name={icon} size={24} color={INK} />
    <View style={styles.grow}>
      <Text variant="h4" color={INK}>
        {title}
      </Text>
      <Text color="rgba(255,255,255,0.65)">{text}</Text>
    </View>
  </View>
);

interface PoseCameraProps {
  index: number;
  onPhoto: (photo: PickedImage) => void;
}

/**
 * Takes one pose, by camera or from the picture library. Choosing a picture works without a camera
 * too, so somebody who refuses the permission can still finish.
 */
function PoseCamera({ index, onPhoto }: PoseCameraProps) {
  const { t } = useLocalization();
  const { height } = useWindowDimensions();
  const isFeminine = useIsFeminineDiagram();
  const { permission, allow } = useCameraPermission();
  // Set when the preview reports a failure, which removes the preview and the timer button. It
  // lasts until the next pose mounts a new view.
  const [isBroken, setBroken] = useState(false);
  // Seconds still to go, or null when no countdown runs.
  const [left, setLeft] = useState<number | null>(null);
  const camera = useRef<CameraHandle>(null);
  const { guard } = useSubmitGuard();
  const pose = SCAN_POSES[index];
  const isLive = isBodyScanCameraAvailable && permission === 'granted' && !isBroken;

  // Each run waits one second and then either lowers `left`, which starts the next run, or takes
  // the photo. From 5 the screen shows 5, 4, 3, 2, 1, and the photo follows at the end of the
  // fifth second.
  useEffect(() => {
    if (left === null) return;
    const timer = setTimeout(() => {
      if (left > 1) {
        haptics.light();
        setLeft(left - 1);
        return;
      }
      // Ends the countdown before the photo is taken, so the number disappears and the buttons go
      // back to their resting state.
      setLeft(null);
      void guard(async () => {
        try {
          // The handle is null when the preview is no longer mounted. There is no photo then, and
          // the attempt ends without a message.
          const photo = await camera.current?.takePhoto(QUALITY);
          if (!photo) return;
          haptics.success();
          onPhoto(photo);
        } catch (failure) {
          reportUnexpected(failure);
          toast.error(t('No photo was taken'), t('Please try again.'));
        }
      });
    }, 1000);
    // Stops the waiting second when somebody presses Stop or leaves the pose, so no photo is taken
    // afterwards.
    return () => clearTimeout(timer);
  }, [guard, left, onPhoto, t]);

  const choose = async () => {
    // Takes the first picture if several come back. With an empty list the pose stays as it is.
    const [photo] = await pickImages();
    if (photo) onPhoto(photo);
  };
  // The faint figure to line up with is drawn for the front and back poses. Other poses get the
  // hint alone.
  const isFrontal = pose?.key === 'front' || pose?.key === 'back';
  return (
    <View style={styles.grow}>
      <View style={styles.view}>
        {isLive && <CameraPreview ref={camera} onFailed={() => setBroken(true)} />}
        {isFrontal && (
          <View aria-hidden style={styles.ghost}>
            <BodyFigure
              side={pose.key === 'back' ? 'back' : 'front'}
              isFeminine={isFeminine}
              muscles={NO_MUSCLES}
              height={height * 0.56}
            />
          </View>
        )}
        {left !== null && (
          <Text variant="numberHero" color={INK} accessibilityLiveRegion="assertive">
            {String(left)}
          </Text>
        )}
      </View>
      <View style={styles.controls}>
        <Text variant="bodyLarge" color={INK} align="center">
          {pose && t(pose.hint)}
        </Text>
        {allow && isBodyScanCameraAvailable && (
          <Button variant="secondary" title={t('Allow camera')} onPress={allow} />
        )}
        <View style={styles.buttons}>
          <Button
            variant="secondary"
            flex={1}
            icon="images-outline"
            title={t('Choose')}
            disabled={left !== null}
            onPress={choose}
          />
          {isLive && (
            <Button
              flex={1}
              icon="timer-outline"
              title={left === null ? t('Take') : t('Stop')}
              onPress={() => setLeft(left === null ? TIMER_SECONDS : null)}
            />
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * One shared empty list, so `BodyFigure` gets the same reference at each render. It stands below
 * its use, which works because it is read at render time, after the module has loaded.
 */
const NO_MUSCLES: [] = [];

/**
 * `side` is an empty block at the far end of the bar. Without it, `space-between` would push the
 * title to the edge. `ghost` is positioned absolutely, so the figure lies over the preview and
 * takes no room from the countdown.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ROOM },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 56 },
  side: { width: 44 },
  page: { ...pageColumn, flex: 1, justifyContent: 'space-between', paddingVertical: spacing.lg },
  steps: { gap: spacing.xl, paddingTop: spacing.lg },
  step: { flexDirection: 'row', gap: spacing.lg },
  grow: { flex: 1 },
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  ghost: { position: 'absolute', opacity: 0.28 },
  controls: { ...pageColumn, gap: spacing.lg, paddingVertical: spacing.lg },
  buttons: { flexDirection: 'row', gap: spacing.sm },
});
