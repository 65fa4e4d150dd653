import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { formatMomentOffset } from '@corvanta/shared/src/activity/formatMomentOffset';
import { useState } from 'react';
import { View } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useActivityColor } from '../useActivityColor';
import { MomentsDial } from './MomentsDial';
import { PostSection } from './PostSection';

/** What somebody marked while they danced. Only its owner gets the private ones. */
export function MomentsTimeline({ activity }: { activity: FitnessActivity }) {
  const { t } = useLocalization();
  const color = useActivityColor(activity);
  const [selected, setSelected] = useState<number | null>(null);
  const moments = activity.privateMoments ?? activity.moments ?? [];
  if (moments.length === 0) return null;
  const nameOf = (place: number) => moments[place]?.label?.trim() || t('A moment');
  const shown = selected === null ? undefined : moments[selected];
  return (
    <PostSection title={t('Moments')}>
      <MomentsDial
        moments={moments}
        durationSeconds={activity.durationSeconds}
        selected={selected}
        onSelect={setSelected}
        color={color}
      >
        <Text variant="number">
          {shown ? formatMomentOffset(shown.offsetSeconds) : String(moments.length)}
        </Text>
        <Text variant="caption" color="textSecondary" align="center" numberOfLines={2}>
          {selected === null ? (moments.length === 1 ? t('moment') : t('moments')) : nameOf(selected)}
        </Text>
      </MomentsDial>
      <View>
        {moments.map(({ offsetSeconds }, place) => (
          <ListItem
            key={place}
            padding="px-0 py-3"
            icon="sparkles-outline"
            iconColor={place === selected ? color : 'textSecondary'}
            title={nameOf(place)}
            right={<Text variant="numberSmall">{formatMomentOffset(offsetSeconds)}</Text>}
            onPress={() => setSelected(place === selected ? null : place)}
          />
        ))}
      </View>
    </PostSection>
  );
}
