import { ORG_ROLES } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { ScrollView, StyleSheet } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { ContextMark } from '#/features/gyms/marks/ContextMark';
import { useGymsStore } from '#/features/gyms/world/gymsStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ownContexts } from './ownContexts';

interface GymOrgSwitcherSheetProps {
  visible: boolean;
  onClose: () => void;
}

/** Moves between somebody's gyms, and back to themselves. */
export function GymOrgSwitcherSheet({ visible, onClose }: GymOrgSwitcherSheetProps) {
  const { t } = useLocalization();
  const { contexts, activeContextId, setActiveContextId } = useGymsStore();
  const personal = contexts.find((context) => context.kind === 'personal');
  const choose = (id: string) => {
    setActiveContextId(id);
    onClose();
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Where are you working?')}>
      <ScrollView contentContainerStyle={styles.rows}>
        {ownContexts(contexts).map((context) => (
          <ListItem
            key={context.id}
            leading={<ContextMark context={context} />}
            title={context.name}
            subtitle={context.role ? t(ORG_ROLES[context.role].label) : t('Corvanta admin')}
            selected={context.id === activeContextId}
            onPress={() => choose(context.id)}
          />
        ))}
        {personal?.kind === 'personal' && (
          <ListItem
            leading={<Avatar isNamed name={personal.name} uri={personal.picture} size={40} />}
            title={personal.name}
            subtitle={t(personal.subtitle)}
            selected={personal.id === activeContextId}
            onPress={() => choose(personal.id)}
          />
        )}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ rows: { paddingBottom: spacing.lg } });
