import { ORG_ROLES } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { PressableScale } from '#/components/press/PressableScale';
import { Section } from '#/components/rows/Section';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { gymGround } from '#/features/gyms/marks/gymGround';
import { gymLook } from '#/features/gyms/marks/gymLook';
import { GymMark } from '#/features/gyms/marks/GymMark';
import { staffPlaces } from '#/features/gyms/staffPlaces';
import { gymContextId } from '#/features/gyms/world/gymContextId';
import { useGymsStore } from '#/features/gyms/world/gymsStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { ownContexts } from '../ownContexts';
import { gymMenuOffers } from '../paneCopy';
import { usePaneState } from '../paneState';
import { DemoLink } from './DemoLink';
import { NoGymYet } from './NoGymYet';
import { WorkspaceOffer } from './WorkspaceOffer';

/** The person's own page among the gyms: those they run, and who wants them on a team. */
export function GymsHome() {
  const { t } = useLocalization();
  const { contexts } = useGymsStore();
  const { addGym, lookAround } = usePaneState();
  const { invitations: Invitations } = staffPlaces.use();
  const gyms = ownContexts(contexts);
  return (
    <WorkspaceScroll contentStyle={styles.page}>
      {Invitations && <Invitations />}
      {gyms.length === 0 ? (
        <NoGymYet onAddGym={addGym} onLookAround={lookAround} />
      ) : (
        <>
          <Section title={t('Your gyms')}>
            {gyms.map(({ id, live }) => live && <GymCard key={id} live={live} />)}
          </Section>
          <WorkspaceOffer />
          {gymMenuOffers(contexts, undefined).addGym && (
            <Button variant="secondary" icon="add" title={t('Create another gym')} onPress={addGym} />
          )}
          <DemoLink label={t('Look around in the demo gyms')} onPress={lookAround} />
        </>
      )}
    </WorkspaceScroll>
  );
}

function GymCard({ live }: { live: LiveOrg }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { openContext } = usePaneState();
  const { orgId, name, city, viewer, brandAccent, brandOnAccent } = live;
  const line = [viewer.role && t(ORG_ROLES[viewer.role].label), city].filter(Boolean).join(' · ');
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={name}
      accessibilityHint={line}
      scaleTo={0.985}
      onPress={() => openContext(gymContextId(orgId))}
    >
      <LinearGradient
        {...gymGround(live)}
        style={[styles.gym, { borderRadius: themeShape.radii.lg, borderColor: colors.borderLight }]}
      >
        <GymMark {...gymLook(live)} accent={brandOnAccent} onAccent={brandAccent} size={52} />
        <View style={styles.texts}>
          <Text variant="h3" role="none" color={brandOnAccent} numberOfLines={2}>
            {name}
          </Text>
          <Text color={brandOnAccent} style={styles.line}>
            {line}
          </Text>
        </View>
        <Icon name="arrow-forward" size={22} color={brandOnAccent} />
      </LinearGradient>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.xl },
  gym: {
    minHeight: 108,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    padding: spacing.lg,
    borderWidth: 1,
  },
  texts: { flex: 1, gap: 2 },
  line: { opacity: 0.88 },
});
