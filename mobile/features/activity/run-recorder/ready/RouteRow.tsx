import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { FollowOptions } from '../../route-guidance/followedRoute';
import type { FollowRouteTarget } from '../../route-guidance/followRouteTarget';
import { FollowOptionChip } from './FollowOptionChip';

interface RouteRowProps {
  route: FollowRouteTarget;
  options: FollowOptions;
  onChange: (changes: Partial<FollowOptions>) => void;
  onClear?: (() => void) | undefined;
}

/** The route that the recording will follow, and how. */
export function RouteRow({ route, options, onChange, onClear }: RouteRowProps) {
  const { t } = useLocalization();
  const { reversed, turnCues, ghost } = options;
  const hasGhost = (route.pacing?.length ?? 0) > 0 && !reversed;
  return (
    <View style={styles.route}>
      <View style={styles.title}>
        <Icon name="map-outline" size={20} color="textSecondary" />
        <Text variant="label" numberOfLines={1} style={styles.name}>
          {route.name}
        </Text>
        {onClear && (
          <IconHitboxButton accessibilityLabel={t('Follow no route')} onPress={onClear}>
            <Icon name="close" size={20} color="textSecondary" />
          </IconHitboxButton>
        )}
      </View>
      <View style={styles.options}>
        <FollowOptionChip
          icon="volume-high-outline"
          label={t('Turns')}
          active={turnCues}
          onPress={() => onChange({ turnCues: !turnCues })}
        />
        <FollowOptionChip
          icon="swap-horizontal-outline"
          label={t('Reverse')}
          active={reversed}
          onPress={() => onChange({ reversed: !reversed })}
        />
        {hasGhost && (
          <FollowOptionChip
            icon="person-outline"
            label={t('Your best')}
            active={ghost}
            onPress={() => onChange({ ghost: !ghost })}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  route: { gap: spacing.sm },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
