import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { activityCredit } from '@corvanta/shared/src/activity/activityCredit';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { type HostInstance, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VaviGradientLabel } from '#/components/aura/VaviGradientLabel';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { SecondTapShield } from '#/components/press/SecondTapShield';
import { spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages } from '#/platform/images/images';
import type { PickedMedia } from '#/platform/images/pickedImage';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { CardFile } from '../files/cardFiles';
import { StudioBackButton } from '../chrome/StudioBackButton';
import { StudioIconButton } from '../chrome/StudioIconButton';
import { StudioPrimaryPill } from '../chrome/StudioPrimaryPill';
import { StudioText } from '../chrome/StudioText';
import { ConsentNotice } from './ConsentNotice';
import { MagicPhoto } from './MagicPhoto';
import { MagicPictures } from './MagicPictures';
import { useMagicImages } from './useMagicImages';
import type { MagicSubject } from './vaviMagic';

interface MagicVaviFlowProps {
  card: CardContext;
  /** Shows a finished picture with the workout or activity. */
  onAdd: (file: CardFile) => Promise<void>;
  onClose: () => void;
  /** Goes back one step, and says whether there was any. */
  closeRef: RefObject<(() => boolean) | null>;
}

const WIDEST = 420;
/** Height by width, from a photo taken across to one of a whole screen. */
const SHAPES = [0.7, 16 / 9] as const;
const USUAL_SHAPE = 4 / 3;

/** What the server knows the card's workout or activity by, or null for what it can't know. */
export function magicSubjectOf({ activity, workout }: CardContext): MagicSubject | null {
  if (activity) {
    const { fitnessActivityId } = activity;
    return fitnessActivityId ? { subject: 'activity', fitnessActivityId } : null;
  }
  return workout.workoutId ? { subject: 'workout', workoutId: workout.workoutId } : null;
}

/** Whether pictures can be made of what the card is about. */
export const magicVaviReady = (card: CardContext): boolean => magicSubjectOf(card) !== null;

/** Finished pictures that the server makes of one photo and what was trained. */
export function MagicVaviFlow(props: MagicVaviFlowProps) {
  const subject = magicSubjectOf(props.card);
  return subject && <Flow {...props} subject={subject} />;
}

function Flow(props: MagicVaviFlowProps & { subject: MagicSubject }) {
  const { card, subject, onAdd, onClose, closeRef } = props;
  const { activity } = card;
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const { showAlert, alertProps } = useAlertDialog();
  const { phase, needsConsent, generate, stop } = useMagicImages(subject, showAlert);
  const [photo, setPhoto] = useState<PickedMedia | null>(null);
  const [hasWay, setHasWay] = useState(true);
  const way = useRef<HostInstance>(null);
  const polyline = hasWay ? (activity?.routePolyline ?? null) : null;
  const shape = photo ? clamp(photo.height / photo.width, ...SHAPES) : USUAL_SHAPE;
  // The photo leaves room for what stands around it.
  const around = top + bottom + (needsConsent ? 460 : 310);
  const size = {
    width: Math.min(window.width - 2 * spacing.lg, WIDEST, (window.height - around) / shape),
    shape,
  };

  const choose = async () => {
    const [picked] = await pickImages();
    if (picked) setPhoto(picked);
  };
  /** Somebody has waited minutes for the pictures, and nothing leads to them again. */
  const [isKept, setKept] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const goStepBack = useLatest(() => {
    if (phase.at === 'choose' && !isKept) setAsking(true);
    else stop();
    return phase.at !== 'setup';
  });
  useEffect(() => {
    closeRef.current = () => goStepBack.current();
    return () => {
      closeRef.current = null;
    };
  }, [closeRef, goStepBack]);

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.header}>
        <StudioBackButton onPress={() => goStepBack.current() || onClose()} />
      </View>
      <ScrollView
        contentContainerStyle={[styles.page, { paddingBottom: bottom + spacing.xl }]}
        showsVerticalScrollIndicator={false}
      >
        <VaviGradientLabel label={t('Vidid Urud')} textStyle={styles.title} swooshScale={1.3} />
        {phase.at === 'choose' ? (
          <MagicPictures
            images={phase.images}
            credit={activityCredit(activity)}
            size={size}
            onAdd={onAdd}
            onKept={() => setKept(true)}
          />
        ) : (
          <>
            <StudioText variant="body" color="rgba(255,255,255,0.64)" style={styles.words}>
              {phase.at === 'generating'
                ? t('Your pictures are being made. This can take a few minutes.')
                : t('One photo of you, and we make pictures worth sharing of it.')}
            </StudioText>
            <MagicPhoto
              uri={photo?.uri ?? null}
              size={size}
              polyline={polyline}
              wayRef={way}
              isWorking={phase.at === 'generating'}
              onChoose={() => void choose()}
            />
            {needsConsent && <ConsentNotice onOpen={() => navigation.navigate('Garmin')} />}
            {phase.at === 'generating' ? (
              <StudioPrimaryPill label={t('Stop')} icon="close" onPress={stop} />
            ) : (
              <View style={styles.actions}>
                {activity?.routePolyline && photo && (
                  <StudioIconButton
                    icon="map-outline"
                    active={hasWay}
                    accessibilityLabel={t('Draw my route')}
                    onPress={() => setHasWay(!hasWay)}
                  />
                )}
                <StudioPrimaryPill
                  icon="sparkles"
                  label={photo ? t('Make my pictures') : t('Choose a photo')}
                  onPress={() => {
                    setKept(false);
                    void (photo ? generate(photo.uri, way) : choose());
                  }}
                />
              </View>
            )}
          </>
        )}
      </ScrollView>
      <SecondTapShield key={phase.at} isNew />
      <AlertDialog {...alertProps} />
      <ConfirmDialog
        open={isAsking}
        title={t('Discard these pictures?')}
        description={t('You haven’t kept any of them yet.')}
        confirmText={t('Discard')}
        destructive
        onConfirm={() => {
          setAsking(false);
          stop();
        }}
        onClose={() => setAsking(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: '#000000' },
  header: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.sm },
  page: { alignItems: 'center', gap: spacing.lg, paddingHorizontal: spacing.lg },
  title: { fontSize: 26, lineHeight: 32 },
  words: { textAlign: 'center', maxWidth: 320 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
