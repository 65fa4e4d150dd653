import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { useAuth } from '#/lib/session/useAuth';
import type { TabIconLook } from './workspace-shell/workspaceConfig';

/** The signed-in person's picture as a tab's icon, with a ring while the tab is open. */
export function ProfileTabIcon({ focused, accent }: TabIconLook) {
  const { authData } = useAuth();
  const { userName, email, creatorProfile } = authData?.userInfo ?? {};
  return (
    <View style={[styles.ring, { borderColor: focused ? accent : 'transparent' }]}>
      <Avatar
        size={22}
        name={creatorProfile?.displayName || userName || email || '?'}
        uri={creatorProfile?.profilePhoto?.fileUrl}
      />
    </View>
  );
}

const styles = StyleSheet.create({ ring: { borderWidth: 2, borderRadius: 14 } });
