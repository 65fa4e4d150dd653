import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { useAuth } from '#/lib/session/useAuth';

/** Where a signed-in person arrives. */
export function SignedInHome() {
  const { authData, signOut } = useAuth();
  const { top } = useSafeAreaInsets();
  const { userName, email, phoneNumber } = authData?.userInfo ?? {};
  return (
    <View style={[styles.screen, { paddingTop: top + 24 }]}>
      <Text variant="h1">Hello, {userName || email || phoneNumber || 'there'}</Text>
      <Text variant="bodyLarge" color="textSecondary">
        You are signed in.
      </Text>
      <Button title="Sign out" variant="secondary" onPress={signOut} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, padding: 24, gap: 16 } });
