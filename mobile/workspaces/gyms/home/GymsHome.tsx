import { ORG_ROLES } from '@corvanta/shared/src/gyms/orgRoles.table';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { GymMark } from '#/features/gyms/marks/GymMark';
import { staffPlaces } from '#/features/gyms/staffPlaces';
import type { RunGymContext } from '#/features/gyms/world/GymWorld';
import { useGymsStore } from '#/features/gyms/world/gymsStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { ownContexts } from '../ownContexts';
import { usePaneState } from '../paneState';
import { DemoLink } from './DemoLink';
import { NoGymYet } from './NoGymYet';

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
            {gyms.map((context) => (
              <GymCard key={context.id} context={context} />
            ))}
          </Section>
          <Button variant="secondary" icon="add" title={t('Create another gym')} onPress={addGym} />
          <DemoLink label={t('Look around in the demo gyms')} onPress={lookAround} />
        </>
      )}
    </WorkspaceScroll>
  );
}

function GymCard({ context }: { context: RunGymContext }) {
  const { t } = useLocalization();
  const { openContext } = usePaneState();
  const { live, role, name } = context;
  const line = [role && t(ORG_ROLES[role].label), live?.city].filter(Boolean).join(' · ');
  return (
    <Card onPress={() => openContext(context.id)} accessibilityLabel={name} style={styles.gym}>
      {live && (
        <GymMark
          accent={live.brandAccent}
          onAccent={live.brandOnAccent}
          monogram={live.monogram}
          markUrl={live.markUrl}
          size={52}
        />
      )}
      <View style={styles.texts}>
        <Text variant="h4" numberOfLines={2}>
          {name}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {line}
        </Text>
      </View>
      <Icon name="chevron-forward" size={18} color="textTertiary" />
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.xl },
  gym: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
