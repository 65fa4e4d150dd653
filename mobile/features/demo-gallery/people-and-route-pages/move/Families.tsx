import { CATEGORY_LIST } from '@corvanta/shared/src/activity/activities.table';
import { ICON_LIST } from '@corvanta/shared/src/activity/catalogue';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { Panel } from '../../page-kit/Panel';

const NAMED = 3;

/** Each with its most popular activities. Some have only what watches bring. */
const FAMILIES = CATEGORY_LIST.map(({ key, label }) => {
  const activities = ICON_LIST.filter(({ category, id }) => category === key && id !== 'all');
  return {
    key,
    title: inEnglish(label),
    icon: activities[0]?.id ?? 'other',
    names: activities.slice(0, NAMED).map((activity) => inEnglish(activity.label)),
  };
});

/** The families of activities, as the catalogue has them. */
export const Families = () => (
  <Panel padded={false} style={styles.panel}>
    {FAMILIES.map(({ key, title, icon, names }, index) => (
      <View key={key}>
        {index > 0 && <Separator mx={spacing.lg} />}
        <View style={styles.family}>
          <ActivityIcon name={icon} size={36} />
          <View style={styles.texts}>
            <Text variant="label">{title}</Text>
            <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
              {names.join(', ')}
            </Text>
          </View>
        </View>
      </View>
    ))}
  </Panel>
);

const styles = StyleSheet.create({
  panel: { gap: 0 },
  family: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  texts: { flex: 1 },
});
