import { ORG_ROLES } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Card } from '#/components/kit/Card';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { GymSection } from '../../marks/GymSection';
import type { Gym } from '../../world/GymWorld';
import { DEMO_ACCOUNT } from '../demoAccount.table';
import { faceOf } from '../demoFaces';
import { demoGym } from '../demoGyms';
import type { DemoStaff } from '../DemoGym';
import { PEOPLE } from '../people.table';

const OWNER_ALONE: readonly DemoStaff[] = [{ person: 'robin', role: 'OWNER', task: '' }];

/** Who works at a gym, and what each role may do. */
export function DemoTeam({ gym }: { gym: Gym }) {
  const { t } = useLocalization();
  const team = demoGym(gym.id)?.team ?? OWNER_ALONE;
  const roles = Object.values(ORG_ROLES).filter(({ never }) => never);
  return (
    <WorkspaceScroll contentStyle={styles.page}>
      <Card padding="px-4 py-1">
        {team.map(({ person, role, task }, index) => {
          const name = PEOPLE[person];
          return (
            <View key={person}>
              {index > 0 && <Separator />}
              <View style={styles.row}>
                <Avatar isNamed name={name} uri={faceOf(name)} size={52} />
                <View style={styles.texts}>
                  <Text variant="bodyLarge">
                    {name === DEMO_ACCOUNT.name ? t('{name} (you)', { name }) : name}
                  </Text>
                  <Text variant="bodySmall" color="textSecondary">
                    {[t(ORG_ROLES[role].label), task].filter(Boolean).join(' · ')}
                  </Text>
                </View>
              </View>
            </View>
          );
        })}
      </Card>
      <GymSection title={t('What they can do')}>
        <Card style={styles.roles}>
          {roles.map(({ label, line, never }) => (
            <View key={label.source} style={styles.role}>
              <Text variant="label">{t(label)}</Text>
              <Text variant="bodySmall" color="textSecondary">
                {t(line)}
              </Text>
              {never && (
                <Text variant="bodySmall" color="textSecondary">
                  {t(never)}
                </Text>
              )}
            </View>
          ))}
        </Card>
      </GymSection>
    </WorkspaceScroll>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.xl },
  row: { minHeight: 76, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  roles: { gap: spacing.lg },
  role: { gap: 2 },
});
