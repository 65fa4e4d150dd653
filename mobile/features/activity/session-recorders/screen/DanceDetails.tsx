import { DANCE_STYLE_PRESETS, normaliseDanceStyle } from '@corvanta/shared/src/activity/danceStyles';
import type { SessionDraft } from '@corvanta/shared/src/activity/recording/SessionDraft';
import { formatMomentOffset } from '@corvanta/shared/src/activity/formatMomentOffset';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { FormInput } from '#/components/inputs/FormInput';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { changeSessionDraft } from '../../recording/sessionDrafts';

/** The styles of a dance, and names for its moments. */
export function DanceDetails({ draft }: { draft: SessionDraft }) {
  const { t } = useLocalization();
  const [ownStyle, setOwnStyle] = useState('');
  const { activityId, styles: chosen = [], moments = [], showMomentsInFeed = true } = draft;
  const change = (next: (now: SessionDraft) => Partial<SessionDraft>) =>
    changeSessionDraft(activityId, (now) => ({ ...now, ...next(now) }));
  const toggle = (style: string) =>
    change(({ styles: now = [] }) => ({
      styles: now.includes(style) ? now.filter((one) => one !== style) : [...now, style],
    }));
  const addOwnStyle = () => {
    const style = normaliseDanceStyle(ownStyle);
    setOwnStyle('');
    if (style && !chosen.includes(style)) toggle(style);
  };
  return (
    <>
      <View style={styles.part}>
        <Text variant="label" color="textSecondary">
          {t('Styles')}
        </Text>
        <View style={styles.chips}>
          {[...new Set([...DANCE_STYLE_PRESETS, ...chosen])].map((style) => (
            <Chip key={style} label={style} active={chosen.includes(style)} onPress={() => toggle(style)} />
          ))}
        </View>
        <FormInput
          accessibilityLabel={t('Another style')}
          placeholder={t('Another style')}
          value={ownStyle}
          onChangeText={setOwnStyle}
          maxLength={40}
          returnKeyType="done"
          onSubmitEditing={addOwnStyle}
          onLeave={addOwnStyle}
        />
      </View>
      {moments.length > 0 && (
        <View style={styles.part}>
          <Text variant="label" color="textSecondary">
            {t('Moments')}
          </Text>
          {moments.map(({ offsetSeconds, label }, index) => (
            <FormInput
              key={`${offsetSeconds}-${index}`}
              accessibilityLabel={t('Moment at {time}', { time: formatMomentOffset(offsetSeconds) })}
              placeholder={t('What happened at {time}?', { time: formatMomentOffset(offsetSeconds) })}
              value={label ?? ''}
              onChangeText={(text) =>
                change(({ moments: now = [] }) => ({
                  moments: now.map((moment, place) =>
                    place === index ? { ...moment, label: text } : moment,
                  ),
                }))
              }
            />
          ))}
          <SettingsSwitchRow
            paddingHorizontal={0}
            title={t('Show their names in the feed')}
            value={showMomentsInFeed}
            onValueChange={(next) => change(() => ({ showMomentsInFeed: next }))}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  part: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
