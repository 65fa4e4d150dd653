import { xpLabel } from '@corvanta/shared/src/training/workout-summary/achievements';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { NamePromptSheet } from '#/components/inputs/NamePromptSheet';
import { Bone } from '#/components/kit/Bone';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { XPBadge } from '#/components/xp/XPBadge';
import { TourAutoStart } from '#/features/tours/guided-tours/TourAutoStart';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { revuruMakerTour } from '#/features/tours/guided-tours/tourRegistry';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { Choices } from './Choices';
import { type Maker, useMaker } from './useMaker';
import { PetStage } from './PetStage';
import { SaveBar } from './SaveBar';
import { usePhotoLook } from './usePhotoLook';

const LONGEST_NAME = 24;
/** From here on there is room for the pet beside its clothes. */
const WIDE = 840;

/** Whoever signs in next begins with a look of their own. */
export const RevuruMaker = () => <OwnMaker key={useAuth().authData?.userInfo.userId} />;

function OwnMaker() {
  const { background } = useThemeColors();
  const { t } = useLocalization();
  const maker = useMaker();
  return (
    <View style={[styles.page, { backgroundColor: background }]}>
      {maker ? (
        <Dressing maker={maker} />
      ) : (
        <>
          <ScreenHeader title={t('Your Revuru')} />
          <View style={styles.skeleton}>
            <Bone height={300} />
            <Bone height={44} />
            <Bone height={180} />
          </View>
        </>
      )}
    </View>
  );
}

function Dressing({ maker }: { maker: Maker }) {
  const { t } = useLocalization();
  const isWide = useWindowDimensions().width >= WIDE;
  const [isNaming, setNaming] = useState(false);
  const { look, setLook, record } = maker;
  const photo = usePhotoLook(maker);
  const navigation = useRootStackNavigation();
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(navigation, maker.isChanged);
  return (
    <>
      <ScreenHeader
        title={look.name}
        right={
          <>
            {record && (
              <View style={styles.points}>
                <XPBadge text={xpLabel(record.spendableXp)} />
              </View>
            )}
            <ScreenHeaderButton
              icon="pencil"
              accessibilityLabel={t('Name')}
              onPress={() => setNaming(true)}
            />
          </>
        }
      />
      <TourAutoStart tour={revuruMakerTour} enabled />
      <View style={[styles.content, isWide && styles.wide]}>
        <TourZone
          stepKey="photo"
          name={t('Your Revuru')}
          description={t(
            'It walks along with you and your friends. Give it a photo, and it gets your colours.',
          )}
          style={isWide && styles.half}
        >
          <PetStage maker={maker} photo={photo} />
        </TourZone>
        <View style={styles.half}>
          <Choices maker={maker} />
          <SaveBar
            maker={maker}
            onSaved={() => {
              allowNextNavigation();
              navigation.goBack();
            }}
            photo={photo}
          />
        </View>
      </View>
      <ConfirmDialog {...confirmDialog} />
      <NamePromptSheet
        visible={isNaming}
        title={t('What is it called?')}
        label={t('Name')}
        initialValue={look.name}
        maxLength={LONGEST_NAME}
        onClose={() => setNaming(false)}
        onSubmit={(name) => setLook({ ...look, name })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  skeleton: { gap: spacing.lg, padding: spacing.lg },
  points: { justifyContent: 'center', minHeight: 44 },
  content: { flex: 1 },
  wide: { flexDirection: 'row' },
  half: { flex: 1 },
});
